namespace Engine.Walking;

/// <summary>
/// Blocks a part of the floors while it is switched on, and moves with its object: for chairs, and for friends who stand and talk.
/// The <see cref="Walker"/> on the same object ignores it.
/// </summary>
public sealed class WalkObstacle : Component
{
    /// <summary>Width and depth; they turn with the object. Zero makes it round.</summary>
    public Vector2 Size { get; set; }
    public float Radius { get; set; } = 0.3f;
    public Vector3 Center { get; set; }
    /// <summary>It blocks only floors whose height is between its lower and its upper end.</summary>
    public float Height { get; set; } = 1.5f;

    internal Matrix4x4 Seen;

    internal bool Stands(float floor)
    {
        var feet = Object.ToWorld(Center).Y;
        return floor > feet - 0.5f && floor < feet + Height;
    }

    internal Vector2[] Outline()
    {
        var flat = Size == Vector2.Zero ? WalkFloor.Round(Center.X, Center.Z, Radius, 8) : WalkFloor.Box(Center.X, Center.Z, Size.X, Size.Y);
        for (var i = 0; i < flat.Length; i++) flat[i] = Object.ToWorld(flat[i].At(Center.Y)).OnGround();
        return flat;
    }

    internal override void Attach() { WalkRunner.Obstacles.Add(this); WalkRunner.Changed(); }
    internal override void Detach() { WalkRunner.Obstacles.Remove(this); WalkRunner.Changed(); }
}
