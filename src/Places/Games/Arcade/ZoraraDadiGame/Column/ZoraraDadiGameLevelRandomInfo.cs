namespace Places.Games.Arcade.ZoraraDadiGame.Column;

/// <summary>Whether something is in the way.</summary>
public enum ZoraraDadiPigs { None, Pigs }

/// <summary>How hard a piece of the way is. The rows stand in BeanstalkLevels.json, the easy ones first.</summary>
public sealed class ZoraraDadiGameLevelRandomInfo
{
    public int difficulty;
    /// <summary>The least and the greatest step up from one platform to the next.</summary>
    public float yMin, yMax;
    public float bonusPlatformProbability = 0.2f, movingPlatformProbability = 0.2f, badPlatformProbability = 0.2f, obstacleProbability = 0.2f;

    public static List<ZoraraDadiGameLevelRandomInfo> ReadAll() => Json.Read<List<ZoraraDadiGameLevelRandomInfo>>(Media.Find<string>(Texts.BeanstalkLevels)!)!;
}
