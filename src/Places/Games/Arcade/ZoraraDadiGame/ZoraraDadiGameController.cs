using Game.Core.Data;
using Places.Games.Arcade.ZoraraDadiGame.Climbers;
using Places.Games.Arcade.ZoraraDadiGame.Column;

namespace Places.Games.Arcade.ZoraraDadiGame;

public enum ZoraraDadiGameIntroMode { Full, Short }

/// <summary>Default has three pieces of way between beginning and end, Scenario two easy ones and an end for who doesn't get on, SuperShort none.</summary>
public enum ZoraraDadiGameMode { Default, Scenario, SuperShort }

/// <summary>
/// The rules: the child's friend climbs to the top platform, or catches the one who hops ahead. Who falls begins again a little lower. The other files build the way
/// and tell what happens after a fall.
/// </summary>
public sealed partial class ZoraraDadiGameController : GameBaseController
{
    /// <summary>What the two friends say in the end, on the blackboard.</summary>
    public const string Ending = "ending", Ending2 = "ending2";

    /// <summary>The stars play the beanstalk's tune, a note each.</summary>
    static readonly string[] Melody =
    [
        Sounds.Star_3, Sounds.Star_4, Sounds.Star_5, Sounds.Star_6, Sounds.Star_5, Sounds.Star_4, Sounds.Star_3, Sounds.Star_2,
        Sounds.Star_3, Sounds.Star_4, Sounds.Star_5, Sounds.Star_6, Sounds.Star_7, Sounds.Star_8, Sounds.Star_6
    ];

    const float timeWithNoProgressMax = 40, timeWithNoActionsMax = 8, HintSeconds = 3;
    /// <summary>Up to here a usual jump reaches safely, and so far up it should lead. A leaf is so wide to each side, and so far from its middle one still lands well.</summary>
    const float JumpHeight = 1.4f, LeastStep = 0.3f, HalfLeaf = 0.9f, Inside = 0.3f, Perseverance = 7;

    readonly ZoraraDadiGameOutputParameters outputParameters = new();
    int startDifficulty, endDifficulty = 4;
    ZoraraDadiGameIntroMode introMode;
    ZoraraDadiGameMode gameMode;
    ZoraraDadiPigs pigs = ZoraraDadiPigs.Pigs;

    bool introActive = true, gameActive;
    float gameTime, progress, savedProgress, maxReachedProgress, timeWithNoProgress, characterZeroZ;
    int lastPlatformIndex, highestIndex;
    double risen;
    ZoraraDadiGamePlatform? lastPlatform, next;
    ActionZoraraDadiPlay? playerAction;

    public CharacterBehaviorController Character { get; set; } = null!;
    public ZoraraDadiGameBotController SecondCharacter { get; set; } = null!;
    public ZoraraDadiGameCameraPositionSetter Camera { get; set; } = null!;
    public SceneObject LeftBorder { get; set; } = null!;
    public SceneObject RightBorder { get; set; } = null!;
    public SceneObject BottomBorder { get; set; } = null!;
    public SceneObject TopBorder { get; set; } = null!;
    public ZoraraDadiControlType ControlType { get; set; }
    /// <summary>What the child's friend says when he falls.</summary>
    public IReadOnlyList<string> FallReplics { get; set; } = [];

    CharacterAnimationController Player => Character.Object.Get<CharacterAnimationController>()!;
    CharacterAnimationController Bot => SecondCharacter.Object.Get<CharacterAnimationController>()!;

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        if (gameData is null) return;
        startDifficulty = gameData.Within("startDifficulty", startDifficulty, 0, Difficulties.Count - 1);
        endDifficulty = gameData.Within("endDifficulty", endDifficulty, 0, Difficulties.Count - 1);
        (introMode, gameMode, pigs) = (gameData.OneOf("introMode", introMode), gameData.OneOf("gameMode", gameMode), gameData.OneOf("pigs", pigs));
    }

    public override void Init()
    {
        base.Init();
        foreach (var climber in new[] { Player, Bot }) climber.BeTouchable(false);
        characterZeroZ = Character.Object.Position.Z;
        BuildColumn();
        SecondCharacter.Object.Position = CreatedPlatforms[4].SpawnPlace.Position;
        Silence.After(timeWithNoActionsMax, ShowHint);
        SendCommand(introMode == ZoraraDadiGameIntroMode.Short ? CharacterGameCommand.StartGame2 : CharacterGameCommand.StartGame);
    }

    public override GameOutputParametersBase GetOutputParameters() => outputParameters;

    public override int CountCurrentStars() => ((float)outputParameters.falls / (outputParameters.collectedPrizes + 1)) switch
    {
        >= 4 => 1,
        3 => 2,
        _ => 3
    };

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case CharacterGameCommand.StartGame or CharacterGameCommand.StartGame2:
                StartGame();
                return false;
            case CharacterGameCommand.Complete:
                ExitBlock(true);
                return true;
            default: return false;
        }
    }

    void StartGame()
    {
        if (!introActive || fallDownEnd) return;
        introActive = false;
        HideHand();
        Climb();
        SecondCharacter.Init();
        var player = Character.Object.Get<ZoraraDadiGameCharacter>()!;
        player.OnCollideWithSecondCharacter -= OnTouchSecondCharacter;
        player.OnCollideWithSecondCharacter += OnTouchSecondCharacter;
        gameActive = true;
    }

    void Climb() => playerAction = new(Player, ControlType, StartPlatform, LeftBorder, RightBorder, BottomBorder, OnCharacterFallDown, OnTouchPlatform, FallReplics);

    public override void OnFrame()
    {
        gameTime += PlayDelta;
        (outputParameters.time, outputParameters.passedPercent) = ((int)gameTime, GetProgress());
        if (gameMode == ZoraraDadiGameMode.Scenario && !IsOver) HelpToTheEnd();
        if (gameActive && Hands.Held) ChildActed();
    }

    bool IsOver => fallDownEnd || !gameActive && !introActive;

    /// <summary>Who hasn't got any higher for a long time is at the end all the same.</summary>
    void HelpToTheEnd()
    {
        if (progress > maxReachedProgress) (maxReachedProgress, timeWithNoProgress) = (progress, 0);
        else if ((timeWithNoProgress += Clock.Delta) >= timeWithNoProgressMax)
        {
            timeWithNoProgress = 0;
            if (SecondCharacter.GetLastTouchPlatform() is { finish: true } top) playerAction?.Finish(top);
            else
            {
                BringBotNear();
                OnTouchSecondCharacter();
            }
        }
    }

    void BringBotNear() => SecondCharacter.Object.Position = SecondCharacter.Object.Position with { Z = Character.Object.Position.Z };

    public void OnTouchPlatform(ZoraraDadiGamePlatform platform, bool complete)
    {
        if (platform.index > highestIndex) (highestIndex, risen) = (platform.index, Clock.Now);
        (lastPlatform, lastPlatformIndex) = (platform, platform.index);
        progress = platform.Object.Position.Y - StartPlatform.Object.Position.Y;
        if (!complete) return;
        BringBotNear();
        StopBodies();
        Finish();
    }

    void StopBodies()
    {
        foreach (var climber in new[] { Player, Bot }) climber.Object.Get<FlatBody>()!.Simulated = false;
    }

    void Finish()
    {
        gameActive = false;
        PlayEndGameEffect();
        PlaySoundOneShot(Media.Find<Sound>(Sounds.Win));
        SetValue(Ending, fallDownEnd ? Voices.Beanstalk_caught : Voices.Beanstalk_top);
        SetValue(Ending2, fallDownEnd ? Voices.Beanstalk_caught2 : Voices.Beanstalk_top2);
        SendCommand(CharacterGameCommand.Complete);
    }

    public void CollectPrize(ZoraraDadiGamePrize prize)
    {
        PlaySoundOneShot(Media.Find<Sound>(Melody[outputParameters.collectedPrizes % Melody.Length]));
        outputParameters.collectedPrizes++;
    }

    /// <summary>How much of the way he has climbed, 0 to 1.</summary>
    public float GetProgress()
    {
        if (fallDownEnd) return savedProgress;
        if (CreatedPlatforms.Count < 2) return 0;
        return savedProgress = progress / (CreatedPlatforms[^1].Object.Position.Y - CreatedPlatforms[0].Object.Position.Y);
    }

    public float GetMaxHeight() => CreatedPlatforms.Count < 2 ? 100 : CreatedPlatforms[^1].Object.Position.Y;

    // ---- help ----

    protected override bool ChildCanAct => gameActive && !fallDownEnd;

    /// <summary>
    /// The platform to which he should go: the nearest one that his next jump reaches. He keeps to it until he has got there or has fallen too low. Who falls sees
    /// coming where he will land.
    /// </summary>
    ZoraraDadiGamePlatform? FindNext()
    {
        var him = Character.Object.Position;
        var landing = Character.Object.Get<FlatBody>()!.Velocity.Y > 0 ? null
            : CreatedPlatforms.FindLast(platform => platform.Alive() is not null && platform.Object.Position.Y < him.Y && MathF.Abs(platform.Object.Position.X - him.X) < HalfLeaf);
        if ((landing ?? CreatedPlatforms[lastPlatformIndex].Alive()) is not { } here) return null;
        if (next.Alive() is { } wanted && wanted.index > here.index && Reaches(wanted)) return wanted;
        return next = CreatedPlatforms.Where(platform => platform.Alive() is { badPlatform: false } && Reaches(platform)).MinBy(platform => MathF.Abs(platform.Object.Position.X - here.Object.Position.X)) ?? here;

        bool Reaches(ZoraraDadiGamePlatform platform) =>
            platform.Object.Position.Y - here.Object.Position.Y is var step && step > LeastStep && step < JumpHeight * here.force * here.force;
    }

    /// <summary>The finger rests on the glass, and he goes as far to the side as it does. Who doesn't get on lifts it after a while and begins anew.</summary>
    public override Deed Wanted
    {
        get
        {
            if ((Clock.Now - risen) % Perseverance > Perseverance - 1.2f) return default;
            if (!gameActive || playerAction is not { playState: ActionZoraraDadiPlay.ZoraraDadiState.Play } action || FindNext() is not { } leaf) return default;
            var him = Character.Object.Position;
            var over = Math.Clamp(him.X, leaf.Object.Position.X - Inside, leaf.Object.Position.X + Inside);
            var x = action.IsHeld ? over - action.FromFinger : him.X;
            return Deed.Rest(Engine.Drawing.Camera.Main!.ToScreen(him with { X = x }) with { Y = Screen.Height * 0.25f, Z = 0 });
        }
    }

    void ShowHint()
    {
        if (FindNext() is not { } leaf) return;
        ShowHand(Character.Object, leaf.Object);
        SendCommand(CharacterGameCommand.SayHelp);
        After(HintSeconds, HideHand);
    }
}
