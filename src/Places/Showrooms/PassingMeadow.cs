namespace Places.Showrooms;

/// <summary>The ground with its flowers, which moves past a friend who walks on the spot.</summary>
public sealed class PassingMeadow : Component
{
    const float Half = 7;
    readonly List<SceneObject> flowers = [];

    public override void OnWake()
    {
        new SceneObject("Ground", Object).Add<Model>(m => { m.Mesh = Forms.Ground(60, 40); m.Material = new() { Color = Color.Of("#7CC95C"), Ink = 0, Gloss = 0, Rim = 0 }; });
        string[] colors = ["#FFFFFF", "#FFD23F", "#F58FC0", "#B08CF2"];
        var petals = Forms.Lathe([new(0, 0), new(0.05f, 0.012f), new(0.055f, 0.025f), new(0.02f, 0.03f), new(0, 0.03f)], 12);
        var tuft = Forms.Cone(0.05f, 0.1f);
        for (var i = 0; i < 70; i++)
        {
            var (x, z) = (World.Looks.Float(-Half, Half), World.Looks.Float(-1, 9));
            if (MathF.Abs(z) < 0.35f) z += 0.8f;
            var flower = new SceneObject("Flower", Object) { Position = new(x, 0, z), LocalScale = new(World.Looks.Float(0.7f, 1.3f)) };
            flower.Add<Model>(m => { m.Mesh = tuft; m.Material = new() { Color = Color.Of("#5DAF4A"), Ink = 1 }; });
            if (i % 2 == 0)
                new SceneObject("Petals", flower) { LocalPosition = new(0, 0.06f, 0), LocalAngles = new(-30, 0, 0) }
                    .Add<Model>(m => { m.Mesh = petals; m.Material = new() { Color = Color.Of(colors[i / 2 % colors.Length]), Ink = 1 }; });
            flowers.Add(flower);
        }
    }

    public void Pass(Vector3 way)
    {
        foreach (var flower in flowers)
        {
            var place = flower.Position - way with { Z = 0 };
            flower.Position = place with { X = Calc.Repeat(place.X + Half, Half * 2) - Half };
        }
    }
}
