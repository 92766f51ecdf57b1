namespace Game.Characters.Commands;

/// <summary>Keeps the running steps of a scene's script, so that all of them can be stopped at once.</summary>
public sealed class ParagraphsService : ComponentService
{
    [Inspected] readonly List<ICommand> commands = [];

    public void StartCommand(ICommand command)
    {
        commands.Add(command);
        command.Start();
    }

    /// <summary>True for a command that was started here and not stopped yet.</summary>
    public bool Has(ICommand command) => commands.Contains(command);

    public void StopCommand(ICommand command)
    {
        if (!commands.Contains(command))
        {
            Log.Warning("cant find command");
            return;
        }
        command.Cancel();
        commands.Remove(command);
    }

    /// <summary>Starts a command here if there is a script, so that the end of the script ends it too. A scene without one just starts it.</summary>
    public static void Run(ICommand command)
    {
        if (ServiceLocator.Resolve<ParagraphsService>() is { } script) script.StartCommand(command);
        else command.Start();
    }

    /// <summary>True for what <see cref="Run"/> has started, until it is stopped. A touch on a friend can stop it, too.</summary>
    public static bool Runs(ICommand? command) => command is not null && ServiceLocator.Resolve<ParagraphsService>()?.Has(command) != false;

    /// <summary>Ends what <see cref="Run"/> has started.</summary>
    public static void End(ICommand? command)
    {
        if (command is not null && ServiceLocator.Resolve<ParagraphsService>() is { } script && script.Has(command)) script.StopCommand(command);
        else command?.Cancel();
    }

    /// <summary>With its scene go all hands that still show something there.</summary>
    public override void OnDestroyed()
    {
        StopCommands();
        base.OnDestroyed();
    }

    /// <summary>Also cancels commands that have ended already.</summary>
    public void StopCommands()
    {
        var all = commands.ToArray();
        commands.Clear();
        foreach (var command in all) command.Cancel();
    }
}
