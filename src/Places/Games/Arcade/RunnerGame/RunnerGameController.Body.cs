using Game.Audio;
using Game.Effects;
using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.RunnerGame;

// What he does with his body: he runs, changes lanes, takes strawberries and falls.
public sealed partial class RunnerGameController
{
    const string fallReply = "ScrollerFall";
    static readonly string[] BushReplics = [Voices.Runner_bush, Voices.Runner_water, Voices.Runner_nest];

    /// <summary>Degrees behind him at which a row is out of his way.</summary>
    const float PassedBy = -1.5f;

    /// <summary>At every so-and-so-many-th fall he speaks as a bush.</summary>
    const int Jokes = 2;

    bool isRunning, isFalling, waits, tellsWay;
    int falls;
    Vector3 initPos, defaultCharacterPosition;

    CharacterAnimationController animationController => field ??= character.Get<CharacterAnimationController>()!;

    public void Run()
    {
        (isRunning, canBeInterrupted, waits) = (true, true, false);
        if (!isFalling) _ = new ActionRunnerRun(animationController, GetCharacterPosition(currentRoad), strafeSpeed);
    }

    /// <summary>If something else has stopped him, such as an idle, he runs on.</summary>
    void KeepRunning()
    {
        if (isRunning && !isFalling && animationController.GetActionInChannel(BodyChanelEnum.Base) is not ActionRunnerRun) Run();
    }

    public Vector3 GetCharacterPosition(int road) =>
        defaultCharacterPosition with { X = Vector3.Lerp(LeftSide.Position, RightSide.Position, Calc.Clamp01(road / (roadsCount - 1f))).X };

    void OnLeftButton(InputType type, InteractableObject pad) => Strafe(type, pad, -1);
    void OnRightButton(InputType type, InteractableObject pad) => Strafe(type, pad, 1);

    void Strafe(InputType type, InteractableObject pad, int side)
    {
        if (type != InputType.MouseDown || !gameActive) return;
        (lastTouch, lastStep, shown) = (0, 0, null);
        ChildActed();
        pad.Object.Get<BumpEffect>()!.Bump();
        pad.Object.Get<Speaker>()!.Play();
        Turn(side);
    }

    /// <summary>Sends him so many lanes to the right, or to the left below 0.</summary>
    public void Turn(int side)
    {
        currentRoad = Math.Clamp(currentRoad + side, 0, roadsCount - 1);
        if (IsBesideABush) waits = true;
        else Run();
    }

    /// <summary>He is in the middle of a row, and on the path to which he wants stands a bush. He runs past it first.</summary>
    bool IsBesideABush => background.ObstacleGroups.Exists(row => row.Passed && background.RangeTo(row) > PassedBy && row.Obstacles[currentRoad].Alive()?.Get<Bush>() is not null);

    void CollisionEnter(Collider other)
    {
        if (!gameActive || background.ObstacleGroups.Find(row => row.Obstacles.Contains(other.Object)) is not { } row) return;
        if (other.Object.Get<ScrollerGameObstacle>() is { } obstacle)
        {
            // Who is falling can't fall again.
            if (isFalling) return;
            Fall(row);
            obstacle.EnterState(ScrollerGameObstacleStateEnum.Collide);
        }
        else if (other.Object.Get<ScrollerGameStrawberry>() is { } strawberry) Take(strawberry, row);
        else if (other.Object.Get<RunnerGameEmptyPlace>() is not null && !isFalling) StagePassed(row);
    }

    void Take(ScrollerGameStrawberry strawberry, ObstaclesGroup row)
    {
        // His head and his feet both touch it.
        if (strawberry.Object.Alive() is null) return;
        rightAnswers++;
        progressBar?.SetProgress(rightAnswers, roundsCount);
        Song?.Next(roundsCount - rightAnswers);
        Moons?.Take(strawberry.Object.Position);
        strawberry.Explode();
        if (rightAnswers < roundsCount) StagePassed(row);
        else if (!isFalling) GamePassed();
    }

    void Fall(ObstaclesGroup row)
    {
        falls++;
        isFalling = true;
        HideHand();
        shown = null;
        animationController.Animator.Set(AnimatorNames.ScrollerGameRolls, true);
        // A fall that something cuts off has ended, too, or he would never run again.
        _ = new ActionScrollerFall(animationController, this, initPos, () => OnFallComplete(row), () => OnFallComplete(row));
        Exclaim(fallReply);
        canBeInterrupted = false;
    }

    /// <summary>What a bush says that runs, as soon as he has cried.</summary>
    public void SpeakAsBush()
    {
        if (!gameActive || falls % Jokes != 1) return;
        if (CharactersService.SomebodySpeaks) After(0.02f, SpeakAsBush);
        else Exclaim(SoundBank.Instance.GetSound(BushReplics[falls / Jokes % BushReplics.Length]));
    }

    void OnFallComplete(ObstaclesGroup row)
    {
        if (!isFalling) return;
        isFalling = false;
        if (rightAnswers >= roundsCount)
        {
            GamePassed();
            return;
        }
        StagePassed(row);
        Run();
    }

    /// <summary>A row counts once, also for somebody who touches two of its places while he changes lanes.</summary>
    void StagePassed(ObstaclesGroup row)
    {
        if (row.Passed) return;
        // Now a child looks at the next one.
        (row.Passed, lastStep) = (true, MathF.Min(lastStep, Step / 2));
        tellsWay = true;
    }

    void GamePassed()
    {
        StopListening();
        ShowPads(false);
        (gameActive, isRunning, canBeInterrupted) = (false, false, false);
        _ = new ActionScrollerIdle(animationController);
        PlayEndGameEffect();
        SendCommand(CharacterGameCommand.Complete);
    }
}
