using Places.Games.Arcade.ZoraraDadiGame.Climbers;

namespace Places.Games.Arcade.ZoraraDadiGame.Column;

/// <summary>Is collected by the child's friend when he touches it.</summary>
public sealed class ZoraraDadiGamePrize : Component
{
    ZoraraDadiGameController? gameController;

    public Template? removeEffect { get; set; }
    public SceneObject effectPlace { get; set; } = null!;

    public void Init(ZoraraDadiGameController controller) => gameController = controller;

    public override void OnTriggerStart(Collider other)
    {
        if (other.Object.GetAbove<ZoraraDadiGameCharacter>() is not { IsPlayer: true }) return;
        gameController?.CollectPrize(this);
        Destroy();
    }

    public void Destroy()
    {
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(removeEffect, effectPlace.Position, autoRemove: true);
        Object.Destroy();
    }
}
