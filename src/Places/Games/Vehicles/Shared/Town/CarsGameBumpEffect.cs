namespace Places.Games.Vehicles.Shared.Town;

/// <summary>Lets its object grow evenly from half of its size to all of it.</summary>
public sealed class CarsGameBumpEffect : Component, IEffectComplete
{
    const float Seconds = 2;

    Vector3 originalScale;
    Routine? growing;

    public float scaleKoeficient { get; private set; } = 1;
    public Signal<IEffectComplete> OnEffectComplete { get; set; } = new();

    public override void OnWake() => originalScale = Object.LocalScale;

    public void Bump() => GrowTo(1);

    /// <summary>Begins at size 1 and grows to so many times the normal size.</summary>
    public void Bump(float newScaleKoeficient)
    {
        growing?.Stop();
        (Object.LocalScale, scaleKoeficient) = (Vector3.One, 1);
        if (!Calc.Near(newScaleKoeficient, 1)) GrowTo(newScaleKoeficient);
    }

    public void BumpAfterDelay(float delay) => After(delay, Bump);

    void GrowTo(float factor)
    {
        growing?.Stop();
        scaleKoeficient = factor;
        growing = StartRoutine(Grow(originalScale * factor));
    }

    IEnumerator<Wait> Grow(Vector3 target)
    {
        for (var share = 0f; share < 1; share += Clock.Delta / Seconds)
        {
            Object.LocalScale = target * (0.5f + 0.5f * share);
            yield return Wait.Frame;
        }
        Object.LocalScale = target;
        OnEffectComplete.Send(this);
    }
}
