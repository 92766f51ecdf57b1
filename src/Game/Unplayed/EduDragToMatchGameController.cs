namespace Game.Unplayed;

/// <summary>The child drags each thing onto the one that belongs to it. A round ends when enough pairs are found.</summary>
public sealed class EduDragToMatchGameController : EduRoundGameController<EduDragToMatchRoundData>
{
    IEduDragToMatchGameView layout = null!;
    EduGameElement? firstElem;

    protected override string Name => "EduDragToMatchController";
    protected override IEduView View => layout;

    protected override void InitLayout(SceneObject place, Action onComplete)
    {
        layout = place.Get<IEduDragToMatchGameView>()!;
        layout.Init(model.backId, onComplete, OnDragStartHandler, OnDragEndHandler, itemObjects);
    }

    public override void StartNextRound(bool playReplic)
    {
        Round.correctAnswerCount = Round.trueAnswerCount;
        base.StartNextRound(playReplic);
    }

    protected override int PossibleAnswers(EduDragToMatchRoundData round) => round.items.GroupBy(item => item.balance?.pairKey).Sum(group => group.Count() / 2);
    protected override void ShowRound(EduDragToMatchRoundData round) => layout.InitRound(round.items, itemObjects);

    public void OnDragStartHandler(EduGameElement element)
    {
        Log.Info($"EduDragToMatchController: start drag {element.view?.contentId}");
        firstElem = element;
    }

    public void OnDragEndHandler(EduGameElement? second)
    {
        if (second is null || firstElem is not { } first)
        {
            Log.Warning("EDUDragToMatch: u try to compare with null");
            return;
        }
        if (IsRoundComplete() || IsGameLoose() || completeElements.Contains(first.tmpParams.index) || completeElements.Contains(second.tmpParams.index)) return;
        Log.Info($"EduDragToMatchController: end drag {second.view?.contentId}");
        LastAnswer = first;
        if (second.balance?.pairKey == first.balance?.pairKey)
        {
            completeElements.UnionWith([first.tmpParams.index, second.tmpParams.index]);
            OnUpdateRoundProgress.Send(++currentCorrectAnswerCount);
            Tell(Script.CharacterGameCommand.RightReaction);
            layout.RightReaction(first, second, IsRoundComplete() ? Once(EndRound) : null);
        }
        else
        {
            CountFail();
            Tell(Script.CharacterGameCommand.WrongReaction);
            layout.WrongReaction(first, second, IsGameLoose() ? Once(Lose) : null);
        }
    }

    void EndRound()
    {
        if (IsLastRound())
        {
            Win();
            return;
        }
        SaveRoundStatistics(true, currentDataIndex);
        GoOn();
    }
}

/// <summary>A place in which things are dragged to each other.</summary>
public interface IEduDragToMatchGameView : IEduView
{
    void Init(string? back, Action? initComplete, Action<EduGameElement> onStartDrag, Action<EduGameElement?> onEndDrag, IReadOnlyDictionary<string, Template> loadedContent);
    void InitRound(List<EduGameElement> itemIds, IReadOnlyDictionary<string, Template> loadedContent);
    /// <param name="onComplete">Called for each of the two.</param>
    void RightReaction(EduGameElement firstElement, EduGameElement secondElement, Action? onComplete);
    void WrongReaction(EduGameElement firstElement, EduGameElement secondElement, Action? onComplete);
}
