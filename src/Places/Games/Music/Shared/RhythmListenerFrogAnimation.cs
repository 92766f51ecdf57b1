namespace Places.Games.Music.Shared;

/// <summary>Plays a clip of its animator, in just as many beats as it has time for. The animator needs a trigger "Forward" and a number "Speed".</summary>
public sealed class RhythmListenerFrogAnimation : RhythmListenerBase
{
    Animator? animator;

    public string clipName { get; set; } = "";

    public override void OnStart()
    {
        base.OnStart();
        animator = Object.Get<Animator>();
    }

    public override void DoAction()
    {
        if (animator is null) return;
        if (animator.Clip(clipName) is { } clip) animator.Set("Speed", clip.Length / backTactTime);
        animator.Fire("Forward");
    }
}
