namespace Game.Core.Services;

/// <summary>When to recommend our other game.</summary>
[RuntimeService(Order = 5)]
public sealed class CallToActionService;
