using System.Globalization;

namespace Game.Core.Data;

public static class Parser
{
    /// <summary>A plain number, with a comma or a point.</summary>
    public static bool Float(string? text, out float value)
    {
        value = 0;
        return text is not null && float.TryParse(text.Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture, out value);
    }
}

public static class StringExtensions
{
    public static bool IsNullOrEmpty(this string? text) => string.IsNullOrEmpty(text);
    public static string ToUpperFirstCharacter(this string text) => text.Length < 2 ? text.ToUpperInvariant() : char.ToUpperInvariant(text[0]) + text[1..];
}

public static class StringFormats
{
    /// <summary>Minutes and seconds: "1:15".</summary>
    public static string StringForTime(float seconds)
    {
        var minutes = MathF.Floor(seconds / 60);
        return string.Create(CultureInfo.InvariantCulture, $"{minutes:0}:{MathF.Floor(seconds - minutes * 60):00}");
    }
}
