namespace Game.Effects.Pulses;

/// <summary>Turns its object around its own upright axis for ever.</summary>
public sealed class PermanentRotateEffect : Component
{
    /// <summary>Degrees per second.</summary>
    public float rotateSpeed { get; set; }

    public override void OnFrame() => Object.TurnBy(0, rotateSpeed * Clock.Delta, 0);
}

/// <summary>Lets a thing of the interface breathe.</summary>
public sealed class SinAnimation : Component
{
    public Box? target { get; set; }
    public float speed { get; set; } = 2;
    public float amplitude { get; set; } = 0.1f;

    public override void OnFrame() => target.Alive()?.Object.LocalScale = new(1 + amplitude * MathF.Sin((float)(Clock.Now * speed % MathF.Tau)));
    public override void OnDisabled() => target.Alive()?.Object.LocalScale = Vector3.One;
}

/// <summary>Shows pictures one after the other, like a flip-book. Without a loop it removes itself after the last one.</summary>
public sealed class SimpleAnimation : Component
{
    float accomulate;
    int index;

    public Image? image { get; set; }
    public IReadOnlyList<Picture> frames { get; set; } = [];
    /// <summary>Seconds for each picture.</summary>
    public float delay { get; set; } = 0.1f;
    public bool loop { get; set; } = true;

    public override void OnStart() => Next();

    public override void OnFrame()
    {
        if ((accomulate += Clock.Delta) >= delay) Next();
    }

    void Next()
    {
        (accomulate, index) = (0, index + 1);
        if (frames.Count == 0) return;
        if (!loop && index >= frames.Count)
        {
            Object.Destroy();
            return;
        }
        index %= frames.Count;
        image.Alive()?.Picture = frames[index];
    }
}
