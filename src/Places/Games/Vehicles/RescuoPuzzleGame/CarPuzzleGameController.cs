using Game.Play.Kit;
using Places.Games.Vehicles.Shared.Saves;

namespace Places.Games.Vehicles.RescuoPuzzleGame;

/// <summary>Two lines that end the game.</summary>
public sealed record FinalClipsIdSetup(string firstClipId, string secondClipId);

/// <summary>
/// The child builds the chosen car. Each round offers the variants of one part; the first one that comes to its place stays there. What was chosen is saved,
/// and the other games show the car like that.
/// </summary>
public sealed partial class CarPuzzleGameController : GameBaseController, IPuzzleGameHintGetter
{
    /// <summary>Names on the friends' blackboard.</summary>
    public const string FirstFinalClip = "firstFinalClipId", SecondFinalClip = "secondFinalClipId";

    /// <summary>Seconds from the last part until the car has left the picture.</summary>
    public const float Farewell = LeavesAfter + BareCar.LeavingTime;
    const float LeavesAfter = 1;

    readonly PuzzleGameOutputParameters outputParameters = new();
    readonly List<int> attachedDetails = [];
    BackButtonService? backButton;
    PuzzleGameHints hintController = null!;
    GameSetup gameSetup = null!;
    BareCar car = null!;
    Animator carAnim = null!;
    IReadOnlyList<SceneObject> containers = [];
    List<SceneObject> items = [];
    Routine? hintRoutine;
    float carScale = 1;
    int carNumber = -1, roundIndex = -1, currentCorrectAnswers, targetCorrectAnswers, reactionCounter;

    public CarPuzzleGame_carsData carsData { get; set; } = null!;
    public EduItemsPanelView itemsPanel { get; set; } = null!;
    /// <summary>The panel, and what lies on it.</summary>
    public PuzzleGame_itemsPanelElemsAnim panelBackAnim { get; set; } = null!;
    public PuzzleGame_itemsPanelElemsAnim panelItemsAnim { get; set; } = null!;
    public SceneObject carParent { get; set; } = null!;
    public SceneObject itemParent { get; set; } = null!;
    public SceneObject dragAnchor { get; set; } = null!;
    public Template? showItemEffect { get; set; }
    /// <summary>Knows "up" and "down".</summary>
    public Animator liftAnim { get; set; } = null!;
    /// <summary>The size of the car on the narrowest screen, 0, to the widest, 1.</summary>
    public Curve carScaleCurve { get; set; } = Curve.Straight(1);
    public Speaker source { get; set; } = null!;
    public Sound? showItemsClip { get; set; }
    public Sound? startDragClip { get; set; }
    public Sound? stopDragClip { get; set; }
    /// <summary>One of these ends the game.</summary>
    public IReadOnlyList<FinalClipsIdSetup> finalClipIds { get; set; } = [];

    /// <summary>A press that is no longer than this is a tap.</summary>
    public float clickTimeBorder { get; set; } = 0.5f;
    /// <summary>How near a part must come to its place.</summary>
    public float assemblyDistance { get; set; } = 1;
    public float hideTime { get; set; } = 0.25f;
    public float showTime { get; set; } = 0.25f;

    PartList Round => gameSetup.partsCollection[roundIndex];
    public override GameOutputParametersBase GetOutputParameters() => outputParameters;

    public override void Init()
    {
        base.Init();
        hintController = Object.Get<PuzzleGameHints>()!;
        carNumber = new SatelliteDataSaver_file().SelectedCar();
        gameSetup = carsData.carSetups[carNumber];
        StartGame();
        Report(StatEvent.StartModule);
        var words = World.Luck.Of(finalClipIds);
        SetValue(FirstFinalClip, words.firstClipId);
        SetValue(SecondFinalClip, words.secondClipId);
        backButton = ServiceLocator.Resolve<BackButtonService>();
        if (backButton is not null) backButton.OnBackBtnClicked += OnClickBackBtnHandler;
    }

    void StartGame()
    {
        SpawnCar();
        if (gameSetup.enableLift) liftAnim.Fire("up");
        itemsPanel.ShowScrollHintPulsing();
        StartRoutine(StartNextRound());
    }

    void SpawnCar()
    {
        carScale = carScaleCurve.At(Calc.InverseLerp(1, 1.71f, ScreenWidthUtility.GetXPosMultiplier()));
        var made = gameSetup.carPref.Create(carParent);
        made.LocalScale = new(carScale);
        (car, carAnim, containers) = (made.Get<BareCar>()!, made.Get<Animator>()!, made.Get<CarConteinerController>()!.Containers);
        foreach (var place in containers) place.Get<Beckoning>()!.Poked = ShowChoice;
    }

    IEnumerator<Wait> StartNextRound()
    {
        var left = items.FindAll(part => Piece(part).CurrentState == PieceState.Idle);
        if (left.Count > 0)
        {
            foreach (var part in left)
            {
                part.Get<InteractableObject>()!.Enabled = false;
                part.Get<EduDraggableMover>()!.StopMove();
                part.Children[0].ScaleTo(0, hideTime).Ease(Ease.BackIn);
            }
            yield return Wait.Seconds(hideTime);
            foreach (var part in left) part.Destroy();
        }
        currentCorrectAnswers = 0;
        roundIndex++;
        foreach (var place in containers) EmptyPlace.Show(place, next: Piece(place).ID == roundIndex);
        InitPanel();
        targetCorrectAnswers = Round.targetCorrectAnswers;
        StopHint();
        StartHint();
        Wish(Round.wish is { } wish ? [wish] : []);
    }

    void InitPanel()
    {
        items = [];
        foreach (var template in Round.parts)
        {
            var part = template.Create(itemParent);
            Piece(part).Init(roundIndex, PieceType.Item);
            var picture = LoosePart.PictureOf(part);
            (picture.MaskUse, picture.Object.LocalScale, picture.Object.LocalPosition) = (MaskUse.Outside, Vector3.Zero, LoosePart.Centred(picture, Round.partPanelScale));
            part.Get<InteractableObject>()!.OnInteractableInput += InputHandler;
            part.Get<InteractableObject>()!.Enabled = false;
            part.Get<EduDraggableMover>()!.Init(dragAnchor, EduDragType.Vertical, Camera.Main, speed: 15);
            items.Add(part);
        }
        itemsPanel.Init(items);
        StartRoutine(ShowItems(items));
    }

    IEnumerator<Wait> ShowItems(List<SceneObject> parts)
    {
        itemsPanel.UpdateGroupElements();
        yield return Wait.Seconds(1);
        source.PlayOnce(showItemsClip);
        foreach (var part in parts)
        {
            part.Children[0].ScaleTo(Round.partPanelScale, showTime).Ease(Ease.BackOut);
            if (showItemEffect?.Create(part) is { } effect)
            {
                effect.Position = part.Position;
                effect.GetBelow<ParticleSource>()?.Play();
            }
            yield return Wait.Seconds(0.1f);
        }
        foreach (var part in parts)
        {
            part.Get<Collider>()!.Enabled = true;
            part.Get<InteractableObject>()!.Enabled = true;
        }
    }

    /// <summary>Called when a part was attached.</summary>
    void InvokeRightReaction()
    {
        if (currentCorrectAnswers != targetCorrectAnswers) return;
        if (roundIndex == gameSetup.partsCollection.Count - 1)
        {
            PlaySoundOneShot(gameSetup.leavingClip);
            panelBackAnim.Hide();
            panelItemsAnim.Hide();
            StopHint();
            hintController.StopHints();
            foreach (var part in items) part.Get<InteractableObject>()!.OnInteractableInput -= InputHandler;
            SendCommand(CharacterGameCommand.Complete);
            After(LeavesAfter, Leave);
            return;
        }
        // One praise in the middle of the work is enough: each part already gets an answer from the car.
        if (++reactionCounter == 2) SendCommand(CharacterGameCommand.RightReaction);
        StartRoutine(StartNextRound());
    }

    void Leave()
    {
        carAnim.Fire("hide");
        if (gameSetup.enableLift) liftAnim.Fire("down");
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        if (command != CharacterGameCommand.Complete) return false;
        Report(StatEvent.EndModule);
        ExitBlock(true);
        return true;
    }

    protected override void ExitBlock(bool success)
    {
        Log.Info("RescuoGame: exit");
        itemsPanel.HideScrollHintPulsing();
        Save();
        base.ExitBlock(success);
    }

    void Save()
    {
        var saver = new SatelliteDataSaver_file();
        var garage = saver.LoadGarage();
        garage.carsData.Find(c => c.carNumber == carNumber)!.detailsIndexes = [.. attachedDetails];
        garage.Choose(carNumber);
        saver.SaveProgress(GarageRecords.Garage, garage);
    }

    public void OnClickBackBtnHandler() => Report(StatEvent.BackButton);
    public override void OnAppFocus(bool focused) => Report(StatEvent.UserLeave, focused, "applicationFocus");
    public override void OnAppPause(bool paused) => Report(StatEvent.UserLeave, paused, "applicationPause");

    void Report(StatEvent happened, bool? status = null, string? eventType = null)
    {
        var report = new Dictionary<string, object?> { ["level_id"] = carNumber, ["moduleName"] = "puzzle" };
        if (status is not null) (report["status"], report["eventType"]) = (status, eventType);
        Statistics.SendEvent(happened, report);
    }

    public override void OnDestroyed()
    {
        if (backButton is not null) backButton.OnBackBtnClicked -= OnClickBackBtnHandler;
        base.OnDestroyed();
    }
}
