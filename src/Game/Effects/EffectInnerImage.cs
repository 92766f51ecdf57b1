namespace Game.Effects;

/// <summary>A number in an effect. It grows and flies to the place where the points are counted.</summary>
public sealed class EffectInnerImage : Component
{
    float t;
    Vector3 startPos, movePos;
    bool complete;
    int number;

    public float maxScale { get; set; } = 0.7f;
    public Sprite? renderer { get; set; }
    /// <summary>The pictures of the numbers, starting with 0.</summary>
    public List<Picture> numbers { get; set; } = [];

    public override void OnStart()
    {
        Object.LocalScale = default;
        t = 0.2f;
    }

    /// <summary>Call it in the frame in which the object was created.</summary>
    public void MoveTo(Vector3 to) => (startPos, movePos) = (Object.Position, to);

    public void SetNumber(int i)
    {
        number = i;
        if (renderer.Alive() is { } shown && i >= 0 && i < numbers.Count) shown.Picture = numbers[i];
    }

    public int GetNumber() => number;

    public override void OnFrame()
    {
        if (complete) return;
        t = MathF.Min(t + Clock.Delta, 1);
        var share = EasingFunctions.Cubic.InOut(t);
        Object.LocalScale = new((0.5f * share + 0.5f) * maxScale);
        Object.Position = Calc.Lerp(startPos, movePos, share);
        complete = t >= 1;
    }
}

/// <summary>The base of things in a drawing that run one effect at a time.</summary>
public abstract class EffectItem : Component
{
    protected Routine? effectCoroutine { get; set; }

    public void StopEffects()
    {
        effectCoroutine?.Stop();
        effectCoroutine = null;
    }

    public override void OnDestroyed() => StopEffects();
}
