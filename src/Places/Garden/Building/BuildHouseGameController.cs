namespace Places.Garden.Building;

/// <summary>
/// The child builds a house. Its parts lie about, and where the next one belongs, the house glows. The right part becomes a piece of the house, any other one flies back.
/// </summary>
public sealed class BuildHouseGameController : GameBaseController
{
    /// <summary>The number of the part whose turn it is, on the blackboard of the friends.</summary>
    public const string PartNumber = "partNumber";
    const float timeToNextHintMax = 15;

    readonly GameOutputParametersBase record = new();
    int currentBuildingStage;
    BuildHouseGameUnit? currentTargetUnit, draggableTargetUnit;
    SceneObject? draggableTarget;
    ActionBuildingGameDrag? dragAction;
    bool isDragging, gameActive;
    float timeToNextHint;

    public List<BuildHouseGameUnit> HouseParts { get; } = [];
    public BuildHouseGameHouseCollider HouseCollider { get; set; } = null!;
    public Sound? GrabSound { get; set; }

    public override GameOutputParametersBase GetOutputParameters() => record;
    protected override bool ChildCanAct => gameActive;
    public override Deed Wanted => gameActive ? Deed.Drag(currentTargetUnit!.DraggablePart, currentTargetUnit.ReadyPart) : default;

    public override void Init()
    {
        base.Init();
        HouseParts.Sort(static (a, b) => a.index.CompareTo(b.index));
        foreach (var unit in HouseParts)
        {
            unit.ReadyPart.Active = unit.DraggablePart.Active = false;
            unit.ConturePart?.Active = false;
            SetTransparent(unit, false);
        }
        SendCommand(CharacterGameCommand.StartGame);
    }

    /// <summary>The parts pop up one after the other. Their sizes are taken when the friends have finished this row, so it has to last two seconds.</summary>
    public void ShowParts()
    {
        foreach (var unit in HouseParts) After(World.Looks.Float(0, 1), () => Show(unit));
    }

    static void Show(BuildHouseGameUnit unit)
    {
        unit.DraggablePart.Active = true;
        SetTransparent(unit, false);
        unit.DraggablePart.Get<BumpEffect>()?.BumpToScale(unit.DraggablePart.LocalScale);
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case CharacterGameCommand.StartGame:
                StartBuilding();
                SendCommand(CharacterGameCommand.SayHelp);
                return true;
            case CharacterGameCommand.StartGame2:
                StartBuilding();
                return true;
            case CharacterGameCommand.RightReaction:
                SendCommand(CharacterGameCommand.SayHelp, PartNumber, currentBuildingStage);
                return true;
            default:
                return false;
        }
    }

    void StartBuilding()
    {
        gameActive = true;
        foreach (var unit in HouseParts)
        {
            var part = unit.DraggablePart;
            (unit.DraggablePartStartPosition, unit.DraggablePartStartRotation, unit.DraggablePartStartScale) = (part.Position, part.Turn, part.LocalScale);
            if (part.Get<InteractableObject>() is not { } hands) continue;
            hands.OnInteractableInput -= OnTouch;
            hands.OnInteractableInput += OnTouch;
        }
        SetStage(0);
        timeToNextHint = timeToNextHintMax;
    }

    void SetStage(int stage)
    {
        currentBuildingStage = stage;
        // Who errs before Zuri has named the next part hears of that one, not of the last.
        SetValue(PartNumber, stage);
        currentTargetUnit = HouseParts[stage];
        foreach (var unit in HouseParts)
        {
            unit.ConturePart?.Active = unit == currentTargetUnit;
            SetTransparent(unit, false);
        }
    }

    void OnTouch(InputType type, InteractableObject sender)
    {
        if (type == InputType.StartDrag) Grab(sender.Object);
        // A second finger can't take another part meanwhile, so it has nothing to drop.
        if (type == InputType.StopDrag && isDragging && sender.Object == draggableTarget) Drop();
    }

    void Grab(SceneObject part)
    {
        if (isDragging || !gameActive) return;
        (draggableTarget, draggableTargetUnit) = (part, HouseParts.Find(unit => unit.DraggablePart == part)!);
        part.StopMotion();
        dragAction = new(part.Get<ActiveObjectAnimationController>()!, draggableTargetUnit, draggableTargetUnit.Goal, part.Position.Y);
        foreach (var unit in HouseParts) if (unit != draggableTargetUnit) SetTransparent(unit, true);
        ChildActed();
        (isDragging, timeToNextHint) = (true, timeToNextHintMax);
        PlaySoundOneShot(GrabSound);
    }

    void Drop()
    {
        var (part, unit) = (draggableTarget!, draggableTargetUnit!);
        dragAction?.Stop();
        foreach (var each in HouseParts) SetTransparent(each, false);
        (isDragging, timeToNextHint) = (false, timeToNextHintMax);
        var atHouse = HouseCollider.CollidingObjects.Contains(part);
        if (atHouse && unit == currentTargetUnit)
        {
            unit.Effects?.Active = true;
            _ = new ActionBuildingGameReturn(part.Get<ActiveObjectAnimationController>()!, unit.Goal.Position, unit.ReadyPart.Turn, () => Place(unit));
            return;
        }
        _ = new ActionBuildingGameReturn(part.Get<ActiveObjectAnimationController>()!, unit.DraggablePartStartPosition, unit.DraggablePartStartRotation);
        part.ScaleTo(unit.DraggablePartStartScale, 0.3f);
        if (atHouse) Wrong();
    }

    void Place(BuildHouseGameUnit unit)
    {
        unit.ConturePart?.Active = false;
        unit.DraggablePart.Active = false;
        (unit.ReadyPart.Active, unit.ReadyPart.LocalScale) = (true, unit.DraggablePart.LocalScale);
        unit.ReadyPart.Get<BumpEffect>()?.BumpToScale(Vector3.One);
        currentBuildingStage++;
        if (currentBuildingStage < HouseParts.Count)
        {
            SetStage(currentBuildingStage);
            Correct();
            return;
        }
        gameActive = false;
        CancelHint();
        SendCommand(CharacterGameCommand.FinishGame);
    }

    public override void OnFrame()
    {
        if (!gameActive || isDragging || Hint.Way.Count > 0 || (timeToNextHint -= Clock.Delta) > 0) return;
        timeToNextHint = timeToNextHintMax;
        ShowHand(currentTargetUnit!.DraggablePart.Position, currentTargetUnit.ReadyPart.Position);
        SendCommand(CharacterGameCommand.SayHelp, PartNumber, currentBuildingStage);
    }

    // For the graph of the friends.
    public void CancelHint() => HideHand();

    public void Wrong() => SendCommand(CharacterGameCommand.WrongReaction);
    public void Correct() => SendCommand(CharacterGameCommand.RightReaction);
    public void Complete() => SendCommand(CharacterGameCommand.Complete);
    /// <summary>The friends have moved in.</summary>
    public void End() => ExitBlock(true);

    static void SetTransparent(BuildHouseGameUnit unit, bool transparent) => unit.DraggablePart.Get<BuildHouseGameDraggablePart>()?.SetTransparent(transparent);
}
