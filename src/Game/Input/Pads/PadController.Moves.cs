using Game.Effects;

namespace Game.Input.Pads;

/// <summary>How a pad comes, goes and moves about.</summary>
public sealed partial class PadController
{
    PadMoveType currentMoveEffect;
    bool isIn;

    /// <summary>What <see cref="Move()"/> does.</summary>
    public PadMoveType moveType { get; set; }

    public Template? EffectHide { get; set; }
    public Template? EffectUnhide { get; set; }
    public Template? EffectRight { get; set; }
    public Template? EffectWrong { get; set; }
    public Template? EffectShow { get; set; }
    public Template? EffectTap { get; set; }

    /// <param name="type">Static repeats the move before.</param>
    public void Move(PadMoveType type, float delay)
    {
        if (type != PadMoveType.Static) moveType = type;
        if (delay > 0) After(delay, Move);
        else Move();
    }

    public void Move()
    {
        skin.Object.Active = true;
        switch (moveType)
        {
            case PadMoveType.ZoomIn when Hear<BumpEffect>() is { } bump:
                bump.Bump();
                if (!isIn) PlayUnhideEffect();
                isIn = true;
                break;
            case PadMoveType.ZoomOut when Hear<BumpEffect>() is { } bump:
                CallOffPress();
                bump.BumpToScale(Vector3.Zero);
                if (isIn) PlayHideEffect();
                isIn = false;
                break;
            case PadMoveType.FallDown when Hear<MoveEffect>() is { } move:
                move.MoveFrom();
                break;
            case PadMoveType.Static: break;
            default: return;
        }
        currentMoveEffect = moveType;
    }

    /// <summary>The effect beside the pad, whose end it tells once.</summary>
    T? Hear<T>() where T : class, IEffectComplete
    {
        if (Object.Get<T>() is not { } effect)
        {
            Log.Error($"Cant find {typeof(T).Name}");
            return null;
        }
        effect.OnEffectComplete -= OnEffectComplete;
        effect.OnEffectComplete += OnEffectComplete;
        return effect;
    }

    void OnEffectComplete(IEffectComplete effect)
    {
        effect.OnEffectComplete -= OnEffectComplete;
        OnMoveEffectComplete.Send((this, currentMoveEffect));
    }

    public void PlayShowEffect(float delay)
    {
        if (delay > 0) After(delay, PlayShowEffect);
        else PlayShowEffect();
    }

    public void PlayShowEffect() => Play(EffectShow);
    public void PlayHideEffect() => Play(EffectHide);
    public void PlayUnhideEffect() => Play(EffectUnhide);
    public void PlayTapEffect() => Play(EffectTap);

    void Play(Template? effect)
    {
        if (effect is not null) proxyEffect.Alive()?.PlayEffect(effect);
    }

    public void Animate(PadAnimationType type, float normalizedTime, float speed)
    {
        if (type == PadAnimationType.Right)
        {
            Play(EffectRight);
            return;
        }
        if (type != PadAnimationType.Idle) Play(EffectWrong);
        if (animator.Alive() is not { } body) return;
        body.Speed = speed;
        body.Play(type == PadAnimationType.Idle ? "idle" : "active", normalizedTime);
    }

    /// <summary>Each pad of a row sways in a rhythm of its own.</summary>
    public void AnimateWithRandomParams(PadAnimationType type) => Animate(PadAnimationType.Idle, World.Looks.Float(), World.Looks.Float(0.8f, 1.2f));
}
