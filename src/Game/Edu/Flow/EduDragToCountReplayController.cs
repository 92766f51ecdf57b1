namespace Game.Edu.Flow;

/// <summary>Shows a recorded drag exercise again: things glide as the child has moved them, and their places answer. It judges nothing, and nobody speaks.</summary>
public sealed class EduDragToCountReplayController : EduBaseGameController
{
    List<EduDragToCountRoundData> rounds = [];
    IEduDragToCountView? layout;
    EduLayoutBase board = null!;
    EduGameElement? currentElem;
    /// <summary>Where the things of this round were before they were moved.</summary>
    readonly Dictionary<SceneObject, Vector3> homes = [];
    int currentDataIndex;

    /// <summary>The recording has named its exercise, but the place isn't there yet.</summary>
    public bool IsLoading { get; private set; }
    public override RoundData? CurrentRound => rounds.ElementAtOrDefault(currentDataIndex);

    public override void InitData(EduGameModel model)
    {
        IsLoading = true;
        rounds = ParseModelAndLoadResources<EduDragToCountRoundData>(model, () =>
        {
            var place = layoutTemplate!.Create(Object);
            (layout, board) = (place.Get<IEduDragToCountView>()!, place.Get<EduLayoutBase>()!);
            layout.Init(model.backId, () => IsLoading = false, static _ => { }, OnDragEndHandler, static _ => { }, itemObjects, null, replayMode: true);
            currentDataIndex = 0;
        });
        // Whoever leaves has no result.
        StopListening();
    }

    public override void StartGame() => currentDataIndex = 0;

    public void StartRound(int index)
    {
        currentDataIndex = index;
        StartNextRound(true);
    }

    public override void StartNextRound(bool playReplic)
    {
        if (CurrentRound is not EduDragToCountRoundData round) return;
        TellRoundStart(round);
        foreach (var slot in board.GameElements.Keys) slot.Get<IGameElement>()?.Reset();
        foreach (var (thing, home) in homes) thing.Position = home;
        homes.Clear();
        layout?.InitRound(round.containers, round.items, itemObjects, clearContent: true, showRoundCompleteWindow: false);
    }

    public void OnDragStartReplayHandler(EduGameElement elemStart, EduGameElement elemEnd, float delay)
    {
        OnStartDragReaction.Send();
        Log.Info($"EduDragToCountController: start drag {elemStart.view?.contentId}");
        currentElem = board.GetGameElementByElementId(elemStart.tmpParams.index);
        if (board.GetObjectByElementId(elemStart.tmpParams.index) is not { } thing) return;
        // There it flies when it is refused.
        if (homes.TryAdd(thing, thing.Position)) thing.Get<IEduAnimated>()?.SetStartPosition(thing.Position);
        if (elemStart.tmpParams.position is { } from && elemEnd.tmpParams.position is { } to) thing.Get<EduDraggableMover>()?.Move(from.GetVector3(), to.GetVector3(), delay);
    }

    /// <param name="savedContainer">Number 0 means that it was dropped beside everything.</param>
    public void OnDragEndHandler(EduGameElement? savedContainer)
    {
        OnEndDragReaction.Send();
        if (savedContainer is not { tmpParams: { index: not 0 } saved }) return;
        if (board.GetGameElementByElementId(saved.index) is not { } target)
        {
            Log.Error($"EduDragToCountController cant find GameElement by index {saved.index}");
            return;
        }
        // The last step of its glide would undo the answer.
        if (currentElem is not null && board.GameElementsInverted.TryGetValue(currentElem, out var thing))
        {
            thing.StopMotion();
            thing.Get<EduDraggableMover>()?.StopMove();
        }
        if (saved.action == EduGameElementAction.WrongReaction) layout!.WrongReaction(target, currentElem, null);
        if (saved.action != EduGameElementAction.RightReaction || currentElem is null) return;
        target.tmpParams.ElemsInside.Add(currentElem.view?.contentId ?? "");
        layout!.RightReaction(target, currentElem, null);
    }

    public void UpdateRoundProgress(int progress) => OnUpdateRoundProgress.Send(progress);

    /// <summary>The picture stays, so that one can look at it.</summary>
    public override void ExitGame() => Log.Info("EduDragToCountController: Game end");
}
