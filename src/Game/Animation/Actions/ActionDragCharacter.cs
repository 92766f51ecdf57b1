using Game.Input.Dragging;

namespace Game.Animation.Actions;

/// <summary>The friend hangs from the child's finger.</summary>
public sealed class ActionDragCharacter : CarryingAction
{
    /// <summary>How much taller than his collider he looks, because of horns, ears and feelers.</summary>
    const float WithFeelers = 1.2f;
    const string jumpSoundId = "Introduction.Light.FX.fxcommon_jump2";

    /// <summary>Keeps him away from the edges, and below the things at the top of the screen.</summary>
    static readonly Rect MiddleOfScreen = new(0.1f, 0.15f, 0.8f, 0.55f);

    readonly DragType dragType;
    readonly Plane plane;
    readonly float addDist;
    readonly float height;
    float? hold;

    /// <param name="anchor">He is dragged at the distance of this object; null keeps his own.</param>
    /// <param name="addDist">How far before the camera he moves, for <see cref="DragType.SpecialLogo"/>.</param>
    public ActionDragCharacter(
        CharacterAnimationController character, DragType dragType, Action? onComplete = null, Action? onCancel = null, float angleToCamera = 180, SceneObject? anchor = null, float addDist = 0)
        : base(character, onComplete, onCancel, angleToCamera)
    {
        (this.dragType, this.addDist, height) = (dragType, addDist, character.Object.Get<CapsuleShape>()?.Height ?? 0);
        plane = PlaneOf(dragType, (anchor.Alive() ?? character.Object).Position);
        character.AddActionToChanels(this);
    }

    Plane PlaneOf(DragType type, Vector3 point)
    {
        if (ServiceLocator.Resolve<CharacterDragService>() is { } limits) point = limits.ModifyPointTransform(point);
        var up = Camera.Main?.Object.Up ?? Vector3.UnitY;
        if (type == DragType.SpecialLogo)
        {
            var here = character.Object.Position;
            var (right, below) = (here + Vector3.UnitX, here - up);
            Log.Info($"{here} / {here} / {right} / {below}");
            return Planes.Through(here, right, below);
        }
        // With a camera that looks straight ahead the three points lie on a line, and there is no such plane.
        if (type == DragType.SpecialVertical && Planes.Through(point, point + Vector3.UnitY, point - up) is { Normal: var normal } vertical && normal != default) return vertical;
        return DragPlane.Through(point);
    }

    public override void Start()
    {
        base.Start();
        ComeForward();
        pivot?.PlayFx(jumpSoundId);
    }

    /// <summary>Where a scene limits how far away he may hang, he is there at once: flung up before that, he would stick in the ceiling.</summary>
    void ComeForward()
    {
        if (ServiceLocator.Resolve<CharacterDragService>() is not { } limits || Camera.Main is not { } camera) return;
        var (eye, here) = (camera.Object.Position, character.Object.Position);
        var near = limits.ModifyPointTransform(here).Z;
        // On the same spot of the screen.
        if (near != here.Z) character.Object.Position = Vector3.Lerp(eye, here, (near - eye.Z) / (here.Z - eye.Z));
    }

    protected override Vector3 Place(ICoordinatesGetter coordinatesGetter)
    {
        var finger = dragType switch
        {
            DragType.SpecialLogo => coordinatesGetter.GetCoordinates(plane, DragPlane.WholeScreen, addDist),
            DragType.ScreenSpace => coordinatesGetter.GetCoordinates(plane, MiddleOfScreen),
            _ => coordinatesGetter.GetCoordinates(plane, DragPlane.WholeScreen)
        };
        // The finger keeps holding him at the height where it took him; otherwise he would jump. A quick finger may have left his body already, hence the clamp.
        hold ??= Math.Clamp(finger.Y - character.Object.Position.Y, 0, height);
        return KeepHeadInPicture(finger with { Y = finger.Y - hold.Value });
    }

    Vector3 KeepHeadInPicture(Vector3 feet)
    {
        var top = new Vector3(0, height * WithFeelers, 0);
        if (Camera.Main is not { } camera || camera.ToScreen(feet + top) is var head && head.Y <= Screen.Height) return feet;
        return feet with { Y = (camera.ToWorld(head with { Y = Screen.Height }) - top).Y };
    }

    /// <summary>When he is dragged in screen space, he keeps the thing in his hands.</summary>
    public override void HandlePreviousAction(ActionBase previousAction)
    {
        if (dragType != DragType.ScreenSpace || previousAction is not HoldingAction) base.HandlePreviousAction(previousAction);
    }
}
