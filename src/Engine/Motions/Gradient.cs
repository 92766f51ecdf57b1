namespace Engine.Motions;

/// <summary>A colour that changes from 0 to 1. Between its stops it changes evenly; outside of them it stays the same.</summary>
public sealed class Gradient
{
    readonly (float At, Color Color)[] stops;

    public Gradient(params ReadOnlySpan<(float At, Color Color)> stops)
    {
        this.stops = stops.ToArray();
        Array.Sort(this.stops, static (a, b) => a.At.CompareTo(b.At));
    }

    /// <summary>A gradient with these colours at equal distances.</summary>
    public static Gradient Of(params ReadOnlySpan<Color> colors)
    {
        var stops = new (float, Color)[colors.Length];
        for (var i = 0; i < stops.Length; i++) stops[i] = (i / MathF.Max(1, stops.Length - 1), colors[i]);
        return new(stops);
    }

    /// <summary>The same from a text such as "#FFD75E #FF9F45 #FF9F4500".</summary>
    public static Gradient Of(string colors) => Of(Array.ConvertAll(colors.Split(' ', StringSplitOptions.RemoveEmptyEntries), Color.Of));

    public Color At(float share)
    {
        if (stops.Length == 0) return Color.White;
        if (!(share > stops[0].At)) return stops[0].Color;
        for (var i = 1; i < stops.Length; i++)
        {
            if (share >= stops[i].At) continue;
            var (a, b) = (stops[i - 1], stops[i]);
            return Color.Lerp(a.Color, b.Color, (share - a.At) / (b.At - a.At));
        }
        return stops[^1].Color;
    }
}
