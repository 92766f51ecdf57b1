namespace Places.Games.Arcade.FlyHeroGame.Flight;

/// <summary>What carries him through the air. Its clips hide and show some of its parts.</summary>
public sealed class FlyHeroGameTransportController : Component
{
    /// <summary>How fast its animator shows it, from 0 to 1.</summary>
    public const string Speed = "Speed";
    public const string HideParts = "HideParts", ShowParts = "ShowParts";

    public Animator? Animator { get; set; }
    public List<SceneObject> HidingParts { get; set; } = [];

    public void AnimatorEvent(string message)
    {
        if (message is not (HideParts or ShowParts)) return;
        foreach (var part in HidingParts) part.Alive()?.Active = message == ShowParts;
    }
}

/// <summary>Stands beside the animator and passes on what its clips say.</summary>
public sealed class FlyHeroGameTransportAnimatorListener : Component, IClipEvents
{
    FlyHeroGameTransportController? transportController;

    public override void OnWake() => transportController = Object.Parent?.GetAbove<FlyHeroGameTransportController>();
    public void OnClipEvent(ClipEvent happened) => transportController.Alive()?.AnimatorEvent(happened.Name);
}
