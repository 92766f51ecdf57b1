using System.Runtime.CompilerServices;

namespace Game.Script.Commands;

/// <summary>
/// A step that consists of others. It may contain itself, and then goes on for ever:
/// <code>
/// var song = new SequenceCommand([new WaitSecondsCommand(3), new CallbackCommand(Sing)]);
/// song.Add(song).Start();
/// </code>
/// <see cref="CommandUtility.StopCommand"/> ends all of it.
/// </summary>
public class CompositeCommand(params ICommand[] commands) : ICommand
{
    public List<ICommand> Commands { get; } = [.. commands];
    public Action? OnComplete { get; set; }

    public CompositeCommand Add(ICommand command)
    {
        Commands.Add(command);
        return this;
    }

    public virtual void Start() { }
    /// <summary>Cancels this step only, not those in it.</summary>
    public virtual void Cancel() { }
}

/// <summary>One step after the other.</summary>
public sealed class SequenceCommand : CompositeCommand
{
    int currentIndex = -1;
    long begun = -1;
    int rounds;

    public SequenceCommand(ICommand[] commands, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) : base(commands) => info = CommandUtility.GetInfo(file, line);

    /// <summary>The line of code that built it, to be seen in the debugger.</summary>
    public string info { get; }

    public override void Start()
    {
        rounds++;
        // A sequence that contains itself and never waits would run for ever within this frame.
        if (currentIndex >= 0 && begun == Clock.Frame && ServiceLocator.Resolve<CoroutineService>() is { } service)
        {
            var round = rounds;
            service.WaitNextFrame(() => { if (currentIndex >= 0 && round == rounds) Begin(); });
        }
        else Begin();
    }

    void Begin()
    {
        (currentIndex, begun) = (0, Clock.Frame);
        StartCurrent();
    }

    void StartCurrent()
    {
        if (currentIndex < Commands.Count)
        {
            var child = Commands[currentIndex];
            child.OnComplete = Next;
            child.Start();
            return;
        }
        currentIndex = -1;
        OnComplete?.Invoke();
    }

    void Next()
    {
        if (currentIndex < 0) return;
        currentIndex++;
        StartCurrent();
    }

    /// <summary>The running step goes on to its own end, and no other follows.</summary>
    public override void Cancel() => currentIndex = -1;
}

/// <summary>Starts all of them and is done at once.</summary>
public sealed class ParallelCommand(params ICommand[] commands) : CompositeCommand(commands)
{
    public override void Start()
    {
        foreach (var command in Commands.ToArray()) command.Start();
        OnComplete?.Invoke();
    }
}

/// <summary>Starts one of two steps and is done at once.</summary>
public sealed class BrunchCommand(ICommand trueCommand, ICommand falseCommand, Func<bool> condition, params ICommand[] commands)
    : CompositeCommand([.. commands, trueCommand, falseCommand])
{
    public override void Start()
    {
        (condition() ? trueCommand : falseCommand).Start();
        OnComplete?.Invoke();
    }
}

/// <summary>Runs one of its steps, chosen at random.</summary>
public sealed class RandomCommand(params ICommand[] commands) : CompositeCommand(commands)
{
    public override void Start()
    {
        if (Commands.Count == 0)
        {
            OnComplete?.Invoke();
            return;
        }
        var command = World.Looks.Of(Commands);
        command.OnComplete = () => OnComplete?.Invoke();
        command.Start();
    }
}
