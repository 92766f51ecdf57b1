namespace Places.Games.Drawing.TrianglesDrawGame;

/// <summary>
/// The bed under the window. Each painted pane throws its light on a bud, until that opens in the colour of the light. A bee in a nightcap tries each flower as a bed.
/// </summary>
public sealed class Garden : Component
{
    /// <summary>Where the buds stand, and how large they are: small ones under the window, so that they don't hide it.</summary>
    static readonly (float X, float Size)[] Places =
        [(-2.2f, 0.44f), (5.9f, 0.95f), (0.9f, 0.42f), (-4.1f, 0.8f), (3.2f, 0.45f), (7.4f, 0.8f), (-0.7f, 0.46f), (2.1f, 0.42f), (-5.3f, 0.7f), (8.7f, 1), (4.5f, 0.5f), (-3.2f, 0.56f), (-8.8f, 0.9f), (6.7f, 0.6f)];

    readonly List<(SceneObject Flower, Sprite Petals)> buds = [];
    readonly List<Color> colours = [];
    SceneObject bee = null!;
    Speaker voice = null!;
    int open;

    public TrianglesDrawGameController Game { get; set; } = null!;
    public SceneObject Bed { get; set; } = null!;
    public Window Window { get; set; } = null!;

    public override void OnWake()
    {
        Bed.AddSprite(Pictures.GreenhouseBed, 0, -6.05f, 20).Object.LocalScale = new(1, 0.75f, 1);
        foreach (var (x, size) in Places)
        {
            var bud = new SceneObject("Bud", Bed) { LocalPosition = new(x, -5.2f, 0), LocalScale = new(size) };
            bud.AddSprite(Pictures.GreenhouseBud, 0, 0, 22);
            bud.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (3, 0.02f, 2.4f + size));
            var flower = new SceneObject("Flower", bud) { LocalPosition = new(0, 1.5f, 0), LocalScale = default };
            var petals = flower.AddSprite(Pictures.GreenhousePetals, 0, 0, 23);
            flower.AddSprite(Pictures.GreenhouseFlowerFace, 0, 0, 24);
            buds.Add((flower, petals));
        }
        bee = new("Bee", Bed) { LocalPosition = new(-9, 1.5f, 0), LocalScale = new(0.55f) };
        bee.AddSprite(Pictures.NightcapBee, 0, 0, 30);
        bee.Add<Breathing>(b => (b.Float, b.Rock, b.Depth, b.Seconds) = (0.12f, 5, 0, 0.9f));
        voice = Object.Add<Speaker>();
        Game.Painted += painted => Light(painted.Pane, painted.Share);
        Game.Finished += Bloom;
    }

    void Light(TrianglesDrawGameSingleTriangle pane, float share)
    {
        if (pane.color is not { index: > 0 } colour) return;
        var light = colour.ActiveColor;
        if (!colours.Contains(light)) colours.Add(light);
        Beam(pane.Object.Position, buds[Math.Min(open, buds.Count - 1)].Flower.Position, light);
        // The last ones open at the end.
        while (open < buds.Count && open < share * (buds.Count - 1)) Open(light);
    }

    void Beam(Vector3 from, Vector3 to, Color light)
    {
        var (a, b) = (Bed.ToLocal(Seen(from)), Bed.ToLocal(to));
        var way = b - a;
        var beam = Bed.AddSprite(Pictures.GreenhouseBeam, a.X, a.Y, 25);
        (beam.Glow, beam.Tint) = (0.7f, light.Fade(0.75f));
        (beam.Object.LocalScale, beam.Object.LocalAngles) = (new(0.7f, way.Length() / 2.56f, 1), new(0, 0, MathF.Atan2(way.X, -way.Y) / Calc.ToRadians));
        beam.Object.FadeTo(0, 0.6f).Then(() => beam.Object.Destroy());
    }

    /// <summary>The window stands behind the bed, and light seems to begin where the child sees the pane.</summary>
    Vector3 Seen(Vector3 place)
    {
        var eye = Camera.Main!;
        return eye.FromView(eye.ToView(place) with { Z = eye.ToView(Bed.Position).Z });
    }

    void Open(Color light)
    {
        var (flower, petals) = buds[open++];
        petals.Tint = light;
        flower.ScaleTo(1, 0.6f).Ease(Ease.BackOut);
        voice.PlayOnce(Media.Find<Sound>(open % 2 == 0 ? Sounds.Pop_2 : Sounds.Pop_4), 0.35f);
        if (open % 2 == 1) Visit(flower, 1.4f);
    }

    void Visit(SceneObject flower, float seconds) => bee.MoveTo(Bed.ToLocal(flower.Position) + new Vector3(0.2f, 0.3f + 0.45f * flower.Parent!.LocalScale.Y, 0), seconds, local: true).Ease(Ease.SineBoth);

    void Bloom()
    {
        if (colours.Count == 0) colours.Add(Color.White);
        while (open < buds.Count) Open(colours[open % colours.Count]);
        Window.Shine(colours);
        // At last she has found a bed.
        Visit(buds[1].Flower, 2);
        After(2.6f, () =>
        {
            bee.TurnTo(new(0, 0, -78), 0.8f, local: true);
            voice.PlayOnce(Media.Find<Sound>(Sounds.Snore), 0.5f);
        });
    }
}
