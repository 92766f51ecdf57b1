using Places.Games.Arcade.ZoraraDadiGame.Column;

namespace Places.Games.Arcade.ZoraraDadiGame;

// The way up: a beginning, pieces that are laid out by chance, and an end.
public sealed partial class ZoraraDadiGameController
{
    const float RandomHeight = 25;

    readonly List<ZoraraDadiGameLevel> levels = [];
    float levelTop;

    /// <summary>From easy to hard.</summary>
    public List<ZoraraDadiGameLevelRandomInfo> Difficulties { get; set; } = [];
    /// <summary>Where the way begins.</summary>
    public SceneObject StartPoint { get; set; } = null!;
    public ZoraraDadiGamePlatform StartPlatform { get; set; } = null!;
    public Template startLevel { get; set; } = null!;
    public Template randomLevel { get; set; } = null!;
    public Template endLevel { get; set; } = null!;
    /// <summary>For <see cref="CreateNextLevel"/>.</summary>
    public List<Template> LevelInstances { get; set; } = [];

    /// <summary>All platforms from below; each knows its place in this list.</summary>
    public List<ZoraraDadiGamePlatform> CreatedPlatforms { get; } = [];

    public List<ZoraraDadiGamePlatform> GetPlatforms() => CreatedPlatforms;
    public ZoraraDadiGamePlatform? GetLastPlatform() => lastPlatform;

    void BuildColumn()
    {
        CreatedPlatforms.Add(StartPlatform);
        Add(startLevel);
        var rows = gameMode switch
        {
            ZoraraDadiGameMode.Default => [startDifficulty, (startDifficulty + endDifficulty) / 2, endDifficulty],
            ZoraraDadiGameMode.Scenario => [startDifficulty, startDifficulty],
            _ => Array.Empty<int>()
        };
        foreach (var row in rows) Add(randomLevel, level => ((ZoraraDadiGameLevelRandom)level).Generate(Difficulties[row], RandomHeight, pigs));
        Add(endLevel);
        CreatedPlatforms[^1].finish = true;
    }

    void Add(Template template, Action<ZoraraDadiGameLevel>? fill = null)
    {
        var level = template.Create(StartPoint).Get<ZoraraDadiGameLevel>()!;
        fill?.Invoke(level);
        level.Object.Position = StartPoint.Position + new Vector3(0, levelTop, 0);
        Join(level);
    }

    void Join(ZoraraDadiGameLevel level)
    {
        foreach (var platform in level.GetPlatformsList())
        {
            platform.index = CreatedPlatforms.Count;
            CreatedPlatforms.Add(platform);
        }
        levelTop += level.Height;
        levels.Add(level);
        foreach (var prize in level.Object.AllBelow<ZoraraDadiGamePrize>()) prize.Init(this);
    }

    /// <summary>Adds one more piece, whose steps are so many times as high.</summary>
    public void CreateNextLevel(float multiplicator)
    {
        var level = LevelInstances[0].Create(StartPoint).Get<ZoraraDadiGameLevel>()!;
        foreach (var child in level.Object.Children) child.LocalPosition *= multiplicator;
        level.Height *= multiplicator;
        level.Object.Position = StartPoint.Position + new Vector3(0, levelTop, 0);
        Join(level);
    }

    /// <summary>The same as <see cref="GetProgress"/>, also while he is in the air.</summary>
    public float GetDynamicProgress()
    {
        if (CreatedPlatforms.Count < 2) return 0;
        var (from, to) = (CreatedPlatforms[0].Object.Position.Y, CreatedPlatforms[^1].Object.Position.Y);
        return (Character.Object.Position.Y - from) / (to - from);
    }

    /// <summary>Where somebody can drop in above the climber; null when there is no place.</summary>
    public ZoraraDadiGamePlatform? FindHighestVisiblePlatform()
    {
        ZoraraDadiGamePlatform? highest = null;
        for (var i = lastPlatformIndex; i < CreatedPlatforms.Count; i++)
        {
            if (CreatedPlatforms[i].Alive() is not { } platform) continue;
            if (platform.Object.Position.Y > TopBorder.Position.Y) break;
            if (platform is { canTeleportTo: true, badPlatform: false }) highest = platform;
        }
        return highest?.index == lastPlatformIndex ? null : highest;
    }
}
