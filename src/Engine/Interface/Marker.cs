namespace Engine.Interface;

/// <summary>
/// Keeps its object, which stands on a canvas, over a thing of the world, and goes with it. With a <see cref="FlatBox"/> beside it, it tells which
/// other markers cover it on the screen, however far apart their things are:
/// <code>
/// marker.Add&lt;FlatBox&gt;(b => b.Trigger = true);
/// marker.Add&lt;Marker&gt;(m => m.Over = mouse);
/// </code>
/// </summary>
public sealed class Marker : Component
{
    public SceneObject? Over { get; set; }
    /// <summary>How far from the thing's own place, along the axes of the world.</summary>
    public Vector3 Shift { get; set; }
    /// <summary>Who sees the thing; without a word the main camera.</summary>
    public Camera? Eye { get; set; }

    // Touches are looked for in the step, but eyes want it where the thing is in the picture.
    public override void OnStep() => Keep();
    public override void OnLateFrame() => Keep();

    void Keep()
    {
        if (Over is { Gone: true }) Object.Destroy();
        else if (Over is not null && (Eye.Alive() ?? Camera.Main) is { } eye)
            Object.Position = eye.ToScreen(Over.Position + Shift) with { Z = Object.Position.Z };
    }
}
