using Game.Characters.Faces;
using Game.Play.Kit;

namespace Places.Games.Drawing.FacesGame;

/// <summary>
/// Zimble tells a short situation, something appears, and two friends come out of their doors with different faces. The child taps the one who feels like that.
/// </summary>
public sealed partial class FacesGameController : GameBaseController
{
    /// <summary>What the friends' table knows about an answer.</summary>
    public const string UseFirstCharacter = "useFirstCharacter", EmotionMessage1 = "emotionMessage1", EmotionMessage2 = "emotionMessage2";

    const float timeToNextHintMax = 10;

    readonly FacesGameOutputParameters outputParameters = new();
    readonly HashSet<Template> usedObjects = [];
    List<FacesGameUnit> selectFrom = [];
    CharacterBehaviorController rightCharacter = null!;
    FacesGameUnitObjectInfo? currentObjectInfo;
    CharacterCommandFacesGameUnitShow? telling;
    EduFXEffectsControl? globalReactionController;
    int roundsCount = 10;
    bool gameActive, isSpeakingTask, explained;

    public IReadOnlyList<FacesGameUnit> Units { get; set; } = [];
    /// <summary>Two friends. The first one is also the host.</summary>
    public IReadOnlyList<CharacterBehaviorController> Characters { get; set; } = [];
    public IReadOnlyList<CharacterEmotionReplic> FirstCharacterEmotionNames { get; set; } = [];
    public IReadOnlyList<CharacterEmotionReplic> SecondCharacterEmotionNames { get; set; } = [];
    public FacesGameUnit currentUnit { get; private set; } = null!;

    /// <summary>The child was right, and this is what it was about.</summary>
    public Signal<FacesGameEmotionSoundEnum> Guessed { get; set; } = new();
    /// <summary>All rounds are over, and both friends stay outside.</summary>
    public Signal Ended { get; set; } = new();

    bool FirstIsRight => rightCharacter == Characters[0];

    public override GameOutputParametersBase GetOutputParameters() => outputParameters;
    public override int CountCurrentStars() => Stars.ByMistakes(outputParameters.userWrongCount, outputParameters.userRightCount, one: 0.5f, two: 0.4f);
    protected override bool ChildCanAct => gameActive;
    public override Deed Wanted => gameActive ? Deed.Tap(HeadOf(rightCharacter)) : default;

    static SceneObject HeadOf(CharacterBehaviorController friend) => friend.Object.Get<CharacterPivot>()!.Head!;

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        base.InitData(gameData);
        roundsCount = gameData.Within("rounds", roundsCount, 0, 50);
    }

    public override void Init()
    {
        base.Init();
        globalReactionController = Object.Get<EduFXEffectsControl>();
        selectFrom = [.. Units];
        foreach (var friend in Characters) friend.Object.Get<InteractableObject>()!.OnInteractableInput += OnCharacterInput;
        // The hand stays, and every other time he tells it again.
        Silence.After(timeToNextHintMax, Tell).After(timeToNextHintMax, ShowWho).After(timeToNextHintMax * 2, Tell);
        ResetStage();
        NextRound();
    }

    /// <summary>The record knows whole seconds.</summary>
    public override void OnFrame() => outputParameters.time = (int)PlayTime;

    public void NextRound()
    {
        if (roundsCount < 1)
        {
            foreach (var friend in Characters) Feelings.Show(friend, EmotionTypeEnum.None);
            Ended.Send();
            SendCommand(CharacterGameCommand.FinishGame);
            return;
        }
        rightCharacter = World.Luck.Of(Characters);
        StartRoutine(Round());
    }

    /// <summary>Each situation comes once before any comes again, and so do the things.</summary>
    public void ChooseUnit()
    {
        for (var turn = 0; ; turn++)
        {
            if (selectFrom.Count == 0) selectFrom = [.. Units];
            currentUnit = World.Luck.Of(selectFrom);
            selectFrom.Remove(currentUnit);
            FacesGameUnitObjectInfo[] fresh = [.. currentUnit.objects.Where(thing => !usedObjects.Contains(thing.sceneObject))];
            currentObjectInfo = fresh.Length > 0 ? World.Luck.Of(fresh) : null;
            if (currentObjectInfo is not null) usedObjects.Add(currentObjectInfo.sceneObject);
            if (currentObjectInfo is not null || currentUnit.objects.Count == 0) return;
            // After two rounds through all situations no thing is left that wasn't shown.
            if (turn >= Units.Count * 2) usedObjects.Clear();
        }
    }

    void Tell()
    {
        telling?.Cancel();
        telling = new(Characters[0], currentUnit, currentObjectInfo, Characters[1], FirstIsRight, () =>
        {
            telling = null;
            // Told again, it is only silent from now on: the hand comes next.
            if (isSpeakingTask) Silence.Restart();
            else Silence.Wait();
            (isSpeakingTask, gameActive) = (false, true);
            if (!explained) SendCommand(CharacterGameCommand.SayTask);
            explained = true;
        });
    }

    void ShowWho() => ShowHand(HeadOf(rightCharacter));

    void OnCharacterInput(InputType type, InteractableObject target)
    {
        if (type != InputType.MouseDownOnTarget || !gameActive) return;
        var friend = target.Object.Get<CharacterBehaviorController>()!;
        // An answer ends the question, or its end would open this round once more.
        telling?.Cancel();
        telling = null;
        SetValue(UseFirstCharacter, friend == Characters[0]);
        if (friend == rightCharacter) Right(friend);
        else Wrong(friend);
    }

    void Right(CharacterBehaviorController friend)
    {
        gameActive = false;
        roundsCount--;
        outputParameters.userRightCount++;
        var name = (friend == Characters[0] ? FirstCharacterEmotionNames : SecondCharacterEmotionNames).FirstOrDefault(n => n.emotion == currentUnit.RightEmotionSound);
        SetValue(EmotionMessage1, name?.replicId);
        SetValue(EmotionMessage2, name?.emotionReplicId);
        SendCommand(CharacterGameCommand.RightReaction);
        React(friend, ReactionEffectType.Yes);
        PlaySoundOneShot(RightChoiceSound);
        PlaySoundOneShot(ConfettiSound);
        globalReactionController?.PlayGlobalEffect(EduFXEffectType.Confetti);
        Guessed.Send(currentUnit.RightEmotionSound);
    }

    void Wrong(CharacterBehaviorController friend)
    {
        outputParameters.userWrongCount++;
        SendCommand(CharacterGameCommand.WrongReaction);
        React(friend, ReactionEffectType.No);
        PlaySoundOneShot(WrongChoiceSound);
        globalReactionController?.PlayGlobalEffect(EduFXEffectType.RedLight);
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        if (command is CharacterGameCommand.StartGame or CharacterGameCommand.RightReaction) NextRound();
        if (command == CharacterGameCommand.FinishGame) ExitBlock(true);
        return false;
    }
}

public sealed class FacesGameOutputParameters : GameOutputParametersBase
{
    public int userWrongCount { get; set; }
    public int userRightCount { get; set; }
}
