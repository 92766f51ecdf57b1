namespace Game.Unplayed;

/// <summary>A gesture with its clip, and the trigger that begins it.</summary>
public sealed record GestureInstance(string gesture, Clip clip, string triggerName)
{
    public bool IsValid(Animator animator) => animator.Plan?.TriggerNames.Contains(triggerName) is true;
}
