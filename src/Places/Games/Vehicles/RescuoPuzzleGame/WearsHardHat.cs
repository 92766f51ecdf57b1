namespace Places.Games.Vehicles.RescuoPuzzleGame;

/// <summary>A mechanic needs one. It waits for the start, because friends wake bareheaded.</summary>
sealed class WearsHardHat : Component
{
    public override void OnStart() => Object.Get<CharacterCustomization>()!.Change(CustomizationGroup.Head, "HardHat");
}
