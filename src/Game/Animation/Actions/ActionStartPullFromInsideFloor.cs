using Game.Input.Dragging;

namespace Game.Animation.Actions;

/// <summary>Sticks in the floor while a finger pulls, and leans towards it. When the finger has moved up far enough, he comes out.</summary>
public sealed class ActionStartPullFromInsideFloor : CharacterActionBase
{
    const float successRange = 0.5f, successMaximumAngle = 40;
    // He leans more and more while the finger moves from the smaller to the larger of these distances.
    const float deltaMin = 0.05f, xDeltaMax = 0.3f, yDeltaMax = 0.6f;
    /// <summary>A finger that is at most so far beside him has hold of him.</summary>
    const float Reach = 0.3f;

    ICoordinatesGetter? coordinatesGetter;
    Plane plane;
    Vector3? grip;

    public ActionStartPullFromInsideFloor(CharacterAnimationController character, Action? onComplete = null, Action? onCancel = null) : base(character)
    {
        (OnComplete, OnCancel) = (onComplete, onCancel);
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base | BodyChanelEnum.Body;

    public override void Start()
    {
        IsActive = true;
        (coordinatesGetter, plane) = (ServiceLocator.Resolve<ICoordinatesGetter>(), DragPlane.Through(character.Object.Position));
        character.Animator.Set(AnimatorNames.FallInsideFloorStateIndex, 1);
        character.Animator.Set(AnimatorNames.FallInsideFloorStateIndex2, 2);
        character.AnimatorFx(Sounds.FXUnique_Adventure1_stuck_squeeze);
    }

    public override void FixedUpdate()
    {
        if (!IsActive || coordinatesGetter is null) return;
        // A mouse that only hovers must not pull him.
        if (!AnyFingerDown())
        {
            grip = null;
            return;
        }
        var finger = coordinatesGetter.GetCoordinates(plane, DragPlane.WholeScreen);
        if (grip is null && !IsOnHim(finger)) return;
        // The pull is measured from the point where the finger took him, which may be his ears or his feet.
        var pull = finger - (grip ??= finger);
        // He faces the child, so his left is the child's right.
        character.Animator.Set(AnimatorNames.FallInsideFloorPullX, -Share(pull.X, xDeltaMax));
        character.Animator.Set(AnimatorNames.FallInsideFloorPullY, Share(pull.Y, yDeltaMax));
        if (pull.Length() <= successRange || Calc.Angle(pull with { Z = 0 }, Vector3.UnitY) >= successMaximumAngle) return;
        character.AnimatorFx(Sounds.FXUnique_Adventure1_stuck_pop);
        character.AnimatorEffect($"{EffectName.PullOutsideOfFloor}");
        Stop();
        OnComplete?.Invoke();
    }

    bool IsOnHim(Vector3 finger)
    {
        var half = (character.Object.Get<CapsuleShape>()?.Height ?? 1) / 2;
        return Vector3.Distance(finger, character.Object.Position + new Vector3(0, half, 0)) < half + Reach;
    }

    static bool AnyFingerDown()
    {
        for (var i = 0; i < Hands.Fingers.Length; i++) if (Hands.Fingers[i].Down) return true;
        return false;
    }

    static float Share(float delta, float most) => MathF.CopySign(Calc.InverseLerp(deltaMin, most, MathF.Abs(delta)), delta);

    public override void Stop() => IsActive = false;
}
