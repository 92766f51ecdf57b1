namespace Game.Play;

/// <summary>The rules by which games give up to three stars.</summary>
public static class Stars
{
    /// <summary>By the share of wrong answers: above the first limit one star, above the second one two. Without any answer it gives three.</summary>
    public static int ByMistakes(int wrong, int right, float one, float two)
    {
        var share = wrong + right > 0 ? (float)wrong / (wrong + right) : 0;
        return share > one ? 1 : share > two ? 2 : 3;
    }

    /// <summary>By points, with the least number for each star.</summary>
    public static int ByPoints(int points, int one, int two, int three) => points < one ? 0 : points < two ? 1 : points >= three ? 3 : 2;

    /// <summary>By the seconds that it took. <paramref name="slowest"/> is what the game gives for a longer time.</summary>
    public static int ByTime(float seconds, float three, float two, float one, int slowest) => seconds < three ? 3 : seconds < two ? 2 : seconds < one ? 1 : slowest;
}
