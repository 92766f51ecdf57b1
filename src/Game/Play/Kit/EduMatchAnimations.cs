namespace Game.Play.Kit;

/// <summary>The second thing jumps up in size.</summary>
public sealed class EduMatchAnimation_bump : EduMatchAnimation
{
    public float delay { get; set; }

    protected override IEnumerator<Wait> Steps(SceneObject elem1, SceneObject elem2)
    {
        yield return Wait.Seconds(delay);
        elem2.Alive()?.Punch(1.1f, 0.5f);
        yield return Wait.Seconds(0.5f);
    }
}

/// <summary>Both shrink until they are gone.</summary>
public sealed class EduMatchAnimation_scaleToZero : EduMatchAnimation
{
    /// <summary>Shown where this component is.</summary>
    public Template? matchEffect { get; set; }

    protected override IEnumerator<Wait> Steps(SceneObject elem1, SceneObject elem2)
    {
        Log.Info("scale to zero");
        elem1.ScaleTo(0);
        elem2.ScaleTo(0);
        EduEffect.Show(matchEffect, Object.Position);
        yield return Wait.Seconds(1);
    }
}

/// <summary>The animals of this object do their trick, and both things disappear one after the other.</summary>
public sealed class EduMatchAnimation_animateAnimals_scaleToZero : EduMatchAnimation
{
    /// <summary>Shown where this component is.</summary>
    public Template? matchEffect { get; set; }

    protected override IEnumerator<Wait> Steps(SceneObject elem1, SceneObject elem2)
    {
        Log.Info("animate animals and scale to zero");
        Object.ClickAnimals();
        elem1.ScaleTo(0);
        yield return Wait.Seconds(0.7f);
        elem2.Alive()?.ScaleTo(0);
        EduEffect.Show(matchEffect, Object.Position);
        yield return Wait.Seconds(1);
    }
}

/// <summary>The first thing flies to the second one, and both turn twice.</summary>
public sealed class EduMatchAnimation_rotate : EduMatchAnimation
{
    /// <summary>Shown where this component is.</summary>
    public Template? matchEffect { get; set; }
    public bool rotateByX { get; set; }
    public bool rotateByY { get; set; }
    public bool rotateByZ { get; set; }

    protected override IEnumerator<Wait> Steps(SceneObject elem1, SceneObject elem2)
    {
        var angles = EduEffect.TwoTurns(rotateByX, rotateByY, rotateByZ);
        elem1.MoveTo(elem2.Position, 0.5f);
        elem1.TurnBy(angles).Ease(Ease.ExpoIn);
        elem2.TurnBy(angles).Ease(Ease.ExpoIn);
        yield return Wait.Seconds(1);
        EduEffect.Show(matchEffect, Object.Position);
    }
}

/// <summary>Switches other things on or off.</summary>
public sealed class EduMatchAnimation_setActive : EduMatchAnimation
{
    public SceneObject[] objs { get; set; } = [];
    public bool isActive { get; set; }
    public float delay { get; set; }

    protected override IEnumerator<Wait> Steps(SceneObject elem1, SceneObject elem2)
    {
        yield return Wait.Seconds(delay);
        foreach (var thing in objs) thing.Active = isActive;
    }
}

/// <summary>From now on the second thing goes where the first one goes, or where <see cref="parent"/> goes.</summary>
public sealed class EduMatchAnimation_setParent : EduMatchAnimation
{
    public SceneObject? parent { get; set; }
    public float delay { get; set; }

    protected override IEnumerator<Wait> Steps(SceneObject elem1, SceneObject elem2)
    {
        yield return Wait.Seconds(delay);
        if (parent.Alive() is null) Log.Info($"EduMatchAnimation_setParent: {elem2} in {elem1}");
        elem2.Alive()?.MoveUnder(parent.Alive() ?? elem1);
    }
}

/// <summary>Several at once. It is over when the longest is.</summary>
public sealed class EduMatchAnimation_combine : EduMatchAnimation
{
    public EduMatchAnimation[] anims { get; set; } = [];

    protected override IEnumerator<Wait> Steps(SceneObject elem1, SceneObject elem2)
    {
        var running = anims.Length;
        foreach (var anim in anims) anim.StartAnim(elem1, elem2, () => running--);
        if (running > 0) yield return Wait.Until(() => running == 0);
    }
}
