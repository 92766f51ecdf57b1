namespace Places.Games.Vehicles.GrumboAppRace.Trucks;

/// <summary>The picture trembles for a moment when the child presses the gas.</summary>
public sealed class Grumbo_cameraShake : Component
{
    /// <summary>How far the picture moves at full strength, in units of the world.</summary>
    const float Reach = 0.05f;

    Routine? shakeRoutine;
    bool shaking;

    public Shot? cam { get; set; }

    public void PressGas()
    {
        UnpressGas();
        shaking = true;
        shakeRoutine = StartRoutine(Shake());
    }

    public void UnpressGas()
    {
        if (!shaking) return;
        shaking = false;
        Object.StopMotion();
        shakeRoutine?.Stop();
        ShakeIntensity(0);
    }

    public void ShakeIntensity(float intensity)
    {
        if (cam is not null) cam.Noise = intensity * Reach;
    }

    IEnumerator<Wait> Shake()
    {
        yield return Wait.For(Object.Value(0, 1, 1, ShakeIntensity));
        yield return Wait.Seconds(1);
        yield return Wait.For(Object.Value(1, 0, 1, ShakeIntensity));
        yield return Wait.Seconds(1);
        shaking = false;
    }
}
