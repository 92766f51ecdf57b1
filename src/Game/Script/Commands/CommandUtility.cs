using System.Runtime.CompilerServices;

namespace Game.Script.Commands;

public static class CommandUtility
{
    /// <summary>The line of code that calls it: "Farm.cs : 12".</summary>
    public static string GetInfo([CallerFilePath] string file = "", [CallerLineNumber] int line = 0) => $"{Path.GetFileName(file)} : {line}";

    /// <summary>Cancels a step and everything in it, each once, however they contain each other.</summary>
    public static void StopCommand(ICommand command) => Stop(command, []);

    static void Stop(ICommand command, HashSet<ICommand> stopped)
    {
        if (!stopped.Add(command)) return;
        command.Cancel();
        if (command is not CompositeCommand composite) return;
        foreach (var part in composite.Commands.ToArray()) Stop(part, stopped);
    }
}
