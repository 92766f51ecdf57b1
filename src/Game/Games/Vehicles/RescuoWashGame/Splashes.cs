using Game.Effects;

namespace Game.Games.Vehicles.RescuoWashGame;

/// <summary>Drops fly when it is pressed.</summary>
sealed class Splashes : Component, IPress
{
    ParticleSource drops = null!;

    public override void OnWake() => drops = new SceneObject("Drops", Object) { LocalPosition = new(0, 1.2f, 0), LocalScale = new(1.6f) }.Add<ParticleSource>(p =>
    {
        Recipes.Drops(p);
        p.Order = 60;
    });

    public void OnPress(Touch touch) => drops.Emit(14);
    public void OnRelease(Touch touch) { }
}
