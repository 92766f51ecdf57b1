namespace Places.Garden.Props;

/// <summary>A tree that grows in stages; at 0 it isn't there. Its clips tell when they have ended by the event <see cref="OnGrowTree"/> with the number of their stage.</summary>
public sealed class TreeAnimationController : Component, IClipEvents
{
    Animator? animator;
    int currentStage;
    Action? onComplete;

    /// <summary>Shown when the tree grows, not when it sprouts.</summary>
    public SceneObject? effectInstant { get; set; }
    public Template? fxTemplate { get; set; } = FxPlayer.Template;
    public Sound? TreeGrowSmallSound { get; set; }
    public Sound? TreeGrowMediumSound { get; set; }
    public Sound? TreeGrowBigSound { get; set; }

    public override void OnWake() => animator = Object.Get<Animator>();
    public override void OnStart() => SetStage(currentStage, null);

    /// <param name="onComplete">Called when it has grown, or at once if it is as tall already.</param>
    public void SetStage(int stage, Action? onComplete)
    {
        if (currentStage < stage) (this.onComplete, currentStage) = (onComplete, stage);
        else onComplete?.Invoke();
        Object.Active = stage > 0;
        Object.Get<Collider>()?.Enabled = stage > 1;
        animator?.Set("Stage", stage);
        if (stage > 1 && effectInstant.Alive() is { } effect)
        {
            effect.Active = true;
            effect.Get<ParticleSource>()?.Play();
        }
        var sound = stage switch { 1 => TreeGrowSmallSound, 2 or 3 => TreeGrowMediumSound, 4 => TreeGrowBigSound, _ => null };
        if (sound is not null) fxTemplate?.Create(Object).Get<FxPlayer>()?.PlaySound(sound);
    }

    public void OnGrowTree(int stage)
    {
        if (stage == currentStage) onComplete?.Invoke();
    }

    public void OnClipEvent(ClipEvent happened)
    {
        if (happened.Name == nameof(OnGrowTree)) OnGrowTree((int)happened.Number);
    }
}
