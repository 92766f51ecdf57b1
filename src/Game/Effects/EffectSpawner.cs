namespace Game.Effects;

public enum EffectType { Sparkles, Confetti }

/// <summary>Shows one of two common effects, anywhere between the camera and a thing.</summary>
public sealed class EffectSpawner : ComponentService
{
    public Template? Sparkles { get; set; }
    public Template? Confetti { get; set; }

    public void SpawnAt(EffectType effectType, Vector3 point)
    {
        if ((effectType == EffectType.Confetti ? Confetti : Sparkles)?.Create() is not { } effect) return;
        (effect.Position, effect.Turn) = (point, Object.Turn);
    }

    /// <summary>Shows it on the line from the camera to the target: with 1 at the target, with less before it.</summary>
    public void SpawnWorldPosition(EffectType effectType, Vector3 targetInRealWorld, float distanceCoeff)
    {
        if (Camera.Main is { } eye) SpawnAt(effectType, eye.Object.Position + (targetInRealWorld - eye.Object.Position) * distanceCoeff);
    }

    /// <summary>Shows it under a pixel, at a distance that is this share of the distance to the target.</summary>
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
