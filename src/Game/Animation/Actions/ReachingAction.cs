/*
 * Aims one or both arms at scene objects and aims them anew in each update, so the hands follow
 * things that move. Start begins this, and it ends when the time runs out, when a targeted gesture
 * state is left in an untimed action, or through Stop, which rests the arms.
 */
using Game.Animation.Reaching;
using Game.Input.Positions;

namespace Game.Animation.Actions;

/// <summary>Arms that follow things, for a time or until another action takes over.</summary>
public abstract class ReachingAction : CharacterActionBase
{
    readonly ArmReach arms;
    readonly SceneObject? right, left;
    float time;

    /// <param name="time">Seconds; 0 has no end.</param>
    protected ReachingAction(CharacterAnimationController character, SceneObject? right, SceneObject? left, Action? onComplete, Action? onCancel, float time) : base(character)
    {
        OnComplete = onComplete;
        OnCancel = onCancel;
        this.right = right;
        this.left = left;
        this.time = time;
        arms = new(character);
        // Comes last, so the character receives an action whose targets, time and arms are set.
        // The constructor body of a derived class runs only after this.
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Body;

    public override void Start()
    {
        IsActive = true;
        if (right is null && left is null) arms.Rest();
        Follow();
        OnComplete?.Invoke();
    }

    public override void Update()
    {
        if (!IsActive) return;
        Follow();
        // With time 0 the countdown never starts. With 0.05 and frames of 0.02 it goes 0.03, 0.01,
        // -0.01 and ends in the third frame.
        if (time > 0 && (time -= Clock.Delta) <= 0) Finish();
    }

    void Follow()
    {
        // A destroyed target is passed over, and its arm gets no new place.
        if (right.Alive() is { } thing) arms.Reach(HoldTypeEnum.RightHand, thing.Position);
        if (left.Alive() is { } other) arms.Reach(HoldTypeEnum.LeftHand, other.Position);
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (IsActive && time <= 0 && state is TargetedGestureAnimatorStateBehaviour) Finish();
    }

    void Finish()
    {
        Stop();
        OnComplete?.Invoke();
    }

    public override void Stop()
    {
        arms.Rest();
        IsActive = false;
    }
}
