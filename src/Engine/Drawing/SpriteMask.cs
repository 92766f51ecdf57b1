namespace Engine.Drawing;

/// <summary>
/// A window in the shape of a picture. Sprites with a <see cref="MaskUse"/> are seen only inside, or only outside, of all such windows together.
/// </summary>
public sealed class SpriteMask : Component
{
    internal static readonly List<SpriteMask> Live = [];

    public Picture? Picture { get; set; }
    /// <summary>Pixels with a lower alpha than this don't belong to the window.</summary>
    public float LeastCover { get; set; } = 0.5f;

    internal override void Attach() => Live.Add(this);
    internal override void Detach() => Live.Remove(this);

    internal static void DrawAll(Painter painter)
    {
        if (Live.Count == 0) return;
        painter.Batch.BeginWindows();
        foreach (var mask in Live)
        {
            if (mask.Picture is not { } picture || (painter.Camera!.Layers & 1 << mask.Object.Layer) == 0) continue;
            painter.Batch.Least(mask.LeastCover);
            painter.Batch.Quad(picture.Texture, mask.Object.World, picture.Frame, picture.Spots, uint.MaxValue);
        }
        painter.Batch.EndWindows();
    }
}
