using Game.Script;

namespace Game.Edu.Flow;

/// <summary>The child taps what the host asks for.</summary>
public sealed class EduTapCorrectGameController : EduRoundGameController<EduTapCorrectRoundData>
{
    readonly List<EduGameElement> roundErrors = [];
    IEduTapCorrectGameView layout = null!;

    protected override string Name => "EduTapController";
    protected override IEduView View => layout;

    protected override void InitLayout(SceneObject place, Action onComplete)
    {
        layout = place.Get<IEduTapCorrectGameView>()!;
        layout.Init(model.backId, onComplete, OnClickHandler, itemObjects, this);
    }

    protected override int PossibleAnswers(EduTapCorrectRoundData round) => round.items.Count(IsCorrect);

    protected override void BeginRound(EduTapCorrectRoundData round)
    {
        base.BeginRound(round);
        roundErrors.Clear();
    }

    protected override void ShowRound(EduTapCorrectRoundData round) => layout.InitRound(round.items, itemObjects, round.targets, round.clearContent, round.showRoundCompleteWindow);

    static bool IsCorrect(EduGameElement element) => element.balance is { isCorrectAnswer: true };

    /// <summary>The right things that haven't been tapped yet.</summary>
    public List<EduGameElement> GetHintTargets() => Round.items.FindAll(item => IsCorrect(item) && !completeElements.Contains(item.tmpParams.index));

    public void OnClickHandler(EduGameElement element)
    {
        if (gameOver || IsAnswered) return;
        var now = element.tmpParams;
        LastAnswer = element;
        OnTapReaction.Send();
        if (!IsCorrect(element))
        {
            (now.wrongAnswers, now.action) = (currentFails, EduGameElementAction.WrongReaction);
            eduGameplaySaver.Tap(element);
            if (!roundErrors.Contains(element))
            {
                roundErrors.Add(element);
                CountFail();
            }
            if (IsGameLoose()) layout.InteractionActiveSelf(false);
            StartRoutine(ReactOnAnswer(element, right: false, IsGameLoose() ? Lose : null, false));
            return;
        }
        if (completeElements.Contains(now.index))
        {
            now.action = EduGameElementAction.Passed;
            eduGameplaySaver.Tap(element);
            return;
        }
        (now.correctAnswers, now.action) = (currentCorrectAnswerCount, EduGameElementAction.RightReaction);
        eduGameplaySaver.Tap(element);
        completeElements.Add(now.index);
        currentCorrectAnswerCount++;
        OnUpdateRoundProgress.Send(currentCorrectAnswerCount);
        var clearAfter = NextRound is { clearContent: true };
        Action? then = null;
        if (IsRoundComplete())
        {
            OnRoundEnd.Send(Round.clearContent);
            layout.InteractionActiveSelf(false);
            then = IsLastRound() ? Win : GoOn;
        }
        StartRoutine(ReactOnAnswer(element, right: true, then, clearAfter));
    }

    IEnumerator<Wait> ReactOnAnswer(EduGameElement element, bool right, Action? then, bool clearAfter)
    {
        // The card of an answer before may still be shaking.
        var reactionComplete = replicComplete = false;
        Answered();
        var (roundComplete, round) = (right && IsRoundComplete(), currentDataIndex);
        var shown = Once(() => reactionComplete = true);
        if (right)
        {
            CharacterRightReaction(roundComplete && reactionOnRoundComplete != EduSpeachReactionType.None ? reactionOnRoundComplete : reactionOnRightAction,
                element.view?.count ?? 1, currentCorrectAnswerCount);
            layout.RightReaction(element, shown, clearAfter);
        }
        else
        {
            Tell(CharacterGameCommand.WrongReaction);
            layout.WrongReaction(element, shown);
        }
        while (!replicComplete || !reactionComplete) yield return Wait.Frame;
        if (roundComplete && currentDataIndex == round)
        {
            Log.Info("EduTapCorrectGameController: SaveRoundStatistics round complete");
            SaveRoundStatistics(true, currentDataIndex);
            var closed = false;
            layout.TryToShowRoundCompleteWindow(() => closed = true);
            while (!closed) yield return Wait.Frame;
        }
        if (then is not null) then();
        else if (!right) AskIfCutOff();
    }

    protected override void Leaving() => layout.Stop();
}
