using Vorn.Services;

namespace Vorn.Loop;

/// <summary>
/// Runs routines for plain objects, which aren't components. It belongs to the root scene, so its routines go on when other scenes are opened and closed.
/// </summary>
public sealed class CoroutineService : ComponentService
{
    /// <summary>Waits in game time, which the clock's scale can slow down or stop.</summary>
    public Routine WaitSeconds(float seconds, Action? result) => StartRoutine(Then(Wait.Seconds(seconds), result));

    public void WaitNextFrame(Action? result) => StartRoutine(Then(Wait.Frame, result));

    public void Coroutine(IEnumerator<Wait> routine, Action? result) => CoroutineCallback(routine, result);

    /// <summary>When the returned routine is stopped, the callback isn't called.</summary>
    public Routine CoroutineCallback(IEnumerator<Wait> routine, Action? result) => StartRoutine(Then(Wait.For(routine), result));

    static IEnumerator<Wait> Then(Wait wait, Action? result)
    {
        yield return wait;
        result?.Invoke();
    }
}
