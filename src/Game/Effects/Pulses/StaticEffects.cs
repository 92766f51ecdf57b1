namespace Game.Effects.Pulses;

/// <summary>
/// The base of endless motions between an object's own state and another one. In the first second it gets there; with a longer <see cref="time"/> it
/// rests there for the remaining seconds, and then returns.
/// </summary>
public abstract class ImageStaticEffect : Component
{
    public float time { get; set; } = 1;

    protected virtual float Share => Calc.Clamp01(Tide.At(time));
    protected abstract void Show(float share);

    public override void OnFrame() => Show(Share);
}

public sealed class ImageStaticPulseEffect : ImageStaticEffect
{
    Vector3 startScale;

    /// <summary>Its largest size, as a multiple of its own.</summary>
    public float multiplier { get; set; } = 1.2f;

    public override void OnStart() => startScale = Object.LocalScale;
    protected override void Show(float share) => Object.LocalScale = startScale * (1 + (multiplier - 1) * share);
}

/// <summary>Moves there and back.</summary>
public class ImageStaticMoveAndReturnEffect : ImageStaticEffect
{
    Vector3 startPos;

    /// <summary>How far it moves.</summary>
    public Vector3 to { get; set; }

    public override void OnStart() => startPos = Object.LocalPosition;
    protected override void Show(float share) => Object.LocalPosition = startPos + to * share;
}

/// <summary>Moves there, jumps back and moves there again.</summary>
public sealed class ImageStaticMoveOneSideEffect : ImageStaticMoveAndReturnEffect
{
    /// <summary>How many seconds it is ahead of equal effects.</summary>
    public float timeOffset { get; set; }

    protected override float Share => Calc.Clamp01((float)((Clock.Now + timeOffset) % time));
}

public sealed class ImageStaticRotateAndReturnEffect : ImageStaticEffect
{
    float startAngle;

    /// <summary>In degrees.</summary>
    public float to { get; set; }

    public override void OnStart() => startAngle = Object.LocalAngles.Z;
    protected override void Show(float share) => Object.LocalAngles = Object.LocalAngles with { Z = startAngle + to * share };
}

public sealed class ImageStaticRotateEffect : Component
{
    /// <summary>Degrees per second.</summary>
    public float speed { get; set; }

    public override void OnFrame() => Object.LocalAngles += new Vector3(0, 0, speed * Clock.Delta);
}
