namespace Engine.Interface;

/// <summary>Draws only a part of a picture: from one side on, or around like a clock.</summary>
static class FillPainter
{
    public static void Draw(Batch batch, Picture? picture, in Matrix4x4 place, Vector4 frame, uint ink, float fill, FillWay way)
    {
        var texture = picture?.Texture ?? Texture.White;
        var spots = picture?.Spots ?? new Vector4(0, 0, 1, 1);
        if (way >= FillWay.Clockwise) { Round(batch, texture, place, frame, spots, ink, fill, way == FillWay.Clockwise); return; }
        var (left, bottom, right, top) = Share(fill, way);
        batch.Quad(texture, place,
            Shown(frame, fill, way),
            new(Calc.Lerp(spots.X, spots.Z, left), Calc.Lerp(spots.Y, spots.W, bottom), Calc.Lerp(spots.X, spots.Z, right), Calc.Lerp(spots.Y, spots.W, top)), ink);
    }

    /// <summary>The part of a frame that is filled from one side on.</summary>
    public static Vector4 Shown(Vector4 frame, float fill, FillWay way)
    {
        var (left, bottom, right, top) = Share(fill, way);
        return new(frame.X + frame.Z * left, frame.Y + frame.W * bottom, frame.Z * (right - left), frame.W * (top - bottom));
    }

    static (float Left, float Bottom, float Right, float Top) Share(float fill, FillWay way) => way switch
    {
        FillWay.ToRight => (0, 0, fill, 1),
        FillWay.ToLeft => (1 - fill, 0, 1, 1),
        FillWay.ToTop => (0, 0, 1, fill),
        _ => (0, 1 - fill, 1, 1)
    };

    /// <summary>Draws triangles from the middle to the edge, with a corner at each eighth of the turn and one where the part ends.</summary>
    static void Round(Batch batch, Texture texture, in Matrix4x4 place, Vector4 frame, Vector4 spots, uint ink, float fill, bool clockwise)
    {
        var parts = (int)MathF.Ceiling(fill * 8);
        var corners = batch.Add(texture, parts);
        for (var i = 0; i < parts; i++)
        {
            var middle = At(new(0.5f, 0.5f), place);
            corners[i * 4] = middle;
            corners[i * 4 + 1] = At(Edge(i / 8f), place);
            corners[i * 4 + 2] = corners[i * 4 + 3] = At(Edge(MathF.Min(fill, (i + 1) / 8f)), place);
        }

        // The point on the frame's edge after this share of a turn, starting at the top, as fractions.
        Vector2 Edge(float turn)
        {
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            if (!clockwise) sin = -sin;
            return new Vector2(0.5f) + new Vector2(sin, cos) * (0.5f / MathF.Max(MathF.Abs(sin), MathF.Abs(cos)));
        }

        Corner At(Vector2 share, in Matrix4x4 place) => new(
            Vector3.Transform(new(frame.X + frame.Z * share.X, frame.Y + frame.W * share.Y, 0), place),
            new(Calc.Lerp(spots.X, spots.Z, share.X), Calc.Lerp(spots.Y, spots.W, share.Y)), ink);
    }
}
