namespace Places.Games.Arcade.Shared;

/// <summary>The strawberry at the end of a run. It is eaten with a splash.</summary>
public sealed class ScrollerGameStrawberry : Component
{
    public Template? explosionEffect { get; set; }

    public void Explode()
    {
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(explosionEffect, Object.Position + new Vector3(0, 0.15f, 0), autoRemove: true);
        Object.Destroy();
    }
}
