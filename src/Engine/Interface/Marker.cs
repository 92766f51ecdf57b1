namespace Engine.Interface;

/// <summary>
/// Keeps its object, which belongs to a canvas, over a thing of the world. With a <see cref="FlatBox"/> beside it, it reports which
/// other markers it overlaps on the screen, however far apart their things are:
/// <code>
/// marker.Add&lt;FlatBox&gt;(b => b.Trigger = true);
/// marker.Add&lt;Marker&gt;(m => m.Over = mouse);
/// </code>
/// </summary>
public sealed class Marker : Component
{
    public SceneObject? Over { get; set; }
    /// <summary>The distance from the thing's own place, along the axes of the world.</summary>
    public Vector3 Shift { get; set; }
    /// <summary>The camera that shows the thing; null is the main camera.</summary>
    public Camera? Eye { get; set; }

    // Moved before each step, because overlaps are checked there, and again before the picture, so that it is drawn in the right place.
    public override void OnStep() => Keep();
    public override void OnLateFrame() => Keep();

    void Keep()
    {
        if (Over is { Gone: true }) Object.Destroy();
        else if (Over is not null && (Eye.Alive() ?? Camera.Main) is { } eye)
            Object.Position = eye.ToScreen(Over.Position + Shift) with { Z = Object.Position.Z };
    }
}
