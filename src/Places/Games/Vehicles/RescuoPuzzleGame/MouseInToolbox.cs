namespace Places.Games.Vehicles.RescuoPuzzleGame;

/// <summary>A mouse with a helmet looks out of the toolbox now and then. Touched, it pops right out.</summary>
sealed class MouseInToolbox : Component, IPress
{
    const float Hidden = 0.15f, Peeking = 0.72f, Out = 1.05f;

    Speaker speaker = null!;
    SceneObject mouse = null!;
    float next = 3;

    public int Order { get; set; }

    public override void OnWake()
    {
        speaker = Object.Add<Speaker>();
        Object.AddSprite(Pictures.ToolboxBack, 0, 0, Order);
        mouse = Object.AddSprite(Pictures.ToolboxMouse, 0, Hidden, Order + 1).Object;
        Object.AddSprite(Pictures.ToolboxFront, 0, 0, Order + 2).Object.Add<Springy>();
        Object.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, 0.8f, 0), new(2.5f, 1.9f, 0.02f)));
    }

    public override void OnFrame()
    {
        if ((next -= Clock.Delta) > 0) return;
        next = World.Looks.Float(4, 8);
        LookOut(Peeking, 1.4f);
    }

    void LookOut(float height, float stays)
    {
        mouse.StopMotion();
        mouse.MoveY(height, 0.3f, local: true).Ease(Ease.BackOut).Then(() => mouse.MoveY(Hidden, 0.25f, local: true).Delay(stays).Ease(Ease.SineIn));
    }

    public void OnPress(Touch touch)
    {
        next = World.Looks.Float(4, 8);
        speaker.PlayOnce(Media.Find<Sound>(Sounds.Squeak_1));
        LookOut(Out, 0.9f);
    }

    public void OnRelease(Touch touch) { }
}
