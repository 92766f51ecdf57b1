using Game.Animation.Parametric;
using Game.Input.Dragging;

namespace Places.Games.Learning.ShapesGame;

/// <summary>
/// The rules: each thing belongs to the target of its shape. When none is left the game is won. The other file says which things there are.
/// </summary>
public sealed partial class ShapesGameController : GameBaseController
{
    /// <summary>The names on the blackboard: two lines, and the shape of which they speak.</summary>
    public const string Line = "replicId", Line2 = "replicId2", ShapeIndex = "shapeIndex";
    /// <summary>From this mistake on the game helps after each one.</summary>
    const int ManyMistakes = 5;

    readonly ShapesGameOutputParameters outputParameters = new();
    readonly ShapesGameRoundOutputParameters round = new();
    readonly List<DraggableObject> dragged = [];
    ShapesGameShape hintShape;
    DraggableObject? lastTouched;
    DragTarget? lastWrongTarget;
    int wrongCount, silences;
    bool introComplete, started, ended, handShown;
    float playTime;

    /// <summary>What the host says, in the order of <see cref="Told"/>.</summary>
    public static IReadOnlyList<string> ReplicsIds { get; } =
    [
        Voices.Game_Shapes_Zimble_eto_ne_krugloe, Voices.Game_Shapes_Zimble_eto_ne_treugol, Voices.Game_Shapes_Zimble_eto_ne_pryamougo,
        Voices.Game_Shapes_Zimble_krugloe_vidish_, Voices.Game_Shapes_Zimble_s_kruzhochkom_k_k,
        Voices.Game_Shapes_Zimble_treugolnoe_vid, Voices.Game_Shapes_Zimble_s_treugolnikom,
        Voices.Game_Shapes_Zimble_pryamougolnoe_v, Voices.Game_Shapes_Zimble_s_pryamougolnik,
        Voices.Game_Shapes_Zimble_smotri_kruglye_, Voices.Game_Shapes_Zimble_smotri_treugol, Voices.Game_Shapes_Zimble_smotri_pryamougo
    ];

    /// <summary>Round, triangular, rectangular: mistakes are explained in this order.</summary>
    public List<DragTarget> dragTargets { get; set; } = [];
    public float timeFromLastActionToHint { get; set; } = 10;
    /// <summary>Seconds after which a game could be lost. They are kept, but the hatches wait as long as the child likes.</summary>
    public float timeFromLastActionToGameOver { get; private set; } = 60;
    public float timeFromGameStartToGameOver { get; private set; } = 300;
    public Sound? wrongItem { get; set; }
    public Sound? correctItem { get; set; }
    public Sound? positiveAction { get; set; }
    public Sound? gameStart { get; set; }

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        base.InitData(gameData);
        timeFromLastActionToHint = gameData.Within("timeFromLastActionToHint", timeFromLastActionToHint, 3, 600);
        timeFromLastActionToGameOver = gameData.Within("timeFromLastActionToGameOver", timeFromLastActionToGameOver, 1, 3600);
        timeFromGameStartToGameOver = gameData.Within("timeFromGameStartToGameOver", timeFromGameStartToGameOver, 1, 3600);
    }

    public override void Init()
    {
        base.Init();
        CreateObjects();
        started = true;
        Silence.After(timeFromLastActionToHint, GiveHint);
        PlaySoundOneShot(gameStart);
        round.shapes = [.. objects.Select((_, i) => new ShapesGameShapeOutputParameters { id = i })];
        outputParameters.rounds = [round];
        SendCommand(CharacterGameCommand.StartGame);
    }

    protected override bool ChildCanAct => started && introComplete && dragged.Count == 0;

    public override Deed Wanted => ChildCanAct && (objects.Find(thing => thing == lastTouched) ?? objects.FirstOrDefault()) is { } next
        ? Deed.Drag(next.Object, TargetOf(next.objectType).Object) : default;

    DragTarget TargetOf(ShapesGameShape shape) => dragTargets.Find(target => target.objectType == shape)!;

    ShapesGameShapeOutputParameters RecordOf(DraggableObject thing) => round.shapes[thing.index];

    void OnStartDrag(IDraggableObject taken)
    {
        var thing = (DraggableObject)taken;
        dragged.Add(lastTouched = thing);
        introComplete = true;
        ChildActed();
        // Who has only followed the hand sees it again at the next silence.
        if (!handShown) silences = 0;
        handShown = false;
        RecordOf(thing).clicks++;
        Raise(thing, 100);
        LookAt(thing.Object);
    }

    void OnObjectDropped(IDraggableObject dropped)
    {
        var thing = (DraggableObject)dropped;
        dragged.Remove(thing);
        Raise(thing, -100);
        LookAt(null);
        ChildActed();
        if (TargetBelow(thing) is not { } target) thing.GoBack(true, null);
        else if (target.objectType == thing.objectType) Right(thing, target);
        else Wrong(thing, target);
    }

    /// <summary>What the child holds covers everything else.</summary>
    static void Raise(DraggableObject thing, int by)
    {
        foreach (var visual in thing.Object.AllBelow<Visual>(sleeping: true)) visual.Order += by;
    }

    void LookAt(SceneObject? thing)
    {
        if (Host.Alive()?.Object.Get<CharacterAnimationController>() is { } body) _ = new ActionLookAt(body, thing);
    }

    void Right(DraggableObject thing, DragTarget target)
    {
        RecordOf(thing).userRightCount++;
        round.userRightCount++;
        objects.Remove(thing);
        thing.Activate(false);
        target.Object.Get<HungryHatch>()?.Swallow(thing.Object);
        PlaySoundOneShot(correctItem);
        SendCommand(CharacterGameCommand.RightReaction);
        After(1.2f, EndWhenDone);
    }

    void Wrong(DraggableObject thing, DragTarget target)
    {
        RecordOf(thing).userWrongCount++;
        wrongCount++;
        lastWrongTarget = target;
        target.Object.Get<HungryHatch>()?.Refuse();
        thing.GoBack(true, null);
        PlaySoundOneShot(wrongItem);
        SendCommand(CharacterGameCommand.WrongReaction, Line, ReplicsIds[dragTargets.IndexOf(target)]);
    }

    void EndWhenDone()
    {
        if (ended || objects.Count > 0) return;
        ended = true;
        GameOverGood();
    }

    public void GameOverGood()
    {
        Stop();
        FireInterruptBreak();
        PlaySoundOneShot(positiveAction);
        SendCommand(CharacterGameCommand.Complete);
        PlayEndGameEffect();
    }

    /// <summary>Ends the game before all is eaten. No rule does that, but a script may.</summary>
    public void GameOverBad()
    {
        Stop();
        SendCommand(CharacterGameCommand.Timeout);
    }

    void Stop()
    {
        started = false;
        foreach (var target in dragTargets) target.Object.GetBelow<BumpEffect>()?.Bump();
    }

    public void ResetActionTimers() => ChildActed();

    public override void OnFrame()
    {
        foreach (var target in dragTargets) target.Object.Get<HungryHatch>()?.Watch(dragged.Count > 0 ? dragged[^1].Object : null);
        if (!ChildCanAct) return;
        playTime += PlayDelta;
        outputParameters.time = round.time = (int)playTime;
    }

    // ---- hints ----

    void GiveHint()
    {
        // He still speaks of the last shape, and of no other one until he is done.
        if (currentCommand == nameof(CharacterGameCommand.LongPause)) return;
        // Only shapes of which something is left.
        hintShape = World.Luck.Of([.. objects.Select(thing => thing.objectType).Distinct()]);
        SetValue(ShapeIndex, (int)hintShape);
        SetValue(Line2, Told(hintShape, 4, 2));
        SendCommand(CharacterGameCommand.LongPause, Line, Told(hintShape, 3, 2));
        if (handShown = silences++ > 0) ShowHand(objects.First(thing => thing.objectType == hintShape).Object, TargetOf(hintShape).Object);
    }

    /// <summary>The line for a shape: there are so many lines from one shape to the next.</summary>
    static string Told(ShapesGameShape shape, int first, int step) => ReplicsIds[first + ((int)shape - 1) * step];

    void Shake()
    {
        foreach (var thing in objects) if (thing.objectType == hintShape) thing.Object.GetBelow<ParametricAnimationFloating>()?.Shake();
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case CharacterGameCommand.StartGame:
                introComplete = true;
                SendCommand(CharacterGameCommand.StartGameLate);
                return true;
            case CharacterGameCommand.WrongReaction when wrongCount >= ManyMistakes && lastWrongTarget is not null:
                hintShape = lastWrongTarget.objectType;
                SetValue(ShapeIndex, (int)hintShape);
                SendCommand(CharacterGameCommand.ManyWrongReactions, Line, Told(hintShape, 9, 1));
                return true;
            case CharacterGameCommand.LongPause:
                Silence.Wait();
                if (World.Luck.Float() <= 0.5f) return false;
                SendCommand(CharacterGameCommand.LongPauseHint, Line, Told(hintShape, 9, 1));
                return true;
            case CharacterGameCommand.LongPauseHint or CharacterGameCommand.ManyWrongReactions:
                Silence.Wait();
                Shake();
                return false;
            case CharacterGameCommand.Complete or CharacterGameCommand.Timeout:
                ExitBlock(command == CharacterGameCommand.Complete);
                return true;
            default: return false;
        }
    }

    // ---- the record ----

    public override GameOutputParametersBase GetOutputParameters() => outputParameters;
    public override void RefreshOutputData(bool success) => round.success = success;

    protected override void ExitBlock(bool success)
    {
        RefreshOutputData(success);
        base.ExitBlock(success);
    }
}
