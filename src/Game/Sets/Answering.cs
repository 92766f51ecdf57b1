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
        if (thing.Get<Collider>() is null)
        {
            var (seen, scale) = (thing.Bounds, thing.WorldScale);
            // A trigger: friends walk through it.
            thing.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (thing.ToLocal(seen.Center), Vector3.Max(seen.Size * Margin / scale, new(0.1f)), true));
        }
        thing.Add<Springy>(s => s.Sound = Media.Find<Sound>(sound));
        if (then is not null) thing.Add<Answer>(a => a.Then = then);
        return thing;
    }

    sealed class Answer : Component, IPress
    {
        public Action Then { get; set; } = static () => { };

        public void OnPress(Touch touch) => Then();
        public void OnRelease(Touch touch) { }
    }
}
