using Game.Effects.Screens;

namespace Places.Showrooms.TentBand;

/// <summary>
/// Pictures on the wall of the tent. They were arranged twice, as a heap for 4:3 and as a row for 16:10, and a <see cref="ScreenRatioResolver"/> finds what lies between the two.
/// After a change here press L in the developers' mode: it writes the file with the differences.
/// </summary>
public sealed class Posters : Component
{
    const string File = "TentPosters";

    static readonly (string Picture, Vector3 Heap, float HeapAngle, Vector3 Row, float RowAngle)[] Designs =
    [
        (Pictures.Note, new(-4.4f, 3.6f, 0), 8, new(-5.9f, 2.5f, 0), -4), (Pictures.LittleHeart, new(-2.4f, 2.2f, 0), -6, new(-3.7f, 3.3f, 0), 5),
        (Pictures.LittleStar, new(2.6f, 2.3f, 0), 7, new(3.7f, 3.3f, 0), -5), (Pictures.Leaf, new(4.5f, 3.7f, 0), -9, new(5.9f, 2.4f, 0), 4),
    ];

    SceneObject? wall;

    public override void OnStart() => Hang();

    /// <summary>A resolver arranges its scene only once, so after a change of the screen they are taken down and hung up anew.</summary>
    public void Hang()
    {
        wall?.DestroyNow();
        wall = Arranged(Object, row: true);
        Resolver(wall).LoadLayouts();
        foreach (var poster in wall.Children)
        {
            var size = poster.LocalScale;
            poster.LocalScale = default;
            poster.ScaleTo(size, 0.5f).Ease(Ease.BackOut).Delay(World.Looks.Float(0, 0.25f));
        }
    }

    static ScreenRatioResolver Resolver(SceneObject row) => row.Add<ScreenRatioResolver>(r => (r.root16x10, r.jsonFileName) = (row, File));

    static SceneObject Arranged(SceneObject under, bool row)
    {
        var all = new SceneObject(row ? "Row" : "Heap", under);
        foreach (var (picture, heap, heapAngle, line, lineAngle) in Designs)
        {
            var poster = new SceneObject($"Poster {picture}", all) { LocalPosition = row ? line : heap, LocalAngles = new(0, 0, row ? lineAngle : heapAngle), LocalScale = new(row ? 1.15f : 0.9f) };
            poster.Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(Pictures.BandPoster), ShowroomScreen.OnWall));
            var sign = new SceneObject($"Sign {picture}", poster);
            sign.Add<Sprite>(s => (s.Picture, s.Order, s.Tint) = (Media.Find<Picture>(picture), ShowroomScreen.OnWall + 1, Color.Of("#E8507E")));
            sign.LocalScale = new(1.1f / sign.Get<Sprite>()!.DrawnSize.Y);
            poster.Add<BoxShape>(b => b.Size = new(1.8f, 2.2f, 0.1f));
            poster.Add<Springy>(s => s.Sound = Media.Find<Sound>(Sounds.Rustle));
        }
        return all;
    }

    public override void OnFrame()
    {
        if (!DeveloperMode.Pressed(Key.L)) return;
        BothDesigns().ParseLayoutsAndSave();
        Hang();
    }

    /// <summary>Takes the posters down and hangs up the heap and the row together, to compare them.</summary>
    internal ScreenRatioResolver BothDesigns()
    {
        wall?.DestroyNow();
        wall = new SceneObject("Both", Object);
        var resolver = Resolver(Arranged(wall, row: true));
        resolver.root4x3 = Arranged(wall, row: false);
        return resolver;
    }
}
