using Game.Characters.Clips;
using Game.Characters.Looks;

namespace Places.Showrooms;

/// <summary>The four friends come to wherever the child taps the meadow: around the ponds, past the trees, and with a jump over the brook.</summary>
public sealed class ShowroomWalk : Scene
{
    const float Width = 9.6f, Depth = 7.4f;

    public override IReadOnlyList<string> MediaFolders => ["Sounds"];

    public override void Build()
    {
        Put("Camera").Add<Camera>(c =>
        {
            (c.Object.Position, c.Object.Angles) = (new(0, 6.4f, -8.6f), new(36, 0, 0));
            (c.FieldOfView, c.Backdrop) = (32, Backdrop.Sky);
        });
        Put("Lawn").Add<Model>(m => (m.Mesh, m.Material) = (Forms.Ground(60, 40), Soft("#8ED16A")));

        var floor = Put("Floor").Add<WalkFloor>(f => f.Areas = [WalkFloor.Box(0, 0, Width, Depth)]);
        Water(floor, Blob(-2.5f, -1.5f, 1.25f, 0.8f, 1), ducks: 2);
        Water(floor, Blob(2.9f, -0.7f, 0.85f, 0.65f, 4), ducks: 1);
        Water(floor, Brook(), ducks: 0);
        // Flat stones show where the jump begins and ends.
        floor.Jumps = [new(new(1, 0, 0.55f), new(1, 0, 2.15f), 0.45f, BothWays: true)];
        foreach (var z in new[] { 0.5f, 2.2f }) Stone(new(1, 0, z));

        foreach (var (x, z, size) in new[] { (-3.9f, 2.9f, 1f), (3.3f, 3f, 1.15f), (4.2f, -2.6f, 0.8f), (-0.75f, 0.15f, 0.7f) }) Tree(new(x, 0, z), size);
        Flowers(floor);

        FriendLook[] looks = [new Zimble(), new Zuri(), new Vavo(), new Red()];
        var walkers = new List<Stroller>();
        foreach (var look in looks)
        {
            var friend = look.Create();
            (friend.Position, friend.Angles) = (new(-1.35f + walkers.Count * 0.9f, 0, -2.6f), new(0, 180, 0));
            friend.Add<Shadow>();
            Moving.Animate(friend, Stroller.Plan);
            walkers.Add(friend.Add<Stroller>());
        }
        Put("Caller").Add<MeadowCall>(c => c.Friends = walkers);
    }

    static Material Soft(string color) => new() { Color = Color.Of(color), Ink = 0, Gloss = 0, Rim = 0 };

    /// <summary>An uneven circle.</summary>
    static Vector2[] Blob(float x, float z, float wide, float deep, float kind) => [.. Enumerable.Range(0, 48).Select(i =>
    {
        var angle = i * MathF.Tau / 48;
        var wobble = 1 + 0.07f * MathF.Sin(angle * 2 + kind) + 0.05f * MathF.Sin(angle * 3 + kind * 2);
        return new Vector2(x + MathF.Cos(angle) * wide * wobble, z + MathF.Sin(angle) * deep * wobble);
    })];

    /// <summary>The brook, from one side of the meadow to the other and beyond.</summary>
    static Vector2[] Brook()
    {
        var middle = Enumerable.Range(0, 49).Select(i => new Vector2(-12 + i * 0.5f, 1.35f + MathF.Sin(i * 0.45f) * 0.2f)).ToArray();
        return [.. middle.Select(p => p - new Vector2(0, 0.42f)), .. middle.Reverse().Select(p => p + new Vector2(0, 0.42f))];
    }

    /// <summary>The same outline, but wider on all sides.</summary>
    static Vector2[] Wider(Vector2[] outline, float by) => [.. outline.Select((p, i) =>
    {
        var along = outline[(i + 1) % outline.Length] - outline[(i + outline.Length - 1) % outline.Length];
        return p + Vector2.Normalize(new(along.Y, -along.X)) * by;
    })];

    void Water(WalkFloor floor, Vector2[] outline, int ducks)
    {
        // Finding a way needs fewer corners than a smooth picture.
        floor.Holes.Add([.. outline.Where((_, i) => i % 3 == 0)]);
        var middle = outline.Aggregate(Vector2.Zero, (sum, p) => sum + p) / outline.Length;
        Plate("Bank", Wider(outline, 0.12f), 0.05f, new() { Color = Color.Of("#F6DFA4"), Ink = 2, Gloss = 0 });
        var water = Plate("Water", outline, 0.09f, new() { Color = Color.Of("#53BDF2"), Ink = 0, Gloss = 0.7f, Rim = 0.5f });
        water.Layer = MeadowCall.WaterLayer;
        water.Add<BoxShape>(b => b.Trigger = true);
        for (var i = 0; i < ducks; i++)
        {
            Duck(new(middle.X - 0.45f + i * 0.85f, 0.15f, middle.Y + 0.15f - i * 0.3f), i);
            Lily(new(middle.X + 0.3f - i * 0.95f, 0.05f, middle.Y + 0.38f - i * 0.75f), 0.15f - i * 0.02f);
        }
    }

    void Duck(Vector3 place, int number)
    {
        var duck = Put("Duck");
        (duck.Position, duck.LocalScale, duck.Angles) = (place, new(0.72f), new(0, 150 + number * 70, 0));
        var look = Put("Look", duck);
        look.Add<Model>(m => (m.Mesh, m.Materials) = (Toys.Duck, [new() { Color = Color.Of("#FFD23F"), Ink = 2 }, new() { Ink = 1 }]));
        look.MoveBy(new(0, 0.05f, 0), 1.1f + number * 0.2f).Ease(Ease.SineBoth).Loop(back: true);
        duck.TurnBy(new(0, 360, 0), 26 + number * 9).Ease(Ease.Linear).Loop();
        duck.Add<BallShape>(b => b.Radius = 0.36f);
        duck.Add<Springy>(s => s.Sound = Media.Find<Sound>(number == 0 ? Sounds.Squeak_1 : Sounds.Squeak_2));
    }

    void Lily(Vector3 place, float size)
    {
        var leaf = Put("Lily");
        (leaf.Position, leaf.Angles) = (place, new(0, 40, 0));
        leaf.Add<Model>(m => (m.Mesh, m.Material) = (Forms.Cylinder(size, 0.02f, 0.01f), new() { Color = Color.Of("#45B864"), Ink = 2, Gloss = 0 }));
        for (var i = 0; i < 6; i++)
        {
            var petal = Put("Petal", leaf);
            (petal.LocalPosition, petal.LocalAngles, petal.LocalScale) = (new(0, 0.03f, 0), new(-35, i * 60, 0), new(0.035f, 0.02f, 0.065f));
            petal.LocalPosition += petal.LocalTurn.Apply(new(0, 0, 0.05f));
            petal.Add<Model>(m => (m.Mesh, m.Material) = (Forms.Ball(1, 12), new() { Color = Color.Of("#FF9CCB"), Ink = 1 }));
        }
    }

    SceneObject Plate(string name, Vector2[] outline, float height, Material material)
    {
        var o = Put(name);
        // An outline lies upright, in x and y. This lays it on the ground with its front up.
        o.Angles = new(90, 0, 0);
        o.Add<Model>(m => (m.Mesh, m.Material) = (Forms.Extruded(outline, height, 0.04f), material));
        return o;
    }

    void Stone(Vector3 place)
    {
        var o = Put("Stone");
        (o.Position, o.LocalScale) = (place, new(1, 0.25f, 0.75f));
        o.Add<Model>(m => (m.Mesh, m.Material) = (Forms.Ball(0.3f), new() { Color = Color.Of("#C9BEDD"), Ink = 2, Gloss = 0.1f }));
    }

    void Tree(Vector3 place, float size)
    {
        var tree = Put("Tree");
        (tree.Position, tree.LocalScale) = (place, new(size));
        Part(new(0, 0.4f, 0), Forms.Cone(0.16f, 0.9f, 0.11f), "#B5794A");
        foreach (var (x, y, z, r) in new[] { (0f, 1.25f, 0f, 0.62f), (-0.38f, 1.0f, -0.05f, 0.42f), (0.4f, 1.02f, -0.08f, 0.4f), (0.05f, 1.7f, 0f, 0.42f) })
            Part(new(x, y, z), Forms.Ball(r), "#4FB56B");
        foreach (var (x, y, z) in new[] { (-0.25f, 1.2f, -0.52f), (0.28f, 1.45f, -0.5f), (0.1f, 0.95f, -0.56f) }) Part(new(x, y, z), Forms.Ball(0.085f, 16), "#F2545B");
        tree.Add<Shadow>(s => s.Size = new(0.75f, 0.6f));
        tree.Add<WalkObstacle>(o => o.Radius = 0.22f);
        tree.Add<CapsuleShape>(c => (c.Center, c.Radius, c.Height) = (new(0, 1, 0), 0.5f, 2.2f));
        tree.Add<Springy>(s => s.Sound = Media.Find<Sound>(Sounds.Flower_3));

        void Part(Vector3 at, Mesh mesh, string color) =>
            Put("Part", tree).Add<Model>(m => (m.Object.LocalPosition, m.Mesh, m.Material) = (at, mesh, new() { Color = Color.Of(color), Ink = 2.5f, Gloss = 0.1f }));
    }

    void Flowers(WalkFloor floor)
    {
        // Lighter and darker grass.
        for (var i = 0; i < 14; i++)
        {
            var (x, z, size) = (World.Looks.Float(-7, 7), World.Looks.Float(-4, 8), World.Looks.Float(0.5f, 1.2f));
            Plate("Grass", Blob(x, z, size, size * 0.55f, i), 0.01f + i * 0.002f, Soft(i % 2 == 0 ? "#9ADC72" : "#84CC60"));
        }
        var petals = new[] { "#FF8FC0", "#FFFFFF", "#A983F0", "#FFD23F" }.Select(c => new Material { Color = Color.Of(c), Ink = 1 }).ToArray();
        var stem = new Material { Ink = 1 };
        for (var i = 0; i < 90; i++)
        {
            var at = new Vector2(World.Looks.Float(-7, 7), World.Looks.Float(-3.6f, 9));
            if (floor.Holes.Exists(water => IsWet(at, water))) continue;
            var flower = Put("Flower");
            (flower.Position, flower.LocalScale, flower.Angles) = (new(at.X, 0, at.Y), new(World.Looks.Float(0.45f, 0.7f)), new(25, 0, World.Looks.Float(-12, 12)));
            flower.Add<Model>(m => (m.Mesh, m.Materials) = (Toys.Flower, [stem, World.Looks.Of(petals)]));
        }
    }

    /// <summary>True in the water and on its bank.</summary>
    static bool IsWet(Vector2 at, IReadOnlyList<Vector2> water) => water.Any(p => Vector2.Distance(p, at) < 0.45f)
        || water.Min(p => p.X) < at.X && at.X < water.Max(p => p.X) && water.Min(p => p.Y) < at.Y && at.Y < water.Max(p => p.Y);
}
