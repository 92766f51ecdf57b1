namespace Engine.Drawing;

/// <summary>How a picture fills an area that has another size.</summary>
public enum Filling
{
    /// <summary>The whole picture is stretched.</summary>
    Stretched,
    /// <summary>The corners keep their size, the edges are stretched lengthwise, the middle in both directions: see <see cref="Picture.Border"/>.</summary>
    Sliced,
    /// <summary>The picture keeps its size and is repeated, from the lower left corner on.</summary>
    Tiled,
}

/// <summary>Draws pictures into areas of another size, in the world and in the interface.</summary>
static class Tiles
{
    const int Most = 4096;

    /// <param name="batch">Takes the corners.</param>
    /// <param name="picture">What is shown.</param>
    /// <param name="place">The space in which the frame is measured.</param>
    /// <param name="frame">Left, bottom, width and height to be filled.</param>
    /// <param name="filling">How.</param>
    /// <param name="ink">See <see cref="Batch.Ink"/>.</param>
    /// <param name="pixel">The size of a texture pixel in the frame's units.</param>
    /// <param name="margin">How far to draw beyond the frame, to leave room for an outline. Tiles have none.</param>
    public static void Draw(Batch batch, Picture picture, in Matrix4x4 place, Vector4 frame, Filling filling, uint ink, float pixel, float margin = 0)
    {
        switch (filling)
        {
            case Filling.Sliced when picture.Border != Vector4.Zero: Slice(batch, picture, place, frame, ink, pixel, margin); break;
            case Filling.Tiled: Tile(batch, picture, place, frame, ink, pixel); break;
            case var _ when margin > 0:
                var s = picture.Spots;
                var (x, y) = (margin / frame.Z * (s.Z - s.X), margin / frame.W * (s.W - s.Y));
                batch.Quad(picture.Texture, place, frame + new Vector4(-margin, -margin, margin * 2, margin * 2), s + new Vector4(-x, -y, x, y), ink);
                break;
            default: batch.Quad(picture.Texture, place, frame, picture.Spots, ink); break;
        }
    }

    static void Slice(Batch batch, Picture picture, in Matrix4x4 place, Vector4 frame, uint ink, float pixel, float margin)
    {
        var border = picture.Border * pixel;
        // When the frame is smaller than the borders, all of them shrink by the same factor.
        var squeeze = MathF.Min(1, MathF.Min(frame.Z / MathF.Max(1e-6f, border.X + border.Z), frame.W / MathF.Max(1e-6f, border.Y + border.W)));
        border *= squeeze;
        var spot = picture.Border / new Vector4(picture.Texture.Width, picture.Texture.Height, picture.Texture.Width, picture.Texture.Height);
        var s = picture.Spots;
        Span<float> x = [frame.X, frame.X + border.X, frame.X + frame.Z - border.Z, frame.X + frame.Z];
        Span<float> y = [frame.Y, frame.Y + border.Y, frame.Y + frame.W - border.W, frame.Y + frame.W];
        Span<float> u = [s.X, s.X + spot.X, s.Z - spot.Z, s.Z];
        Span<float> v = [s.Y, s.Y + spot.Y, s.W - spot.W, s.W];
        if (margin > 0)
        {
            var (across, up) = (margin / pixel / picture.Texture.Width, margin / pixel / picture.Texture.Height);
            (x[0], x[3], y[0], y[3]) = (x[0] - margin, x[3] + margin, y[0] - margin, y[3] + margin);
            (u[0], u[3], v[0], v[3]) = (u[0] - across, u[3] + across, v[0] - up, v[3] + up);
        }
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
                if (x[column + 1] > x[column] && y[row + 1] > y[row])
                    batch.Quad(picture.Texture, place, new(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]),
                        new(u[column], v[row], u[column + 1], v[row + 1]), ink);
    }

    static void Tile(Batch batch, Picture picture, in Matrix4x4 place, Vector4 frame, uint ink, float pixel)
    {
        var (w, h) = (picture.Part.Width * pixel, picture.Part.Height * pixel);
        if (w <= 0 || h <= 0 || frame.Z / w * (frame.W / h) > Most) return;
        var s = picture.Spots;
        for (float y = 0; y < frame.W - 1e-4f; y += h)
            for (float x = 0; x < frame.Z - 1e-4f; x += w)
            {
                var (right, up) = (MathF.Min(1, (frame.Z - x) / w), MathF.Min(1, (frame.W - y) / h));
                batch.Quad(picture.Texture, place, new(frame.X + x, frame.Y + y, w * right, h * up),
                    new(s.X, s.Y, s.X + (s.Z - s.X) * right, s.Y + (s.W - s.Y) * up), ink);
            }
    }
}
