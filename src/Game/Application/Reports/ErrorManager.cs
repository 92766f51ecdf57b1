using Game.Flow.Server.Commands;

namespace Game.Application.Reports;

public enum ErrorType { BlockConfig, WebView, Download, SceneNotExist, App, Other, Bundles, AttributionError, WrongTime }

/// <summary>Failures that are expected aren't thrown but told here: to the log, to statistics and to the server.</summary>
public static class ErrorManager
{
    /// <summary>A block says something that can't be done.</summary>
    public static void ErrorConfig(string error, LevelBlock? block)
    {
        var id = block?.id ?? 0;
        Report(ErrorType.BlockConfig, error, id, new() { ["blockId"] = id });
        Log.Error($"ErrorConfig: {error} blockId {id}");
    }

    public static void ErrorWebView(string error)
    {
        Report(ErrorType.WebView, error, -1, []);
        Log.Error($"ErrorWebView: {error}");
    }

    public static void ErrorDownload(string error)
    {
        Report(ErrorType.Download, error, -1, []);
        Log.Error($"ErrorDownload: {error}");
    }

    static void Report(ErrorType type, string error, int blockId, Dictionary<string, object?> parameters)
    {
        (parameters["type"], parameters["error"]) = (type.ToString(), error);
        Statistics.SendEvent(StatEvent.Error, parameters, skipServerLog: true);
        _ = new ServerCommandError(type, new Dictionary<string, object?> { ["message"] = error }, blockId);
    }
}
