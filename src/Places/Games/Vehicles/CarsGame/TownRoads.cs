namespace Places.Games.Vehicles.CarsGame;

/// <summary>The roads of a town as one flat form: pavement, asphalt, a dashed line, and stripes on the last tile.</summary>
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
}
