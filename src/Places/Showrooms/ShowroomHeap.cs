/*
 * Builds a crate in a meadow, closes it off with unseen walls, and lets toys rain into it. The
 * planks and walls are made first, then ToyRain gets the room in which the toys may appear, and at
 * last LightnessLever gets the lid and the toys that it works on. Wall makes bodies without a
 * picture, Plank makes bodies with one, and Show makes scenery without a body.
 */
namespace Places.Showrooms;

/// <summary>
/// Two hundred soft toys fall into a big box. Fingers take them out and throw them, and the lever beside the box makes everything as light as soap bubbles.
/// </summary>
public sealed class ShowroomHeap : Scene
{
    /// <summary>
    /// Inner width and depth of the crate, and the height of the unseen walls. Planks, walls and
    /// the room for the toys are all derived from these, so they stay flush when a number changes.
    /// </summary>
    const float Width = 6.6f, Depth = 3.2f, High = 9;

    public override IReadOnlyList<string> MediaFolders => ["Sounds"];

    public override void Build()
    {
        Put("Camera").Add<Camera>(c =>
        {
            (c.Object.Position, c.Object.Angles) = (new(0.75f, 4.75f, -11.3f), new(12.2f, 0, 0));
            (c.FieldOfView, c.Backdrop) = (34, Backdrop.Sky);
        });
        Meadow();
        Crate();
        // Invisible walls keep toys in the picture that are thrown too far.
        Wall(new(0, High / 2, Depth / 2 + 1), new(Width + 4, High, 2));
        // The walls are 2 thick and centred 1 beyond the edge, so their inner faces lie at 1.6,
        // level with those of the planks. The extra 4 in length closes the corners.
        Wall(new(0, High / 2, -Depth / 2 - 1), new(Width + 4, High, 2));
        foreach (var side in new[] { -1, 1 }) Wall(new(side * (Width / 2 + 1), High / 2, 0), new(2, High, Depth + 4));
        // Light toys float up to the upper edge of the picture and no farther.
        var lid = Wall(new(0, 6.1f, 0), new(Width + 2, 1, Depth + 2));
        // The lid spans the heights 5.6 to 6.6, in the middle of the room where toys appear. It
        // starts switched off, or it would hold up those that fall from above it.
        lid.Active = false;

        // The two corners keep half a unit away from the walls: x from -2.8 to 2.8, y from 5 to
        // 8.5, z from -1.1 to 1.1.
        var toys = Put("Toys").Add<ToyRain>(r => r.Room = new(new(-Width / 2 + 0.5f, 5, -Depth / 2 + 0.5f), new(Width / 2 - 0.5f, High - 0.5f, Depth / 2 - 0.5f)));
        Put("Lever").Add<LightnessLever>(l => (l.Object.Position, l.Lid, l.Toys) = (new(5, -0.3f, -1.5f), lid, toys));
    }

    /// <summary>
    /// Gives the object a shape but no model, which is why it is not seen. It is returned so that
    /// the lid can be switched on and off.
    /// </summary>
    SceneObject Wall(Vector3 place, Vector3 size)
    {
        var o = Put("Wall");
        (o.Position, o.Layer) = (place, 2);
        o.Add<BoxShape>(b => b.Size = size);
        return o;
    }

    /// <summary>The box of thick round planks. It is low in front, so that one can look into it.</summary>
    void Crate()
    {
        // Three shadows, 2.4 wide and 2.2 apart, overlap a little and together darken the ground
        // under the long crate.
        foreach (var x in new[] { -2.2f, 0, 2.2f })
        {
            var shadow = Put("Shade", new Vector3(x, -0.3f, -0.2f));
            shadow.Add<Shadow>(s => (s.Size, s.Ground) = (new(2.4f, 2.5f), -0.3f));
        }
        // The upper face of the floor lies at 0 and its underside at -0.3, the height of the
        // meadow.
        Plank(new(0, -0.15f, 0), new(Width + 0.3f, 0.3f, Depth + 0.3f), "#C98A4B");
        Plank(new(0, 0.8f, Depth / 2 + 0.15f), new(Width + 0.6f, 1.9f, 0.3f), "#5BB8F5");
        foreach (var side in new[] { -1, 1 }) Plank(new(side * (Width / 2 + 0.15f), 0.7f, 0), new(0.3f, 1.7f, Depth + 0.5f), "#FF7F6B");
        // The front reaches up to 0.75, the sides to 1.55 and the back to 1.75. All of them start
        // at -0.15, half sunk into the floor, so no gap shows.
        Plank(new(0, 0.3f, -Depth / 2 - 0.15f), new(Width + 0.6f, 0.9f, 0.3f), "#FFC93D");
        foreach (var x in new[] { -2.4f, -1.2f, 0, 1.2f, 2.4f })
        {
            var star = Put("Star");
            (star.Position, star.LocalScale) = (new(x, 0.32f, -Depth / 2 - 0.32f), new(0.9f, 0.9f, 0.3f));
            star.Add<Model>(m => (m.Mesh, m.Material) = (Toys.Star, new() { Color = Color.Of("#FFF6DD"), Ink = 2 }));
        }
    }

    /// <summary>
    /// The rounding of 0.13 has to stay below half of the thinnest side, which is 0.3 here.
    /// </summary>
    void Plank(Vector3 place, Vector3 size, string color)
    {
        var o = Put("Plank", place);
        o.Add<Model>(m => (m.Mesh, m.Material) = (Forms.Box(size, 0.13f), new() { Color = Color.Of(color) }));
        o.Add<BoxShape>();
    }

    void Meadow()
    {
        Show("Meadow", Forms.Ground(80, 60), new(0, -0.3f, 20), Vector3.One, "#8ED16A");
        foreach (var (x, z, size) in new[] { (-13f, 26f, 9f), (3f, 34f, 13f), (17f, 27f, 9f) })
            Show("Hill", Forms.Ball(), new(x, -1.5f, z), new Vector3(2.2f, 0.62f, 1) * size, "#7CC765");
        foreach (var (x, z, size) in new[] { (-5.6f, 3.4f, 1.5f), (-6.9f, 2.2f, 1f), (6.4f, 4f, 1.7f), (7.7f, 2.8f, 1.1f) })
            Show("Bush", Forms.Ball(), new(x, 0.1f * size, z), new Vector3(1.3f, 1, 1.1f) * size, "#4FB56B", ink: 3);
        foreach (var (x, y, size) in new[] { (-11f, 7.6f, 1f), (3.5f, 8.6f, 1.2f), (15f, 7.2f, 0.9f) })
        {
            var cloud = Put("Cloud");
            (cloud.Position, cloud.LocalScale) = (new(x, y, 38), new(size * 1.5f));
            foreach (var (dx, dy, r) in new[] { (-1.1f, 0f, 0.9f), (0f, 0.3f, 1.4f), (1.1f, 0.05f, 1.05f), (0.3f, -0.1f, 1.2f) })
                Show("Puff", Forms.Ball(), new(dx, dy, 0), new(r, r * 0.8f, r), "#FFFFFF", cloud, glow: 0.75f);
            // Bigger clouds drift faster: size 1.2 needs 25 seconds for the way, size 0.9 about
            // 33.
            cloud.MoveBy(new(3, 0, 0), 30 / size).Ease(Ease.SineBoth).Loop(back: true);
        }
        var petals = new[] { "#FF8FC0", "#FFFFFF", "#A983F0", "#FFD23F" }.Select(c => new Material { Color = Color.Of(c), Ink = 1 }).ToArray();
        var stem = new Material { Ink = 1 };
        for (var i = 0; i < 34; i++)
        {
            var at = new Vector3(World.Looks.Float(-7, 8), -0.3f, World.Looks.Float(-3.4f, 9));
            // Leaves out spots under the crate and, to the right, around the lever. A spot left
            // out is not replaced, so 34 is the upper limit and not the number of flowers.
            if (MathF.Abs(at.X) < 4.2f && at.Z > -2.3f && at.Z < 3 || at.X > 3.5f && at.Z < 0) continue;
            var flower = Put("Flower");
            (flower.Position, flower.LocalScale, flower.Angles) = (at, new(World.Looks.Float(0.8f, 1.3f)), new(0, 0, World.Looks.Float(-12, 12)));
            flower.Add<Model>(m => (m.Mesh, m.Materials) = (Toys.Flower, [stem, World.Looks.Of(petals)]));
            flower.Add<Breathing>(b => b.Seconds = World.Looks.Float(2, 3));
        }
    }

    /// <summary>
    /// Place and scale are local, so the puffs of a cloud grow and drift with it.
    /// </summary>
    void Show(string name, Mesh mesh, Vector3 place, Vector3 scale, string color, SceneObject? under = null, float ink = 0, float glow = 0)
    {
        var o = Put(name, under);
        (o.LocalPosition, o.LocalScale) = (place, scale);
        o.Add<Model>(m => (m.Mesh, m.Material) = (mesh, new() { Color = Color.Of(color), Ink = ink, Gloss = 0, Rim = 0.2f, Glow = glow }));
    }
}
