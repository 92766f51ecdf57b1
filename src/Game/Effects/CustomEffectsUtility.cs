namespace Game.Effects;

/// <summary>Quick pops for objects without a <see cref="BumpEffect"/>. They can't be stopped and don't report their end.</summary>
public static class CustomEffectsUtility
{
    /// <summary>Grows from nothing to this size. A <paramref name="time"/> of 2 takes half a second.</summary>
    public static void Bump(SceneObject thing, float originalScale, float time) =>
        EffectsUtility.Effect(time, (share, _) => thing.Alive()?.LocalScale = new(EasingFunctions.Elastic.Out(share) * originalScale));

    /// <summary>Swells, shrinks and is switched off. It can then be shown again.</summary>
    public static void Hide(SceneObject thing, float originalScale) => EffectsUtility.Effect(2, (share, complete) =>
    {
        if (thing.Alive() is null) return;
        if (complete) thing.Active = false;
        thing.LocalScale = new(complete ? originalScale : (1 - EasingFunctions.Back.In(share)) * originalScale);
    });
}
