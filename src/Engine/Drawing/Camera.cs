namespace Engine.Drawing;

public enum Backdrop { Color, Sky, DepthOnly, Nothing }

/// <summary>
/// Shows the world in the forward direction of its object. Cameras with a lower <see cref="Order"/>
/// draw first. Camera.Places.cs converts pixels to places and back.
/// </summary>
public sealed partial class Camera : Component
{
    static readonly List<Camera> Live = [];

    /// <summary>The switched-on camera with the lowest order that draws to the screen; null when there is none.</summary>
    public static Camera? Main => Live.Find(static c => c is { Target: null, Minor: false });
    /// <summary>The one whose picture on the screen lies below those of all others.</summary>
    internal static Camera? Lowest => Live.Find(static c => c.Target is null);
    public static IReadOnlyList<Camera> All => Live;

    /// <summary>A bit for each layer that it sees.</summary>
    public int Layers { get; set; } = -1;
    public int Order { get; set { field = value; Sort(); } }
    /// <summary>It is never the main one, whatever its order: it shows another world behind.</summary>
    public bool Minor { get; set; }
    /// <summary>The part of the screen that it fills, as fractions.</summary>
    public Rect View { get; set; } = new(0, 0, 1, 1);
    /// <summary>Shows the world without perspective, <see cref="FlatHeight"/> units of it from bottom to top.</summary>
    public bool Flat { get; set; }
    public float FlatHeight { get; set; } = 10;
    /// <summary>The angle from the lower to the upper edge, in degrees.</summary>
    public float FieldOfView { get; set; } = 40;
    public float Near { get; set; } = 0.1f;
    public float Far { get; set; } = 1000;
    public Backdrop Backdrop { get; set; } = Backdrop.Color;
    public Color Color { get; set; } = Color.Of("#7EC8F5");
    /// <summary>The camera draws into this instead of the screen.</summary>
    public RenderTarget? Target { get; set; }

    internal override void Attach() { Live.Add(this); Sort(); }
    internal override void Detach()
    {
        Live.Remove(this);
        CameraRunner.Forget(this);
    }

    static void Sort() => Live.Sort((a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Serial.CompareTo(b.Serial));

    /// <summary>The width of its picture, divided by the height.</summary>
    public float Aspect => Width * View.Width / MathF.Max(1e-6f, Height * View.Height);

    public Matrix4x4 ToEye
    {
        get
        {
            var place = Matrix4x4.CreateFromQuaternion(Object.Turn);
            place.Translation = Object.Position;
            return Matrix4x4.Invert(place, out var eye) ? eye : Matrix4x4.Identity;
        }
    }

    /// <summary>The projection, from the camera's space to -1..1 in all three directions.</summary>
    public Matrix4x4 Lens
    {
        get
        {
            var depth = Far - Near;
            if (Flat)
                return new(2 / (FlatHeight * Aspect), 0, 0, 0, 0, 2 / FlatHeight, 0, 0, 0, 0, 2 / depth, 0, 0, 0, -(Far + Near) / depth, 1);
            var y = 1 / MathF.Tan(FieldOfView * Calc.ToRadians / 2);
            return new(y / Aspect, 0, 0, 0, 0, y, 0, 0, 0, 0, (Far + Near) / depth, 1, 0, 0, -2 * Far * Near / depth, 0);
        }
    }

    float Width => Target?.Width ?? Screen.Width;
    float Height => Target?.Height ?? Screen.Height;
}
