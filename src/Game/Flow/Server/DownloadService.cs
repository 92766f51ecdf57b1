namespace Game.Flow.Server;

/// <summary>The pages of the parents' area.</summary>
[RuntimeService(Order = 10)]
public sealed class DownloadService;
