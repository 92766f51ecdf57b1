namespace Places.Games.Drawing.PaintLandGame;

/// <summary>He has packed already. When the snow under him goes, he takes his suitcase and hops off to where it is still winter.</summary>
sealed class Snowman : Component
{
    const float Hop = 0.42f, High = 0.28f;
    static readonly Vector3 Way = new(-0.55f, 0, 1.5f);

    SceneObject suitcase = null!, hat = null!;
    Speaker voice = null!;
    float hopped = -1;

    public override void OnWake()
    {
        foreach (var (y, size) in new[] { (0.25f, 0.33f), (0.68f, 0.24f), (1.02f, 0.18f) }) Object.Show("Snow", Forms.Ball(size, 30), new(0, y, 0), "#F6FAFF", ink: 4);
        Object.Show("Carrot", Forms.Cone(0.035f, 0.2f, 0, 0.008f, 16), new(0, 1.01f, -0.24f), "#FF9838", ink: 3).LocalAngles = new(-90, 0, 0);
        foreach (var side in new[] { -1, 1 })
        {
            Object.Show("Eye", Forms.Ball(0.024f, 14), new(side * 0.065f, 1.07f, -0.165f), "#3A2F55", ink: 0);
            Object.Show("Arm", Forms.Tube([new(side * 0.2f, 0.74f, 0), new(side * 0.34f, 0.66f, -0.04f), new(side * 0.42f, 0.56f, -0.06f)], static _ => 0.016f, 8), default, "#8A5E42", ink: 2);
        }
        foreach (var y in new[] { 0.56f, 0.7f }) Object.Show("Button", Forms.Ball(0.026f, 14), new(0, y, -0.235f), "#E8404F", ink: 1);
        Object.Show("Scarf", Forms.Lathe([new(0.15f, 0.83f), new(0.2f, 0.85f), new(0.2f, 0.9f), new(0.14f, 0.92f)], 28), default, "#E8404F", ink: 3);
        hat = new SceneObject("Hat", Object) { LocalPosition = new(0, 1.16f, 0), LocalAngles = new(0, 0, -7) };
        hat.Show("Brim", Forms.Cylinder(0.19f, 0.03f, 0.012f, 28), default, "#4B4470", ink: 3);
        hat.Show("Crown", Forms.Cylinder(0.12f, 0.2f, 0.02f, 28), new(0, 0.1f, 0), "#4B4470", ink: 3);
        suitcase = new SceneObject("Suitcase", Object) { LocalPosition = new(0.48f, 0, 0.02f) };
        suitcase.Show("Case", Forms.Box(new(0.3f, 0.22f, 0.12f), 0.03f), new(0, 0.12f, 0), "#D98A4B", ink: 3);
        suitcase.Show("Grip", Forms.Tube([new(-0.06f, 0.22f, 0), new(-0.04f, 0.28f, 0), new(0.04f, 0.28f, 0), new(0.06f, 0.22f, 0)], static _ => 0.012f, 8), default, "#8A5E42", ink: 2);
        foreach (var x in new[] { -0.08f, 0.08f }) suitcase.Show("Strap", Forms.Box(new(0.03f, 0.225f, 0.125f), 0.008f), new(x, 0.12f, 0), "#FFF3DC", ink: 0);
        Object.Add<Shadow>(s => s.Size = new(0.36f, 0.2f));
        Object.Answers(Sounds.SlushPush_2);
        voice = Object.Get<Speaker>() ?? Object.Add<Speaker>();
    }

    public void Leave()
    {
        hat.PunchTurn(new Vector3(0, 0, 30), 0.6f);
        suitcase.MoveTo(Object.Position + new Vector3(0.46f, 0.36f, -0.04f), 0.4f).Then(() => hopped = 0);
    }

    public override void OnFrame()
    {
        if (hopped < 0) return;
        var before = hopped;
        hopped += Clock.Delta / Hop;
        if ((int)hopped != (int)before) voice.PlayOnce(Media.Find<Sound>((int)hopped % 2 == 0 ? Sounds.SlushPush_1 : Sounds.SlushPush_3), 0.5f / (1 + hopped * 0.1f));
        var place = Object.Position + Way * Clock.Delta;
        // The fence costs him a larger jump.
        var over = Calc.Clamp01(1 - MathF.Abs(place.Z - SnowyHills.FenceAt) / 1.1f);
        Object.Position = place with { Y = MathF.Abs(MathF.Sin(hopped * MathF.PI)) * High + MathF.Sin(over * MathF.PI / 2) * 0.95f };
        // Behind the first hill nobody sees him any more.
        if (place.Z > 26) Object.Destroy();
    }
}
