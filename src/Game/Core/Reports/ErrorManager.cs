namespace Game.Core.Reports;

public enum ErrorType { BlockConfig, WebView, Download, SceneNotExist, App, Other, Bundles, AttributionError, WrongTime }

/// <summary>Failures that are expected aren't thrown but told here.</summary>
public static class ErrorManager
{
    /// <summary>A block says something that can't be done.</summary>
    public static void ErrorConfig(string error, LevelBlock? block)
    {
        Statistics.SendEvent(StatEvent.Error, new() { ["type"] = nameof(ErrorType.BlockConfig), ["error"] = error, ["blockId"] = block?.id ?? 0 }, skipServerLog: true);
        Log.Error($"ErrorConfig: {error} blockId {block?.id ?? 0}");
    }
}
