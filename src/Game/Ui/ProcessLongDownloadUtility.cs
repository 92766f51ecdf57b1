namespace Game.Ui;

/// <summary>The way out of a load that takes too long.</summary>
[RuntimeService(Order = 3)]
public sealed class ProcessLongDownloadUtility;
