namespace Engine.Interface;

/// <summary>How a canvas fits its <see cref="Canvas.Reference"/> size into the screen.</summary>
public enum CanvasFit
{
    /// <summary>Scales with the width, the height or a mixture of both, as <see cref="Canvas.Match"/> says.</summary>
    Match,
    /// <summary>The whole reference area is visible, and more than that in one direction.</summary>
    Expand,
    /// <summary>Nothing outside of the reference area is visible.</summary>
    Shrink,
}

/// <summary>
/// The root of an interface. Everything below it is drawn over the world: boxes, but also sprites and effects, measured in pixels. Later siblings
/// cover earlier ones; distance and order don't matter.
/// Its origin is the middle of the screen, and the position of a box below it is a screen pixel. With a <see cref="Camera"/> it hangs in the world
/// before that camera.
/// </summary>
public class Canvas : Box
{
    static readonly List<Canvas> Known = [];
    (Matrix4x4, Matrix4x4) seen;

    static Canvas() => Screen.Reshaped += static () => { foreach (var canvas in Known) canvas.Changed(); };

    /// <summary>The size of the screen for which the interface was designed.</summary>
    public Vector2 Reference { get; set { field = value; Changed(); } } = new(1920, 1080);
    public CanvasFit Fit { get; set { field = value; Changed(); } }
    /// <summary>0 scales with the screen's width, 1 with its height.</summary>
    public float Match { get; set { field = value; Changed(); } } = 1;

    /// <summary>Canvases with a higher order are drawn over the others and touched first.</summary>
    public int Order { get; set { field = value; if (On) Canvases.Sort(); } }
    /// <summary>It lies over the scene and doesn't belong to it.</summary>
    internal bool IsWindow => Order >= 50;

    /// <summary>Draws it among the other things that this camera shows, as big as the camera's part of the screen. With null it is drawn over all cameras.</summary>
    public Camera? Camera
    {
        get;
        set
        {
            field = value;
            if (value is not null && Object.Get<HungCanvas>() is null) Object.Add<HungCanvas>();
            Changed();
        }
    }
    /// <summary>The distance at which it hangs before the camera.</summary>
    public float Distance { get; set { field = value; Changed(); } } = 10;

    /// <summary>Screen pixels for one unit of the canvas.</summary>
    public float ScaleFactor
    {
        get
        {
            var (x, y) = (Screen.Width / Reference.X, Screen.Height / Reference.Y);
            return Fit switch
            {
                CanvasFit.Expand => MathF.Min(x, y),
                CanvasFit.Shrink => MathF.Max(x, y),
                _ => (float)(Math.Pow(x, 1 - Match) * Math.Pow(y, Match))
            };
        }
    }

    /// <summary>The canvas to which an object belongs, or null in the world. A canvas below another one is only a box.</summary>
    public static Canvas? Of(SceneObject? thing)
    {
        Canvas? found = null;
        for (; thing is not null; thing = thing.Parent) if (thing.Placer is Canvas canvas) found = canvas;
        return found;
    }

    internal override void Join()
    {
        base.Join();
        Known.Add(this);
    }

    internal override void Attach() { if (Of(Object.Parent) is null) Canvases.Add(this); }
    internal override void Detach() => Canvases.Remove(this);

    private protected override (Vector3, Quaternion, Vector3) Place(Quaternion turn, Vector3 scale)
    {
        var parent = Object.Parent;
        if (Of(parent) is not null) return base.Place(turn, scale);
        var size = new Vector2(Screen.Width, Screen.Height) * (Camera?.View.Size ?? Vector2.One);
        var factor = ScaleFactor;
        Measured(size / factor);
        var place = (size * Pivot).Deep();
        (turn, scale) = (Quaternion.Identity, new(factor));
        if (Camera is { } camera)
        {
            // Scales it so that at this distance a pixel of the canvas is as big as one of the screen.
            var pixel = camera.ToWorld(new(0, 1, Distance)) - camera.ToWorld(new(0, 0, Distance));
            (place, turn, scale) = (camera.FromView(Pivot.Deep(Distance)), camera.Object.Turn, new(pixel.Length() * factor));
        }
        // It stays in front of the camera wherever its parent is.
        return parent is null ? (place, turn, scale) : (parent.ToLocal(place), Quaternion.Inverse(parent.Turn) * turn, scale / parent.WorldScale);
    }

    /// <summary>Moves the canvases that hang before a camera along with it.</summary>
    internal static void Follow()
    {
        Known.RemoveAll(static c => c.Gone);
        foreach (var canvas in Known)
        {
            if (canvas.Camera is not { } camera) continue;
            var now = (camera.Object.Matrix, camera.Lens);
            if (now == canvas.seen) continue;
            canvas.seen = now;
            canvas.Changed();
        }
    }
}
