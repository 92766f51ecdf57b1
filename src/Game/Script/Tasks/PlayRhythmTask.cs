using Game.Audio.Rhythm;

namespace Game.Script.Tasks;

/// <summary>Starts a tune of several parts, which goes on when the task is over.</summary>
public sealed class PlayRhythmTask : WaitableTask
{
    public List<RhythmGamePresetMelody> tracks { get; init; } = [];
    public bool loop { get; init; }
    public bool stopPrevious { get; init; } = true;

    protected override void OnExecuteCommand(Action? onComplete)
    {
        if (ServiceLocator.Resolve<RhythmCompoundTrackScenarioService>() is { } music)
        {
            music.SetTrackList(tracks, loop, stopPrevious);
            music.PlayTrackList();
        }
        onComplete?.Invoke();
    }
}
