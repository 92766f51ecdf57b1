namespace Places.Games.Learning.LetterSound3Game;

/// <summary>A thing without its letter sleeps in a nightcap. When it wakes, the cap flies off.</summary>
public sealed class Sleeper : Component
{
    static readonly Color Dim = Color.Of("#BCC3E4");
    /// <summary>How far the cap is pulled down, in pixels.</summary>
    const float Pulled = 16;

    public Image Picture { get; set; } = null!;
    public SceneObject Cap { get; set; } = null!;
    Vector3 capPlace;
    Breathing breath = null!;

    public override void OnWake() => breath = Picture.Object.Add<Breathing>();

    /// <summary>Shows another thing, asleep. It stands where this object is.</summary>
    public void Sleep(Picture thing)
    {
        (Picture.Picture, Picture.Tint) = (thing, Dim);
        var (head, feet) = Measure(thing);
        var size = Picture.Box.Size;
        Picture.Object.LocalPosition = new(0, -feet * size.Y, 0);
        capPlace = new((head.X - 0.5f) * size.X, (head.Y - feet) * size.Y - Pulled, 0);
        (breath.Seconds, breath.Depth, breath.Rock) = (3.4f, 0.035f, 1);
        (Cap.LocalPosition, Cap.LocalAngles, Cap.LocalScale, Cap.Active) = (capPlace, new(0, 0, World.Looks.Float(-8, 8)), new(0.85f), true);
    }

    public void Wake()
    {
        (breath.Seconds, breath.Depth, breath.Rock) = (0.9f, 0.03f, 4);
        Picture.Object.Value(Dim, Color.White, 0.25f, tint => Picture.Tint = tint);
        Object.PunchMove(new(0, 46, 0), 0.7f);
        var (side, turn) = (World.Looks.Float(90, 190), World.Looks.Float(240, 420));
        Cap.Value(0, 1, 0.9f, share =>
        {
            Cap.LocalPosition = capPlace + new Vector3(side * share, 330 * share * (0.75f - share), 0);
            (Cap.LocalAngles, Cap.LocalScale) = (new(0, 0, -turn * share), new(0.85f - 0.5f * share * share));
        }).Then(() => Cap.Active = false);
    }

    /// <summary>Where a drawing has its top, on which a cap sits, and how high its lowest point lies. Both are shares of the picture.</summary>
    static (Vector2 Head, float Feet) Measure(Picture thing)
    {
        var (pixels, part) = (thing.Texture, thing.Part);
        var (width, height) = ((int)part.Width, (int)part.Height);
        bool Inked(int x, int y) => x >= 0 && x < width && pixels[(int)part.X + x, (int)part.Y + y].A > 0.7f;
        int Highest(int from, int to)
        {
            for (var y = height - 1; y > 0; y--)
                for (var x = from; x < to; x++) if (Inked(x, y)) return y;
            return 0;
        }
        // Ears and horns stand beside the head: the middle of all that is up there is the place for the cap.
        var (top, upper) = (Highest(0, width), new List<int>());
        for (var y = top; y > top - height / 12 && y > 0; y--)
            for (var x = 0; x < width; x++) if (Inked(x, y)) upper.Add(x);
        var middle = upper.Count > 0 ? (int)upper.Average() : width / 2;
        var feet = 0;
        while (feet < height - 1 && !Enumerable.Range(0, width).Any(x => Inked(x, feet))) feet++;
        return (new((float)middle / width, (float)Highest(middle - width / 16, middle + width / 16) / height), (float)feet / height);
    }
}
