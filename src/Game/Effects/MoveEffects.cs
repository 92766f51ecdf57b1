namespace Game.Effects;

/// <summary>Moves its object relative to its parent.</summary>
public sealed class MoveEffect : TimedMove
{
    protected override Vector3 Value { get => Object.LocalPosition; set => Object.LocalPosition = value; }

    public void MoveTo(Vector3 moveTo, float speed) => GoTo(moveTo, speed);
}

/// <summary>Changes its object's size.</summary>
public sealed class ZoomEffect : TimedMove
{
    protected override Vector3 Value { get => Object.LocalScale; set => Object.LocalScale = value; }

    public void ScaleTo(Vector3 scaleTo, float speed) => GoTo(scaleTo, speed);
}

/// <summary>The base of moves that can also turn their object upright.</summary>
public abstract class TurningMove : TimedMove
{
    bool rotate;
    Quaternion rotateFrom;

    public void MoveTo(Vector3 moveTo, float speed, bool rotateToZero)
    {
        // This must be known before the first step, which is shown inside the call.
        (rotate, rotateFrom) = (rotateToZero, Object.Turn);
        GoTo(moveTo, speed);
    }

    protected override void Show(float share)
    {
        base.Show(share);
        if (rotate) Object.Turn = Quaternion.Slerp(rotateFrom, Quaternion.Identity, Calc.Clamp01(share));
    }
}

public sealed class MoveEffectGlobalPosition : TurningMove
{
    protected override Vector3 Value { get => Object.Position; set => Object.Position = value; }
}

/// <summary>Moves a thing of the interface, measured from its anchor.</summary>
public sealed class MoveEffectLocalPosition : TurningMove
{
    protected override Vector3 Value
    {
        get => Object.Get<Box>() is { } box ? box.Anchored.Deep() : Object.LocalPosition;
        set { if (Object.Get<Box>() is { } box) box.Anchored = value.Flat(); else Object.LocalPosition = value; }
    }
}

/// <summary>Throws its object in an arc to a place and changes its size on the way.</summary>
public sealed class ParabolicMoveEffect : TimedMove
{
    Vector3 scaleFrom, scaleTo;

    /// <summary>How much higher than a straight line the middle of the arc is.</summary>
    public float addHeight { get; set; } = 0.7f;

    public ParabolicMoveEffect() => speed = 1;

    /// <summary>Moves that name no size keep this one.</summary>
    public override void OnWake() => scaleFrom = scaleTo = Object.LocalScale;

    protected override Vector3 Value { get => Object.Position; set => Object.Position = value; }

    /// <param name="scale">Its size at the end, as a share of its present size.</param>
    public void MoveTo(Vector3 moveTo, float scale, float speed)
    {
        (scaleFrom, scaleTo) = (Object.LocalScale, Object.LocalScale * scale);
        GoTo(moveTo, speed);
    }

    protected override void Show(float share)
    {
        base.Show(share);
        Object.Position += Vector3.UnitY * addHeight * (1 - 2 * MathF.Abs(share - 0.5f));
        Object.LocalScale = Calc.Lerp(scaleFrom, scaleTo, share);
    }
}
