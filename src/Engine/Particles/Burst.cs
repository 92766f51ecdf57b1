namespace Engine.Particles;

/// <summary>Many particles at once, so many seconds after the start. Written as <c>(0.5f, 20)</c>.</summary>
public readonly record struct Burst(float At, int Count)
{
    public static implicit operator Burst((float At, int Count) pair) => new(pair.At, pair.Count);
}
