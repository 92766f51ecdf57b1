using Game.Audio;
using Game.Characters.Walls;

namespace Game.Animation;

/// <summary>
/// Runs the actions of a friend. He has more channels than a thing, stands about when he has nothing to do, and his clips ask for lines, sounds and effects.
/// </summary>
public sealed partial class CharacterAnimationController : ActiveObjectAnimationController
{
    static readonly string[] Triggers =
    [
        AnimatorNames.BaseStopTrigger, AnimatorNames.StartWalkTrigger, AnimatorNames.JumpOnWallTrigger, AnimatorNames.DragTrigger, AnimatorNames.FallTrigger,
        AnimatorNames.HitGroundTrigger, AnimatorNames.ComplexFallTrigger, AnimatorNames.SitDownTrigger, AnimatorNames.TicklingTrigger,
        AnimatorNames.LookOutOfScreenTrigger, AnimatorNames.ActionOnceTrigger, AnimatorNames.FallInsideFloorTrigger, AnimatorNames.SpecialMoveTrigger,
        AnimatorNames.SpecialStopTrigger
    ];

    /// <summary>So many seconds a child keeps in mind what he has been asked for.</summary>
    const float Memory = 20;

    readonly Dictionary<Sound, double> said = [];
    CharacterPivot pivot = null!;
    CharacterEffectsPlayer? effectsPlayer;

    /// <summary>The friend's animator, on an object below this one.</summary>
    public Animator Animator { get; set; } = null!;
    /// <summary>What he carries.</summary>
    [Inspected] public ActiveObjectBehaviorController? CarryingItem { get; set; }
    /// <summary>True: no gesture makes him drop it.</summary>
    public bool HoldsFast { get; set; }
    /// <summary>True when his arms do nothing, or only hold a thing.</summary>
    public bool HasFreeHands => GetActionInChannel(BodyChanelEnum.Body) switch
    {
        null or HoldingAction { HasIt: true } => true,
        // It begins in the next frame.
        { Begun: false, CalledOff: false } => false,
        var action => !action.IsActive
    };
    /// <summary>The edge of the screen on which he stands.</summary>
    public FrustumSide ScreenSide { get; set; } = FrustumSide.Bottom;
    [Inspected] public BaseCharacterAnimationState BaseAnimationState { get; set; }
    /// <summary>The line that was begun last; voice and mouth are its own.</summary>
    internal ActionSpeak? LastSpeech { get; set; }
    /// <summary>He was given a line, and its sound begins in the next frame.</summary>
    public bool IsAboutToSpeak => Enabled && Object.ActiveInTree && Has(BodyChanelEnum.Head) && GetActionInChannel(BodyChanelEnum.Head) is ActionSpeak { IsWaiting: true };

    internal void Remember(Sound line) => said[line] = Clock.Now;
    internal void Forget(Sound line) => said.Remove(line);
    /// <summary>Help asks this before it speaks. The hand that shows the way comes often, and needs no words each time.</summary>
    public bool HasJustSaid(string line) =>
        ServiceLocator.Resolve<AudioService>()?.GetVoiceAudioClip(line) is { } clip && said.TryGetValue(clip, out var at) && Clock.Now - at < Memory;

    bool IsPeeking => BaseAnimationState == BaseCharacterAnimationState.LookOutOfScreen;

    public override void OnWake()
    {
        base.OnWake();
        (pivot, effectsPlayer) = (Object.Get<CharacterPivot>()!, Object.Get<CharacterEffectsPlayer>());
        Register(BodyChanelEnum.Base, BodyChanelEnum.Body, BodyChanelEnum.Head, BodyChanelEnum.LookAt, BodyChanelEnum.Emotion, BodyChanelEnum.Tears, BodyChanelEnum.FaceEmotion);
        Animator ??= Object.GetBelow<Animator>()!;
        if (AnimationSettings.Instance.AnimatorOverrideController is { } common) Animator.Clips = Animator.Clips?.Over(common) ?? common;
        // He stands still until his scene gives him a first idle.
        _ = new ActionIdle(this);
    }

    /// <summary>The clip that plays under this name for him; actions ask for its length.</summary>
    public Clip? GetClip(string name) => Animator.Clip(name);

    /// <summary>Which way is up for him, on whatever edge of the screen he stands.</summary>
    public Vector3 GetUpAxis() => ScreenSide switch
    {
        FrustumSide.Left => Vector3.UnitX,
        FrustumSide.Top => -Vector3.UnitY,
        FrustumSide.Right => -Vector3.UnitX,
        _ => Vector3.UnitY
    };

    /// <summary>Forgets what the body was asked for and has not begun yet, so that a new motion is not overtaken by an old wish.</summary>
    public void ResetTriggers()
    {
        BaseAnimationState = BaseCharacterAnimationState.Idle;
        foreach (var trigger in Triggers) Animator.Unfire(trigger);
        Animator.Set(AnimatorNames.IsWalking, false);
    }

    public void OnAnimatorStateEnter(AnimatorStateBehaviourBase state)
    {
        foreach (var action in ActiveActions) if (action is CharacterActionBase) Guard(action, state, static (a, s) => ((CharacterActionBase)a).OnAnimatorStateEnter(s));
    }

    public void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        foreach (var action in ActiveActions) if (action is CharacterActionBase) Guard(action, state, static (a, s) => ((CharacterActionBase)a).OnAnimatorStateExit(s));
    }

    /// <summary>Without an action he stands about in his own way.</summary>
    protected override void SetDefaultAction()
    {
        if (Has(BodyChanelEnum.Base) && GetActionInChannel(BodyChanelEnum.Base) is not null) return;
        // If a gesture has stopped a jump, he is still in the air and must fall.
        _ = new CharacterActionIdle(this, BaseIdleTypeEnum.None, null, null, setKinematicImmediately: BaseAnimationState != BaseCharacterAnimationState.Jumping);
    }
}
