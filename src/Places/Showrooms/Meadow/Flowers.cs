/*
 * Plants five SingingFlowers on the nearest hill, each at the height that Land.Height gives for
 * its place.
 */
namespace Places.Showrooms.Meadow;

/// <summary>Big flowers along the front of the hill, sorted from the lowest note to the highest.</summary>
static class Flowers
{
    public static void Put(SceneObject bed)
    {
        (float X, float Z, string Petal, string Deep, float Tall)[] row =
        [
            (-1.52f, -1.2f, "#FF7FA8", "#E84F85", 0.33f), (-0.98f, -1.75f, "#FFC93D", "#F59A1F", 0.2f), (-0.05f, -2f, "#B08CF2", "#8659DB", 0.17f),
            (0.78f, -1.85f, "#5CC3F5", "#2E93DB", 0.2f), (1.5f, -1.35f, "#FF8B5C", "#EB5E3A", 0.32f),
        ];
        // The order of the row is the order of the notes: from left to right the tones are 1 to 5,
        // so a flower put in between shifts those after it.
        for (var i = 0; i < row.Length; i++)
        {
            var (x, z, petal, deep, tall) = row[i];
            new SceneObject("Flower", bed) { Position = new(x, Land.Height(x, z), z) }
                .Add<SingingFlower>(f => (f.Petal, f.Deep, f.Tall, f.Tone) = (Color.Of(petal), Color.Of(deep), tall, i + 1));
        }
    }
}
