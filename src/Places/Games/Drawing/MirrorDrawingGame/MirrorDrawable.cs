using Game.Effects.Screens;
using Places.Games.Drawing.Shared;

namespace Places.Games.Drawing.MirrorDrawingGame;

/// <summary>
/// A quarter of a picture, which the shader shows four times: what is drawn anywhere appears also on the other side and in the water. Lines are kept as soft slopes of light, so a small texture
/// is enough for sharp edges.
/// </summary>
public sealed class MirrorDrawable : Component, IPaintedByFingers
{
    const int High = 250;
    /// <summary>Pixels from the dark to full light at the edge of a line.</summary>
    const float Slope = 4;

    readonly Dictionary<int, StrokePath> strokes = [];
    LightGlow glow = null!;
    Texture light = null!;
    int count;

    /// <summary>Width and height of the whole picture, in its parent's units.</summary>
    public Vector2 Size { get; set; }
    public Color Pen_Colour { get; set; } = Color.Of("#FF0000");
    /// <summary>Half the width of a line, in pixels.</summary>
    public int Pen_Width { get; set; } = 20;
    public int Order { get; set; }
    public ScreenShoter? screenShoter { get; set; }
    /// <summary>Strokes that begin in this part of the picture, counted from its middle, are reported to the camera.</summary>
    public float xMin { get; set; } = -1.4f;
    public float xMax { get; set; } = 2.1f;
    public float yMin { get; set; } = 1.2f;
    public float yMax { get; set; } = 3.7f;
    public bool TakesFingers { get; private set; }
    bool IPaintedByFingers.TakesFingers { get => TakesFingers; set => SetActive(value); }

    /// <summary>The first finger begins to draw, and the last one is lifted.</summary>
    public Signal Touched { get; set; } = new();
    public Signal Untouched { get; set; } = new();

    /// <summary>Black puts lights out.</summary>
    bool PutsOut => Pen_Colour is { R: < 0.25f, G: < 0.25f, B: < 0.25f };
    float PixelsPerUnit => High * 2 / Size.Y;

    public void Init()
    {
        light = new((int)(High * Size.X / Size.Y), High) { Mips = false };
        glow = new(light);
        Object.LocalScale = new(Size, 1);
        Object.Add<Model>(m =>
        {
            (m.Mesh, m.Order, m.Material) = (Forms.Page(), Order, new(LakeLight.Surface) { Ink = 0, Gloss = 0, Rim = 0, TwoSided = true, SeeThrough = true });
            m.Material.Set("_Light", light);
            m.Material.Set("_Glow", glow.Texture);
        });
        ResetCanvas();
    }

    public void SetActive(bool active)
    {
        Log.Info($"MirrorDrawGame: set active = {active}");
        TakesFingers = active;
    }

    public void ResetCanvas()
    {
        light.Fill(default);
        glow.Follow();
    }

    public bool Paints(int finger) => strokes.ContainsKey(finger);

    public override void OnFrame()
    {
        if (light is null) return;
        var (before, drawn) = (strokes.Count, false);
        foreach (var finger in Hands.Fingers)
        {
            if (!finger.Down || !TakesFingers) strokes.Remove(finger.Id);
            else if (strokes.TryGetValue(finger.Id, out var path)) drawn |= Draw(path.To(PixelOf(finger.Position)));
            else if (finger.Phase == FingerPhase.Began && FreeFingers.MayPaint(finger, Object))
            {
                var place = PixelOf(finger.Position);
                drawn |= Draw((strokes[finger.Id] = new(++count, place, Pen_Width)).Dot());
                var (x, y) = (place.X / PixelsPerUnit, place.Y / PixelsPerUnit);
                if (before == 0 && x > xMin && x < xMax && y > yMin && y < yMax) screenShoter?.BrushClicked();
            }
        }
        if (drawn)
        {
            light.Apply();
            glow.Follow();
        }
        if (before == 0 && strokes.Count > 0) Touched.Send();
        if (before > 0 && strokes.Count == 0) Untouched.Send();
    }

    /// <summary>The place under a pixel of the screen, counted from the middle of the picture.</summary>
    public Vector3 PlaceOf(Vector3 screen)
    {
        var ray = Camera.Main!.RayAt(screen);
        return ray.At(ray.To(Planes.Through(Object.Position, Object.Forward)));
    }

    Vector2 PixelOf(Vector3 screen) => Object.ToLocal(PlaceOf(screen)).Flat() * Size * PixelsPerUnit;

    bool Draw(IReadOnlyList<LinePoint> line)
    {
        for (var i = 1; i < line.Count; i++)
            // A line that crosses the middle, or comes near it, is seen from both sides.
            foreach (var side in new Vector2[] { new(1, 1), new(-1, 1), new(1, -1), new(-1, -1) }) Draw(line[i - 1].At * side, line[i].At * side, line[i].Half);
        return line.Count > 1;
    }

    void Draw(Vector2 from, Vector2 to, float half)
    {
        var (way, reach, pixels, ink, dark) = (to - from, half + Slope, light.Pixels, Pen_Colour.Packed & 0xFFFFFF, PutsOut);
        var length = MathF.Max(1e-4f, way.LengthSquared());
        var (left, right) = (Math.Max(0, (int)(MathF.Min(from.X, to.X) - reach)), Math.Min(light.Width - 1, (int)(MathF.Max(from.X, to.X) + reach)));
        var (bottom, top) = (Math.Max(0, (int)(MathF.Min(from.Y, to.Y) - reach)), Math.Min(light.Height - 1, (int)(MathF.Max(from.Y, to.Y) + reach)));
        for (var y = bottom; y <= top; y++)
            for (var x = left; x <= right; x++)
            {
                var place = new Vector2(x + 0.5f, y + 0.5f) - from;
                var distance = Vector2.Distance(place, way * Math.Clamp(Vector2.Dot(place, way) / length, 0, 1));
                var shine = (uint)(255 * Math.Clamp(0.5f + (half - distance) / Slope, 0, 1));
                ref var pixel = ref pixels[y * light.Width + x];
                var old = pixel >> 24;
                if (dark) pixel = pixel & 0xFFFFFF | Math.Min(old, 255 - shine) << 24;
                else if (shine > 127 || shine > old) pixel = ink | Math.Max(old, shine) << 24;
            }
    }
}
