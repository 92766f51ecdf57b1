using Game.Graph;

namespace Game.Characters.Commands;

/// <summary>Keeps the running steps of a scene's script, so that all of them can be stopped at once.</summary>
public sealed class ParagraphsService : ComponentService
{
    readonly List<ICommand> commands = [];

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

    /// <summary>Also cancels commands that have ended already.</summary>
    public void StopCommands()
    {
        var all = commands.ToArray();
        commands.Clear();
        foreach (var command in all) command.Cancel();
    }
}
