using Game.Effects;
using Game.Script.Hints;
using Game.Ui;

namespace Game.Play.Kit;

/// <summary>
/// Shows what to drag and where: first both are outlined, then a hand drags a copy of the thing to its place. When the thing lies out of sight in the side
/// panel, the hand taps the panel's arrow instead.
/// </summary>
public abstract class HintsDragBase : EduHintsBase
{
    const float OutlineTime = 1, DragTime = 3, DragSoundAfter = 1;

    DragHintWithObjectCommand? dragHintCommand;

    /// <summary>The sound of the dragging hand.</summary>
    public Sound? HandDragSound { get; set; } = Media.Find<Sound>(Sounds.Whoosh_1);
    /// <summary>Raised whenever the hand comes.</summary>
    public Signal Shown { get; set; } = new();
    /// <summary>The thing to drag and its place.</summary>
    protected KeyValuePair<SceneObject?, SceneObject?> hintTarget { get; set; }

    /// <summary>True when the thing, or its place, is still part of the game.</summary>
    protected abstract bool HintTargetKeyIsValid();
    protected abstract bool HintTargetValueIsValid();

    protected override void ClearHintTargets() => hintTarget = default;

    protected override IEnumerator<Wait> StaticHintCoroutine()
    {
        for (var i = 0; i < 3; i++) yield return Wait.For(Both());
        AskAgain();
    }

    /// <summary>The same hint after some quiet seconds.</summary>
    protected override IEnumerator<Wait> DynamicHintCoroutine()
    {
        yield return Wait.Seconds(hintTimeout);
        yield return Wait.For(Both());
        yield return Wait.For(Both());
        ShowFirstHint();
        yield return Wait.Seconds(OutlineTime);
        AskAgain();
    }

    /// <summary>The hand at once.</summary>
    protected override IEnumerator<Wait> TapperHint()
    {
        for (var i = 0; i < 3; i++)
        {
            ShowSecondHint();
            yield return Wait.Seconds(DragTime);
        }
        AskAgain();
    }

    IEnumerator<Wait> Both()
    {
        ShowFirstHint();
        yield return Wait.Seconds(OutlineTime);
        ShowSecondHint();
        yield return Wait.Seconds(DragTime);
        HideHint();
    }

    void ShowFirstHint()
    {
        HideHint();
        PreferInSight();
        if (!HintTargetKeyIsValid() || !HintTargetValueIsValid()) return;
        Flash(hintTarget.Key!);
        Flash(hintTarget.Value!);
    }

    /// <summary>Since a thing was chosen, the panel may have turned. One in sight is easier to find.</summary>
    void PreferInSight()
    {
        if (IsOutOfSight(hintTarget.Key)) GetHintTarget();
    }

    void Flash(SceneObject thing)
    {
        if (thing.GetBelow<ShowOutlineEffect>(sleeping: true) is null) thing.Add<ShowOutlineEffect>();
        foreach (var line in thing.AllBelow<ShowOutlineEffect>(sleeping: true))
            line.ShowOutilneByCurve(Color.White, OutlineTime, false, hintController?.HintAnimationCurveShort, 0);
    }

    void ShowSecondHint()
    {
        HideHint();
        PreferInSight();
        if (hintTarget.Key.Alive() is not { } thing || hintTarget.Value.Alive() is not { } place) return;
        if (IsOutOfSight(thing))
        {
            itemsPanelView!.ShowScrollHint();
            return;
        }
        dragHintCommand = new(0, Grip(thing), Grip(place), null, HintTypeEnum.Drag, Ghost(thing), hintCamera);
        ParagraphsService.Run(dragHintCommand);
        Shown.Send();
        soundController?.PlaySound(HandAppearSound);
        After(DragSoundAfter, () => soundController?.PlaySound(HandDragSound));
    }

    bool IsOutOfSight(SceneObject? thing) => thing.Alive() is { } one && itemsPanelView.Alive()?.Hides(one) is true;

    /// <summary>What the hand drags.</summary>
    protected virtual SceneObject? Ghost(SceneObject thing) => hintController?.CreateGhostClone(thing);

    /// <summary>Where the hand takes hold of it.</summary>
    static Vector3 Grip(SceneObject thing) => (thing.Get<IHasHandle>()?.DragPoint.Alive() ?? thing).Position;

    protected override void HideHint()
    {
        ParagraphsService.End(dragHintCommand);
        dragHintCommand = null;
        itemsPanelView.Alive()?.HideScrollHint();
        if (HintTargetKeyIsValid()) PutBack(hintTarget.Key!);
        if (HintTargetValueIsValid()) PutBack(hintTarget.Value!);
    }

    static void PutBack(SceneObject thing)
    {
        foreach (var line in thing.AllBelow<ShowOutlineEffect>(sleeping: true)) line.HideOutline(0);
        thing.GetBelow<EduCardHintBackground>(sleeping: true)?.SetColorBack();
    }
}
