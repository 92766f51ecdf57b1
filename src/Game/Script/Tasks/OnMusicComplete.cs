using Game.Audio.Rhythm;

namespace Game.Script.Tasks;

/// <summary>True when no melody of the rhythm games is playing, because it has ended or never began.</summary>
public sealed class OnMusicComplete : BaseConditionalTask
{
    RhythmService? rhythmService;

    public RhythmGamePresetMelody? track { get; init; }

    public override void OnEnable()
    {
        conditionResult = false;
        base.OnEnable();
        rhythmService = ServiceLocator.Resolve<RhythmService>();
        if (rhythmService is null) Log.Error("rhythmService == null");
    }

    public override bool OnCheck() => rhythmService.Alive()?.IsPlayingTrack(track?.melody) != true;
}
