using Game.Script;

namespace Game.Edu.Flow;

/// <summary>The child drags things to where they belong. A container takes those with its key until it is full, as soon as they touch it.</summary>
public class EduDragToCountGameController : EduRoundGameController<EduDragToCountRoundData>
{
    enum ReactionType { Empty, Right, Wrong }

    static readonly EduIndicationColor[] Marks = [EduIndicationColor.Purple, EduIndicationColor.Red, EduIndicationColor.Turquoise, EduIndicationColor.White, EduIndicationColor.Yellow];

    readonly List<(EduGameElement Item, EduGameElement Container)> roundErrors = [];
    IEduDragToCountView layout = null!;
    EduGameElement? currentElem;
    Routine? reactRoutine;
    int reactions;

    protected override string Name => "EduDragController";
    protected override IEduView View => layout;

    protected override void InitLayout(SceneObject place, Action onComplete)
    {
        layout = place.Get<IEduDragToCountView>()!;
        layout.Init(model.backId, onComplete, OnDragStartHandler, OnDragEndHandler, OnDragHandler, itemObjects, this, false);
    }

    /// <summary>As many as there is room for. Without containers two of a kind find each other.</summary>
    protected override int PossibleAnswers(EduDragToCountRoundData round)
    {
        var kinds = (round.items ?? []).Where(item => !ElementIsComplete(item)).GroupBy(item => item.balance?.pairKey);
        return round.containers is { Count: > 0 } containers
            ? kinds.Sum(kind => Math.Min(kind.Count(), containers.Where(c => IsPlace(c) && c.balance?.pairKey == kind.Key).Sum(c => c.balance!.capacity)))
            : kinds.Sum(kind => Math.Min(kind.Count() / 2, kind.Count(IsPlace)));
    }

    protected override void BeginRound(EduDragToCountRoundData round)
    {
        if (round.clearContent) completeElements.Clear();
        roundErrors.Clear();
        eduGameplaySaver.UpdateRoundProgress(0);
        GenerateIndicationColors(round);
    }

    protected override void ShowRound(EduDragToCountRoundData round)
    {
        layout.InitRound(round.containers, round.items, itemObjects, round.clearContent, round.showRoundCompleteWindow);
        layout.InteractionActiveSelf(true);
    }

    /// <summary>Things and their containers get the same mark, as far as there are colours.</summary>
    static void GenerateIndicationColors(EduDragToCountRoundData round)
    {
        if (round.containers is not { Count: > 0 } containers) return;
        foreach (var (item, mark) in (round.items ?? []).Where(item => item.balance is not null).Zip(Marks))
        {
            item.tmpParams.color = mark;
            containers.Find(container => container.balance?.pairKey == item.balance!.pairKey)?.tmpParams.color = mark;
        }
    }

    public bool ElementIsComplete(EduGameElement element) => completeElements.Contains(element.tmpParams.index);

    /// <summary>What can still be dragged, and where; without containers, two things that belong together.</summary>
    public List<(EduGameElement Item, EduGameElement Target)>? GetHintTargets()
    {
        var items = (Round.items ?? []).FindAll(item => !ElementIsComplete(item));
        if (Round.containers is { Count: > 0 } containers)
        {
            var open = containers.FindAll(HasRoom);
            return [.. items.Select(item => (item, Places: open.FindAll(container => Fits(item, container)))).Where(pair => pair.Places.Count > 0).Select(pair => (pair.item, World.Luck.Of(pair.Places)))];
        }
        var pairs = items.FindAll(item => items.Exists(other => Takes(other, item)));
        if (pairs.Count == 0) return null;
        var one = World.Luck.Of(pairs);
        return [(one, items.Find(other => Takes(other, one))!)];

        static bool Takes(EduGameElement place, EduGameElement item) => place != (object)item && Fits(item, place) && HasRoom(place);
    }

    static bool Fits(EduGameElement item, EduGameElement other) => item.balance?.pairKey == other.balance?.pairKey;
    static bool IsPlace(EduGameElement thing) => thing is { elemType: EduGameElementType.Container, balance.capacity: > 0 };
    static bool HasRoom(EduGameElement container) => IsPlace(container) && container.tmpParams.ElemsInside.Count < container.balance!.capacity;

    public void OnDragStartHandler(EduGameElement item)
    {
        OnStartDragReaction.Send();
        Log.Info($"EduDragController: start drag {item.view?.count} {item.view?.contentId}");
        item.tmpParams.action = EduGameElementAction.None;
        eduGameplaySaver.DragStart(item);
        currentElem = item;
    }

    ReactionType GetReaction(EduGameElement target)
    {
        var (reaction, why) = target.elemType != EduGameElementType.Container ? (ReactionType.Empty, "container type is not Container")
            : currentElem is null || !Fits(currentElem, target) ? (ReactionType.Wrong, "not valid pair key")
            : HasRoom(target) ? (ReactionType.Right, "") : (ReactionType.Wrong, "container is full");
        if (why.Length > 0) Log.Info($"EduDragController: {why}");
        return reaction;
    }

    public void OnDragHandler(EduGameElement? target)
    {
        if (target is null || currentElem is null || ElementIsComplete(currentElem) || GetReaction(target) != ReactionType.Right) return;
        Mark(target, EduGameElementAction.RightReaction);
        Accept(target, currentElem);
    }

    void Mark(EduGameElement target, EduGameElementAction action) => (target.tmpParams.action, target.tmpParams.position) = (action, currentElem?.tmpParams.position);

    public void OnDragEndHandler(EduGameElement? target)
    {
        OnEndDragReaction.Send();
        if (currentElem is not { } item)
        {
            layout.InitDynamicHints(true);
            Log.Warning("EduDragController: u try to compare with null");
            return;
        }
        if (target is null)
        {
            var nothing = new EduGameElement();
            Mark(nothing, EduGameElementAction.IgnoreReaction);
            eduGameplaySaver.DragEnd(nothing);
            layout.IgnoreReaction(null, item, null);
            return;
        }
        Log.Info($"EduDragController: end drag {target.view?.contentId}");
        var reaction = GetReaction(target);
        Mark(target, reaction switch { ReactionType.Right => EduGameElementAction.RightReaction, ReactionType.Wrong => EduGameElementAction.WrongReaction, _ => EduGameElementAction.IgnoreReaction });
        eduGameplaySaver.DragEnd(target);
        if (reaction == ReactionType.Right) Accept(target, item);
        else if (reaction == ReactionType.Wrong) Refuse(target, item);
        else layout.WrongReaction(target, item, null);
    }

    void Accept(EduGameElement container, EduGameElement item)
    {
        LastAnswer = item;
        OnElemsMatched.Send((item, container));
        Log.Info($"EduDragController: {item.view?.count} {item.view?.contentId} match with {container.view?.count} {container.view?.contentId}");
        container.tmpParams.ElemsInside.Add(item.view?.contentId ?? "");
        item.tmpParams.isComplete = true;
        completeElements.Add(item.tmpParams.index);
        currentCorrectAnswerCount++;
        OnUpdateRoundProgress.Send(currentCorrectAnswerCount);
        eduGameplaySaver.UpdateRoundProgress(currentCorrectAnswerCount);
        Action? then = null;
        if (IsRoundComplete())
        {
            layout.InteractionActiveSelf(false);
            layout.StopIndication();
            then = IsLastRound() ? Win : GoOn;
        }
        React(container, item, right: true, then);
    }

    void Refuse(EduGameElement container, EduGameElement item)
    {
        LastAnswer = item;
        if (!IsKnown(item, container))
        {
            roundErrors.Add((item, container));
            CountFail();
        }
        if (IsGameLoose()) layout.InteractionActiveSelf(false);
        React(container, item, right: false, IsGameLoose() ? Lose : null);
    }

    /// <summary>Where things find each other, a cone on a ball is the same mistake as the ball on the cone.</summary>
    bool IsKnown(EduGameElement item, EduGameElement container) =>
        roundErrors.Contains((item, container)) || Round.containers is not { Count: > 0 } && roundErrors.Contains((container, item));

    /// <summary>A new answer replaces the last one, whose things go on moving.</summary>
    void React(EduGameElement container, EduGameElement item, bool right, Action? then)
    {
        reactRoutine?.Stop();
        Log.Info($"EduDragController: start {(right ? "right" : "wrong")} reaction");
        reactRoutine = StartRoutine(ReactOnAnswer(container, item, right, then));
    }

    IEnumerator<Wait> ReactOnAnswer(EduGameElement container, EduGameElement item, bool right, Action? then)
    {
        replicComplete = false;
        Answered();
        var roundComplete = right && IsRoundComplete();
        reactions++;
        var shown = Once(() =>
        {
            Log.Info("EduDragController: reaction complete!");
            reactions--;
        });
        if (right)
        {
            CharacterRightReaction(roundComplete ? reactionOnRoundComplete : reactionOnRightAction, item.view?.count ?? 1, currentCorrectAnswerCount);
            layout.RightReaction(container, item, shown);
        }
        else
        {
            Tell(CharacterGameCommand.WrongReaction);
            layout.WrongReaction(container, item, shown);
        }
        while (!replicComplete || reactions > 0) yield return Wait.Frame;
        if (roundComplete)
        {
            Log.Info("EduDragController: showround complete window");
            var clear = NextRound is not { clearContent: false };
            OnRoundEnd.Send(clear);
            SaveRoundStatistics(true, currentDataIndex);
            var (closed, hidden) = (false, false);
            layout.TryToShowRoundCompleteWindow(() => closed = true);
            StartRoutine(layout.HideItems(() => hidden = true, clear));
            while (!closed || !hidden) yield return Wait.Frame;
        }
        Log.Info("EduDragController: play reaction complete actions");
        if (then is not null) then();
        else if (!right) AskIfCutOff();
    }

    protected override void Leaving() => layout.StopIndication();
}
