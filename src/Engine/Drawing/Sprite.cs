namespace Engine.Drawing;

/// <summary>Whether a thing shows everywhere, or only inside or outside of the <see cref="SpriteMask"/>s that its camera sees.</summary>
public enum MaskUse { None, Inside, Outside }

/// <summary>A flat picture in the world.</summary>
public sealed class Sprite : Visual, ITinted
{
    public Picture? Picture { get; set; }
    public Color Tint { get; set; } = Color.White;
    /// <summary>Mirrored about its pivot.</summary>
    public bool FlipX { get; set; }
    public bool FlipY { get; set; }
    /// <summary>0 covers what lies behind, 1 only adds its light to it.</summary>
    public float Glow { get; set; }
    public Filling Filling { get; set; }
    /// <summary>Width and height before the object's scale. Until it is set, it is the picture's own size.</summary>
    [NotCloned] public Vector2 DrawnSize { get => FixedSize ?? Picture?.Size ?? default; set => FixedSize = value; }
    /// <summary>The size that was set, or null when the sprite has the size of its picture.</summary>
    public Vector2? FixedSize { get; set; }
    public MaskUse MaskUse { get; set; }

    /// <summary>The colour of a line around the picture's shape. Its alpha can be used to fade the line.</summary>
    public Color Outline { get; set; } = Color.Clear;
    /// <summary>In the world's units.</summary>
    public float OutlineWidth { get; set; } = 0.06f;
    /// <summary>How much of all colours is replaced by <see cref="BlendColor"/>, 0 to 1: for a flash, a lit key, a silhouette.</summary>
    public float Blend { get; set; }
    public Color BlendColor { get; set; } = Color.White;

    public override Bounds LocalBounds
    {
        get
        {
            if (Picture is null) return default;
            var frame = Frame(Picture);
            return new(new(frame.X, frame.Y, 0), new(frame.X + frame.Z, frame.Y + frame.W, 0));
        }
    }

    Vector4 Frame(Picture picture)
    {
        var frame = FixedSize is { } size ? new Vector4(-picture.Pivot * size, size.X, size.Y) : picture.Frame;
        if (FlipX) frame.X = -frame.X - frame.Z;
        if (FlipY) frame.Y = -frame.Y - frame.W;
        return frame;
    }

    internal override void Draw(Painter painter)
    {
        if (Picture is not { } picture || Tint.A <= 0 && Outline.A <= 0) return;
        var batch = painter.Batch;
        batch.Inside(MaskUse);
        ref readonly var place = ref Object.World;
        var ink = Batch.Ink(Tint, Glow);
        if (Outline.A > 0 || Blend > 0)
            SpriteLook.Draw(batch, this, picture, place, Frame(picture), ink, Outline, OutlineWidth);
        else if (FixedSize is null && !FlipX && !FlipY)
            batch.Quad(picture.Texture, place, picture.Frame, picture.Spots, ink);
        else Fill(batch, picture, place, Frame(picture), ink);
    }

    /// <summary>Draws only a line around the picture.</summary>
    internal void DrawLine(Batch batch, Color color, float width)
    {
        if (Picture is { } picture && Tint.A > 0) SpriteLook.Draw(batch, this, picture, Object.World, Frame(picture), Batch.Ink(Color.Clear), color, width);
    }

    internal void Fill(Batch batch, Picture picture, in Matrix4x4 place, Vector4 frame, uint ink, float margin = 0)
    {
        if (!FlipX && !FlipY) { Tiles.Draw(batch, picture, place, frame, Filling, ink, 1 / picture.PixelsPerUnit, margin); return; }
        // Mirrors it around the middle of the frame; Frame has already moved that to the other side of the pivot.
        var (x, y) = (FlipX ? -1 : 1, FlipY ? -1 : 1);
        var turned = new Matrix4x4(x, 0, 0, 0, 0, y, 0, 0, 0, 0, 1, 0,
            FlipX ? 2 * frame.X + frame.Z : 0, FlipY ? 2 * frame.Y + frame.W : 0, 0, 1) * place;
        Tiles.Draw(batch, picture, turned, frame, Filling, ink, 1 / picture.PixelsPerUnit, margin);
    }
}
