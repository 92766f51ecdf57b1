namespace Game.Core.Services;

/// <summary>Subtitles.</summary>
[RuntimeService(Order = 20)]
public sealed class DialogService;
