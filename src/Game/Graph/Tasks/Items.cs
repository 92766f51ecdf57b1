namespace Game.Graph.Tasks;

// What friends do with things.

/// <summary>Fetches a thing.</summary>
/// <param name="finishTaskOnTakeStart">True: the script goes on as soon as his hand moves.</param>
public sealed class CharacterTaskTakeItem(Thing target, bool walk = true, bool saveItemForRestoreState = true, bool finishTaskOnTakeStart = false)
    : CharacterTaskWithTimeout(t => new CharacterCommandTakeItem(
        t.Who, target.Get<ActiveObjectBehaviorController>(t), walk, finishTaskOnTakeStart ? null : t.Done, finishTaskOnTakeStart ? t.Done : null, saveItemForRestoreState));
