namespace Engine.Drawing;

/// <summary>
/// A part of a texture that can be shown, with a name, a pivot and a size in the world. It can be cut from any texture:
/// <c>new Picture(texture, new Rect(0, 0, 64, 64)) { Pivot = new(0.5f, 0) }</c>.
/// </summary>
public sealed class Picture
{
    float density = 100;
    Vector4 border;

    /// <summary>Left, bottom, width and height around the pivot, in the world.</summary>
    internal Vector4 Frame;
    /// <summary>Left, bottom, right and top in the texture, 0 to 1.</summary>
    internal Vector4 Spots;

    /// <param name="texture">Where the pixels are.</param>
    /// <param name="part">In texture pixels, (0, 0) bottom left; without it the whole texture.</param>
    public Picture(Texture texture, Rect? part = null)
    {
        Texture = texture;
        Part = part ?? new Rect(0, 0, texture.Width, texture.Height);
        Spots = new Vector4(Part.X, Part.Y, Part.Right, Part.Top) / new Vector4(texture.Width, texture.Height, texture.Width, texture.Height);
        Measure();
    }

    public string Name { get; init; } = "";
    public Texture Texture { get; private set; }
    /// <summary>In texture pixels, (0, 0) bottom left.</summary>
    public Rect Part { get; private set; }
    /// <summary>The point of the picture that lies on the object's place, as fractions: (0.5, 0) is the middle of the lower edge.</summary>
    public Vector2 Pivot { get; init { field = value; Measure(); } } = new(0.5f, 0.5f);
    public float PixelsPerUnit { get => density; init { density = value; Measure(); } }
    /// <summary>For sliced drawing: the width of the edges that keep their size (left, bottom, right, top), in texture pixels.</summary>
    public Vector4 Border { get => border; init => border = value; }

    /// <summary>Width and height in the world.</summary>
    public Vector2 Size => new(Frame.Z, Frame.W);

    /// <summary>The same picture with a texture of its own, on which the game can paint.</summary>
    public Picture Copy() => new(Texture.Copy(Part)) { Name = Name, Pivot = Pivot, PixelsPerUnit = PixelsPerUnit, Border = Border };

    /// <summary>From now on it shows the same drawing with other pixels.</summary>
    internal void Become(Picture other)
    {
        Texture = other.Texture;
        Part = other.Part;
        Spots = other.Spots;
        border = other.border;
        density = other.density;
        Measure();
    }

    void Measure()
    {
        var size = Part.Size / PixelsPerUnit;
        Frame = new(-Pivot.X * size.X, -Pivot.Y * size.Y, size.X, size.Y);
    }
}
