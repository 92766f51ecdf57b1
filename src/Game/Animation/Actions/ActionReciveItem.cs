namespace Game.Animation.Actions;

/// <summary>Gets ready to catch a thing that comes flying. Whoever throws it puts it into his hands.</summary>
public sealed class ActionReciveItem : HoldingAction
{
    public ActionReciveItem(
        CharacterAnimationController character, ActiveObjectBehaviorController? target, Action? onComplete = null, Action? onCancel = null, TakeTypeEnum takeType = TakeTypeEnum.None)
        : base(character, target, onComplete, onCancel, takeType) => character.AddActionToChanels(this);

    public override void Start()
    {
        base.Start();
        grip.Keep();
    }

    /// <summary>Where he holds such a thing.</summary>
    public SceneObject? Hand => grip.Hand;
}
