namespace Game.Graph;

/// <summary>
/// Reads how hard a block wants a game to be: <c>rounds = gameData.Within("rounds", rounds, 1, 9);</c> What it doesn't name stays as the scene has it, and what
/// lies outside of the limits is moved to them.
/// </summary>
public static class Difficulty
{
    public static int Within(this IReadOnlyDictionary<string, object?>? gameData, string key, int now, int least, int most) =>
        (int)Clamp(key, JSonParseUtility.TryGetInt(gameData, key, now), now, least, most);

    public static float Within(this IReadOnlyDictionary<string, object?>? gameData, string key, float now, float least, float most) =>
        (float)Clamp(key, JSonParseUtility.TryGetFloat(gameData, key, now), now, least, most);

    static double Clamp(string key, double wanted, double now, double least, double most)
    {
        if (!double.IsFinite(wanted)) wanted = now;
        var fits = Math.Clamp(wanted, least, most);
        if (fits != wanted) Log.Warning($"The block's \"{key}\" is {wanted}, but only {least} to {most} can be played: {fits} is taken");
        return fits;
    }
}
