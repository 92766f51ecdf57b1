namespace Places.Games.Puzzles.Match3DGame;

// The heap and the room around it.
public sealed partial class Match3DGameController
{
    /// <summary>How high above the ground the child holds things.</summary>
    const float Height = 5;

    /// <summary>The kinds of things. There are never more pairs than kinds, because the kind alone decides what fits.</summary>
    public List<Template> Templates { get; set; } = [];
    public IReadOnlyList<Color> colors { get; set; } = [Color.White];
    public int targetsCount { get; set; } = 80;
    /// <summary>How much room each thing has at the start.</summary>
    public float objectSize { get; set; } = 0.5f;

    // The box from which the things fall.
    public SceneObject Left { get; set; } = null!;
    public SceneObject Right { get; set; } = null!;
    public SceneObject Back { get; set; } = null!;
    public SceneObject Forward { get; set; } = null!;
    public SceneObject Down { get; set; } = null!;
    public SceneObject Up { get; set; } = null!;
    public SceneObject ObjectsParent { get; set; } = null!;

    // They stand at the edges of the picture.
    public SceneObject LeftWall { get; set; } = null!;
    public SceneObject RightWall { get; set; } = null!;
    public SceneObject UpWall { get; set; } = null!;
    public SceneObject DownWall { get; set; } = null!;
    /// <summary>Holds the heap together until the child takes something.</summary>
    public SceneObject? RemovableWall { get; set; }

    /// <summary>Looks straight down.</summary>
    public Camera MainCamera { get; set; } = null!;
    /// <summary>True when the place lies at the lower edge of the picture, false when it lies at the left one.</summary>
    public bool portraitOrientation { get; set; } = true;

    void PutWalls()
    {
        var (width, height) = (Screen.Width, Screen.Height);
        Stand(LeftWall, 0, height / 2);
        Stand(RightWall, width, height / 2);
        Stand(DownWall, width / 2, 0);
        Stand(UpWall, width / 2, height);

        void Stand(SceneObject wall, float x, float y) => wall.Position = MainCamera.ToWorld(new(x, y, 0)) with { Y = wall.Position.Y };
    }

    public void RemoveTempWall() => RemovableWall?.Active = false;

    public void Fill()
    {
        objects = [];
        ScoreCounter?.SetProgress(score);
        place1.SetController(this);
        World.Luck.Shuffle(Templates);
        var color = World.Luck.Int(0, colors.Count);
        var plane = new Plane(Vector3.UnitY, -(Down.Position.Y + Height));
        var slots = Slots();
        World.Luck.Shuffle(slots);
        // Each one has a partner, however little room there is.
        var count = Math.Min(Math.Min(slots.Count, targetsCount), Templates.Count * 2) / 2 * 2;
        for (var i = 0; i < count; i++)
        {
            var made = Templates[i / 2].Create(ObjectsParent);
            (made.Position, made.Angles) = (slots[i], new(0, World.Luck.Float(0, 360), 0));
            if (made.Get<Match3DGameColorSetter>() is { } setter)
            {
                setter.SetColor(colors[color]);
                if (i % 2 == 1) color = (color + 1) % colors.Count;
            }
            var thing = made.Get<Match3DGameDraggableObject>()!;
            thing.SetController(this, plane);
            objects.Add(thing);
        }
    }

    /// <summary>Some point on the ground below the box.</summary>
    public Vector3 SomewhereInHeap() => new(World.Luck.Float(Left.Position.X, Right.Position.X), Down.Position.Y, World.Luck.Float(Back.Position.Z, Forward.Position.Z));

    List<Vector3> Slots()
    {
        var (from, to) = (new Vector3(Left.Position.X, Down.Position.Y, Back.Position.Z), new Vector3(Right.Position.X, Up.Position.Y, Forward.Position.Z));
        var many = (to - from) / objectSize - Vector3.One;
        var slots = new List<Vector3>();
        for (var x = 0; x < (int)many.X; x++)
            for (var z = 0; z < (int)many.Z; z++)
                for (var y = 0; y < (int)many.Y; y++) slots.Add(from + new Vector3(x + 0.5f, y + 0.5f, z + 0.5f) * objectSize);
        return slots;
    }
}
