namespace Places.Games.Vehicles.Shared.Town;

/// <summary>A car that drives over it gets faster, once in each drive.</summary>
public sealed class CarsGameAccelerator : Component
{
    public float speedIncrease { get; set; } = 0.5f;
    public float rotateSpeedIncrease { get; set; } = 90;
    public Template? removeEffect { get; set; }
    public SceneObject? effectPlace { get; set; }

    public void Activate() => ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(removeEffect, (effectPlace ?? Object).Position, autoRemove: true)?.LocalScale = new(0.25f);
}

/// <summary>As long as a car is on it, it drives slowly.</summary>
public sealed class CarsGameSlower : Component
{
    public float speed { get; set; } = 0.3f;
}
