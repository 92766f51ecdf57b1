namespace Game.Effects;

/// <summary>An effect that reports its end.</summary>
public interface IEffectComplete
{
    Signal<IEffectComplete> OnEffectComplete { get; set; }
}

/// <summary>
/// Runs all short effects. It counts from 0 to 1, <c>speed</c> times a second, and calls back with each step: the first one at once, the last one with exactly 1.
/// <code>EffectsUtility.Effect(2, (share, complete) => lid.LocalAngles = new(0, 0, 90 * share));</code>
/// It doesn't depend on the object that it changes, so it also ends when that object is switched off.
/// </summary>
public static class EffectsUtility
{
    public static void Effect(float speed, Action<float, bool> update) => EffectCallback(speed, update);

    /// <summary>Stop the returned routine to leave everything as it is. When the app's routines aren't available, the effect ends at once.</summary>
    public static Routine? EffectCallback(float speed, Action<float, bool> update)
    {
        if (ServiceLocator.Resolve<CoroutineService>() is { } service) return service.StartRoutine(RouteEffect(speed, update));
        update(1, true);
        return null;
    }

    public static IEnumerator<Wait> RouteEffect(float speed, Action<float, bool> update)
    {
        for (var share = Clock.Delta * speed; share < 1; share += Clock.Delta * speed)
        {
            update(share, false);
            yield return Wait.Frame;
        }
        update(1, true);
    }
}
