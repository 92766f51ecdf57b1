namespace Engine.Animation;

/// <summary>
/// Turns a chain of bones towards a thing, each one by its share: the eyes at once, the head after them, the chest a little.
/// It turns them after the clips have moved them, and adds to what the clips do.
/// <code>body.Add&lt;Gaze&gt;(g => { g.Target = ball; g.Follow(chest, .2f, 25).Follow(head, .8f, 60).Follow(eyeLeft, 1, 30, .05f); });</code>
/// </summary>
[Order(-300)]
public sealed class Gaze : Component, IAmount
{
    sealed class Link(SceneObject bone, float share, float most, float seconds)
    {
        public readonly SceneObject Bone = bone;
        public readonly float Share = share, Most = most, Seconds = seconds;
        public Vector3 Turned, Speed;
        public Overlay Overlay;
    }

    readonly List<Link> links = [];

    public SceneObject? Target { get; set; }
    /// <summary>The point to look at when there is no target; with null the clips decide where to look.</summary>
    public Vector3? Point { get; set; }
    public float Amount { get; set; } = 1;

    /// <summary>Adds a bone to the chain. Start with the one that is nearest to the body.</summary>
    /// <param name="share">How much of the remaining angle this bone turns.</param>
    /// <param name="most">How many degrees it can turn to any side; the next bones have to turn the rest.</param>
    /// <param name="seconds">About how long the turn takes.</param>
    public Gaze Follow(SceneObject bone, float share = 1, float most = 60, float seconds = 0.15f)
    {
        links.Add(new(bone, share, most, seconds));
        return this;
    }

    public override void OnLateFrame()
    {
        var point = Target.Alive() is { ActiveInTree: true } target ? target.Position : Point;
        foreach (var link in links)
        {
            if (link.Bone.Gone) continue;
            link.Overlay.Begin(link.Bone);
            var goal = Vector3.Zero;
            if (point is { } seen && Amount > 0)
            {
                var way = Quaternion.Inverse(link.Bone.Turn).Apply(seen - link.Bone.Position);
                goal = new(-MathF.Atan2(way.Y, new Vector2(way.X, way.Z).Length()) * Calc.ToDegrees, MathF.Atan2(way.X, way.Z) * Calc.ToDegrees, 0);
                goal = Vector3.Clamp(goal * (link.Share * Calc.Clamp01(Amount)), new(-link.Most), new(link.Most));
            }
            link.Turned = Calc.SmoothDamp(link.Turned, goal, ref link.Speed, link.Seconds, Clock.Delta);
            link.Bone.LocalTurn *= Turns.Of(link.Turned);
            link.Overlay.End(link.Bone);
        }
    }
}
