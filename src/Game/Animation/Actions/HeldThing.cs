namespace Game.Animation.Actions;

/// <summary>Remembers where a thing belongs while it is in somebody's hand. There it neither falls nor bumps into anything.</summary>
sealed class HeldThing : Component
{
    SceneObject? home;
    Vector3 size;
    bool held;

    /// <param name="hand">The thing may also come from another hand.</param>
    public static void Take(SceneObject thing, SceneObject hand)
    {
        var memory = thing.Get<HeldThing>() ?? thing.Add<HeldThing>();
        if (!memory.held) (memory.home, memory.size) = (thing.Parent, thing.LocalScale);
        memory.held = true;
        thing.MoveUnder(hand);
        thing.Get<Body>()?.Kind = BodyKind.Kinematic;
        thing.Get<Collider>()?.Enabled = false;
    }

    /// <summary>Puts the thing back under the parent that it had before the first hand took it.</summary>
    public static void LetGo(SceneObject thing)
    {
        if (thing.Get<HeldThing>() is not { held: true } memory) return;
        memory.held = false;
        thing.MoveUnder(memory.home.Alive());
        // Bodies squash and stretch, and this also changes the size of what they hold.
        thing.LocalScale = memory.size;
        thing.Get<Body>()?.Kind = BodyKind.Dynamic;
        thing.Get<Collider>()?.Enabled = true;
    }
}
