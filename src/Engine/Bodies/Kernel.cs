namespace Engine.Bodies;

/// <summary>What every shape comes down to, in its object's own space: a box or a cloud of points pulled tight, grown by a radius on all sides.</summary>
readonly record struct Kernel(Vector3 Center, Vector3 Half, float Radius = 0, Vector3[]? Points = null)
{
    public Bounds Bounds => new(Center - Half - new Vector3(Radius), Center + Half + new Vector3(Radius));
}
