namespace Game.Characters.Clips;

/// <summary>Counts reactions, so that a friend who is poked again reacts in another way.</summary>
public sealed class Whims : Component, IClipEvents
{
    const int Count = 3;

    Animator moves = null!;

    public override void OnWake() => moves = Object.Get<Animator>()!;

    public void OnClipEvent(ClipEvent happened)
    {
        if (happened.Name == "Whim") moves.Set("Whim", (moves.Count("Whim") + 1) % Count);
    }
}
