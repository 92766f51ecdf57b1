using Engine.Meshes;

namespace Engine.Bodies;

/// <summary>
/// The shape by which fingers and rays find a body that bends: a box around the flesh of each bone. It follows every pose, since it looks at the
/// bones only when a ray asks. The simulation doesn't know it, so it touches and pushes nothing.
/// <code>friend.Add&lt;SkinShape&gt;(s => s.Models = [.. friend.AllBelow&lt;Model&gt;()]);</code>
/// </summary>
public sealed class SkinShape : Collider
{
    internal static readonly List<SkinShape> Live = [];

    /// <summary>What can be touched. A model that is switched off can't be.</summary>
    public Model[] Models { get; set; } = [];

    public override Bounds Bounds
    {
        get
        {
            Bounds? all = null;
            foreach (var model in Models) if (model is { On: true }) all = all?.With(model.Bounds) ?? model.Bounds;
            return all ?? default;
        }
    }

    internal override bool Enters(Vector3 start, Vector3 direction, out float distance, out Vector3 normal)
    {
        var nearest = float.MaxValue;
        foreach (var model in Models)
        {
            if (model is not { On: true }) continue;
            if (model is not SkinnedModel body) Meet(model.Object, model.LocalBounds);
            else for (var i = 0; i < body.Bones.Length; i++) Meet(body.Bones[i], body.Flesh[i]);
        }
        (distance, normal) = (nearest, -direction);
        return nearest < float.MaxValue;

        void Meet(SceneObject owner, Bounds box)
        {
            if (!Matrix4x4.Invert(owner.Matrix, out var home)) return;
            var inside = Object.Matrix * home;
            var there = new Ray(Vector3.Transform(start, inside), Vector3.TransformNormal(direction, inside)).To(box);
            if (there > 0) nearest = MathF.Min(nearest, there);
        }
    }

    internal override void Attach() => Live.Add(this);

    internal override void Detach()
    {
        Live.Remove(this);
        base.Detach();
    }

    // Only the simulation uses these members, and this shape isn't a part of it.
    internal override SceneObject? Carrier => null;
    internal override bool Falls => false;
    internal override Vector3 SpeedBefore => default;
    internal override void Look() { }
    internal override void Forget() { }
    internal override bool Near(Collider other, float gap) => false;
}
