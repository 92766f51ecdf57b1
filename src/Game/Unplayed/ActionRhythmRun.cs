using Game.Audio.Rhythm;

namespace Game.Unplayed;

/// <summary>A run in time with a tune: it sets off on the next fourth beat, and four beats are one stride of the clip. The given speed counts only while there is no tune.</summary>
public sealed class ActionRhythmRun : LaneRunAction
{
    // The run may begin in the constructor of the base, and needs it there.
    readonly RhythmService? rhythmService = ServiceLocator.Resolve<RhythmService>();

    public ActionRhythmRun(CharacterAnimationController character, Vector3 desiredPosition, float speed, Action? OnPositionReached = null)
        : base(character, desiredPosition, speed, OnPositionReached) { }

    public override void Start()
    {
        if (rhythmService?.melody is { tact: > 0 } melody && character.GetClip(AnimatorNames.MoveRunClipName) is { } clip) speed = clip.Length / (4 * melody.tact);
        character.Animator.Set(AnimatorNames.ScrollerGameRunSpeed, speed);
        rhythmService?.MusicTact += OnMusicTact;
    }

    void OnMusicTact((int Divisor, float Phase) beat)
    {
        if (beat.Divisor != 4) return;
        rhythmService!.MusicTact -= OnMusicTact;
        character.Animator.Set(AnimatorNames.IsScrollerGameRunning, true);
    }

    public override void Stop()
    {
        base.Stop();
        rhythmService?.MusicTact -= OnMusicTact;
    }
}
