namespace Engine.FlatBodies;

/// <summary>An upright pill, the shape for who runs and jumps: it slides over edges and never gets caught.</summary>
public class FlatCapsule : FlatShape
{
    public Vector2 Center { get; set; }
    public float Radius { get; set; } = 0.5f;
    /// <summary>From tip to tip.</summary>
    public float Height { get; set; } = 2;

    internal override Kernel Part(int index) => FlatForms.Box(Center, new(0, MathF.Max(0, Height / 2 - Radius)), Radius);
}
