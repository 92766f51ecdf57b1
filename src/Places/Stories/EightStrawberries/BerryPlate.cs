using Places.Garden.Berries;
using Places.Garden.Props;

namespace Places.Stories.EightStrawberries;

/// <summary>A big plate on a tree stump. The picked berries hop onto it, each a note higher; later they vanish from it, a few at a time.</summary>
public sealed class BerryPlate : Component
{
    const float High = 0.34f, Size = 0.72f, Flight = 0.6f;

    /// <summary>So many berries are on it from full to nearly empty.</summary>
    static readonly int[] Heaps = [7, 5, 3, 1];
    static readonly string[] Notes = [Sounds.Star_1, Sounds.Star_2, Sounds.Star_3, Sounds.Star_4, Sounds.Star_5, Sounds.Star_6, Sounds.Star_7];
    /// <summary>Four below, two on them, and one at the top, all to be seen: children count them.</summary>
    static readonly Vector3[] Places =
        [new(-0.055f, 0, -0.1f), new(0.065f, 0, -0.1f), new(-0.16f, 0.03f, 0), new(0.17f, 0.03f, 0), new(-0.07f, 0.1f, 0), new(0.08f, 0.1f, 0), new(0, 0.19f, 0)];

    FoodPlate plate = null!;
    int count;

    /// <summary>Nothing is left.</summary>
    public bool Empty => !plate.FoodPieces.Exists(heap => heap.Active);

    public override void OnWake()
    {
        Object.Show("Stump", Forms.Cylinder(0.22f, High - 0.02f, 0.03f, 30), new(0, High / 2 - 0.02f, 0), "#A9714B");
        Object.Show("Cut", Forms.Cylinder(0.2f, 0.012f, 0.005f, 30), new(0, High - 0.028f, 0), "#F0C98F", ink: 0);
        Object.Show("Plate", Forms.Lathe([new(0, 0), new(0.17f, 0), new(0.29f, 0.045f), new(0.3f, 0.055f), new(0.28f, 0.055f), new(0.16f, 0.016f), new(0, 0.016f)], 40), new(0, High - 0.015f, 0), "#FFFFFF", ink: 4);
        Object.Show("Rim", Forms.Lathe([new(0.245f, 0.034f), new(0.27f, 0.046f), new(0.27f, 0.054f), new(0.245f, 0.043f)], 40), new(0, High - 0.014f, 0), "#7CC7FF", ink: 0);
        plate = Object.Add<FoodPlate>();
        foreach (var berries in Heaps)
        {
            var heap = new SceneObject("Heap", Object) { LocalPosition = new(0, High + 0.02f, 0) };
            for (var i = 0; i < berries; i++)
            {
                var berry = Strawberry.Show(heap, Places[i] + new Vector3(0, 0.1f, 0), Size);
                (berry.LocalAngles, berry.Active) = (new(180, i * 71, i % 2 * 14 - 7), berries < Heaps[0]);
            }
            plate.FoodPieces.Add(heap);
        }
        Object.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, High * 0.8f, 0), new(0.62f, High * 1.9f, 0.5f), true));
        Object.Answers(Sounds.Clank_2);
        Object.Add<Shadow>(s => s.Size = new(0.6f, 0.4f));
    }

    /// <summary>A berry hops from there onto the plate.</summary>
    public void Receive(Vector3 from)
    {
        if (count == Heaps[0]) return;
        var (berry, note) = (plate.FoodPieces[0].Children[count], Notes[count]);
        count++;
        var place = berry.LocalPosition;
        var start = plate.FoodPieces[0].ToLocal(from);
        berry.Active = true;
        berry.Value(0, 1, Flight, way => berry.LocalPosition = Vector3.Lerp(start, place, way) + new Vector3(0, 0.6f * Calc.Arc(way), 0)).Then(() =>
        {
            berry.Punch(0.25f, 0.5f);
            Sound(note);
        });
    }

    /// <summary>All berries are on it, also those that nobody has seen there.</summary>
    public void Fill()
    {
        foreach (var berry in plate.FoodPieces[0].Children) berry.Active = true;
        count = Heaps[0];
    }

    /// <summary>A berry flies from the top of the heap into a mouth.</summary>
    public void Feed(SceneObject head)
    {
        var berry = Strawberry.Show(Object, new(0, High + 0.25f, 0), Size);
        var from = berry.Position;
        berry.Value(0, 1, 0.45f, way =>
        {
            berry.Position = Vector3.Lerp(from, head.Position + new Vector3(0, 0, -0.16f), way) + new Vector3(0, 0.225f * Calc.Arc(way), 0);
            berry.LocalScale = new(Size * (1 - 0.5f * way * way));
        }).Then(() =>
        {
            berry.Destroy();
            Sound(Sounds.Munch_1);
            After(0.22f, () => Sound(Sounds.Munch_2));
            After(0.44f, () => Sound(Sounds.Gulp));
        });
    }

    void Sound(string name) => Object.PlayOnce(name);
}
