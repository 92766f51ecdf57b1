using Game.Graph;

namespace Game.Audio.Tasks;

/// <summary>A piece of this mood right now.</summary>
public sealed class PlayMusicInstantTask : BaseTask
{
    public StateMusicType musicType { get; init; }

    public override void OnExecute()
    {
        base.OnExecute();
        if (ServiceLocator.Resolve<MusicService>() is { } music)
        {
            music.Pause = false;
            music.PlayMusicInstant(musicType);
        }
        EndActionBase(true);
    }
}

/// <summary>The music of the scene comes back after <see cref="StopMusicTask"/>.</summary>
public sealed class ResumeMusicTask : BaseTask
{
    public override void OnExecute()
    {
        base.OnExecute();
        ServiceLocator.Resolve<MusicService>()?.Pause = false;
        EndActionBase(true);
    }
}

/// <summary>The music fades out.</summary>
public sealed class StopMusicTask : BaseTask
{
    public override void OnExecute()
    {
        base.OnExecute();
        ServiceLocator.Resolve<MusicService>()?.Pause = true;
        EndActionBase(true);
    }
}
