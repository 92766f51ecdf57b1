namespace Game.Core.Services;

/// <summary>Warnings that may interrupt any scene, one after another.</summary>
[RuntimeService(Order = 15)]
public sealed class GlobalEventsService;
