namespace Places.Games.Vehicles.CarsGame;

/// <summary>The country around a town, as one sees it from a balloon: fields of all colours, with furrows, hedges and trees between them.</summary>
static class TownFields
{
    const float Wide = 2.2f, Deep = 1.6f, Hedge = 0.1f, Furrow = 0.17f;
    /// <summary>From the middle of the town to the side of the widest picture, and to its upper edge.</summary>
    const float Side = 10, Back = 12;

    static readonly (string Light, string Dark)[] Crops = [("#F7D774", "#EBC055"), ("#A8DB74", "#8ECB5E"), ("#C7A6EE", "#AE87DE"), ("#E9B98A", "#D9A172"), ("#D3E88A", "#BEDA70"), ("#F6A9B8", "#E98FA4")];

    public static void Put(SceneObject all, Town town, TownLight light)
    {
        var chance = new Chance((ulong)(town.Hour * 10));
        var mesh = new MeshBuilder();
        var (wide, deep) = (town.Width / 2f + Wide / 2, town.Height / 2f + Deep / 2);
        for (var z = deep - Deep * 6; z < Back; z += Deep)
        {
            // Each row is a little shifted, because farmers don't use a ruler.
            for (var x = -Side + chance.Float(0, 1); x < Side; x += Wide)
            {
                if (MathF.Abs(x) < wide && MathF.Abs(z) < deep - 0.01f) continue;
                if (chance.Likely(0.7f) || z < -deep) Field(new(x, z), chance.Of(Crops), chance.Likely(0.5f));
                else for (var i = 0; i < 4; i++) TownPlants.Tree(all, new(x + (i % 2 - 0.5f) * 0.9f + chance.Float(-0.2f, 0.2f), 0, z + (i / 2 - 0.5f) * 0.7f), chance.Float(0.75f, 1.2f), chance.Likely(0.2f));
            }
        }
        new SceneObject("Fields", all).Add<Model>(m => (m.Mesh, m.Material) = (mesh.Done("fields"), new() { Name = "Fields", Ink = 0, Gloss = 0, Rim = 0 }));

        void Field(Vector2 middle, (string Light, string Dark) crop, bool upright)
        {
            var half = new Vector2(Wide, Deep) / 2 - new Vector2(Hedge);
            var (along, across) = upright ? (half.Y, half.X) : (half.X, half.Y);
            var rows = (int)(across * 2 / Furrow);
            for (var i = 0; i < rows; i++)
            {
                // The fields take a part of their colour from the hour, as the lawn does.
                mesh.Color = Color.Lerp(Color.Of(i % 2 == 0 ? crop.Light : crop.Dark), light.Near, 0.3f);
                var (from, to) = (-across + i * 2 * across / rows, -across + (i + 1) * 2 * across / rows);
                // The ends of the outer furrows are shorter, so that the field has round corners.
                var end = along - (i == 0 || i == rows - 1 ? 0.16f : i == 1 || i == rows - 2 ? 0.05f : 0);
                mesh.Quad(At(-end, from), At(-end, to), At(end, to), At(end, from));
            }

            int At(float a, float b) => mesh.Corner(new(middle.X + (upright ? b : a), -0.026f, middle.Y + (upright ? a : b)));
        }
    }
}
