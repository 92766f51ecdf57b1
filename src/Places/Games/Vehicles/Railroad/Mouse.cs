namespace Places.Games.Vehicles.Railroad;

/// <summary>A little mouse who travels. She always looks at the child, and hops wherever she wants to go.</summary>
sealed class Mouse : Component, IPress
{
    public const float Size = 1.2f;
    const float High = 0.55f;

    static readonly string[] Squeaks = [Sounds.Squeak_1, Sounds.Squeak_2, Sounds.Peep];

    /// <summary>Against the sun, for a party, for good society.</summary>
    static readonly Lazy<Mesh>[] Hats =
    [
        new(static () => new MeshBuilder().Bit(Forms.Cylinder(0.12f, 0.014f, 0.006f, 24), default, "#F7D98A").Bit(Forms.Ball(0.07f, 18), new(0, 0.01f, 0), "#F7D98A").Bit(Forms.Cylinder(0.074f, 0.022f, 0.004f, 20), new(0, 0.018f, 0), "#F2608A").Done("sun hat")),
        new(static () => new MeshBuilder().Bit(Forms.Cone(0.065f, 0.17f, 0, 0.008f, 18), new(0, 0.075f, 0), "#63D471").Bit(Forms.Ball(0.028f, 12), new(0, 0.165f, 0), "#FFE14D").Bit(Forms.Cylinder(0.068f, 0.02f, 0.006f, 18), default, "#FFE14D").Done("party hat")),
        new(static () => new MeshBuilder().Bit(Forms.Cylinder(0.1f, 0.014f, 0.005f, 22), default, "#5A4FB5").Bit(Forms.Cylinder(0.062f, 0.12f, 0.012f, 22), new(0, 0.06f, 0), "#5A4FB5").Bit(Forms.Cylinder(0.065f, 0.024f, 0.004f, 22), new(0, 0.02f, 0), "#FFC93D").Done("top hat"))
    ];

    Speaker voice = null!;
    SceneObject look = null!;
    float phase;

    /// <summary>So fast she wriggles: 0 when she lies in the sun.</summary>
    public float Lively { get; set; } = 1;

    public static Mouse Create(SceneObject under, string fur, string shirt)
    {
        var mouse = new SceneObject("Mouse", under) { LocalScale = new(Size) };
        var bits = new MeshBuilder();
        bits.Bit(Forms.Ball(0.1f, 20), new(0, 0.09f, 0), shirt, default, new(1, 1.05f, 0.9f))
            .Bit(Forms.Ball(0.1f, 22), new(0, 0.235f, 0.01f), fur, default, new(1.08f, 0.95f, 0.95f))
            .Bit(Forms.Ball(0.045f, 14), new(0, 0.215f, 0.095f), "#FFF6EC", default, new(1.3f, 0.9f, 1))
            .Bit(Forms.Ball(0.018f, 10), new(0, 0.235f, 0.142f), "#F2608A")
            .Bit(Forms.Tube([new(0, 0.04f, -0.08f), new(0.08f, 0.03f, -0.17f), new(0.16f, 0.1f, -0.17f)], static t => 0.014f - 0.006f * t, 6), default, "#F7A8B8");
        foreach (var side in new[] { -1, 1 })
            bits.Bit(Forms.Ball(0.075f, 18), new(side * 0.1f, 0.335f, -0.01f), fur, default, new(1, 1, 0.4f))
                .Bit(Forms.Ball(0.05f, 16), new(side * 0.1f, 0.335f, 0.018f), "#FFB3C4", default, new(1, 1, 0.3f))
                .Bit(Forms.Ball(0.02f, 12), new(side * 0.042f, 0.262f, 0.09f), "#3A2440", default, new(1, 1.25f, 0.6f))
                .Bit(Forms.Ball(0.007f, 8), new(side * 0.042f - 0.005f, 0.27f, 0.103f), "#FFFFFF")
                .Bit(Forms.Ball(0.03f, 12), new(side * 0.095f, 0.12f, 0.04f), fur);
        bits.Show("Look", mouse);
        mouse.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 0.22f, 0), new(0.5f, 0.56f, 0.4f), true));
        mouse.Add<Speaker>();
        return mouse.Add<Mouse>();
    }

    public override void OnWake() => (voice, look, phase) = (Object.Get<Speaker>()!, Object.Find("Look")!, World.Looks.Float(0, 6));

    /// <param name="hat">The number of the hat; after the last one the first comes again.</param>
    public void Dress(int hat)
    {
        look.Find("Hat")?.Destroy();
        Hats[hat % Hats.Length].Value.Show("Hat", look).LocalPosition = new(0, 0.33f, 0.01f);
    }

    public void Squeak(float loud = 0.6f) => voice.PlayOnce(Media.Find<Sound>(World.Looks.Of(Squeaks)), loud);

    public void OnPress(Touch touch)
    {
        Squeak(1);
        Object.PunchMove(new(0, 0.16f, 0), 0.5f);
    }

    public void OnRelease(Touch touch) { }

    /// <summary>Hops to a place beside the track, or into the seat of a wagon, which she then belongs to.</summary>
    public void HopTo(SceneObject under, Vector3 place, Action? then = null)
    {
        Object.StopMotion();
        Object.MoveUnder(under);
        var from = Object.LocalPosition;
        Object.Value(0, 1, 0.55f, share => Object.LocalPosition = Vector3.Lerp(from, place, share) + new Vector3(0, High * Calc.Arc(share), 0)).Then(() =>
        {
            look.Punch(0.25f, 0.4f);
            then?.Invoke();
        });
        Squeak(0.35f);
    }

    public override void OnLateFrame()
    {
        // Wherever the wagon goes, one sees her face.
        Object.Turn = Turns.Of(0, 180 + 10 * MathF.Sin((float)Clock.Now * 1.7f + phase), 0);
        look.LocalAngles = new(0, 0, Lively * 7 * MathF.Sin((float)Clock.Now * 5 + phase));
    }
}
