namespace Engine.Drawing;

/// <summary>A piece of a texture as a thing to show: with a name, a pivot and a size in the world.</summary>
public sealed class Picture(Texture texture, Rect? part = null)
{
    public string Name { get; init; } = "";
    public Texture Texture { get; } = texture;
    /// <summary>In texture pixels, (0, 0) bottom left.</summary>
    public Rect Part { get; } = part ?? new Rect(0, 0, texture.Width, texture.Height);
    /// <summary>The point that stands on the object's place, as fractions: (0.5, 0) is the middle of the lower edge.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f, 0.5f);
    public float PixelsPerUnit { get; init; } = 100;
    /// <summary>For sliced drawing: how much of left, bottom, right and top keeps its size, in texture pixels.</summary>
    public Vector4 Border { get; init; }

    /// <summary>Width and height in the world.</summary>
    public Vector2 Size => Part.Size / PixelsPerUnit;
}
