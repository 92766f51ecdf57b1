namespace Game.Unplayed;

/// <summary>Keeps its object at a bone, without its turns.</summary>
[Order(100)]
public sealed class BoneBinder : Component
{
    public SceneObject? bone { get; set; }
    /// <summary>Along the axes of the world.</summary>
    public Vector3 offset { get; set; }

    public override void OnStart() => OnLateFrame();

    public override void OnLateFrame()
    {
        if (bone.Alive() is { } there) Object.Position = there.Position + offset;
    }
}
