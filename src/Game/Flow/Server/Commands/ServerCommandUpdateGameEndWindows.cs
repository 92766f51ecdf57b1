using Game.Flow.Models;

namespace Game.Flow.Server.Commands;

/// <summary>Tells a game's result while its block still runs; the answer may change what follows.</summary>
public sealed class ServerCommandUpdateGameEndWindows : ServerCommandBase
{
    /// <summary>The answer belongs to the block that has ended, also when the child is in another one by then.</summary>
    readonly LevelBlock? ended = Director.CurrentBlock;

    public ServerCommandUpdateGameEndWindows(BlockIds? fromBlock, Action<ServerCommandBase>? onComplete, Action<ServerCommandBase>? onFail, ExitData? exitData,
        int timeout = 7, int calls = 3, float callDelay = 3, int callBackId = 0, bool noAuth = false) : base(onComplete, onFail, timeout, calls, callDelay, callBackId, noAuth)
    {
        var body = new Dictionary<string, object?> { ["fromBlockId"] = fromBlock?.id, ["fromModuleName"] = fromBlock?.moduleName, ["fromModuleType"] = fromBlock?.moduleType.ToString() };
        if (exitData is not null)
        {
            body["data"] = exitData.data is null ? Json.Write(new Dictionary<string, object?> { ["common"] = exitData.common }) : Result.Write(exitData, whole: false);
            if (exitData.payload is not null) body["payload"] = exitData.payload;
        }
        body["block"] = Director.RawBlock;
        SendRequestCommand("block/result", Json.Write(body));
    }

    public override bool ParseResponse()
    {
        if (!DataDict!.TryGetValue("block", out var raw) || !DataDict.ContainsKey("user")) return false;
        if (raw is null || ConfigDeserializer.DeserializeBlock(raw) is not { } answer || ended is null) return true;
        ended.endActions = answer.endActions ?? ended.endActions;
        ended.onComplete = answer.onComplete ?? ended.onComplete;
        ended.onFailure = answer.onFailure ?? ended.onFailure;
        return true;
    }
}
