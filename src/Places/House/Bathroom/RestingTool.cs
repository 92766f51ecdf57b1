namespace Places.House.Bathroom;

/// <summary>A place to touch around a tool that can't be taken yet: it wobbles and sounds, so that nothing in the room is dead.</summary>
sealed class RestingTool : Component, IPress
{
    BoxShape zone = null!, own = null!;
    Springy look = null!;

    public Sound? Sound { get; set; }

    /// <param name="look">What is seen of the tool.</param>
    public static void Put(SceneObject tool, SceneObject look, string sound)
    {
        var shape = tool.Get<BoxShape>()!;
        var zone = new SceneObject("Rest", tool);
        zone.Add<BoxShape>(b => (b.Size, b.Center, b.Trigger) = (shape.Size, shape.Center, true));
        zone.Add<RestingTool>(r => (r.own, r.look, r.Sound) = (shape, look.Get<Springy>() ?? look.Add<Springy>(), Media.Find<Sound>(sound)));
    }

    public override void OnWake() => zone = Object.Get<BoxShape>()!;

    // What is hidden must not catch fingers: the duck swims where the soap lay.
    public override void OnFrame() => zone.Enabled = !own.Enabled && look.Object.Active;

    public void OnPress(Touch touch)
    {
        look.Poke();
        Object.PlayOnce(Sound);
    }

    public void OnRelease(Touch touch) { }
}
