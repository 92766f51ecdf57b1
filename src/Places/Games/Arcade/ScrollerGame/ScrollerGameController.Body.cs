using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.ScrollerGame;

// What he does with his body: he runs, jumps and falls.
public sealed partial class ScrollerGameController
{
    bool isRunning, isJumping, isFalling, isTouchingObstacle;
    bool isGrounded = true;
    /// <summary>Falls since he last said what to do, and all falls.</summary>
    int falls, fallsCount;
    Vector3 initPos;

    void Run()
    {
        isRunning = true;
        if (isJumping || isFalling) return;
        FaceTheWay();
        _ = new ActionScrollerRun(character);
        canBeInterrupted = true;
    }

    void Idle()
    {
        isRunning = false;
        if (!isJumping && !isFalling) _ = new ActionScrollerIdle(character);
    }

    /// <summary>Goes on with what he did before something came between.</summary>
    public void ResumeRun()
    {
        if (isRunning) Run();
        else Idle();
    }

    /// <summary>If something else has stopped him, such as an idle, he runs on.</summary>
    void KeepRunning()
    {
        if (isRunning && !isJumping && !isFalling && character.GetActionInChannel(BodyChanelEnum.Base) is not ActionScrollerRun) Run();
    }

    void Jump()
    {
        if (isJumping || isFalling) return;
        canBeInterrupted = isGrounded = false;
        isRunning = isJumping = true;
        // A jump that something cuts off has ended, too, or no tap would count any more.
        _ = new ActionScrollerJumpParabolic(character, OnJumpComplete, OnJumpComplete, OnLanded, jumpTime);
        Exclaim(jumpReply);
        Round?.userRightCount += 1;
        background.CharacterJump();
    }

    void OnJumpComplete()
    {
        if (!isJumping) return;
        (isJumping, isGrounded) = (false, true);
        character.Object.Position = initPos;
        ResumeRun();
    }

    void OnLanded()
    {
        isGrounded = true;
        Beard?.Drop();
        if (isTouchingObstacle) Fall();
    }

    void CharacterTouches(Collider other)
    {
        if (other.Object.Get<ScrollerGameObstaclePart>() is { } part)
        {
            if (part.PartType == ScrollerGameObstaclePartEnum.Up && !isGrounded) part.BaseObstacle.EnterState(ScrollerGameObstacleStateEnum.Up);
            if (part.PartType == ScrollerGameObstaclePartEnum.Forward) part.BaseObstacle.EnterState(ScrollerGameObstacleStateEnum.Forward);
        }
        if (other.Object.Get<ScrollerGameObstacle>() is not { AlreadyJumped: false } obstacle) return;
        isTouchingObstacle = true;
        if (!isGrounded || !gameActive || isFalling) return;
        Fall();
        obstacle.EnterState(ScrollerGameObstacleStateEnum.Collide);
    }

    void CharacterLeaves(Collider other)
    {
        if (other.Object.Get<ScrollerGameObstacle>() is not null) isTouchingObstacle = false;
    }

    void Fall()
    {
        falls++;
        fallsCount++;
        (isJumping, isFalling, canBeInterrupted) = (false, true, false);
        HideHand();
        _ = new ActionScrollerFall(character, this, initPos, OnFallComplete, OnFallComplete, fallEffect: FallStarsEffect);
        Exclaim(fallReply);
        After(0.5f, () => Beard?.Grow());
    }

    void OnFallComplete()
    {
        if (!isFalling) return;
        isFalling = false;
        Round?.userWrongCount += 1;
        if (!ending && falls >= fallsToHint)
        {
            falls = 0;
            gameActive = false;
            Round?.hints += 1;
            SendCommand(CharacterGameCommand.SayHelp);
            return;
        }
        if (fallsCount >= fallsToLoose)
        {
            End(false);
            falls = 0;
        }
        // He may have slid to his goal on his belly.
        if (gameActive) Run();
        else Idle();
    }
}
