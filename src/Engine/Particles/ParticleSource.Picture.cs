namespace Engine.Particles;

/// <summary>Draws the particles as flat pictures that face the camera.</summary>
public sealed partial class ParticleSource
{
    /// <summary>Empty, so that flying particles don't make the object's touch area bigger.</summary>
    public override Bounds LocalBounds => default;

    static Picture? dot;

    /// <summary>A soft white dot, which is enough for light, smoke and dust.</summary>
    public static Picture Dot
    {
        get
        {
            if (dot is not null) return dot;
            const int size = 64;
            var texture = new Texture(size, size);
            for (var i = 0; i < size * size; i++)
            {
                var off = new Vector2(i % size - size / 2 + 0.5f, i / size - size / 2 + 0.5f).Length() / (size / 2 - 1);
                texture.Pixels[i] = Color.White.Fade(Ease.SineBoth.At(1 - off)).Packed;
            }
            return dot = new Picture(texture) { Name = "Dot" };
        }
    }

    internal override void Draw(Painter painter)
    {
        if (Count == 0 || Pictures.Count == 0 || Tint.A <= 0) return;
        // Draws all particles with one picture before those with the next, because each change of texture costs a draw call.
        for (var i = 0; i < Pictures.Count; i++)
        {
            var texture = Pictures[i].Texture;
            var known = false;
            for (var j = 0; j < i && !known; j++) known = ReferenceEquals(Pictures[j].Texture, texture);
            if (!known) Draw(painter, texture);
        }
    }

    void Draw(Painter painter, Texture texture)
    {
        var (right, up) = painter.Camera is { } eye ? (eye.Object.Right, eye.Object.Up) : (Vector3.UnitX, Vector3.UnitY);
        var place = InWorld ? Matrix4x4.Identity : Object.Matrix;
        var size = InWorld ? 1 : Object.WorldScale.Y;
        var (w, h) = (1f / texture.Width, 1f / texture.Height);
        for (var i = 0; i < Count; i++)
        {
            ref var p = ref particles[i];
            var share = p.Age / p.Life;
            var picture = Pictures[Math.Min(p.Look, Pictures.Count - 1)];
            if (!ReferenceEquals(picture.Texture, texture)) continue;

            var color = p.Color * Tint;
            if (ColorOverLife is not null) color *= ColorOverLife.At(share);
            var half = p.Size * size * (SizeOverLife?.At(share) ?? 1) / 2;
            if (half <= 0 || color.A <= 0) continue;

            var (sin, cos) = MathF.SinCos(p.Angle * Calc.ToRadians);
            var length = half;
            if (Stretch > 0)
            {
                var (x, y) = (Vector3.Dot(p.Speed, right), Vector3.Dot(p.Speed, up));
                var speed = MathF.Sqrt(x * x + y * y);
                if (speed > 0) (sin, cos) = (-x / speed, y / speed);
                length *= 1 + speed / MathF.Max(1e-6f, unit) * Stretch;
            }
            var part = picture.Part;
            var across = (right * cos + up * sin) * (half * part.Width / part.Height);
            var along = (up * cos - right * sin) * length;
            var middle = InWorld ? p.Place : Vector3.Transform(p.Place, place);
            var ink = Batch.Ink(color, Glow);
            var corners = painter.Batch.Add(texture);
            corners[0] = new(middle - across - along, new(part.X * w, part.Y * h), ink);
            corners[1] = new(middle + across - along, new(part.Right * w, part.Y * h), ink);
            corners[2] = new(middle + across + along, new(part.Right * w, part.Top * h), ink);
            corners[3] = new(middle - across + along, new(part.X * w, part.Top * h), ink);
        }
    }
}
