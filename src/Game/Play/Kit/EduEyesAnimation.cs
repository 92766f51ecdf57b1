namespace Game.Play.Kit;

/// <summary>A painted face that looks different while its thing is carried, and after a right or a wrong answer.</summary>
public sealed class EduEyesAnimation : Component
{
    const float ReactionTime = 2;

    Routine? animRoutine;

    public Sprite? targetRend { get; set; }
    /// <summary>One of these is seen while nothing happens.</summary>
    public Picture[] idleEyeImgs { get; set; } = [];
    public Picture? onDragImg { get; set; }
    public Picture? rightReactionImg { get; set; }
    public Picture? wrongReactionImg { get; set; }

    public override void OnStart() => Idle();

    public void LaughReaction() => React(rightReactionImg);
    public void SurpriseReaction() => React(wrongReactionImg);

    public void OnStartDragReaction()
    {
        StopCurrentReaction();
        Show(onDragImg);
    }

    public void OnStopDragReaction()
    {
        StopCurrentReaction();
        Idle();
    }

    /// <summary>The face stays as it is now.</summary>
    public void StopCurrentReaction() => animRoutine?.Stop();

    void React(Picture? face)
    {
        StopCurrentReaction();
        animRoutine = StartRoutine(ForAMoment(face));
    }

    IEnumerator<Wait> ForAMoment(Picture? face)
    {
        Show(face);
        yield return Wait.Seconds(ReactionTime);
        Idle();
    }

    void Idle()
    {
        if (idleEyeImgs.Length > 0) Show(World.Looks.Of(idleEyeImgs));
    }

    void Show(Picture? face)
    {
        if (face is not null) targetRend.Alive()?.Picture = face;
    }
}

/// <summary>Lets the eyes of a thing notice that the child carries it.</summary>
public sealed class EduDragAnimation_eye : Component
{
    public override void OnStart()
    {
        if (Object.Get<EduDraggableMover>() is not { } mover) return;
        mover.StartMoveAction += () => Object.GetBelow<EduEyesAnimation>()?.OnStartDragReaction();
        mover.StopMoveAction += () => Object.GetBelow<EduEyesAnimation>()?.OnStopDragReaction();
    }
}

/// <summary>The eyes react.</summary>
public sealed class EduSingleAnimation_eye : EduSingleAnimation
{
    public enum ReactionType { None, Laugh, Surprise }

    public ReactionType reaction { get; set; }

    public override void StartAnim()
    {
        if (Object.GetBelow<EduEyesAnimation>() is not { } eyes) return;
        if (reaction == ReactionType.Laugh) eyes.LaughReaction();
        if (reaction == ReactionType.Surprise) eyes.SurpriseReaction();
    }
}

/// <summary>The eyes of the second thing disappear.</summary>
public sealed class EduMatchAnimation_eye : EduMatchAnimation
{
    protected override IEnumerator<Wait> Steps(SceneObject elem1, SceneObject elem2)
    {
        elem2.GetBelow<EduEyesAnimation>()?.Object.Active = false;
        yield break;
    }
}
