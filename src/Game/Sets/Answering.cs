namespace Game.Sets;

/// <summary>Lets things of the set answer a finger: <c>tree.Answers(Sounds.Leaves, () => bird.Fly());</c></summary>
public static class Answering
{
    /// <summary>Small children tap beside a thing too.</summary>
    const float Margin = 1.15f;

    /// <summary>It gives way under a finger and sounds. Without a shape of its own it gets one around what there is to see of it now.</summary>
    /// <param name="then">What else happens.</param>
    public static SceneObject Answers(this SceneObject thing, string sound, Action? then = null)
    {
        if (thing.Get<Collider>() is null) thing.Add<Reach>(r => r.Seen = [.. thing.AllBelow<Visual>()]);
        thing.Add<Springy>(s => s.Sound = Media.Find<Sound>(sound));
        if (then is not null) thing.Add<Answer>(a => a.Then = then);
        return thing;
    }

    /// <summary>Measures when the thing wakes. While the scene is built, workers may still bake it.</summary>
    sealed class Reach : Component
    {
        public Visual[] Seen { get; set; } = [];

        public override void OnWake()
        {
            if (Object.Get<Collider>() is not null) return;
            Matrix4x4.Invert(Object.Matrix, out var toThing);
            var seen = Seen.Where(static s => s.LocalBounds.Size != Vector3.Zero).Select(s => s.LocalBounds.Moved(s.Object.Matrix * toThing)).DefaultIfEmpty().Aggregate(static (all, one) => all.With(one));
            // A trigger: friends walk through it.
            Object.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (seen.Center, Vector3.Max(seen.Size * Margin, new(0.1f)), true));
        }
    }

    sealed class Answer : Component, IPress
    {
        public Action Then { get; set; } = static () => { };

        public void OnPress(Touch touch) => Then();
        public void OnRelease(Touch touch) { }
    }
}
