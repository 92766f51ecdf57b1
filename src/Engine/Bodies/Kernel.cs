namespace Engine.Bodies;

/// <summary>What every shape consists of, in its object's own space: a box or the skin around some points, made larger on all sides by a radius.</summary>
readonly record struct Kernel(Vector3 Center, Vector3 Half, float Radius = 0, Vector3[]? Points = null)
{
    public Bounds Bounds => new(Center - Half - new Vector3(Radius), Center + Half + new Vector3(Radius));
}
