namespace Game.Ui.Result;

/// <summary>The cloth behind the stars has the colour of the place in which the child has just played: green after a meadow, violet after a night.</summary>
static class PlaceColour
{
    /// <summary>Stars and balloons look good before each of them.</summary>
    static readonly Color[] Cloths =
        [.. new[] { "#6A78FF", "#EE6F7C", "#EE8748", "#DDA13C", "#63B858", "#38B096", "#469FE6", "#9C72EE", "#E276BC" }.Select(Color.Of)];

    /// <summary>From a strip in the lower half of the picture. The upper half is blue sky in too many places.</summary>
    public static Color Now()
    {
        using var strip = Photo.OfScreen(new(Screen.Width * 0.62f, 0, 4, Screen.Height * 0.6f));
        var votes = new float[Cloths.Length];
        foreach (var pixel in strip.Pixels)
        {
            var hue = Hue(Color.Unpacked(pixel));
            var nearest = Enumerable.Range(0, votes.Length).MaxBy(i => Vector3.Dot(hue, Vector3.Normalize(Hue(Cloths[i]))));
            votes[nearest] += hue.Length();
        }
        return Cloths[Array.IndexOf(votes, votes.Max())];
    }

    /// <summary>What is left of a colour without its grey. The stronger the colour, the longer.</summary>
    static Vector3 Hue(Color color) => new Vector3(color.R, color.G, color.B) - new Vector3((color.R + color.G + color.B) / 3);
}
