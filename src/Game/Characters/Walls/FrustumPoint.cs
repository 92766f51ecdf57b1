namespace Game.Characters.Walls;

/// <summary>A place on an edge of the screen; it goes along with the camera.</summary>
public sealed class FrustumPoint : Component
{
    FrustumPhysics? frustum;

    /// <summary>None: the point stays where it is.</summary>
    public FrustumSide frustumSide { get; set; }
    /// <summary>From 0, the edge's beginning, to 1, its end, clockwise around the screen; a little beyond goes on in the same line.</summary>
    public float offset { get; set; }
    /// <summary>
    /// Its distance from the camera, as a share of the distance of the edge. The child sees it in the same place, but a friend who peeks in there is nearer
    /// than things that could hide him, such as the floor.
    /// </summary>
    public float depth { get; set; } = 1;
    /// <summary>False: the point stays where it is.</summary>
    public bool placeOnFrustum { get; set; } = true;
    /// <summary>Where a friend looks when he has walked here; null means the point itself.</summary>
    public SceneObject? lookPoint { get; set; }

    public FrustumSide GetSide() => frustumSide;

    public override void OnFrame()
    {
        if (!placeOnFrustum || frustumSide == FrustumSide.None) return;
        frustum = frustum.Alive() ?? ServiceLocator.Resolve<FrustumPhysics>();
        if (frustum is null) return;
        offset = Math.Clamp(offset, -2, 2);
        var (start, end) = frustumSide switch
        {
            FrustumSide.Left => (frustum.LeftBottomPosition, frustum.LeftTopPosition),
            FrustumSide.Top => (frustum.LeftTopPosition, frustum.RightTopPosition),
            FrustumSide.Right => (frustum.RightTopPosition, frustum.RightBottomPosition),
            _ => (frustum.RightBottomPosition, frustum.LeftBottomPosition)
        };
        Object.Position = Vector3.Lerp(frustum.Object.Position, start + (end - start) * offset, depth);
    }
}
