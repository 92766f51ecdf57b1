/*
 * Sends a module's type and name and reads from the answer which module comes next. An answer that
 * names no next module is still a success.
 */
namespace Game.Flow.Server.Commands;

/// <summary>Which module will be played soon, so that its content can come beforehand.</summary>
public sealed class ServerCommandParallelDownload : ServerCommandBase
{
    public ModuleType moduleTypeNext { get; private set; }
    /// <summary>Null when nothing is left.</summary>
    public string? moduleNameNext { get; private set; }

    /// <summary>
    /// ModuleType.None goes out as null, not as the word "None".
    /// </summary>
    public ServerCommandParallelDownload(ModuleType moduleType, string? moduleName, Action<ServerCommandBase>? onComplete, Action<ServerCommandBase>? onFail) : base(onComplete, onFail, 7, 1, 0) =>
        SendRequestCommand("parallelDownload/next", Json.Write(new Dictionary<string, object?> { ["moduleType"] = moduleType == ModuleType.None ? null : moduleType.ToString(), ["moduleName"] = moduleName }));

    public override bool ParseResponse()
    {
        // Here moduleNameNext stays null, which tells the caller that nothing is left.
        if (DataDict!.GetValueOrDefault("block") is not Dictionary<string, object?> block || !block.TryGetValue("moduleType", out var type)) return true;
        // A type that this build doesn't know becomes None, and the name is read all the same.
        moduleTypeNext = DefaultConverter.TryParseEnum<ModuleType>(Convert.ToString(type, System.Globalization.CultureInfo.InvariantCulture), out var next) ? next : ModuleType.None;
        moduleNameNext = block.GetValueOrDefault("moduleName") as string;
        return true;
    }
}
