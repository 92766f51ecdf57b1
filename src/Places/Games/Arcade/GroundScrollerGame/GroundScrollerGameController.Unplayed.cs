using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.GroundScrollerGame;

// What the game can do and its own course doesn't need: jumps and stops that a scene's script calls for, and a graph for somebody in the background.
public sealed partial class GroundScrollerGameController
{
    const string jumpReply = "ScrollerJump", fallReply = "ScrollerFall";

    bool secondaryFsmIsPlaying, isTouchingObstacle;
    int jumpsCount;

    /// <summary>Told "Run" and "Idle" as "externalCommand".</summary>
    public GraphOwner? fsmOwnerSecondary { get; set; }
    public Blackboard? blackboardSecondary { get; set; }

    /// <summary>The second one jumps this much later.</summary>
    float secondJumpWaitTime => runSpeed > 0 ? 0.1f / runSpeed : 0.1f;

    public void Jump()
    {
        if (isJumping || isFalling) return;
        canBeInterrupted = false;
        isJumping = isRunning = true;
        character.TriggerEnter += TouchObstacle;
        character.TriggerExit += LeaveObstacle;
        _ = new ActionScrollerJump(character, OnJumpComplete, OnJumpComplete, OnLanded, jumpTime: 0, jumpType: 0, runAfter: true, addHeight: jumpsCount++ == 0 ? 0 : 1);
        Exclaim(jumpReply);
        After(secondJumpWaitTime, () =>
        {
            foreach (var follower in Followers) _ = new ActionScrollerJump(follower, jumpType: 1, runAfter: true);
        });
        (forcedFinishing2, runSpeed, desiredRunSpeed) = (true, MathF.Max(runSpeed, 2), speedForwardBorderTwo);
    }

    void OnJumpComplete()
    {
        if (!isJumping) return;
        isJumping = false;
        StopWatching();
        if (!isFalling) Run();
    }

    void OnLanded()
    {
        if (!isTouchingObstacle) return;
        (isJumping, isFalling) = (false, true);
        StopWatching();
        _ = new ActionScrollerFall(character, this, initPos, OnFallComplete, OnFallComplete);
        Exclaim(fallReply);
    }

    void StopWatching()
    {
        isTouchingObstacle = false;
        character.TriggerEnter -= TouchObstacle;
        character.TriggerExit -= LeaveObstacle;
    }

    void TouchObstacle(Collider other) => isTouchingObstacle |= other.Object.Get<ScrollerGameObstacle>() is { isPrize: false };
    void LeaveObstacle(Collider other) => isTouchingObstacle &= other.Object.Get<ScrollerGameObstacle>() is null;

    public void StopAllMove()
    {
        (runSpeed, desiredRunSpeed) = (0, 0);
        foreach (var who in Followers.Prepend(character)) _ = new ActionScrollerIdle(who);
    }

    public void ResumeRun()
    {
        if (isRunning) Run();
        else Idle();
    }

    /// <summary>Somebody in the background runs while the child moves the world.</summary>
    void TellSecondGraph()
    {
        if (blackboardSecondary is null || fsmOwnerSecondary is null) return;
        var runs = desiredRunSpeed > 0 && !isSpeakingReplic && !forcedFinishing2 && !ending && !fastEnd;
        if (runs == secondaryFsmIsPlaying) return;
        secondaryFsmIsPlaying = runs;
        blackboardSecondary.Set("externalCommand", runs ? "Run" : "Idle");
        fsmOwnerSecondary.Restart();
    }
}
