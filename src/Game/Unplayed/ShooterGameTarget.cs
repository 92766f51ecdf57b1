namespace Game.Unplayed;

/// <summary>Something to aim at, which tells when it was hit.</summary>
public sealed class ShooterGameTarget : Component
{
    public Signal<(SceneObject bullet, ShooterGameTarget target)> OnHitAim { get; set; } = new();

    public void GetHit(SceneObject bullet) => OnHitAim.Send((bullet, this));
}
