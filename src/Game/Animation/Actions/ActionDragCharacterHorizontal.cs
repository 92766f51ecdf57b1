using Game.Input.Dragging;

namespace Game.Animation.Actions;

/// <summary>The finger pulls the friend over the floor, up to a border.</summary>
public sealed class ActionDragCharacterHorizontal : CarryingAction
{
    readonly Plane plane;
    readonly float highest;
    MultiTouchService? multiTouchService;

    /// <param name="zBorder">He can't go higher in the picture, and so not further away, than this object.</param>
    public ActionDragCharacterHorizontal(
        CharacterAnimationController character, SceneObject zBorder, Action? onComplete = null, Action? onCancel = null, float angleToCamera = 180)
        : base(character, onComplete, onCancel, angleToCamera)
    {
        var (here, camera) = (character.Object.Position, Camera.Main);
        plane = Planes.Through(here, here + Vector3.UnitZ, here + (camera?.Object.Right ?? Vector3.UnitX));
        highest = zBorder.Alive() is { } border && camera is not null ? camera.ToScreen(border.Position).Y : Screen.Height;
        character.AddActionToChanels(this);
    }

    public override void Start()
    {
        base.Start();
        multiTouchService = ServiceLocator.Resolve<MultiTouchService>();
    }

    protected override Vector3 Place(ICoordinatesGetter coordinatesGetter)
    {
        var finger = multiTouchService?.GetActivePosition() ?? Hands.Pointer;
        return coordinatesGetter.GetCoordinates(plane, DragPlane.WholeScreen, finger with { Y = MathF.Min(finger.Y, highest) });
    }
}
