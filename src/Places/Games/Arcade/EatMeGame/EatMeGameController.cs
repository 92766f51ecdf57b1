using Game.Characters.Faces;
using Game.Ui.Numbers;

namespace Places.Games.Arcade.EatMeGame;

public enum EatMeGameIntroMode { Full, Short }

/// <summary>The rules: what peeps out where and for how long, what a tap means, and that it gets faster until the time is over.</summary>
public sealed class EatMeGameController : GameBaseController
{
    /// <summary>What Vavo says to the thing that was tapped, on the blackboard.</summary>
    public const string Word = "word";

    /// <summary>Seconds from the moment a thing turns back until its place is free.</summary>
    const float Hiding = 0.5f;
    const int SureFood = 3;

    readonly EatMeGameOutputParameters outputParameters = new();
    readonly List<EatMeGameTarget> shown = [];
    EatMeGameTarget? hinted;
    EatMeGameIntroMode introMode;
    EatMeGameDifficultySettings difficultySettings = null!;
    int startDifficulty, endDifficulty = 5, starScore1 = 10, starScore2 = 20, starScore3 = 30;
    int appeared, score, lastAppearSound, lastCorrectSound;
    float timeoutMax = 60, timeout, gameTime, timeToNextObjectAppear;
    bool gameActive;

    /// <summary>From easy to hard.</summary>
    public List<EatMeGameDifficultySettings> DifficultySettings { get; set; } = EatMeGameDifficultySettings.Rows;
    public List<EatMePlace> AppearPlacesList { get; set; } = [];
    public IReadOnlyList<Template> Targets { get; set; } = [];
    public NumberImage? ScoreNumberImage { get; set; }
    public NumberImageTimer? TimerImage { get; set; }
    public List<string> AppearSounds { get; set; } = [Sounds.Pop_1, Sounds.Pop_3, Sounds.Pop_5, Sounds.Rustle];
    public List<string> CorrectSounds { get; set; } = [Sounds.Star_1, Sounds.Star_3, Sounds.Star_5, Sounds.Star_6, Sounds.Star_8];
    public Template? CorrectEffect { get; set; }
    /// <summary>The mouth of the friend who eats.</summary>
    public HungryMouth? Mouth { get; set; }
    /// <summary>Score and clock.</summary>
    public SceneObject? Canvas { get; set; }

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        base.InitData(gameData);
        var last = DifficultySettings.Count - 1;
        startDifficulty = gameData.Within("startDifficulty", startDifficulty, 0, last);
        endDifficulty = gameData.Within("endDifficulty", endDifficulty, 0, last);
        timeoutMax = gameData.Within("timeout", timeoutMax, 5, 600);
        introMode = gameData.OneOf("introMode", introMode);
        (starScore1, starScore2, starScore3) = (gameData.Within("starScore1", starScore1, 0, 999), gameData.Within("starScore2", starScore2, 0, 999), gameData.Within("starScore3", starScore3, 0, 999));
        (outputParameters.startDifficulty, outputParameters.endDifficulty, outputParameters.timeout) = (startDifficulty, endDifficulty, timeoutMax);
    }

    public override void Init()
    {
        base.Init();
        timeout = timeoutMax;
        ShowNumbers();
        Silence.After(7, ShowFood).After(9, ShowFood);
        SendCommand(introMode == EatMeGameIntroMode.Short ? CharacterGameCommand.StartGame2 : CharacterGameCommand.StartGame);
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case CharacterGameCommand.StartGame or CharacterGameCommand.StartGame2:
                gameActive = true;
                return true;
            case CharacterGameCommand.Complete:
                Canvas.Alive()?.Active = false;
                ExitBlock(true);
                return true;
            default: return false;
        }
    }

    public override GameOutputParametersBase GetOutputParameters() => outputParameters;
    public override int CountCurrentStars() => Stars.ByPoints(score, starScore1, starScore2, starScore3);
    protected override bool ChildCanAct => gameActive;
    public override Deed Wanted => gameActive && shown.Find(thing => thing.GetCategory() == EatMeGameCategory.Food) is { } food ? Deed.Tap(food.Object) : default;

    public override void OnFrame()
    {
        if (!gameActive) return;
        gameTime += PlayDelta;
        outputParameters.time = (int)gameTime;
        timeout -= Clock.Delta;
        var difficulty = Calc.Lerp(startDifficulty, endDifficulty, Calc.Clamp01(1 - timeout / timeoutMax));
        difficultySettings = DifficultySettings[Math.Min((int)MathF.Round(difficulty), DifficultySettings.Count - 1)];
        if ((timeToNextObjectAppear -= Clock.Delta) < 0) AppearNextObject();
        if (timeout <= 0)
        {
            gameActive = false;
            PlaySoundOneShot(Media.Find<Sound>(Sounds.Win));
            PlayEndGameEffect();
            SendCommand(CharacterGameCommand.Complete, Word, Mouth is { Full: false } ? Voices.EatMe_still : Voices.EatMe_full);
            return;
        }
        ShowNumbers();
    }

    void ShowNumbers()
    {
        ScoreNumberImage?.SetProgress(score);
        TimerImage?.SetTimeLeft((int)timeout);
    }

    public void AppearNextObject()
    {
        var now = difficultySettings;
        timeToNextObjectAppear = World.Luck.Float(now.ObjectAppearDelayMin, now.ObjectAppearDelayMax);
        for (var left = World.Luck.Int(now.ObjectsAppearAtOnceCountMin, now.ObjectsAppearAtOnceCountMax + 1); left > 0; left--)
        {
            if (AppearPlacesList.FindAll(place => !place.busy) is not { Count: > 0 } free) break;
            StartRoutine(Appear(World.Luck.Of(free), now));
        }
        PlaySoundOneShot(Media.Find<Sound>(AppearSounds[lastAppearSound = (lastAppearSound + 1) % AppearSounds.Count]));
    }

    /// <summary>The first things are always food, so that the child's first try succeeds.</summary>
    Template GenerateTarget(float correct)
    {
        var food = appeared++ < SureFood || World.Luck.Float() <= correct;
        return World.Luck.Of(Targets.Where(t => Things.IsFood(t) == food && !shown.Exists(s => s.Object.Name == t.Name)).DefaultIfEmpty(Targets[0]).ToList());
    }

    /// <summary>A thing slides out, stays for a moment and slides back.</summary>
    IEnumerator<Wait> Appear(EatMePlace place, EatMeGameDifficultySettings now)
    {
        place.busy = true;
        var thing = GenerateTarget(now.CorrectObjectsPercent).Create(place.from).Get<EatMeGameTarget>()!;
        shown.Add(thing);
        thing.Place(place);
        thing.Object.Get<InteractableObject>()!.OnInteractableInput += OnTargetInteract;
        var speed = World.Luck.Float(now.ObjectsMoveSpeedMin, now.ObjectsMoveSpeedMax) * EatMeGameDifficultySettings.MoveSpeedMultiplier;
        thing.Move(place.to, speed);
        Mouth?.Notice(thing.Object);
        // A hand taps the very first one, so that nobody has to understand the words.
        if (appeared == 1) ShowHandAt(thing);
        yield return Wait.Seconds(World.Luck.Float(now.ObjectsStayTimeMin, now.ObjectsStayTimeMax));
        if (thing.Alive() is not null) thing.Move(place.from, speed);
        yield return Wait.Seconds(MathF.Max(Hiding, 1 / speed));
        place.busy = false;
        Leave(thing);
        thing.Alive()?.Object.Destroy();
    }

    void Leave(EatMeGameTarget thing)
    {
        shown.Remove(thing);
        if (hinted == thing) HideHand();
        if (thing.Alive() is not null) thing.Object.Get<InteractableObject>()!.OnInteractableInput -= OnTargetInteract;
    }

    void OnTargetInteract(InputType type, InteractableObject target)
    {
        if (type != InputType.MouseDown || !gameActive || target.Object.Get<EatMeGameTarget>() is not { } thing) return;
        Leave(thing);
        if (thing.GetCategory() == EatMeGameCategory.Food) Correct(thing);
        else Wrong(thing);
    }

    void Correct(EatMeGameTarget thing)
    {
        score++;
        outputParameters.userRightCount++;
        SendCommand(CharacterGameCommand.RightReaction, Word, thing.Line);
        PlaySoundOneShot(Media.Find<Sound>(CorrectSounds[lastCorrectSound = (lastCorrectSound + 1) % CorrectSounds.Count]));
        PlayEffect(CorrectEffect, thing.Object);
        Mouth?.Catch(thing.Object);
    }

    void Wrong(EatMeGameTarget thing)
    {
        SendCommand(CharacterGameCommand.WrongReaction, Word, thing.Line);
        score = Math.Max(score - 1, 0);
        outputParameters.userWrongCount++;
        PlaySoundOneShot(Media.Find<Sound>(Sounds.Wrong));
        thing.Object.Get<BumpEffect>()?.Bump();
    }

    /// <summary>The hand taps something that can be eaten. When there is nothing, he only says so.</summary>
    void ShowFood()
    {
        if (shown.FindLast(thing => thing.GetCategory() == EatMeGameCategory.Food) is { } food) ShowHandAt(food);
        SendCommand(CharacterGameCommand.LongPauseHint);
    }

    void ShowHandAt(EatMeGameTarget thing)
    {
        hinted = thing;
        ShowHand(thing.Spot);
    }
}
