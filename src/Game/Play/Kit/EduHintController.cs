namespace Game.Play.Kit;

/// <summary>Makes the see-through copy of a thing that the hint hand drags.</summary>
public sealed class EduHintController : Component
{
    const float Larger = 1.1f;
    /// <summary>The copy covers whatever lies on its way.</summary>
    const int OrderInHand = 100;
    /// <summary>How much is left of it, and how pale it is. A child must still recognize the thing, before a dark wall and before a light one.</summary>
    const float Opacity = 0.75f, Paleness = 0.3f;

    /// <summary>How outlines pulse: the one of a hint that taps, as long as its hand is seen, and the one of a hint that drags. Without a curve they flash once.</summary>
    public Curve? HintAnimationCurve { get; set; } = Curve.Smooth((0, 0), (0.17f, 1), (0.33f, 0), (0.5f, 1), (0.67f, 0), (0.83f, 1), (1, 0));
    public Curve? HintAnimationCurveShort { get; set; }
    /// <summary>The material of the copy that a hint shows of a model.</summary>
    public Material ghostMaterial { get; set; } = Material.Silhouette(new(0.75f, 0.9f, 1, Opacity));
    /// <summary>Only the first picture of the thing is copied, without what is below it.</summary>
    public bool removeInsideObjects { get; set; }
    public SceneObject? currentGhost { get; private set; }

    /// <summary>There is one copy at a time. Fingers don't feel it.</summary>
    public SceneObject CreateGhostClone(SceneObject source)
    {
        if (currentGhost.Alive() is { } old)
        {
            Log.Info("EduHintController: delete old ghost");
            old.Destroy();
        }
        var ghost = currentGhost = new("ghost", source.Parent) { Position = source.Position, Turn = source.Turn };
        var shown = removeInsideObjects ? source.GetBelow<Visual>()?.Object ?? source : source;
        var copy = shown.Clone(shown.Parent, part => part is Visual and not ParticleSource && (!removeInsideObjects || part.Object == shown));
        copy.MoveUnder(ghost);
        foreach (var visual in copy.AllBelow<Visual>())
        {
            visual.Order += OrderInHand;
            if (visual is Model model) model.Materials = [.. model.Materials.Select(_ => ghostMaterial)];
            else if (visual is ITinted flat) flat.Tint = flat.Tint.Fade(Opacity);
            if (visual is not Sprite { Tint.A: > 0 } picture) continue;
            // In a side panel it may have been cut off at the edge.
            picture.MaskUse = MaskUse.None;
            (picture.Blend, picture.Outline) = (Paleness, Color.White);
        }
        ghost.LocalScale *= Larger;
        return ghost;
    }
}
