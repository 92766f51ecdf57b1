namespace Engine.Interface;

/// <summary>
/// A rectangle of the interface. Its object stands on its <see cref="Pivot"/>, so on an ordinary canvas the object's Position is a screen pixel,
/// and writing a screen pixel there moves the box. All values are right at the moment they are read, also in a builder.
/// <code>box.Pin(0, 1, 40, -40);  // the corner of the box 40 from the left edge of its parent and 40 below its upper one</code>
/// </summary>
public class Box : Component, IPlacer
{
    static readonly Vector2 Half = new(0.5f);
    Vector2 _size;
    float _depth;

    /// <summary>The part of the parent's rectangle that this one holds on to, as fractions: one point, or an area with which it grows.</summary>
    public Vector2 AnchorMin { get; set { field = value; Changed(); } } = Half;
    public Vector2 AnchorMax { get; set { field = value; Changed(); } } = Half;

    /// <summary>The point of the box that stands on its object's place and about which it turns and grows; (0, 0) is its lower left corner.</summary>
    public Vector2 Pivot { get; set { field = value; Changed(); } } = Half;

    /// <summary>From the anchor to the pivot.</summary>
    public Vector2 Anchored { get; set { field = value; Changed(); } }

    /// <summary>How much bigger the box is than the area it holds on to; with a single anchor point, its size.</summary>
    public Vector2 Extra { get; set { field = value; Sized = true; Changed(); } } = new(100);

    /// <summary>Somebody has chosen a size; until then the box takes that of its picture.</summary>
    internal bool Sized;

    [NotCloned]
    public Vector2 Size
    {
        get { Object.Settle(); return _size; }
        set => Extra = value - (AnchorMax - AnchorMin) * Around.Size;
    }

    [NotCloned] public float Width { get => Size.X; set => Size = new(value, Size.Y); }
    [NotCloned] public float Height { get => Size.Y; set => Size = new(Size.X, value); }

    /// <summary>The rectangle as its own object sees it, with the pivot at (0, 0).</summary>
    public Rect Area
    {
        get
        {
            var size = Size;
            var corner = -Pivot * size;
            return new(corner.X, corner.Y, size.X, size.Y);
        }
    }

    /// <summary>Holds on to one point of the parent (0, 0 is lower left, 1, 1 upper right) with the same point of the box, at this distance.</summary>
    public Box Pin(float x, float y, float right = 0, float up = 0)
    {
        AnchorMin = AnchorMax = Pivot = new(x, y);
        Anchored = new(right, up);
        return this;
    }

    /// <summary>Covers the parent, leaving these margins free.</summary>
    public Box Cover(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        (AnchorMin, AnchorMax) = (Vector2.Zero, Vector2.One);
        Extra = -new Vector2(left + right, bottom + top);
        Anchored = new Vector2(left, bottom) * (Vector2.One - Pivot) - new Vector2(right, top) * Pivot;
        return this;
    }

    /// <summary>The place of a point of the box in the world, and on an ordinary canvas on the screen: (0, 0) is the lower left corner, (1, 1) the upper right.</summary>
    public Vector3 PointAt(float x, float y)
    {
        var area = Area;
        return Object.ToWorld(new(area.X + area.Width * x, area.Y + area.Height * y, 0));
    }

    /// <summary>Whether a screen pixel lies on the box, however it is turned and scaled.</summary>
    public bool Contains(Vector3 screen) => FromScreen(screen) is { } point && Area.Contains(point);

    /// <summary>A screen pixel in the units of this box, seen from its pivot; null when it is seen from the side or has no size.</summary>
    public Vector2? FromScreen(Vector3 screen)
    {
        var m = Object.Matrix;
        var (right, up) = (new Vector3(m.M11, m.M12, m.M13), new Vector3(m.M21, m.M22, m.M23));
        var point = screen;
        if (Canvas.Of(Object) is { Camera: null }) (right.Z, up.Z, point.Z) = (0, 0, m.Translation.Z);
        else
        {
            if ((Canvas.Of(Object)?.Camera ?? Camera.Main) is not { } camera) return null;
            var ray = camera.RayAt(screen);
            var distance = ray.To(Planes.Through(m.Translation, Vector3.Cross(right, up)));
            if (distance <= 0) return null;
            point = ray.At(distance);
        }
        var way = point - m.Translation;
        var (rr, uu, ru) = (right.LengthSquared(), up.LengthSquared(), Vector3.Dot(right, up));
        var whole = rr * uu - ru * ru;
        if (whole < 1e-12f * MathF.Max(1, rr * uu)) return null;
        var (wr, wu) = (Vector3.Dot(way, right), Vector3.Dot(way, up));
        return new((wr * uu - wu * ru) / whole, (wu * rr - wr * ru) / whole);
    }

    /// <summary>The parent's rectangle, or a mere point when it has none.</summary>
    Rect Around => (Object.Parent?.Placer as Box)?.Area ?? default;

    internal override void Join()
    {
        if (Object.Placer is not null) return;
        var place = Object.LocalPosition;
        Object.Placer = this;
        if (place != default) Object.LocalPosition = place;
    }

    private protected void Changed() => Object?.PlaceChanged();

    private protected virtual (Vector3, Quaternion, Vector3) Place(Quaternion turn, Vector3 scale)
    {
        var around = Around;
        _size = (AnchorMax - AnchorMin) * around.Size + Extra;
        return ((Hold(around) + Anchored).Deep(_depth), turn, scale);
    }

    /// <summary>The point from which <see cref="Anchored"/> counts.</summary>
    Vector2 Hold(Rect around) => around.Corner + (AnchorMin + (AnchorMax - AnchorMin) * Pivot) * around.Size;

    private protected void Measured(Vector2 size) => _size = size;

    (Vector3, Quaternion, Vector3) IPlacer.Place(Vector3 position, Quaternion turn, Vector3 scale) => Place(turn, scale);

    void IPlacer.PutAt(Vector3 position)
    {
        _depth = position.Z;
        Anchored = position.Flat() - Hold(Around);
    }
}
