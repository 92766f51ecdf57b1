using Places.Garden.Props;

namespace Places.Garden.Watering;

/// <summary>A tree that grows while it is watered.</summary>
public sealed class WaterTreeGameController : WateringGame
{
    public static readonly IReadOnlyList<string> ReplicsIds = ["Common.CallToAction.Zimble.nu_davaj_zhe"];

    /// <summary>The next one to be shown. Until then it is a sprout.</summary>
    int treeStage = 2;

    public TreeAnimationController Tree { get; set; } = null!;
    /// <summary>From here the water falls on the tree, and the child sees it grow.</summary>
    public SceneObject? Above { get; set; }
    protected override SceneObject? Plant => Above ?? Tree.Alive()?.Object;

    protected override bool GrowStep()
    {
        var last = ++treeStage >= finalStage;
        Tree.SetStage(treeStage - 1, last ? Grown : null);
        return last;
    }
}
