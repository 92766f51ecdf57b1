using Game.Audio.Noises;

namespace Game.Animation;

/// <summary>What the friend's clips call for.</summary>
public sealed partial class CharacterAnimationController
{
    public override void AnimatorEvent(string message)
    {
        base.AnimatorEvent(message);
        if (message is "UnhideItem" or "HideItem") ShowItem(message == "UnhideItem");
    }

    internal void ShowItem(bool show) => pivot.BindedItem?.Active = show;

    /// <summary>A line for everybody, or "ActionGesture/line" for that action only, if it runs and wants to speak.</summary>
    public override void AnimatorReplic(string message)
    {
        if (!pivot.SoundsEnabled) return;
        if (message.Split('/') is not [var className, var replicId]) PlayAnimatorReplic(message, useMouth: true);
        else ActiveActions.FirstOrDefault(a => a.GetType().Name == className)?.AnimatorReplic(replicId);
    }

    public void PlayAnimatorReplic(string soundId, bool useMouth)
    {
        if (pivot.GetClip(soundId) is { } clip) Speak(clip, useMouth && !IsPeeking);
    }

    public override void AnimatorReplicSingleLinear(string message)
    {
        if (pivot.GetLinearAnimatorClip(message) is { } clip) Speak(clip, useMouth: true);
    }

    /// <summary>A line of a clip never cuts off one that matters.</summary>
    void Speak(Sound clip, bool useMouth)
    {
        if (GetActiveAction<ActionSpeak>() is { highPriority: true }) return;
        _ = new ActionSpeak(this, clip, null, null, useMouth, highPriority: false);
    }

    public override void AnimatorReplicSingle(string message) => ServiceLocator.Resolve<SingleAudioEffectsService>()?.CreateEffect(message);

    public override void AnimatorFxSingle(string message)
    {
        if (pivot.SoundsEnabled) AnimatorReplicSingle(message);
    }

    public override void AnimatorFx(string soundId)
    {
        if (pivot.SoundsEnabled) pivot.PlayFx(soundId);
    }

    public override void AnimatorEffect(string effectId)
    {
        if (pivot.EffectsEnabled) effectsPlayer.Alive()?.PlayEffect(effectId);
    }
}
