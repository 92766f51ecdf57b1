using Game.Characters.Faces;
using Game.DevTools;

namespace Game.Animation.Actions;

/// <summary>
/// Says a line with moving lips: <c>new ActionSpeak(zimble, clip, () => Log.Info("said"), null);</c> Without a clip it stops the line that he is speaking, and ends at once.
/// </summary>
public sealed class ActionSpeak : ActionBase
{
    readonly CharacterAnimationController? character;
    readonly CharacterPivot? pivot;
    readonly LipSync? lipSync;
    readonly Speaker? audioSource;
    readonly Sound? clip;
    readonly bool useMouth;
    readonly float startTime, endTime;
    float timeToStop;

    /// <summary>Lines that clips of the animator call for don't cut it off.</summary>
    public bool highPriority { get; }
    /// <summary>It has a line, and begins in the next frame.</summary>
    internal bool IsWaiting => clip is { Length: > 0 } && !Begun && !CalledOff;

    /// <param name="startTime">Seconds of the clip to begin with.</param>
    /// <param name="endTime">Seconds of the clip to end with; 0 is its own end.</param>
    /// <param name="priority">0 cuts off any other line; 50 gives way to another of 50.</param>
    public ActionSpeak(
        CharacterAnimationController? character, Sound? clip, Action? onComplete = null, Action? onCancel = null,
        bool useMouth = true, bool highPriority = false, float startTime = 0, float endTime = 0, int priority = 0) : base(character!)
    {
        if (character is null) return;
        this.character = character;
        (OnComplete, OnCancel, Priority) = (onComplete, onCancel, priority);
        this.clip = clip;
        this.useMouth = useMouth;
        this.highPriority = highPriority;
        this.startTime = startTime;
        this.endTime = endTime;
        pivot = character.Object.Get<CharacterPivot>()!;
        (lipSync, audioSource) = (pivot.LipSync, pivot.AudioSource);
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Head;

    public override void Start()
    {
        character!.LastSpeech = this;
        IsActive = true;
        if (clip is not { Length: > 0 } || audioSource.Alive() is not { } voice)
        {
            Stop();
            OnComplete?.Invoke();
            return;
        }
        character.Remember(clip);
        if (useMouth && pivot!.MouthEnabled) lipSync.Alive()?.Enabled = true;
        (voice.Loop, voice.Sound, voice.Pitch) = (false, clip, 1);
        ServiceLocator.Resolve<FsmAccelerator>()?.ActionSpeakStarted(voice);
        voice.Play();
        if (startTime != 0) voice.Position = startTime;
        if (endTime != 0) timeToStop = endTime - startTime;
    }

    public override void Update()
    {
        if (!IsActive) return;
        if (endTime > 0 && (timeToStop -= Clock.Delta) <= 0) audioSource.Alive()?.Stop();
        if (audioSource.Alive() is { Playing: true }) return;
        Stop();
        OnComplete?.Invoke();
    }

    /// <summary>Voice and mouth belong to the line that was begun last: an older one, or one that never began, must not cut it off.</summary>
    public override void Stop()
    {
        IsActive = false;
        if (character is null || character.LastSpeech != this) return;
        if (audioSource.Alive() is { Playing: true } voice)
        {
            // Nobody has heard it, so it may come again at once.
            if (voice.Position < voice.Sound!.Length / 2) character.Forget(voice.Sound);
            voice.Stop();
        }
        if (!pivot!.HoldingMouth) lipSync.Alive()?.Enabled = false;
    }

    public override void HandlePreviousAction(ActionBase previousAction)
    {
        if (previousAction.IsActive) previousAction.Cancel();
    }
}
