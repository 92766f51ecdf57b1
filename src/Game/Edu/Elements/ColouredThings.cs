using System.Globalization;

namespace Game.Edu.Elements;

/// <summary>Gives a model, with all that is below it, the colour that the exercise asks for.</summary>
public sealed class EduGamesColoredObject : Component, IEduColorSet
{
    /// <param name="color">"#RRGGBB"; with any other text the thing keeps its colour.</param>
    public void SetColor(string color)
    {
        if (!ThingColour.Read(color, out var read)) return;
        foreach (var model in Object.AllBelow<Model>(sleeping: true)) model.Own().Color = read;
    }
}

/// <summary>Gives its own picture the colour that the exercise asks for.</summary>
public sealed class EduGamesColoredSprite : Component, IEduColorSet
{
    /// <param name="color">"#RRGGBB"; with any other text the thing keeps its colour.</param>
    public void SetColor(string color)
    {
        if (ThingColour.Read(color, out var read)) Object.Get<Sprite>()?.Tint = read;
    }
}

/// <summary>Gives its picture one of several colours, so that equal things differ a little.</summary>
public sealed class EduGamesRandomColoredSprite : Component
{
    /// <summary>The first one is never taken. With fewer than two the picture keeps its own.</summary>
    public List<Color> colors { get; set; } = [];

    public override void OnStart()
    {
        if (colors.Count > 1) Object.Get<Sprite>()?.Tint = colors[World.Looks.Int(1, colors.Count)];
    }
}

static class ThingColour
{
    public static bool Read(string? text, out Color colour)
    {
        var known = text is ['#', ..] && text.Length == 7 && uint.TryParse(text.AsSpan(1), NumberStyles.AllowHexSpecifier, null, out _);
        colour = known ? Color.Of(text!) : default;
        return known;
    }
}
