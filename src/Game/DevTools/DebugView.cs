namespace Game.DevTools;

/// <summary>Where developers see how the game is doing.</summary>
public sealed class DebugView : ComponentService;
