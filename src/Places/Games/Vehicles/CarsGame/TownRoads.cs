using Places.Games.Vehicles.Shared.Town;

namespace Places.Games.Vehicles.CarsGame;

/// <summary>The roads of a town as one flat form: pavement, asphalt, a dashed line, and stripes on the last tile. And what lies on them.</summary>
static class TownRoads
{
    const float Pavement = 0.41f, Asphalt = 0.33f, Corner = 0.14f;
    static readonly Material Dull = new() { Name = "Road", Ink = 0, Gloss = 0, Rim = 0 };

    public static void Put(SceneObject all, Town town)
    {
        var mesh = new MeshBuilder();
        Lay(Pavement, -0.022f, "#EADBCB");
        Lay(Asphalt, -0.014f, "#8C87A6");
        mesh.Color = Color.Of("#F4EEFF");
        foreach (var (x, y, sign) in town.Tiles)
        {
            if (!town.IsRoad(x, y)) continue;
            var at = town.Place(x, y);
            foreach (var (dx, dy) in new[] { (1, 0), (0, 1) })
                if (town.IsRoad(x + dx, y + dy))
                    foreach (var share in new[] { 0.38f, 0.62f }) Plate(at + new Vector3(dx, 0, dy) * share, dx == 1 ? new(0.07f, 0.016f) : new(0.016f, 0.07f), -0.008f);
            if (sign == Town.Goal)
                for (var i = -2; i <= 2; i++) Plate(at + new Vector3(i * 0.11f, 0, 0), new(0.032f, 0.2f), -0.006f);
        }
        new SceneObject("Roads", all).Add<Model>(m => (m.Mesh, m.Material) = (mesh.Done("roads"), Dull));

        void Lay(float half, float height, string color)
        {
            mesh.Color = Color.Of(color);
            foreach (var (x, y, _) in town.Tiles)
            {
                if (!town.IsRoad(x, y)) continue;
                var at = town.Place(x, y);
                Round(at with { Y = height }, half);
                if (town.IsRoad(x + 1, y)) Plate(at + new Vector3(0.5f, 0, 0), new(0.5f - half + Corner + 0.01f, half), height);
                if (town.IsRoad(x, y + 1)) Plate(at + new Vector3(0, 0, 0.5f), new(half, 0.5f - half + Corner + 0.01f), height);
            }
        }

        void Plate(Vector3 middle, Vector2 half, float height)
        {
            int At(float x, float z) => mesh.Corner(new(middle.X + x * half.X, height, middle.Z + z * half.Y));
            mesh.Quad(At(-1, -1), At(-1, 1), At(1, 1), At(1, -1));
        }

        void Round(Vector3 middle, float half)
        {
            var rim = new List<int>();
            for (var i = 0; i < 24; i++)
            {
                var angle = (i % 6 * 18 + i / 6 * 90) * Calc.ToRadians;
                var corner = new Vector2(i / 6 is 0 or 3 ? 1 : -1, i / 6 < 2 ? 1 : -1) * (half - Corner);
                rim.Add(mesh.Corner(middle + new Vector3(corner.X + MathF.Cos(angle) * Corner, 0, corner.Y + MathF.Sin(angle) * Corner)));
            }
            for (var i = 2; i < rim.Count; i++) mesh.Triangle(rim[0], rim[i], rim[i - 1]);
        }
    }

    /// <summary>A car that drives over it gets faster.</summary>
    public static void PutStar(SceneObject all, Vector3 place)
    {
        var mat = new SceneObject("Fast", all) { LocalPosition = place };
        mat.Show("Mat", Forms.Cylinder(0.24f, 0.02f, 0.01f), new(0, -0.012f, 0), "#FFC93C", ink: 0, glow: 0.2f);
        mat.Show("Star", Forms.Extruded([.. Enumerable.Range(0, 10).Select(i => new Vector2(MathF.Cos(i * MathF.PI / 5), MathF.Sin(i * MathF.PI / 5)) * (i % 2 == 0 ? 0.17f : 0.08f))], 0.02f), new(0, 0.002f, 0), "#FF7A4D", ink: 0, glow: 0.2f).LocalAngles = new(90, 0, 0);
        mat.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 0.1f, 0), new(0.3f, 0.2f, 0.3f), true));
        mat.Add<CarsGameAccelerator>(a => a.removeEffect = Bursts.Stars);
    }

    /// <summary>Here a car drives slowly.</summary>
    public static void PutPuddle(SceneObject all, Vector3 place)
    {
        var puddle = new SceneObject("Puddle", all) { LocalPosition = place };
        foreach (var (x, z, size) in new[] { (-0.08f, 0.03f, 0.2f), (0.12f, -0.04f, 0.17f), (0.02f, 0.13f, 0.12f) })
            puddle.Show("Water", Forms.Cylinder(size, 0.01f, 0.004f), new(x, -0.008f, z), "#86CDEE", ink: 0, glow: 0.1f);
        puddle.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 0.1f, 0), new(0.5f, 0.2f, 0.5f), true));
        puddle.Add<CarsGameSlower>();
    }
}
