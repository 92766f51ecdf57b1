using Game.Effects;

namespace Game.Ui.Progress;

/// <summary>Work that gets done, such as washing.</summary>
public interface IProgress
{
    /// <summary>From 0 to 1.</summary>
    float GetProgress();
}

/// <summary>An icon that moves while the child makes progress.</summary>
public sealed class ProgressAnimatedIconController : Component
{
    float progress, timeWithNoProgress;
    bool animating;

    /// <summary>The object with the <see cref="IProgress"/>.</summary>
    public SceneObject? ProgressController { get; set; }
    public Animator? IconAnimator { get; set; }
    public Template? AppearEffect { get; set; }
    public float timeWithNoProgressMax { get; set; } = 0.3f;

    public override void OnStart()
    {
        IconAnimator.Alive()?.Fire("Bump");
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(AppearEffect, Object.Position, Object.Parent, autoRemove: true);
    }

    public override void OnFrame()
    {
        if (ProgressController.Alive()?.Get<IProgress>() is not { } work) return;
        var before = progress;
        progress = work.GetProgress();
        if (progress > before)
        {
            timeWithNoProgress = 0;
            Animate(true);
        }
        else if ((timeWithNoProgress += Clock.Delta) > timeWithNoProgressMax) Animate(false);
    }

    void Animate(bool on)
    {
        if (animating != on) IconAnimator.Alive()?.Set("IsAnimating", on);
        animating = on;
    }
}

/// <summary>Lets a progress bar come and go: 1 shows it, 0 hides it.</summary>
public sealed class AnimatedProgressBarAppearController : Component, INodeActivated
{
    public Animator? animator { get; set; }

    public void Init(float num)
    {
        Object.Get<Speaker>()?.Play();
        if (num is 0 or 1) (animator.Alive() ?? Object.Get<Animator>())?.Set("IsOn", num == 1);
    }
}
