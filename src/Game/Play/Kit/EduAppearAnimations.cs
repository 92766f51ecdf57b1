namespace Game.Play.Kit;

// Reactions in which a thing comes, goes, or flies back.

/// <summary>Grows from nothing. Several things that do so at once come one after the other.</summary>
public sealed class EduSingleAnimation_scaleToOne : EduSingleAnimation
{
    /// <summary>The thing that grows; null means this one.</summary>
    public SceneObject? target { get; set; }
    public Template? effect { get; set; }

    public override void StartAnim()
    {
        if (Object.ActiveInTree) StartRoutine(Grow(target.Alive() ?? Object));
    }

    IEnumerator<Wait> Grow(SceneObject thing)
    {
        thing.LocalScale = default;
        yield return Wait.Seconds(World.Looks.Float(0, 0.5f));
        thing.Alive()?.ScaleTo(1, 0.5f);
        EduEffect.Show(effect, Object.Position);
    }
}

/// <summary>The base of all reactions after which a thing is gone.</summary>
public abstract class EduShrinkingAnimation : EduSingleAnimation
{
    public Template? effect { get; set; }

    protected IEnumerator<Wait> Shrink(SceneObject thing, float delay, bool enableRandomDelay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        thing.Alive()?.LocalScale = Vector3.One;
        if (enableRandomDelay) yield return Wait.Seconds(World.Looks.Float(0, 0.5f));
        EduEffect.Show(effect, Object.Position);
        thing.Alive()?.ScaleTo(0, 0.5f);
    }
}

/// <summary>Shrinks until it is gone.</summary>
public sealed class EduSingleAnimation_scaleToZero : EduShrinkingAnimation
{
    /// <summary>The thing that shrinks; null means this one.</summary>
    public SceneObject? target { get; set; }
    /// <summary>Several things that shrink at once go one after the other.</summary>
    public bool enableRandomDelay { get; set; } = true;

    public override void StartAnim()
    {
        Log.Info("scale to zero!");
        if (Object.ActiveInTree) StartRoutine(Shrink(target.Alive() ?? Object, 0, enableRandomDelay));
    }
}

/// <summary>The animals do their trick and disappear.</summary>
public sealed class EduSingleAnimation_animals_scaleToZero : EduShrinkingAnimation
{
    public override void StartAnim()
    {
        Log.Info("play anim and scale!!!");
        if (!Object.ActiveInTree) return;
        Object.ClickAnimals();
        StartRoutine(Shrink(Object, 0.7f, true));
    }
}

/// <summary>A line flashes, and then it disappears.</summary>
public sealed class EduSingleAnimation_outlineAndScaleToZero : EduShrinkingAnimation
{
    public Color color { get; set; } = Color.White;

    public override void StartAnim()
    {
        EduSingleAnimation_bumpOutline.Flash(Object.Get<Effects.ShowOutlineEffect>(), color);
        if (Object.ActiveInTree) StartRoutine(Shrink(Object, 1, false));
    }
}

/// <summary>It is there at once, with an effect.</summary>
public sealed class EduSingleAnimation_enableWithEffect : EduSingleAnimation
{
    public Template? effect { get; set; }

    public override void StartAnim()
    {
        Object.LocalScale = Vector3.One;
        EduEffect.Show(effect, Object.Position);
        Object.Active = true;
    }
}

/// <summary>It is gone at once, with an effect.</summary>
public sealed class EduSingleAnimation_disableWithEffect : EduSingleAnimation
{
    public Template? effect { get; set; }

    public override void StartAnim()
    {
        EduEffect.Show(effect, Object.Position);
        Object.Active = false;
    }
}

/// <summary>Turns twice, faster and faster. Whoever started it hides the thing after that second.</summary>
public sealed class EduHideAnimation_rotate : EduSingleAnimation
{
    public bool rotateByX { get; set; }
    public bool rotateByY { get; set; }
    public bool rotateByZ { get; set; }
    public Template? hideEffect { get; set; }

    public override void StartAnim()
    {
        if (Object.ActiveInTree) StartRoutine(Rotate());
    }

    IEnumerator<Wait> Rotate()
    {
        var angles = EduEffect.TwoTurns(rotateByX, rotateByY, rotateByZ);
        Log.Info($"Animation rotate vector {angles}");
        Object.TurnBy(angles).Ease(Ease.ExpoIn);
        yield return Wait.Seconds(1);
        EduEffect.Show(hideEffect, Object.Position);
    }
}

/// <summary>Flies back to where it was taken from.</summary>
public sealed class EduSingleAnimation_returnToStartPos : EduSingleAnimation
{
    Routine? animRoutine;

    /// <summary>In the world.</summary>
    public Vector3 startPosition { get; set; }
    /// <summary>It flies before all other things and takes its place between them only at the end.</summary>
    public bool moveByZAtTheEnd { get; set; }

    public void SetStartPos(Vector3 startPos) => startPosition = startPos;

    public override void StartAnim()
    {
        animRoutine?.Stop();
        if (Object.ActiveInTree) animRoutine = StartRoutine(Return());
    }

    IEnumerator<Wait> Return()
    {
        Object.MoveTo(moveByZAtTheEnd ? startPosition with { Z = Object.Position.Z } : startPosition, 0.5f).Ease(Ease.SineBoth);
        if (!moveByZAtTheEnd) yield break;
        yield return Wait.Seconds(0.5f);
        Object.MoveTo(startPosition, 0.1f).Ease(Ease.SineBoth);
    }
}

/// <summary>Flies back into the side panel. The panel hears by itself when a finger takes the thing out.</summary>
public sealed class EduReturnAnimation_panel : EduSingleAnimation
{
    EduDraggableMover? mover;

    public EduItemsPanelView? panel { get; set; }

    public override void OnWake()
    {
        mover = Object.Get<EduDraggableMover>();
        if (mover is not null) mover.StartMoveAction += Leave;
    }

    public override void OnDestroyed()
    {
        if (mover is not null) mover.StartMoveAction -= Leave;
    }

    void Leave() => panel.Alive()?.RemoveElement(Object);
    public override void StartAnim() => panel.Alive()?.ReturnElement(Object);
}
