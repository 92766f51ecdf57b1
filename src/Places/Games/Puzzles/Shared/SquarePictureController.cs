namespace Places.Games.Puzzles.Shared;

/// <summary>
/// The base of puzzles that cut a picture of the album into equal square parts and put a frame around it. Lengths are in the units of <see cref="SpriteParent"/>, on whose lower left corner
/// the picture begins.
/// </summary>
public abstract class SquarePictureController : GameBaseController
{
    protected const float PictureWidth = 1.6f;
    /// <summary>From back to front.</summary>
    public const int Parts = 10, MovingPart = 14, Frames = 20;
    /// <summary>The pixels of the picture's side, and how many of them lie under a unit.</summary>
    const int Pixels = 960;
    const float PixelsPerUnit = Pixels / PictureWidth;
    const float RimAt = 0.04f;

    bool taskIsNext;

    public Album album { get; set; } = null!;
    /// <summary>Holds the parts and their frame.</summary>
    public SceneObject SpriteParent { get; set; } = null!;
    public Sprite Frame { get; set; } = null!;
    /// <summary>Strips that cover the edges of the picture.</summary>
    public SceneObject FrameElementLeft { get; set; } = null!;
    public SceneObject FrameElementRight { get; set; } = null!;
    public SceneObject FrameElementUp { get; set; } = null!;
    public SceneObject FrameElementDown { get; set; } = null!;
    public Sound? CompleteSound { get; set; }

    /// <summary>Seconds in which the child gets one star, two or three. Whoever needs longer gets three as well.</summary>
    public int starScore1 { get; set; }
    public int starScore2 { get; set; }
    public int starScore3 { get; set; }
    /// <summary>Which picture of the album it is.</summary>
    public int level { get; set; }
    public int cols { get; set; }
    public int rows { get; set; }

    protected static IReadOnlyList<string> images => Album.Pictures;
    protected List<SceneObject> imageParts { get; } = [];
    protected float gameTime { get; private set; }
    protected Vector3 imageCenter => Frame.Object.Position;
    protected Vector3 spriteParentStartPosition { get; set; }

    /// <summary>The side of a part, which has whole pixels.</summary>
    protected float PartSize => Pixels / rows / PixelsPerUnit;

    public override int CountCurrentStars() => Stars.ByTime(gameTime, starScore3, starScore2, starScore1, slowest: 3);

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        base.InitData(gameData);
        level = gameData.Within("level", level, 0, images.Count - 1);
        starScore1 = gameData.Within("starScore1", starScore1, 0, int.MaxValue);
        starScore2 = gameData.Within("starScore2", starScore2, 0, int.MaxValue);
        starScore3 = gameData.Within("starScore3", starScore3, 0, int.MaxValue);
        GetOutputParameters()!.level = level;
        // It opens behind the curtain.
        album.Open(images[level]);
    }

    public override void OnFrame()
    {
        gameTime += PlayDelta;
        GetOutputParameters()!.time = (int)gameTime;
    }

    protected Vector3 CellPlace(int column, int row) => new((column + 0.5f) * PartSize, (row + 0.5f) * PartSize, 0);

    protected void DestroyParts()
    {
        foreach (var part in imageParts) part.Destroy();
        imageParts.Clear();
    }

    /// <summary>One part in its own place. The picture on it is an object of its own, so it can shiver while the part moves.</summary>
    protected SceneObject PutPart(int column, int row, Action<InputType, InteractableObject> touched)
    {
        var part = new SceneObject($"picturePart {column} / {row}", SpriteParent) { LocalPosition = CellPlace(column, row) };
        var picture = new SceneObject("Picture", part);
        var (from, to) = Corners(column, row);
        album.Cut(picture, from, to, new(PartSize)).Order = Parts;
        new SceneObject("Edge", picture) { LocalScale = new(EdgeScale) }.Add<Sprite>(s =>
            (s.Picture, s.DrawnSize, s.Filling, s.Order) = (Media.Find<Picture>(Pictures.PuzzleTile), new(PartSize / EdgeScale), Filling.Sliced, Parts + 1));
        part.Add<BoxShape>(b => b.Size = new(PartSize, PartSize, 0.1f));
        part.Add<InteractableObject>().OnInteractableInput += touched;
        imageParts.Add(part);
        return part;
    }

    const float EdgeScale = 0.14f;

    /// <summary>Of a part in the whole picture, from (0, 0) to (1, 1).</summary>
    protected (Vector2 From, Vector2 To) Corners(int column, int row)
    {
        var side = (float)(Pixels / rows) / Pixels;
        return (new Vector2(column, row) * side, new Vector2(column + 1, row + 1) * side);
    }

    protected void PutFrame()
    {
        var (width, height) = (cols * PartSize, rows * PartSize);
        var scale = Frame.Object.LocalScale;
        (Frame.Object.LocalPosition, Frame.DrawnSize) = (new(width / 2, height / 2, 0), new(width / scale.X + 0.5f, height / scale.Y + 0.5f));
        FrameElementLeft.LocalPosition = new(-RimAt, height / 2, 0);
        FrameElementRight.LocalPosition = new(width + RimAt, height / 2, 0);
        FrameElementUp.LocalPosition = new(width / 2, height + RimAt, 0);
        FrameElementDown.LocalPosition = new(width / 2, -RimAt, 0);
        album.LiesOn(Frame.Object, new Vector2(width, height) / scale.Flat());
    }

    /// <summary>How many quarters a part is turned.</summary>
    protected static int Quarters(SceneObject part) => (int)MathF.Round(part.LocalAngles.Z / 90) & 3;
    protected static bool IsUpright(SceneObject part) => Quarters(part) == 0;

    /// <summary>The host helps with words, and by turns he says the task again: a silent child doesn't always hear the same.</summary>
    protected void SayHelp()
    {
        SendCommand(taskIsNext ? CharacterGameCommand.SayTask : CharacterGameCommand.SayHelp);
        taskIsNext = !taskIsNext;
    }

    /// <summary>Nothing happens, but every tap counts.</summary>
    protected static void Shiver(SceneObject part) => part.Find("Picture")!.PunchTurn(new Vector3(0, 0, 5), 0.4f);

    /// <summary>The seams vanish, and the friends in the picture play their joke.</summary>
    /// <returns>How many seconds it takes.</returns>
    protected float ShowWhole()
    {
        foreach (var part in imageParts) part.Find("Edge")!.FadeTo(0, 0.6f);
        PlaySoundOneShot(CompleteSound);
        PlayEndGameEffect();
        return album.MakeWhole();
    }

    /// <summary>The frame and its strips, for a scene to fill in.</summary>
    /// <param name="frame">A picture for a frame of 1.85 units.</param>
    public void PutFrame(SceneObject parent, string frame)
    {
        SpriteParent = parent;
        Frame = parent.AddSprite(frame, 0, 0, Frames);
        Frame.Object.LocalScale = new(0.5f);
        (FrameElementLeft, FrameElementRight, FrameElementUp, FrameElementDown) = (Rim(90), Rim(-90), Rim(0), Rim(180));

        SceneObject Rim(float turn)
        {
            var rim = parent.AddSprite(Pictures.PuzzleRim, 0, 0, Frames + 1).Object;
            (rim.LocalScale, rim.LocalAngles) = (new(0.2f), new(0, 0, turn));
            return rim;
        }
    }
}
