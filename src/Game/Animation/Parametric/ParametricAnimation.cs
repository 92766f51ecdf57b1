namespace Game.Animation.Parametric;

public enum ParametricAnimationType { None, Floating }

/// <summary>Moves a thing without an animator by a formula with a few parameters. <see cref="ActionParametricAnimation"/> sets it going.</summary>
public abstract class ParametricAnimation : Component
{
    public bool IsActive { get; private set; }
    /// <summary>The time in the formula, in seconds.</summary>
    public float animationTime { get; protected set; }
    protected IReadOnlyDictionary<string, float> paramDict { get; private set; } = new Dictionary<string, float>();

    public virtual void StartAnimation(IReadOnlyDictionary<string, float> paramDict) => (animationTime, IsActive, this.paramDict) = (0, true, paramDict);

    /// <returns>Whether it moves.</returns>
    public virtual bool UpdateAnimation()
    {
        if (IsActive) animationTime += Clock.Delta;
        return IsActive;
    }

    public virtual void StopAnimation() => IsActive = false;

    public override void OnFrame() => UpdateAnimation();
}
