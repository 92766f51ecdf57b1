using Game.Script;

namespace Game.Edu.Flow;

/// <summary>The child joins all right things by one line, in as many strokes as he likes. A stroke goes on at an end of a line; a right thing in its middle is no beginning.</summary>
public sealed class EduLineCorrectGameController : EduRoundGameController<EduLineCorrectRoundData>
{
    /// <summary>What is joined so far. The child draws at the end of such a row, never at its beginning.</summary>
    readonly List<List<EduGameElement>> groups = [];
    IEduLineCorrectGameView layout = null!;
    List<EduGameElement>? currentGroup;
    EduGameElement? currentDraggingElement;
    Routine? reaction;
    bool levelIsComplete;

    protected override string Name => "EduLineController";
    protected override IEduView View => layout;
    /// <summary>The host still speaks about the last mistake that was allowed, or the round is won.</summary>
    bool IsClosed => gameOver || levelIsComplete || IsGameLoose();

    public static bool IsCorrect(EduGameElement element) => element.balance is { isCorrectAnswer: true };

    protected override void InitLayout(SceneObject place, Action onComplete)
    {
        layout = place.Get<IEduLineCorrectGameView>()!;
        layout.Init(model.backId, onComplete, OnStartDrawHandler, OnLineItemHandler, OnEndDrawHandler, itemObjects);
    }

    public override void StartNextRound(bool playReplic)
    {
        // Mistakes are counted over the whole exercise. A round that allows fewer than there were already ends at the next one, not before it has begun.
        (Round.correctAnswerCount, maxFails) = (PossibleAnswers(Round), Round.maxFails < 1 ? Round.maxFails : Math.Max(Round.maxFails, currentFails + 1));
        base.StartNextRound(playReplic);
    }

    /// <summary>Five things are joined by four pieces of line, and a single one by none.</summary>
    protected override int PossibleAnswers(EduLineCorrectRoundData round) => round.items.Count(IsCorrect) - 1;

    protected override void BeginRound(EduLineCorrectRoundData round)
    {
        base.BeginRound(round);
        (levelIsComplete, currentGroup, currentDraggingElement) = (false, null, null);
        groups.Clear();
    }

    protected override void ShowRound(EduLineCorrectRoundData round) => layout.InitRound(round.items, itemObjects);

    /// <summary>Two neighbours that no line joins yet. The layout has numbered them in the order in which they lie.</summary>
    public (EduGameElement From, EduGameElement To)? GetHintTargets()
    {
        if (IsClosed) return null;
        var row = Round.items.FindAll(IsCorrect).OrderBy(item => item.tmpParams.index).ToList();
        foreach (var (from, to) in row.Zip(row.Skip(1))) if (GroupOf(from) is not { } group || group != GroupOf(to)) return (from, to);
        return null;
    }

    /// <summary>Things that look alike are equal, so this one itself is looked for.</summary>
    List<EduGameElement>? GroupOf(EduGameElement element) => groups.Find(group => group.Exists(one => ReferenceEquals(one, element)));

    // ---- the child's hand ----

    public void OnStartDrawHandler(EduGameElement element)
    {
        if (IsClosed) return;
        (currentGroup, currentDraggingElement) = (null, element);
        var group = GroupOf(element);
        if (!IsCorrect(element) || (group is not null && !ReferenceEquals(group[0], element) && !ReferenceEquals(group[^1], element)))
        {
            Mark(element, EduGameElementAction.WrongReaction);
            eduGameplaySaver.DragStart(element);
            Refuse(element);
            return;
        }
        if (group is null) groups.Add(group = [element]);
        if (ReferenceEquals(group[0], element)) group.Reverse();
        currentGroup = group;
        OnStartDragReaction.Send();
        layout.StartDrag(element);
        eduGameplaySaver.DragStart(element);
    }

    public void OnLineItemHandler(EduGameElement element)
    {
        if (IsClosed || currentGroup is not { } line || GroupOf(element) == line) return;
        if (!IsCorrect(element))
        {
            Log.Info("error!!!");
            Mark(element, EduGameElementAction.WrongReaction);
            eduGameplaySaver.DragTarget(element);
            Refuse(element);
            return;
        }
        var from = line[^1];
        if (GroupOf(element) is { } other)
        {
            groups.Remove(other);
            if (!ReferenceEquals(other[0], element)) other.Reverse();
            line.AddRange(other);
            // The finger is where two lines have become one, and from there it leads nowhere.
            currentGroup = null;
        }
        else line.Add(element);
        currentDraggingElement = element;
        Accept(from, element, line.Count);
    }

    public void OnEndDrawHandler()
    {
        if (currentDraggingElement is null) return;
        OnEndDragReaction.Send();
        eduGameplaySaver.DragEnd(currentDraggingElement);
        if (currentGroup is { Count: < 2 } alone) groups.Remove(alone);
        (currentGroup, currentDraggingElement) = (null, null);
    }

    // ---- answers ----

    void Mark(EduGameElement element, EduGameElementAction action)
    {
        if (action == EduGameElementAction.WrongReaction) CountFail();
        (element.tmpParams.action, element.tmpParams.correctAnswers, element.tmpParams.wrongAnswers) = (action, currentCorrectAnswerCount, currentFails);
        LastAnswer = element;
    }

    void Accept(EduGameElement from, EduGameElement to, int joined)
    {
        currentCorrectAnswerCount++;
        Mark(to, EduGameElementAction.RightReaction);
        OnUpdateRoundProgress.Send(currentCorrectAnswerCount);
        levelIsComplete = IsRoundComplete();
        layout.Connect(to, goesOn: currentGroup is not null && !levelIsComplete);
        layout.RightReaction(from, to, joined);
        React(CharacterGameCommand.RightReaction, levelIsComplete ? OnLevelCompleteReaction : null);
        if (levelIsComplete) OnRoundEnd.Send(true);
    }

    void Refuse(EduGameElement element)
    {
        layout.WrongReaction(element);
        React(CharacterGameCommand.WrongReaction, TryToRepeatRound);
    }

    /// <summary>What follows waits until the host has spoken. A new answer replaces the last one.</summary>
    void React(CharacterGameCommand command, Action? then)
    {
        reaction?.Stop();
        (replicComplete, reaction) = (false, null);
        Answered();
        Tell(command);
        if (then is not null) reaction = StartRoutine(WhenSaid(then));
    }

    IEnumerator<Wait> WhenSaid(Action then)
    {
        while (!replicComplete) yield return Wait.Frame;
        then();
    }

    /// <summary>After a mistake: too many end the exercise, and a round without patience begins anew.</summary>
    public override void TryToRepeatRound()
    {
        if (IsGameLoose()) Lose();
        else if (maxFails < 0) StartNextRound(true);
    }

    void OnLevelCompleteReaction() => layout.FinishLevel(() =>
    {
        if (IsLastRound())
        {
            Win();
            return;
        }
        SaveRoundStatistics(true, currentDataIndex);
        layout.HideItems(GoOn);
    });
}
