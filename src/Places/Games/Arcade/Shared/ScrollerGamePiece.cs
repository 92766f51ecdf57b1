namespace Places.Games.Arcade.Shared;

/// <summary>Something on the way that can burst or be collected. The world itself removes it when it is out of sight.</summary>
public abstract class ScrollerGamePiece : Component
{
    public Template? removeEffect { get; set; }
    public SceneObject? effectPlace { get; set; }
    /// <summary>The part that vanishes.</summary>
    public SceneObject? childToHide { get; set; }
    public bool collected { get; set; }
    /// <summary>The effect moves along with the piece.</summary>
    public bool bindEffectToSelf { get; set; } = true;
    public float effectScale { get; set; } = 1;

    public virtual void Destroy()
    {
        if (effectPlace is not null && ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(removeEffect, effectPlace.Position, bindEffectToSelf ? Object : null, autoRemove: true) is { } effect)
            effect.LocalScale *= effectScale;
        childToHide.Alive()?.Active = false;
    }
}

/// <summary>Something to collect.</summary>
public sealed class ScrollerGamePrize : ScrollerGamePiece;
