namespace Engine.Animation;

/// <summary>
/// Lets loose things swing behind the body that carries them: ears, tails, feelers, the feather on a hat. It adds to what the clips do.
/// <code>body.Add&lt;Sway&gt;(s => s.Swing(earLeft, earTipLeft));</code>
/// </summary>
[Order(-250)]
public sealed class Sway : Component
{
    sealed class Link(SceneObject bone, Vector3 tip)
    {
        public readonly SceneObject Bone = bone;
        public readonly Vector3 Tip = tip;
        public Spring X, Y, Z;
        public Overlay Overlay;
        public bool Swinging;
    }

    readonly List<Link> links = [];

    /// <summary>How often it swings in a second. Short and stiff things swing fast.</summary>
    public float Swings { get; set; } = 2.5f;
    /// <summary>How fast the swinging dies down; at 1 it doesn't swing past its goal at all.</summary>
    public float Calm { get; set; } = 0.3f;
    /// <summary>The most degrees that it swings away from the clip's pose.</summary>
    public float Most { get; set; } = 40;

    /// <summary>Adds a chain of bones, from the body to the tip. The weight of each bone lies where the next one begins.</summary>
    public Sway Swing(params ReadOnlySpan<SceneObject?> bones)
    {
        for (var i = 0; i < bones.Length; i++)
        {
            if (bones[i] is not { } bone) continue;
            var tip = i + 1 < bones.Length && bones[i + 1] is { } next ? next.LocalPosition : bone.LocalPosition;
            links.Add(new(bone, tip.LengthSquared() > 1e-6f ? tip : Vector3.UnitY * 0.1f));
        }
        return this;
    }

    public override void OnLateFrame()
    {
        foreach (var link in links) if (!link.Bone.Gone) Follow(link);
    }

    void Follow(Link link)
    {
        var bone = link.Bone;
        link.Overlay.Begin(bone);
        var root = bone.Position;
        var goal = bone.ToWorld(link.Tip);
        var way = goal - root;
        if (!link.Swinging || (goal - new Vector3(link.X.Value, link.Y.Value, link.Z.Value)).Length() > way.Length() * 8)
        {
            // It is new, or it was put somewhere else.
            (link.X, link.Y, link.Z, link.Swinging) = (new() { Value = goal.X }, new() { Value = goal.Y }, new() { Value = goal.Z }, true);
        }
        var seconds = Clock.Delta;
        var tip = new Vector3(link.X.Next(goal.X, seconds, Swings, Calm), link.Y.Next(goal.Y, seconds, Swings, Calm), link.Z.Next(goal.Z, seconds, Swings, Calm));
        var turn = Turns.Towards(Quaternion.Identity, Turns.FromTo(way, tip - root), Most);
        bone.Turn = turn * bone.Turn;
        link.Overlay.End(bone);
    }

    public override void OnDisabled()
    {
        foreach (var link in links) link.Swinging = false;
    }
}
