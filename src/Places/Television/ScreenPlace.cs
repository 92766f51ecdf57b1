using Game.Video;

namespace Places.Television;

/// <summary>Tells the film where the set's glass is, so that its picture hangs there and friends can pass before it.</summary>
public sealed class ScreenPlace : Component
{
    public WalkingSet Set { get; set; } = null!;
    public Camera Eye { get; set; } = null!;
    public Canvas Canvas { get; set; } = null!;

    /// <summary>The screen keeps its shape while a block runs.</summary>
    public override void OnWake()
    {
        if (ServiceLocator.Resolve<VideoViewMediator>() is not { } player) return;
        var (glass, half) = (Set.Screen, WalkingSet.Glass.Deep() / 2);
        var (low, high) = (Eye.ToScreen(glass.ToWorld(-half)).Flat(), Eye.ToScreen(glass.ToWorld(half)).Flat());
        player.SetRect(low, high, Canvas.ScaleFactor);
        player.HangIn(Eye, Eye.ToView(glass.Position).Z);
    }

    /// <summary>Friends can peek out from behind the set.</summary>
    public static void PutSides(Scene scene, WalkingSet set)
    {
        SceneObject Corner(string name, int x, int y) => new(name, set.Screen) { LocalPosition = new(x * WalkingSet.Glass.X / 2, y * WalkingSet.Glass.Y / 2, 0.5f) };
        scene.Put("Sides").Add<VideoPlayerSidesService>(s =>
        {
            (s.topLeftGO, s.bottomLeftGO) = (Corner("Top left", -1, 1), Corner("Bottom left", -1, -1));
            (s.topRightGO, s.bottomRightGO) = (Corner("Top right", 1, 1), Corner("Bottom right", 1, -1));
        });
    }
}
