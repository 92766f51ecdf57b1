namespace Game.Parents;

/// <summary>The padlock's face: it watches the hand, shakes its head at a wrong number, springs open at the right one, and snores while it sleeps.</summary>
sealed class GateFace : Component
{
    const float Reach = 16;

    float blink = 2;
    bool glad, snores;

    /// <summary>Its first two things are the pupils, the third the lids.</summary>
    public SceneObject Eyes { get; set; } = null!;
    public SceneObject Shackle { get; set; } = null!;
    public ParentGatePanel Gate { get; set; } = null!;
    /// <summary>They rise from its forehead one after another while it sleeps.</summary>
    public Image[] Snores { get; set; } = [];
    /// <summary>Pale while no key does anything.</summary>
    public Group Keys { get; set; } = null!;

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
        if (snores != Gate.Asleep) Doze(Gate.Asleep);
        if (snores) Snore();
        if (glad || snores) return;
        var way = (Hands.Pointer - Eyes.Position).Flat() / 300;
        if (way.Length() > 1) way = Vector2.Normalize(way);
        for (var i = 0; i < 2; i++) Eyes.Children[i].LocalPosition = new(-53 + i * 106 + way.X * Reach, way.Y * Reach, 0);
        blink -= Clock.RealDelta;
        Lids.Active = blink < 0.12f;
        if (blink < 0) blink = World.Looks.Float(2, 5);
    }

    void Doze(bool on)
    {
        snores = Lids.Active = on;
        Keys.Alpha = on ? 0.4f : 1;
        Object.LocalScale = Vector3.One;
        foreach (var letter in Snores) letter.Object.Active = on;
    }

    void Snore()
    {
        var time = (float)(Clock.RealNow % 1000);
        Object.LocalScale = new(1 - 0.008f * MathF.Sin(time * 1.8f), 1 + 0.014f * MathF.Sin(time * 1.8f), 1);
        for (var i = 0; i < Snores.Length; i++)
        {
            var way = (time * 0.3f + (float)i / Snores.Length) % 1;
            Snores[i].Object.LocalPosition = new(190 + 120 * way + 16 * MathF.Sin(way * 9), 330 + 190 * way, 0);
            Snores[i].Object.LocalScale = new(0.5f + 0.7f * way);
            Snores[i].Tint = Color.White.Fade(MathF.Sin(way * MathF.PI));
        }
    }
}
