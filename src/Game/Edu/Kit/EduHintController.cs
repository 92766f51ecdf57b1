namespace Game.Edu.Kit;

/// <summary>Makes the see-through copy of a thing that the hint hand drags.</summary>
public sealed class EduHintController : Component
{
    /// <summary>How outlines pulse: the one of a hint that taps, and the one of a hint that drags.</summary>
    public Curve? HintAnimationCurve { get; set; }
    public Curve? HintAnimationCurveShort { get; set; }
    /// <summary>What copies of models are made of.</summary>
    public Material? ghostMaterial { get; set; }
    /// <summary>The copy shows only the first picture, without what is below it.</summary>
    public bool removeInsideObjects { get; set; }
    public SceneObject? currentGhost { get; private set; }

    public SceneObject CreateGhostClone(SceneObject source)
    {
        if (currentGhost.Alive() is { } old)
        {
            Log.Info("EduHintController: delete old ghost");
            old.Destroy();
        }
        var ghost = currentGhost = new SceneObject("ghost", source.Parent) { Position = source.Position, Turn = source.Turn };
        return ghost;
    }
}
