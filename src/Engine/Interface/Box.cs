namespace Engine.Interface;

/// <summary>
/// A rectangle of the interface. Its <see cref="Pivot"/> lies on the object's place, so on an ordinary canvas the object's Position is a screen pixel,
/// and setting it moves the box. All values are up to date whenever they are read, also in a builder.
/// <code>box.Pin(0, 1, 40, -40);  // the corner of the box 40 from the left edge of its parent and 40 below its upper one</code>
/// </summary>
public class Box : Component, IPlacer
{
    static readonly Vector2 Half = new(0.5f);
    Vector2 size;
    float depth;

    /// <summary>The part of the parent's rectangle to which this one is attached, as fractions: a point, or an area with which the box grows.</summary>
    public Vector2 AnchorMin { get; set { field = value; Changed(); } } = Half;
    public Vector2 AnchorMax { get; set { field = value; Changed(); } } = Half;

    /// <summary>The point of the box that lies on its object's place, and around which it turns and grows; (0, 0) is its lower left corner.</summary>
    public Vector2 Pivot { get; set { field = value; Changed(); } } = Half;

    /// <summary>The distance from the anchor to the pivot.</summary>
    public Vector2 Anchored { get; set { field = value; Changed(); } }

    /// <summary>How much bigger the box is than its anchor area. When the anchor is a single point, this is its size.</summary>
    public Vector2 Extra { get; set { field = value; Sized = true; Changed(); } } = new(100);

    /// <summary>True when a size was set; until then the box has the size of its picture.</summary>
    internal bool Sized;

    [NotCloned]
    public Vector2 Size
    {
        get { Object.Settle(); return size; }
        set => Extra = value - (AnchorMax - AnchorMin) * Around.Size;
    }

    [NotCloned] public float Width { get => Size.X; set => Size = new(value, Size.Y); }
    [NotCloned] public float Height { get => Size.Y; set => Size = new(Size.X, value); }

    /// <summary>The rectangle in its own object's space, with the pivot at (0, 0).</summary>
    public Rect Area
    {
        get
        {
            var size = Size;
            var corner = -Pivot * size;
            return new(corner.X, corner.Y, size.X, size.Y);
        }
    }

    /// <summary>
    /// Attaches a point of the box to the same point of its parent, at this distance. (0, 0) is the lower left corner, (1, 1) the upper right one.
    /// </summary>
    public Box Pin(float x, float y, float right = 0, float up = 0)
    {
        AnchorMin = AnchorMax = Pivot = new(x, y);
        Anchored = new(right, up);
        return this;
    }

    /// <summary>Makes it as big as its parent, without these margins.</summary>
    public Box Cover(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        (AnchorMin, AnchorMax) = (Vector2.Zero, Vector2.One);
        Extra = -new Vector2(left + right, bottom + top);
        Anchored = new Vector2(left, bottom) * (Vector2.One - Pivot) - new Vector2(right, top) * Pivot;
        return this;
    }

    /// <summary>
    /// Where a point of the box is in the world; on an ordinary canvas that is also the screen pixel. (0,
    /// 0) is the lower left corner, (1, 1) the upper right one.
    /// </summary>
    public Vector3 PointAt(float x, float y)
    {
        var area = Area;
        return Object.ToWorld(new(area.X + area.Width * x, area.Y + area.Height * y, 0));
    }

    /// <summary>Whether a screen pixel lies on the box, also when the box is turned or scaled.</summary>
    public bool Contains(Vector3 screen) => FromScreen(screen) is { } point && Area.Contains(point);

    /// <summary>Converts a screen pixel into the units of this box, relative to its pivot. Null when the box is seen from the side or has no size.</summary>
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

    /// <summary>The parent's rectangle, or an empty one when the parent has none.</summary>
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
        size = (AnchorMax - AnchorMin) * around.Size + Extra;
        return ((Hold(around) + Anchored).Deep(depth), turn, scale);
    }

    /// <summary>The point on the parent from which <see cref="Anchored"/> is measured.</summary>
    Vector2 Hold(Rect around) => around.Corner + (AnchorMin + (AnchorMax - AnchorMin) * Pivot) * around.Size;

    private protected void Measured(Vector2 size) => this.size = size;

    (Vector3, Quaternion, Vector3) IPlacer.Place(Vector3 position, Quaternion turn, Vector3 scale) => Place(turn, scale);

    void IPlacer.PutAt(Vector3 position)
    {
        depth = position.Z;
        Anchored = position.Flat() - Hold(Around);
    }
}
