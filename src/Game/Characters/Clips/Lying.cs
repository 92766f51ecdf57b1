namespace Game.Characters.Clips;

/// <summary>
/// Sits on the root bone and lets a lying body rest on the ground, however thick it is. Clips say "Root amount1" where somebody lies.
/// </summary>
// Runs before the limbs reach for their goals.
[Order(-290)]
public sealed class Lying : Component, IAmount
{
    float below, written = float.NaN;

    public float Amount { get; set; }
    public Bulk Body { get; set; } = null!;

    public override void OnLateFrame()
    {
        var place = Object.LocalPosition;
        // If no clip has moved this bone since the last frame, the correction of that frame is taken back first.
        if (place.Y == written) place.Y = below;
        below = place.Y;
        if (Amount > 0.001f && Object.Parent is { } friend)
        {
            Object.LocalPosition = place;
            place.Y -= Body.LowestOver(friend) * Calc.Clamp01(Amount);
        }
        Object.LocalPosition = place;
        written = Amount > 0.001f ? place.Y : float.NaN;
    }
}
