/*
 * Swaps brushes in two steps: the constructor puts the old one away if the saved state still names
 * a living item, then TakeBrush colours the new one and takes it. TakeCallback records the new
 * brush and ends the command.
 */
using Game.Characters.Props;

namespace Game.Characters.Commands.Things;

/// <summary>Puts his brush away and takes one of another colour.</summary>
public sealed class CharacterCommandChangePaintbrush : CharacterCommandBase
{
    readonly ActiveObjectBehaviorController? carryingItem;
    readonly Color color;

    public CharacterCommandChangePaintbrush(
        CharacterBehaviorController behaviorController, ActiveObjectBehaviorController? carryingItem, Color color, Action? onComplete = null, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.ChangePaintbrush;
        (this.carryingItem, this.color) = (carryingItem, color);
        if (behaviorController.SavedState.CarryingItem.Alive() is not null) _ = new ActionPutItem(animationController, TakeBrush, OnActionCancel, TakeTypeEnum.RightHidden);
        else TakeBrush();
    }

    void TakeBrush()
    {
        // Whatever the saved state named is put away or gone by now, so that entry is cleared
        // before giving up.
        if (carryingItem.Alive() is not { } brush)
        {
            behaviorController.SavedState.CarryingItem = null;
            GiveUp();
            return;
        }
        brush.Object.Get<PaintBrush>()?.SetColor(color);
        _ = new ActionTakeItem(animationController, brush, TakeCallback, OnActionCancel, TakeTypeEnum.RightHidden);
    }

    void TakeCallback()
    {
        // Saved before the command ends, so that whatever runs on completion already finds the new
        // brush.
        behaviorController.SavedState.CarryingItem = carryingItem;
        OnActionComplete();
    }
}
