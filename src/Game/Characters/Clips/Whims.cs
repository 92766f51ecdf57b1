namespace Game.Characters.Clips;

/// <summary>Counts reactions, so that a friend who is poked again reacts in another way.</summary>
public sealed class Whims : Component, IClipEvents
{
    const int Count = 3;

    Animator _moves = null!;

    public override void OnWake() => _moves = Object.Get<Animator>()!;

    public void OnClipEvent(ClipEvent happened)
    {
        if (happened.Name == "Whim") _moves.Set("Whim", (_moves.Count("Whim") + 1) % Count);
    }
}
