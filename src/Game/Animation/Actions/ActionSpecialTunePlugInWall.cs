namespace Game.Animation.Actions;

/// <summary>Runs into the wall and sticks in it until another action takes over, such as <see cref="ActionSpecialTunePlugOutOfWall"/>.</summary>
public sealed class ActionSpecialTunePlugInWall : RushAction
{
    Action? OnBeginFall { get; }
    ActionSpecialTuneState state;

    /// <param name="standPosition">A point behind the wall. He stops at <see cref="CharacterPivot.RunWithPlugInHardStopDistance"/> from it.</param>
    /// <param name="OnBeginFall">Called when he reaches the wall.</param>
    public ActionSpecialTunePlugInWall(
        CharacterAnimationController character, Vector3 standPosition, Action? onComplete = null, Action? onCancel = null, Action? OnBeginFall = null, bool orientedLeft = true)
        : base(character, standPosition, onComplete, onCancel, orientedLeft ? 3 : 2)
    {
        (this.OnBeginFall, speed) = (OnBeginFall, pivot.RunWithPlugInSpeed);
        character.AddActionToChanels(this);
    }

    public bool IsWalking() => state is ActionSpecialTuneState.Running or ActionSpecialTuneState.Plugging;

    protected override void Near(float left)
    {
        if (state == ActionSpecialTuneState.None) state = ActionSpecialTuneState.Running;
        if (state != ActionSpecialTuneState.Running || left >= pivot.RunWithPlugInStopDistance) return;
        state = ActionSpecialTuneState.Plugging;
        character.Animator.Set(AnimatorNames.IsSpecialMoveStaying, true);
        OnBeginFall?.Invoke();
    }

    protected override bool Stands(float left) => left <= pivot.RunWithPlugInHardStopDistance;

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase left)
    {
        if (!IsActive || left is not SpecialMovePlugInAnimatorStateBehaviour) return;
        state = ActionSpecialTuneState.Plugged;
        OnComplete?.Invoke();
    }

    public override void Stop()
    {
        base.Stop();
        character.Animator.Set(AnimatorNames.IsSpecialMoveStaying, false);
    }
}

public enum ActionSpecialTuneState { None, Running, Plugging, Plugged }
