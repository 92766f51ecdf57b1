using Game.Effects;
using Game.Input.Dragging;

namespace Places.Games.Arcade.FlyHeroGame.Flight;

/// <summary>
/// The way from a flier to the finger, for him who flies himself and for what carries him: the farther away the finger is, the faster he gets. Near the finger
/// he keeps still, and he turns to where he flies.
/// </summary>
sealed class FingerFlight
{
    const float minimumDragSpeedX = 0.5f, minimumRotateSpeedX = 0.1f, dragRangeMultiplier = 5, rotateSpeed = 720;
    static readonly Rect margin = new(0, 0, 1, 1);

    readonly ActiveObjectAnimationController flier;
    readonly SceneObject centerPoint, rightPoint;
    readonly FlyHeroGameCharacterParameters characterParameters;
    readonly Plane plane;
    readonly float middle;
    bool moveStarted;

    public float MaximumSpeedX { get; private set; }
    public float MaximumSpeedY { get; private set; }
    public float PositionLimitY { get; set; }
    public Body Rigidbody { get; }

    public FingerFlight(ActiveObjectAnimationController flier, SceneObject centerPoint, SceneObject rightPoint, FlyHeroGameCharacterParameters characterParameters, float maximumSpeedX, float maximumSpeedY)
    {
        (this.flier, this.centerPoint, this.rightPoint, this.characterParameters) = (flier, centerPoint, rightPoint, characterParameters);
        (MaximumSpeedX, MaximumSpeedY, Rigidbody) = (maximumSpeedX, maximumSpeedY, flier.Object.Get<Body>()!);
        (Rigidbody.Kind, Rigidbody.Gravity) = (BodyKind.Dynamic, true);
        var here = flier.Object.Position;
        middle = (flier.Object.Get<CapsuleShape>()?.Center.Y ?? 0) * flier.Object.WorldScale.Y;
        plane = Planes.Through(here, here + Vector3.UnitY, here + (CameraTransformService.MainCameraTransform.Alive()?.Right ?? Vector3.UnitX));
    }

    public void SetSpeedParam(float xSpeed, float ySpeed)
    {
        if (xSpeed >= 0 && ySpeed >= 0) (MaximumSpeedX, MaximumSpeedY) = (xSpeed, ySpeed);
    }

    public void Follow(ICoordinatesGetter finger)
    {
        // The finger leads the middle of his body, so that he gets what it points at.
        var (here, there) = (flier.Object.Position, finger.GetCoordinates(plane, margin) - new Vector3(0, middle, 0));
        var way = there - here;
        if (there.Y > PositionLimitY) way.Y = PositionLimitY - here.Y;
        moveStarted = !Calc.Near(way.X, 0) && (moveStarted || MathF.Abs(way.X) > minimumDragSpeedX);
        var speed = moveStarted ? MathF.Sign(way.X) * Math.Clamp(MathF.Abs(way.X) * dragRangeMultiplier, minimumDragSpeedX, MaximumSpeedX) : 0;
        Rigidbody.Velocity = new Vector3(speed, MathF.Min(way.Y * dragRangeMultiplier, MaximumSpeedY), 0) * characterParameters.SpeedMultiplier;
        if (!moveStarted || MathF.Abs(way.X) <= minimumRotateSpeedX) return;
        var ahead = rightPoint.Position - centerPoint.Position;
        // Whichever way he flies, one sees as much of his face.
        flier.Object.TurnTowards(speed > 0 ? ahead : ahead with { X = -ahead.X }, rotateSpeed * Clock.StepTime);
    }
}

/// <summary>What all actions of the flight know.</summary>
static class Airborne
{
    static readonly int Ground = Layers.Named("Ground");

    /// <summary>How fast the pose of somebody who flies changes in a second.</summary>
    public const float animationChangeSpeed = 5;

    public static bool IsGrounded(this ActiveObjectAnimationController flier)
    {
        // Counted, because the enumerator of an interface would ask for memory in each step.
        for (var i = 0; i < flier.ActiveTriggers.Count; i++) if (flier.ActiveTriggers[i].Object.Layer == Ground) return true;
        return false;
    }

    /// <summary>Turns around its own axis.</summary>
    /// <returns>The angle that was left before.</returns>
    public static float TurnTowards(this SceneObject flier, Vector3 direction, float most)
    {
        var angle = Calc.SignedAngle(flier.Forward with { Y = 0 }, direction with { Y = 0 }, Vector3.UnitY);
        flier.LocalTurn *= Turns.Of(0, Math.Clamp(angle, -most, most), 0);
        return MathF.Abs(angle);
    }

    /// <summary>Moves the pose of a friend on: from standing to running on the ground, from hovering to flying in the air.</summary>
    /// <param name="speed">A share of his highest one.</param>
    public static Vector2 ShowFlight(this CharacterAnimationController friend, float speed, bool grounded)
    {
        Vector2 from = new(friend.Animator.Number(AnimatorNames.FlyHeroX), friend.Animator.Number(AnimatorNames.FlyHeroY));
        var way = Calc.MoveTowards(new Vector3(from, 0), new(Calc.Clamp01(speed * PoseSpeed(grounded)), grounded ? 0 : 1, 0), animationChangeSpeed * Clock.StepTime);
        friend.Animator.Set(AnimatorNames.FlyHeroX, way.X);
        friend.Animator.Set(AnimatorNames.FlyHeroY, way.Y);
        return new(way.X, way.Y);
    }

    public static float PoseSpeed(bool grounded) => grounded ? 3 : 1.5f;

    /// <summary>He takes the pose in which he flies.</summary>
    public static void TakeOff(this CharacterAnimationController friend)
    {
        (friend.BaseAnimationState, friend.InAir) = (BaseCharacterAnimationState.Drag, true);
        friend.Animator.Fire(AnimatorNames.EnterFlyHeroGameTrigger);
        friend.Animator.Set(AnimatorNames.IsInFlyHeroGame, true);
    }

    /// <summary>The line around somebody whom the child holds.</summary>
    public static void Highlight(this CharacterAnimationController friend, bool on) => friend.Object.GetBelow<Game.Effects.Glows.PulsingOutlineEffect>(sleeping: true)?.Enabled = on;
}
