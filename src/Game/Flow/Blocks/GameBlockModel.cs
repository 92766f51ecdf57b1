namespace Game.Flow.Blocks;

public sealed class GameBlockModel
{
    /// <summary>The game's parameters: <c>speed = data.Within("speed", speed, 1, 5)</c>.</summary>
    public Dictionary<string, object?>? data;
    /// <summary>Used when the block itself has none.</summary>
    public ActionConfig? onMenuButton;
    public bool showGameResultPanel;
    /// <summary>Without stars there is no way on.</summary>
    public bool needStarsForNext;
    /// <summary>While there is one, the parents' button hides.</summary>
    public Dictionary<string, object?>? parentBanner;
}
