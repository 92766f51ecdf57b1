namespace Game.Effects;

public enum EffectType { Sparkles, Confetti }

/// <summary>Two effects for all occasions, anywhere between the camera and a thing.</summary>
public sealed class EffectSpawner : ComponentService
{
    public Template? Sparkles { get; set; }
    public Template? Confetti { get; set; }

    public void SpawnAt(EffectType effectType, Vector3 point)
    {
        if ((effectType == EffectType.Confetti ? Confetti : Sparkles)?.Create() is not { } effect) return;
        (effect.Position, effect.Turn) = (point, Object.Turn);
    }

    /// <summary>On the way to the target: 1 is right on it, less is before it.</summary>
    public void SpawnWorldPosition(EffectType effectType, Vector3 targetInRealWorld, float distanceCoeff)
    {
        if (Camera.Main is { } eye) SpawnAt(effectType, eye.Object.Position + (targetInRealWorld - eye.Object.Position) * distanceCoeff);
    }

    /// <summary>Under a pixel, as far away as that share of the way to the target.</summary>
    public void SpawnScreenPosition(EffectType effectType, Vector3 screenPosition, Vector3 targetInRealWorld, float distanceCoeff)
    {
        if (Camera.Main is { } eye)
            SpawnAt(effectType, eye.RayAt(screenPosition).At(Vector3.Distance(eye.Object.Position, targetInRealWorld) * distanceCoeff));
    }

    public void SpawnMousePosition(EffectType effectType, Vector3 targetInRealWorld, float distanceCoeff)
    {
        if (ServiceLocator.Resolve<MultiTouchService>() is { } touches)
            SpawnScreenPosition(effectType, touches.GetActivePosition(), targetInRealWorld, distanceCoeff);
    }
}
