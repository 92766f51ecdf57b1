namespace Engine.FlatBodies;

/// <summary>An upright capsule. It suits whoever runs and jumps, because it slides over edges and doesn't get caught on them.</summary>
public class FlatCapsule : FlatShape
{
    public Vector2 Center { get; set; }
    public float Radius { get; set; } = 0.5f;
    /// <summary>From the lowest to the highest point.</summary>
    public float Height { get; set; } = 2;

    internal override Kernel Part(int index) => FlatForms.Box(Center, new(0, MathF.Max(0, Height / 2 - Radius)), Radius);
}
