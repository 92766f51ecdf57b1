using Vorn.Services;

namespace Vorn.Loop;

/// <summary>
/// Runs the routines of plain objects, which can't host their own. It lives in the root scene, so a change of scenes cuts none short.
/// </summary>
public sealed class CoroutineService : ComponentService
{
    /// <summary>In game time: the clock's scale slows or stops it.</summary>
    public Routine WaitSeconds(float seconds, Action? result) => StartRoutine(Then(Wait.Seconds(seconds), result));

    public void WaitNextFrame(Action? result) => StartRoutine(Then(Wait.Frame, result));

    public void Coroutine(IEnumerator<Wait> routine, Action? result) => CoroutineCallback(routine, result);

    /// <summary>Stopping what it returns also drops the callback.</summary>
    public Routine CoroutineCallback(IEnumerator<Wait> routine, Action? result) => StartRoutine(Then(Wait.For(routine), result));

    static IEnumerator<Wait> Then(Wait wait, Action? result)
    {
        yield return wait;
        result?.Invoke();
    }
}
