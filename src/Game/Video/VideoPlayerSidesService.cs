using Game.Characters.Walls;

namespace Game.Video;

/// <summary>The corners of the frame in which films are shown; friends peek out from behind its sides.</summary>
public sealed class VideoPlayerSidesService : ComponentService
{
    public SceneObject? topLeftGO { get; set; }
    public SceneObject? bottomLeftGO { get; set; }
    public SceneObject? topRightGO { get; set; }
    public SceneObject? bottomRightGO { get; set; }
    public Camera? cam { get; set; }

    // Where the corners were in the beginning.
    public Vector3 LeftBottomPosition { get; private set; }
    public Vector3 RightTopPosition { get; private set; }
    public Vector3 LeftTopPosition { get; private set; }
    public Vector3 RightBottomPosition { get; private set; }

    public override void OnWake()
    {
        base.OnWake();
        LeftBottomPosition = PlaceOf(bottomLeftGO);
        RightTopPosition = PlaceOf(topRightGO);
        LeftTopPosition = PlaceOf(topLeftGO);
        RightBottomPosition = PlaceOf(bottomRightGO);
    }

    public Vector3 GetRandomPointForShowingOutOfScreen(FrustumSide side) => side switch
    {
        FrustumSide.Left => Between(topLeftGO, bottomLeftGO),
        FrustumSide.Right => Between(topRightGO, bottomRightGO),
        _ => Vector3.Zero
    };

    /// <summary>For developers: a red line from the camera to what lies behind this point of the screen, for some time.</summary>
    public void SetPoint(Vector3 point) => StartRoutine(Draw(point, Clock.Now + 100));

    IEnumerator<Wait> Draw(Vector3 point, double end)
    {
        while (Clock.Now < end)
        {
            if (cam.Alive() is { } eye) Sketch.Line(eye.Object.Position, eye.RayAt(point).At(9.36f), Color.Of("#FF0000"));
            yield return Wait.Frame;
        }
    }

    static Vector3 Between(SceneObject? top, SceneObject? bottom) =>
        top.Alive() is { } from && bottom.Alive() is { } to ? Vector3.Lerp(from.Position, to.Position, World.Luck.Float()) : Vector3.Zero;

    static Vector3 PlaceOf(SceneObject? corner) => corner.Alive()?.Position ?? Vector3.Zero;
}
