namespace Game.Effects.Pulses;

/// <summary>Lets its object grow and shrink evenly, to draw the child's eye.</summary>
public sealed class PulsingEffect : Component
{
    Vector3 startScale;

    /// <summary>Seconds from its own size to the largest.</summary>
    public float interval { get; set; } = 1;
    /// <summary>How much larger it gets, as a share of its size.</summary>
    public float scalePlus { get; set; } = 0.3f;

    public override void OnStart()
    {
        startScale = Object.LocalScale;
        OnFrame();
    }

    public override void OnFrame() => Object.LocalScale = startScale * (1 + scalePlus * Tide.At(interval));

    public override void OnDisabled()
    {
        if (startScale != default) Object.LocalScale = startScale;
    }
}

/// <summary>The common time of all endless effects, so that equal ones move together.</summary>
static class Tide
{
    /// <summary>Rises from 0 to this length and falls again, by one each second.</summary>
    public static float At(float length) => Calc.PingPong((float)(Clock.Now % (length * 2)), length);
}
