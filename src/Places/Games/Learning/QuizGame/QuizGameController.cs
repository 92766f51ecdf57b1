using Game.Audio;
using Game.Play.Kit;
using Places.Games.Learning.Shared;

namespace Places.Games.Learning.QuizGame;

/// <summary>
/// The rules: the teacher names a letter or a digit, and the child taps its card. One answer for each round; only when a picture is sought, the child may try until
/// it is found. The other files say what lies in a row and how the task is said.
/// </summary>
public sealed partial class QuizGameController : GameBaseController
{
    static readonly Color Right = Color.Of("#9BE27A"), Wrong = Color.Of("#FF9F94");

    readonly QuizGameOutputParameters outputParameters = new();
    QuizGameModeEnum mode = QuizGameModeEnum.NumbersAndLetters;
    int rightCount, wrongCount;
    float levelTime, timeFromGameStart;
    bool gameIsActive;

    /// <summary>The child may try until he has found it. Otherwise a wrong answer ends the round.</summary>
    public bool repeatTask { get; private set; }
    public int cardsCount { get; set; } = 3;
    public int levelsCount { get; set; } = 10;
    public Template? RightChoiceEffect { get; set; }
    public Template? WrongChoiceEffect { get; set; }
    /// <summary>The cards show what is on them, and turn away again.</summary>
    public Sound? CardsOpenSound { get; set; }
    public Sound? CardsCloseSound { get; set; }

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        base.InitData(gameData);
        mode = gameData.OneOf("gameMode", mode);
        cardsCount = gameData.Within("cardsCount", cardsCount, 2, 4);
        levelsCount = gameData.Within("levelsCount", levelsCount, 1, GetAvailiableUnitsList().Count);
        outputParameters.rounds = new QuizGameRoundOutputParameters[levelsCount];
        repeatTask = mode == QuizGameModeEnum.LettersPictures;
    }

    public override void Init()
    {
        base.Init();
        CreateCards();
        SendCommand(repeatTask ? CharacterGameCommand.StartGame2 : CharacterGameCommand.StartGame);
    }

    public void OnVideoButton() => SendCommand(CharacterGameCommand.FinishGame);

    public override bool ShowsLetters => true;
    protected override bool ChildCanAct => gameIsActive;
    public override Deed Wanted => gameIsActive ? Deed.Tap(RightCard.Object) : default;

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case CharacterGameCommand.StartGame or CharacterGameCommand.StartGame2:
                SayTask();
                Turn(open: false, CardsOpenSound);
                return true;
            case CharacterGameCommand.SayTask or CharacterGameCommand.SayTask2:
                (gameIsActive, helpTimer) = (true, helpTimerMax);
                return false;
            case CharacterGameCommand.WrongReaction when repeatTask:
                SayTask();
                return true;
            case CharacterGameCommand.FinishGame or CharacterGameCommand.Complete2:
                ExitBlock(true);
                return true;
            default: return false;
        }
    }

    void OnCardInteract(InputType type, InteractableObject target)
    {
        if (type == InputType.Click && gameIsActive) OpenCard(target.Object.Get<MemoGameCard>()!);
    }

    void OpenCard(MemoGameCard card)
    {
        gameIsActive = false;
        var right = card.index == 1;
        if (outputParameters.rounds[currentRound] is { } round) (round.success, round.time) = (right, (int)levelTime);
        card.Sprite.Tint = Color.White;
        PlayEffect(right ? RightChoiceEffect : WrongChoiceEffect, card.EffectPlace!);
        PlaySoundOneShot(Media.Find<Sound>(right ? Sounds.Right : Sounds.Wrong));
        if (right)
        {
            rightCount++;
            SendCommand(CharacterGameCommand.RightReaction, Word, repeatTask ? LineOf(card) : null);
            Reveal();
            return;
        }
        card.Shake();
        SendCommand(CharacterGameCommand.WrongReaction);
        if (repeatTask) return;
        card.SetColor(Wrong);
        After(2, () =>
        {
            wrongCount++;
            Reveal();
        });
    }

    /// <summary>The right card dances for three seconds while the others turn away. Then come the next ones.</summary>
    void Reveal()
    {
        RightCard.Sprite.Tint = Color.White;
        RightCard.Jump();
        RightCard.SetColor(Right);
        Turn(open: true, CardsCloseSound);
        After(3, () => PlaySoundOneShot(CardsCloseSound));
        After(4, NextRound);
    }

    void Turn(bool open, Sound? sound)
    {
        foreach (var card in cards) card.IsOpen = open;
        PlaySoundOneShot(sound);
    }

    void NextRound()
    {
        levelTime = 0;
        if (++currentRound >= levelsList.Count)
        {
            GameComplete();
            return;
        }
        FillCards();
        Turn(open: false, CardsOpenSound);
        SayTask();
    }

    void GameComplete()
    {
        FireInterruptBreak();
        if (rightCount > 0) PlayEndGameEffect();
        SendCommand(rightCount > 0 ? CharacterGameCommand.FinishGame : CharacterGameCommand.Complete2);
    }

    public override void OnFrame()
    {
        levelTime += PlayDelta;
        outputParameters.time = timeFromGameStart += PlayDelta;
        if (gameIsActive && (helpTimer -= Clock.Delta) <= 0) Help();
    }

    public override GameOutputParametersBase GetOutputParameters() => outputParameters;
    public override void RefreshOutputData(bool success) => (outputParameters.userRightCount, outputParameters.userWrongCount) = (rightCount, wrongCount);

    protected override void ExitBlock(bool success)
    {
        RefreshOutputData(success);
        base.ExitBlock(success);
    }

    /// <summary>One right answer is enough for three stars.</summary>
    public override int CountCurrentStars() => wrongCount > 0 && rightCount == 0 ? 1 : 3;
}
