namespace Game.Characters.Walls;

/// <summary>A place on an edge of the screen; it goes along with the camera.</summary>
public sealed class FrustumPoint : Component
{
    FrustumPhysics? frustum;

    /// <summary>None leaves it where it stands.</summary>
    public FrustumSide frustumSide { get; set; }
    /// <summary>From 0, the edge's beginning, to 1, its end, clockwise around the screen; a little beyond goes on in the same line.</summary>
    public float offset { get; set; }
    /// <summary>
    /// How far from the camera, as a share of the way to the edge. The child sees it in the same place, but who peeks in there is before things that would cover him,
    /// such as the floor.
    /// </summary>
    public float depth { get; set; } = 1;
    /// <summary>Off, it is a fixed place.</summary>
    public bool placeOnFrustum { get; set; } = true;
    /// <summary>Whither somebody faces who has walked here; the point itself when there is none.</summary>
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
