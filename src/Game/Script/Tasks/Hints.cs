using Game.Script.Hints;
using Game.Ui;

namespace Game.Script.Tasks;

// The hand that shows the child what to do. The script goes on while it is seen; it goes when the state is left.

/// <summary>Base of hints that go when their task is cancelled.</summary>
public abstract class HintTask(Func<GraphNode, ICommand> make) : TaskAtOnce(_ => { }), ICancelableTask
{
    ICommand? command;

    public override void OnExecute()
    {
        Told.Try(this, me => ParagraphsService.Run(me.command = make(me)));
        base.OnExecute();
    }

    public void Cancel() => command?.Cancel();
}

/// <param name="wait">Seconds until it appears.</param>
/// <param name="yDelta">How far above the thing.</param>
public sealed class TargetHintTask(Thing target, float wait = 0, float yDelta = 0.2f) : HintTask(t => new HintCommand(wait, HintPlace.Beside(target.Of(t), new(0, yDelta, 0)), true));

/// <summary>The same for a tap anywhere on the screen.</summary>
public sealed class TargetHintTaskTapScreen(Thing target, float wait = 0, float yDelta = 0.2f)
    : HintTask(t => new HintCommandTapScreen(wait, HintPlace.Beside(target.Of(t), new(0, yDelta, 0)), true));

/// <summary>The hand drags from the thing to the side.</summary>
public sealed class TargetDragHintTask(Thing target, float wait = 0, float dragX = 0.5f, float dragY = 0.2f)
    : HintTask(t => new DragHintCommand(wait, HintPlace.Beside(target.Of(t), new(0, 0.2f, 0)), HintPlace.Beside(target.Of(t), new(dragX, 0.2f + dragY, 0))));

/// <summary>The same in a window of its own.</summary>
/// <param name="dragX">In pixels.</param>
public sealed class TargetDoubleDragHintTask(Thing target, Thing hintWindow, HintTypeEnum hintType = HintTypeEnum.None, float wait = 0, float dragX = -100)
    : HintTask(t => new DragHintCommand(wait, target.At(t), target.At(t) + new Vector3(dragX, 0, 0), hintWindow.Get<UIHintWindow>(t), hintType));

public enum CharacterHintType { None, Tap, Swipe, DragUp }

/// <summary>Shows what to do with a friend, until the state is left.</summary>
public sealed class CharacterTaskHint(CharacterHintType hintType = CharacterHintType.None, float wait = 0) : CharacterTask, ICancelableTask
{
    static readonly Vector3 Low = new(0, 0.15f, 0), High = new(0, 0.45f, 0);

    ICommand? command;

    protected override void OnExecuteCommand(Action? onComplete)
    {
        var friend = characterTransform.Of(this);
        var (low, high) = (HintPlace.Beside(friend, Low), HintPlace.Beside(friend, High));
        command = hintType switch
        {
            CharacterHintType.Tap => new HintCommand(wait, low, true),
            CharacterHintType.Swipe => new DragHintCommand(wait, high, low),
            CharacterHintType.DragUp => new DragHintCommand(wait, low, high),
            _ => null
        };
        if (command is not null) ParagraphsService.Run(command);
    }

    public void Cancel() => command?.Cancel();
}

/// <summary>Asks the child to shake the device. The script goes on after 20 seconds; the hint stays until the state is left.</summary>
public sealed class ShakeHintTask() : CharacterTaskWithTimeout(_ => ParagraphsService.Run(new ShakeHintCommand())), ICancelableTask
{
    public void Cancel() => ServiceLocator.Resolve<ShakeHintService>()?.StopAnimation();
}
