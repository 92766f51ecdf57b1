namespace Game.Parents;

/// <summary>The padlock's face: it watches the hand, shakes its head at a wrong number, and springs open at the right one.</summary>
sealed class GateFace : Component
{
    const float Reach = 16;

    float blink = 2;
    bool glad;

    /// <summary>Its first two things are the pupils, the third the lids.</summary>
    public SceneObject Eyes { get; set; } = null!;
    public SceneObject Shackle { get; set; } = null!;
    public ParentGatePanel Gate { get; set; } = null!;

    SceneObject Lids => Eyes.Children[2];

    public override void OnWake()
    {
        Gate.Judged += right =>
        {
            if (!right) return;
            (glad, Lids.Active) = (true, true);
            Shackle.LocalPosition += new Vector3(0, 30, 0);
            Shackle.TurnTo(new(0, 0, -24), 0.35f, local: true).Ease(Ease.BackOut).RealTime();
            Object.Punch(0.06f, 0.5f).RealTime();
        };
        var closed = Shackle.LocalPosition;
        Gate.OnOpen += () =>
        {
            (glad, Lids.Active) = (false, false);
            Shackle.StopMotion();
            (Shackle.LocalPosition, Shackle.LocalAngles) = (closed, default);
        };
    }

    public override void OnFrame()
    {
        if (glad) return;
        var way = (Hands.Pointer - Eyes.Position).Flat() / 300;
        if (way.Length() > 1) way = Vector2.Normalize(way);
        for (var i = 0; i < 2; i++) Eyes.Children[i].LocalPosition = new(-53 + i * 106 + way.X * Reach, way.Y * Reach, 0);
        blink -= Clock.RealDelta;
        Lids.Active = blink < 0.12f;
        if (blink < 0) blink = World.Looks.Float(2, 5);
    }
}
