namespace Places.Showrooms;

/// <summary>Lets the toys fall, a handful at a time, until all of them are there.</summary>
public sealed class ToyRain : Component
{
    const int All = 200, AtOnce = 3;

    static readonly string[] Colors = ["#FF6B6B", "#FF9D42", "#FFD23F", "#5FCB7E", "#45B8E8", "#A983F0", "#FF8FC0"];

    Material[] colors = [], own = [];
    int made, steps;

    /// <summary>The space above the picture in which the toys appear.</summary>
    public Bounds Room { get; set; }

    public override void OnWake()
    {
        colors = [.. Colors.Select(c => new Material { Color = Color.Of(c), Gloss = 0.35f, Ink = 2.5f })];
        own = [new() { Ink = 1.5f }];
    }

    public override void OnStep()
    {
        if (made >= All || ++steps % 3 != 0) return;
        for (var i = 0; i < AtOnce && made < All; i++) Make(made++);
    }

    /// <summary>Gives each toy a little push.</summary>
    public void Stir()
    {
        foreach (var body in Object.AllBelow<Body>())
        {
            body.Velocity += new Vector3(World.Luck.Float(-1, 1), World.Luck.Float(-0.5f, 1), World.Luck.Float(-1, 1)) * 0.8f;
            body.Spin += new Vector3(World.Luck.Float(-90, 90), World.Luck.Float(-90, 90), World.Luck.Float(-90, 90));
        }
    }

    void Make(int number)
    {
        var toy = new SceneObject("Toy", Object)
        {
            Position = new(World.Luck.Float(Room.Min.X, Room.Max.X), World.Luck.Float(Room.Min.Y, Room.Max.Y), World.Luck.Float(Room.Min.Z, Room.Max.Z)),
            Angles = new(World.Luck.Float(0, 360), World.Luck.Float(0, 360), 0),
        };
        var mesh = (number % 6) switch { 0 => Toys.Ball, 1 => Toys.Block, 2 => Toys.Duck, 3 => Toys.Star, 4 => Toys.Ring, _ => Toys.Bear };
        var color = mesh == Toys.Duck ? colors[2] : mesh == Toys.Bear ? colors[number / 6 % 2 * 5 + 1] : World.Luck.Of(colors);
        new SceneObject("Look", toy).Add<Model>(m => (m.Mesh, m.Materials) = (mesh, [color, own[0]]));
        if (mesh == Toys.Ball) toy.Add<BallShape>();
        else if (mesh == Toys.Block) toy.Add<BoxShape>(b => b.Size = new(0.5f));
        else toy.Add<HullShape>(h => h.Points = HullShape.Around(mesh));
        // Each toy gets a different drag. Otherwise all of them would rise and fall together like one cloth.
        toy.Add<Body>(b => (b.Bounce, b.Drag, b.Velocity) = (mesh == Toys.Ball ? 0.65f : 0.25f, World.Luck.Float(0, 1), new(0, -4, 0)));
        toy.Add<SoftToy>();
    }
}
