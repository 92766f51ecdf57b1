namespace Game.Effects;

/// <summary>Tells when it is over.</summary>
public interface IEffectComplete
{
    Signal<IEffectComplete> OnEffectComplete { get; set; }
}

/// <summary>
/// The clock of all short effects: counts from 0 to 1, <c>speed</c> times a second, and shows each step; the first one at once, the last one exactly 1.
/// <code>EffectsUtility.Effect(2, (share, complete) => lid.LocalAngles = new(0, 0, 90 * share));</code>
/// It runs apart from the object that it changes, so it also ends when that one is switched off meanwhile.
/// </summary>
public static class EffectsUtility
{
    public static void Effect(float speed, Action<float, bool> update) => EffectCallback(speed, update);

    /// <summary>Stopping what it returns leaves everything as it is. Without the app's routines the effect is over at once.</summary>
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
