using Game.Effects.Glows;

namespace Places.Games.Arcade.Shared;

public enum ScrollerGameObstacleStateEnum { None, Idle, Forward, Up, Collide }

/// <summary>Something to jump over. Its animator, if it has one, knows what to do on "Forward", "Up" and "Collide".</summary>
public class ScrollerGameObstacle : ScrollerGamePiece
{
    static readonly Color Done = Color.Of("#8BEA5A");

    Animator? animator;
    Speaker? audioSource;

    public Sound? forwardSound { get; set; }
    public Sound? fallSound { get; set; }
    public List<Sound> jumpOverSound { get; set; } = [];
    /// <summary>He wants to run into it, because the game ends there.</summary>
    public bool isPrize { get; set; }

    /// <summary>Somebody has jumped in time, and it can't trip him any more.</summary>
    public bool AlreadyJumped { get; set; }
    /// <summary>He has been told that it is time to jump.</summary>
    public bool InformedJump { get; set; }
    /// <summary>He runs to it and doesn't jump over it.</summary>
    public bool IsDestination { get; set; }

    public override void OnStart() => (animator, audioSource) = (Object.GetBelow<Animator>(), Object.Get<Speaker>());

    public void CharacterJumpBefore()
    {
        if (AlreadyJumped) return;
        AlreadyJumped = true;
        ReactToJump();
    }

    public void ReactToJump()
    {
        Object.GetBelow<ShowOutlineEffect>()?.ShowOutilneByCurve(Done, 0.5f, false, null, 0);
        Object.GetBelow<RotatingGlowEffectController>()?.Show();
        if (jumpOverSound.Count > 0) Object.PlayOnce(World.Looks.Of(jumpOverSound));
    }

    public virtual void EnterState(ScrollerGameObstacleStateEnum state)
    {
        if (state == ScrollerGameObstacleStateEnum.Up && !AlreadyJumped) ReactToJump();
        if (animator is null || state is ScrollerGameObstacleStateEnum.None or ScrollerGameObstacleStateEnum.Idle) return;
        animator.Fire($"{state}");
        var sound = state switch { ScrollerGameObstacleStateEnum.Forward => forwardSound, ScrollerGameObstacleStateEnum.Collide => fallSound, _ => null };
        if (sound is null || audioSource is null) return;
        audioSource.Sound = sound;
        audioSource.Play();
    }
}
