namespace Game.Characters.Walls;

/// <summary>
/// Makes the edges of the screen solid. In every frame it measures what the camera sees at the friends' depth, stands that frame up on its lower edge
/// and puts the four walls on it. Friends bump into them, land on them, and peek in from behind.
/// </summary>
[Order(-60)]
public sealed class FrustumPhysics : ComponentService
{
    public SceneObject? left { get; set; }
    public SceneObject? top { get; set; }
    public SceneObject? right { get; set; }
    public SceneObject? bottom { get; set; }
    /// <summary>The part of the picture that counts, in shares of it.</summary>
    public Rect viewport { get; set; } = new(0, 0, 1, 1);
    /// <summary>How far before the camera the frame is measured.</summary>
    public float distance { get; set; } = 5;
    /// <summary>The main camera, when nobody says otherwise.</summary>
    public Camera? camera { get; set; }

    [Inspected] public Vector3 LeftBottomPosition { get; set; }
    [Inspected] public Vector3 RightTopPosition { get; set; }
    [Inspected] public Vector3 LeftTopPosition { get; set; }
    [Inspected] public Vector3 RightBottomPosition { get; set; }
    [Inspected] public Vector3 LeftPosition { get; set; }
    [Inspected] public Vector3 TopPosition { get; set; }
    [Inspected] public Vector3 RightPosition { get; set; }
    [Inspected] public Vector3 BottomPosition { get; set; }
    /// <summary>The upper corners as they were measured, before the frame stood up.</summary>
    [Inspected] public Vector3 OriginalLeftTopPosition { get; set; }
    [Inspected] public Vector3 OriginalRightTopPosition { get; set; }
    /// <summary>How far the sides lean inwards, in degrees.</summary>
    [Inspected] public float ZAngle { get; set; }

    static FrustumPhysics? Found => ServiceLocator.Resolve<FrustumPhysics>();

    public override void OnWake()
    {
        if (Found is null) base.OnWake();
        camera ??= Camera.Main;
    }

    /// <summary>In a house of several rooms, only the edges of the one that is shown count.</summary>
    void BeFound()
    {
        if (Found is not { } other) base.OnWake();
        else if (other != this)
        {
            ComponentServiceUtility.RemoveService(other);
            base.OnWake();
        }
    }

    public override void OnFrame()
    {
        BeFound();
        if ((camera = camera.Alive() ?? Camera.Main) is not { } eye) return;
        (Object.Position, Object.Turn) = (eye.Object.Position, eye.Object.Turn);
        var (leftBottom, leftTop, rightTop, rightBottom) = eye.Corners(distance, viewport);
        (LeftBottomPosition, RightBottomPosition) = (leftBottom, rightBottom);
        (OriginalLeftTopPosition, OriginalRightTopPosition) = (leftTop, rightTop);
        var standing = Planes.Through(leftBottom, rightBottom, leftBottom + new Vector3(0, 100, 0));
        LeftTopPosition = StandUp(leftTop);
        RightTopPosition = StandUp(rightTop);
        LeftPosition = (LeftBottomPosition + LeftTopPosition) / 2;
        TopPosition = (LeftTopPosition + RightTopPosition) / 2;
        RightPosition = (RightTopPosition + RightBottomPosition) / 2;
        BottomPosition = (RightBottomPosition + LeftBottomPosition) / 2;
        ZAngle = Calc.Angle(Vector3.UnitY, LeftTopPosition - LeftBottomPosition);
        Place(left, LeftPosition, -ZAngle);
        Place(top, TopPosition, 0);
        Place(right, RightPosition, ZAngle);
        Place(bottom, BottomPosition, 0);

        // A camera that looks down sees a frame that is narrower at its top, and the standing one still covers exactly the picture.
        Vector3 StandUp(Vector3 corner)
        {
            var ray = new Ray(eye.Object.Position, Calc.Normal(corner - eye.Object.Position));
            return ray.At(ray.To(standing));
        }
    }

    static void Place(SceneObject? wall, Vector3 at, float lean)
    {
        if (wall.Alive() is { } there) (there.Position, there.Angles) = (at, new(0, 0, lean));
    }

    /// <summary>How far something leans that stands at this point, as the sides do: fully at the edges, not at all in the middle.</summary>
    public float GetZAngleForPoint(Vector3 point)
    {
        var (from, to) = (LeftBottomPosition.X, RightBottomPosition.X);
        var share = from == to ? 0 : Calc.Clamp01((point.X - from) / (to - from));
        return ZAngle - 2 * ZAngle * share;
    }
}
