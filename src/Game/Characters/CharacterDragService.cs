namespace Game.Characters;

/// <summary>Limits how near and how far the child can drag the friends of this scene. Only the z of the borders counts, and either may be missing.</summary>
public sealed class CharacterDragService : ComponentService
{
    /// <summary>The far one.</summary>
    public SceneObject? forwardBorder { get; set; }
    /// <summary>The near one.</summary>
    public SceneObject? backBorder { get; set; }

    public Vector3 ModifyPointTransform(Vector3 point)
    {
        // In a house of several rooms, only the one that is shown counts.
        if (!Object.ActiveInTree) return point;
        if (forwardBorder.Alive() is { } far) point.Z = MathF.Min(point.Z, far.Position.Z);
        if (backBorder.Alive() is { } near) point.Z = MathF.Max(point.Z, near.Position.Z);
        return point;
    }
}
