namespace Places.Games.Vehicles.GrumboAppRace.Pickups;

/// <summary>
/// Clips that sound in turn, whichever thing of a kind plays them. The place in the list is kept from race to race.
/// </summary>
public sealed class ClipTurn(int before = -1)
{
    int counter = before;

    public Sound? Next(IReadOnlyList<Sound?> clips) => clips.Count == 0 ? null : clips[counter = (counter + 1) % clips.Count];
}
