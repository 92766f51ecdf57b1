using Game.Script.Hints;

namespace Game.Play.Kit;

/// <summary>The arrows. The column has no end: what leaves it on one side comes back on the other.</summary>
public sealed partial class EduItemsPanelView
{
    Speaker? source;
    HintCommand? hintCommand;
    Routine? pulsingHint;
    Tween? scroll;
    Vector3 pivotGoal;
    bool isBusy;

    public InteractableObject? upBtn { get; set; }
    public InteractableObject? downBtn { get; set; }
    /// <summary>What is seen of the arrows.</summary>
    public SceneObject? upBtnView { get; set; }
    public SceneObject? downBtnView { get; set; }
    /// <summary>Where a hand shows that one can scroll.</summary>
    public SceneObject? hintPlace { get; set; }
    /// <summary>There are no arrows.</summary>
    public bool forceDisableBtns { get; set; }
    public Sound? clickToArrowClip { get; set; }
    /// <summary>Heard once for each step: true when the thing above was shown.</summary>
    public Signal<bool> Scrolled { get; set; } = new();

    public override void OnStart()
    {
        source = Object.Get<Speaker>();
        foreach (var elem in elems) elemStates.TryAdd(elem, ElemState.Idle);
        // A recorded game scrolls by itself.
        if (!Director.EduGameReplayMode)
        {
            if (upBtn is not null) upBtn.OnInteractableInput += UpBtnHandler;
            if (downBtn is not null) downBtn.OnInteractableInput += DownBtnHandler;
        }
        if (forceDisableBtns) BtnsActiveSelf(false);
    }

    public override void OnDestroyed()
    {
        HideScrollHint();
        if (upBtn is not null) upBtn.OnInteractableInput -= UpBtnHandler;
        if (downBtn is not null) downBtn.OnInteractableInput -= DownBtnHandler;
        base.OnDestroyed();
    }

    void UpBtnHandler(InputType type, InteractableObject button) => Press(type, upBtnView, MoveUp);
    void DownBtnHandler(InputType type, InteractableObject button) => Press(type, downBtnView, MoveDown);

    void Press(InputType type, SceneObject? view, Action move)
    {
        if (isBusy) return;
        HideScrollHint();
        if (type != InputType.MouseDown) return;
        source.Alive()?.PlayOnce(clickToArrowClip);
        view.Alive()?.Punch(-0.15f, 0.4f);
        move();
    }

    /// <summary>Shows the thing above.</summary>
    public void MoveUp()
    {
        EndScroll();
        if (activeElems.Count == 0) return;
        if (posCounter == 0) ItemToTop();
        else posCounter--;
        Scroll(-1);
        Scrolled.Send(true);
    }

    /// <summary>Shows the thing below.</summary>
    public void MoveDown()
    {
        EndScroll();
        if (activeElems.Count == 0) return;
        if (posCounter + viewedElemsCount < activeElems.Count) posCounter++;
        else ItemToBottom();
        Scroll(1);
        Scrolled.Send(false);
    }

    /// <summary>The last thing becomes the first one, above all others.</summary>
    void ItemToTop()
    {
        var last = activeElems[^1];
        last.Place = 0;
        activeElems.Remove(last);
        activeElems.Insert(0, last);
        elems.Remove(last);
        elems.Insert(0, last);
        MovePivot(1);
        Stop(last).Position = Slot(0);
    }

    void ItemToBottom()
    {
        var first = activeElems[0];
        first.Place = int.MaxValue;
        activeElems.Remove(first);
        activeElems.Add(first);
        elems.Remove(first);
        elems.Add(first);
        MovePivot(-1);
        Stop(first).Position = Slot(activeElems.Count - 1);
    }

    void Scroll(int slots)
    {
        isBusy = true;
        ShareTouches();
        var way = pivot!.ToWorld(new(0, Step * slots, 0)) - pivot.Position;
        for (var i = 0; i < activeElems.Count; i++) Slide(activeElems[i], Slot(i) + way);
        var goal = pivot.Position + way;
        pivotGoal = pivot.Parent?.ToLocal(goal) ?? goal;
        scroll = Slide(pivot, goal).Then(EndScroll);
    }

    /// <summary>Whatever comes next counts from where the column was going to.</summary>
    void EndScroll()
    {
        if (!isBusy) return;
        scroll?.Stop();
        pivot!.LocalPosition = pivotGoal;
        isBusy = false;
        ShareTouches();
    }

    public void BtnsActiveSelf(bool activeSelf)
    {
        upBtn.Alive()?.Object.Active = activeSelf;
        downBtn.Alive()?.Object.Active = activeSelf;
    }

    /// <summary>A hand taps the arrow.</summary>
    public void ShowScrollHint()
    {
        HideScrollHint();
        if (downBtn.Alive() is { Object.ActiveInTree: false } || hintPlace.Alive() is not { ActiveInTree: true } place) return;
        ParagraphsService.Run(hintCommand = new(0, place.Position, true));
    }

    public void HideScrollHint()
    {
        ParagraphsService.End(hintCommand);
        hintCommand = null;
    }

    /// <summary>The arrows jump from time to time.</summary>
    public void ShowScrollHintPulsing()
    {
        HideScrollHintPulsing();
        pulsingHint = StartRoutine(Pulse());
    }

    public void HideScrollHintPulsing() => pulsingHint?.Stop();

    IEnumerator<Wait> Pulse()
    {
        while (true)
        {
            downBtnView.Alive()?.Punch().Delay(0.5f);
            upBtnView.Alive()?.Punch().Delay(0.5f);
            yield return Wait.Seconds(4);
        }
    }
}
