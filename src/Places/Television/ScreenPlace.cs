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

    /// <summary>Friends can peek out from behind the set. They stand on these places, so their faces are higher: on the left above Zimble's head. On the right the set reaches farther.</summary>
    public static void PutSides(Scene scene, WalkingSet set)
    {
        SceneObject Corner(string name, float x, float y) => new(name, set.Screen) { LocalPosition = new(x, y, 0.5f) };
        scene.Put("Sides").Add<VideoPlayerSidesService>(s =>
        {
            (s.topLeftGO, s.bottomLeftGO) = (Corner("Top left", -0.8f, -0.15f), Corner("Bottom left", -0.8f, -0.2f));
            (s.topRightGO, s.bottomRightGO) = (Corner("Top right", 0.92f, -0.15f), Corner("Bottom right", 0.92f, -0.55f));
        });
    }
}
