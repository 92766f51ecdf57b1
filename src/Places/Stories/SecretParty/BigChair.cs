namespace Places.Stories.SecretParty;

/// <summary>A chair for the guest of honour, with a skirt. Whoever carries it disappears below it, and it seems to walk by itself.</summary>
public sealed class BigChair : Component
{
    /// <summary>From the floor to its middle, by which the finger holds it.</summary>
    public const float Middle = 0.5f;

    const float Seat = 0.46f - Middle, Wide = 0.56f, Deep = 0.54f;

    Portable portable = null!;
    Load load = null!;

    /// <summary>Where it shall stand.</summary>
    public Vector3 Place { get; set; }
    /// <summary>True: the child can take it.</summary>
    public bool Offered { set => portable.Offered = value; }

    public override void OnWake()
    {
        const string wood = "#E0645C", cloth = "#FFD257", frill = "#FFE9AE";
        foreach (var (x, z) in new[] { (-1, -1), (1, -1), (-1, 1), (1, 1) })
            Object.Show("Leg", Forms.Cylinder(0.03f, 0.44f, 0.01f, 14), new(x * (Wide / 2 - 0.035f), Seat - 0.23f, z * (Deep / 2 - 0.035f)), wood, ink: 3);
        Object.Show("Seat", Forms.Box(new(Wide, 0.07f, Deep), 0.03f), new(0, Seat, 0), wood);
        Object.Show("Cushion", Forms.Box(new(Wide - 0.06f, 0.08f, Deep - 0.06f), 0.038f), new(0, Seat + 0.06f, 0), cloth);
        Object.Show("Skirt", Forms.Box(new(Wide - 0.03f, 0.28f, Deep - 0.03f), 0.02f), new(0, Seat - 0.18f, 0), cloth, ink: 3);
        for (var i = 0; i < 7; i++) Object.Show("Frill", Forms.Ball(0.046f, 14), new((i - 3) * 0.082f, Seat - 0.31f, -Deep / 2 + 0.01f), frill, ink: 2).LocalScale = new(1, 0.8f, 0.5f);
        Object.Show("Back", Forms.Extruded(Heart(0.3f), 0.09f, 0.04f), new(0, Seat + 0.315f, Deep / 2 - 0.02f), wood);
        Object.Show("Padding", Forms.Extruded(Heart(0.22f), 0.05f, 0.024f), new(0, Seat + 0.32f, Deep / 2 - 0.075f), cloth, ink: 2);
        Object.Add<Shadow>(s => s.Size = new(0.7f, 0.5f));
        // Not solid, or it would throw Red out from below it.
        Object.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 0.05f, 0), new(Wide + 0.08f, 1.05f, Deep), true));
        Object.Add<Springy>(s => (s.Give, s.Sound) = (0.08f, Media.Find<Sound>(Sounds.Squeak_2)));
        load = Object.Add<Load>(l => l.Height = Middle + 0.09f);
        portable = Object.Add<Portable>(p => p.Held = held => load.Held = held);
    }

    static IReadOnlyList<Vector2> Heart(float size) => [.. Enumerable.Range(0, 40).Select(i =>
    {
        var (sin, cos) = MathF.SinCos(i * MathF.Tau / 40);
        // Counter-clockwise, from the notch.
        return new Vector2(-sin * sin * sin * 16, 13 * cos - 5 * MathF.Cos(2 * i * MathF.Tau / 40) - 2 * MathF.Cos(3 * i * MathF.Tau / 40) - MathF.Cos(4 * i * MathF.Tau / 40)) * (size / 16);
    })];

    /// <summary>Hops to its place.</summary>
    public void Settle()
    {
        load.Rest();
        portable.Settle(Place + new Vector3(0, Middle, 0));
    }
}
