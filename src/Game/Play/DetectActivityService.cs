using Game.Ui.Numbers;

namespace Game.Play;

public enum ActivityTypeEnum { None, Jump, Sit }

/// <summary>Counts a child's jumps and squats, shows the jumps, and tells them to the game or the story that asked for them.</summary>
public sealed class DetectActivityService : ComponentService
{
    AccelerationService? acceleration;
    double lastJumpTime, lastSitTime;

    public NumberImage? ScoreCounter { get; set; }
    /// <summary>Heard at each jump.</summary>
    public Speaker? Sound { get; set; }
    public WorkoutGameController? workoutGameController { get; set; }

    public int Jumps { get; private set; }
    public int Sits { get; private set; }

    public override void OnStart()
    {
        acceleration = ServiceLocator.Resolve<AccelerationService>();
        if (acceleration is null) return;
        acceleration.OnJump += Jump;
        acceleration.OnSit += Sit;
    }

    public override void OnDestroyed()
    {
        if (acceleration is not null)
        {
            acceleration.OnJump -= Jump;
            acceleration.OnSit -= Sit;
        }
        base.OnDestroyed();
    }

    public int GetActivityCount(ActivityTypeEnum type) => type switch { ActivityTypeEnum.Sit => Sits, ActivityTypeEnum.Jump => Jumps, _ => 0 };

    /// <summary>In seconds of the game.</summary>
    public float GetTimeFromLastActivity(ActivityTypeEnum type) =>
        type switch { ActivityTypeEnum.Sit => (float)(Clock.Now - lastSitTime), ActivityTypeEnum.Jump => (float)(Clock.Now - lastJumpTime), _ => 0 };

    public void ResetActivity(ActivityTypeEnum type)
    {
        if (type == ActivityTypeEnum.Jump) Jumps = 0;
        if (type == ActivityTypeEnum.Sit) Sits = 0;
        ScoreCounter.Alive()?.SetProgress(Jumps);
    }

    void Jump()
    {
        (Jumps, lastJumpTime) = (Jumps + 1, Clock.Now);
        ScoreCounter.Alive()?.SetProgress(Jumps);
        Sound.Alive()?.Play();
        if (workoutGameController.Alive() is { } game) game.SetScore(Jumps);
        else (ServiceLocator.Resolve<ISceneController>() as SceneController)?.AddDataParameter("jumps", Jumps);
    }

    void Sit() => (Sits, lastSitTime) = (Sits + 1, Clock.Now);
}
