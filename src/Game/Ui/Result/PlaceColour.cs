namespace Game.Ui.Result;

/// <summary>The cloth behind the stars has the colour of the place in which the child has just played: green after a meadow, violet after a night.</summary>
static class PlaceColour
{
    /// <summary>Stars and balloons look good before each of them.</summary>
    static readonly Color[] Cloths =
        [.. new[] { "#6A78FF", "#EE6F7C", "#B4563A", "#A87A2E", "#63B858", "#38B096", "#469FE6", "#9C72EE", "#E276BC" }.Select(Color.Of)];

    /// <summary>The strongest colour in the lower part of the picture. The upper part is blue sky in too many places.</summary>
    public static Color Now()
    {
        // Some pixels from everywhere are enough.
        const int every = 97;
        using var ground = Photo.OfScreen(new(0, 0, Screen.Width, Screen.Height * 0.6f));
        var votes = new float[Cloths.Length];
        for (var i = 0; i < ground.Pixels.Length; i += every)
        {
            var hue = Hue(Color.Unpacked(ground.Pixels[i]));
            var nearest = Enumerable.Range(0, votes.Length).MaxBy(cloth => Vector3.Dot(hue, Vector3.Normalize(Hue(Cloths[cloth]))));
            votes[nearest] += hue.Length();
        }
        return Cloths[Array.IndexOf(votes, votes.Max())];
    }

    /// <summary>A colour without its grey, as an arrow: it points to the hue, and a strong colour has a long one.</summary>
    static Vector3 Hue(Color color) => new Vector3(color.R, color.G, color.B) - new Vector3((color.R + color.G + color.B) / 3);
}
