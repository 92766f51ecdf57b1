namespace Places.Games.Puzzles.Shared;

/// <summary>
/// Opens a living picture beside the game. Its <see cref="Texture"/> is there from the start, and can be cut like any other:
/// <code>
/// var album = game.Add&lt;Album>(a => a.Square = true);
/// album.Open();                                  // another one each time
/// album.Cut(tile, new(0, 0), new(0.33f, 0.33f), size: new(1, 1));
/// album.LiesOn(board, new(3, 3));                // from now on the friends look at the finger
/// album.PutBack(new(0, 0), new(0.33f, 0.33f));   // whose face is in this part giggles
/// After(album.MakeWhole(), Celebrate);           // the friends play their joke
/// </code>
/// </summary>
public sealed class Album : Component
{
    /// <summary>Each is a scene of this name.</summary>
    public static readonly List<string> Pictures = ["AlbumSnow", "AlbumTail", "AlbumStar", "AlbumBall", "AlbumWash", "AlbumTub", "AlbumClock", "AlbumCar"];

    /// <summary>Can be divided by 2, 3 and 4.</summary>
    const int High = 960, Wide = 1280;

    /// <summary>It is drawn before whoever shows it.</summary>
    const int BeforeGame = -100;

    /// <summary>The ones that were shown before this one.</summary>
    static readonly List<string> Seen = [];

    RenderTarget? target;
    SceneObject? board;
    Vector2 size;
    bool whole;

    /// <summary>960 x 960 pixels instead of 1280 x 960. To be set at once.</summary>
    public bool Square { get; set; }
    /// <summary>The name of the open picture.</summary>
    public string? Shown { get; private set; }
    /// <summary>Null while it is being opened.</summary>
    public LivingPicture? Picture { get; private set; }
    public Texture Texture => Target.Texture;

    RenderTarget Target => target ??= new(Square ? High : Wide, High, Screen.Samples);

    /// <summary>On a machine that draws without a card, the picture stands still until it is whole. The stage only draws what somebody looks at.</summary>
    static bool Moves => Screen.HasCard || Screen.Samples > 1;

    /// <summary>Without a name it takes one that the child hasn't seen for a while.</summary>
    public void Open(string? name = null)
    {
        Close();
        Shown = name ?? Another();
        StartRoutine(Opens(Shown));
    }

    static string Another()
    {
        if (Seen.Count >= Pictures.Count) Seen.RemoveRange(0, Seen.Count - 1);
        var next = World.Luck.Of([.. Pictures.Where(picture => !Seen.Contains(picture))]);
        Seen.Add(next);
        return next;
    }

    IEnumerator<Wait> Opens(string name)
    {
        yield return Wait.For(Scenes.Open(name));
        if (name != Shown || Scenes.Opened.LastOrDefault(scene => scene.Name == name) is not LivingPicture picture) yield break;
        (Picture, picture.Eye.Target, picture.Eye.Order, picture.Eye.Enabled) = (picture, Target, BeforeGame, true);
        if (Moves) yield break;
        // What is drawn once stays.
        yield return Wait.Seconds(0.1f);
        picture.Eye.Enabled = whole;
    }

    /// <summary>
    /// Shows the part between two corners of the picture on a thing, so wide and so high. Corners go from (0, 0) at the lower left to (1, 1) everywhere here. For other forms give the
    /// <see cref="Texture"/> to a mesh of your own.
    /// </summary>
    public FlatMesh Cut(SceneObject thing, Vector2 from, Vector2 to, Vector2 size) => thing.Add<FlatMesh>(m =>
    {
        var half = size / 2;
        m.Places = [new(-half.X, -half.Y, 0), new(-half.X, half.Y, 0), new(half.X, half.Y, 0), new(half.X, -half.Y, 0)];
        m.Spots = [from, new(from.X, to.Y), to, new(to.X, from.Y)];
        (m.Triangles, m.Texture) = ([0, 1, 2, 0, 2, 3], Texture);
    });

    /// <summary>Where the whole picture lies in the game: around the middle of this object, so wide and so high in its own units. The friends follow the finger there.</summary>
    public void LiesOn(SceneObject board, Vector2 size) => (this.board, this.size) = (board, size);

    /// <summary>The part between two corners has come to its place.</summary>
    public void PutBack(Vector2 from, Vector2 to) => Picture?.PutBack(from, to);

    /// <summary>All parts lie in their places, and the friends play their joke.</summary>
    /// <returns>How many seconds it takes.</returns>
    public float MakeWhole()
    {
        if (whole || Picture is not { } picture) return 0;
        (whole, picture.Eye.Enabled) = (true, true);
        picture.PlayJoke();
        return picture.JokeTime;
    }

    public override void OnFrame()
    {
        if (Picture is { } picture && board.Alive() is { } place && Camera.Main is { } eye) picture.Hand = Finger(place, eye);
    }

    Vector2? Finger(SceneObject place, Camera eye)
    {
        foreach (var finger in Hands.Fingers)
        {
            if (!finger.Down) continue;
            var spot = place.ToLocal(eye.ToWorld(finger.Position with { Z = eye.ToScreen(place.Position).Z }));
            return new Vector2(spot.X, spot.Y) / size + new Vector2(0.5f);
        }
        return null;
    }

    public void Close()
    {
        if (Shown is null) return;
        Picture?.Eye.Enabled = false;
        Scenes.Close(Shown);
        (Shown, Picture, whole) = (null, null, false);
    }

    public override void OnDestroyed()
    {
        Close();
        target?.Dispose();
    }
}
