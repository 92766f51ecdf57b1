using Game.Audio;

namespace Game.Script.Tasks;

/// <summary>Plays a piece for this mood at once.</summary>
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

/// <summary>Lets the music of the scene play again after <see cref="StopMusicTask"/>.</summary>
public sealed class ResumeMusicTask : BaseTask
{
    public override void OnExecute()
    {
        base.OnExecute();
        ServiceLocator.Resolve<MusicService>()?.Pause = false;
        EndActionBase(true);
    }
}

/// <summary>Fades out the music.</summary>
public sealed class StopMusicTask : BaseTask
{
    public override void OnExecute()
    {
        base.OnExecute();
        ServiceLocator.Resolve<MusicService>()?.Pause = true;
        EndActionBase(true);
    }
}
