namespace Game.DevTools;

/// <summary>Plays a scene in fast time, for testers.</summary>
[RuntimeService(Order = 13)]
public sealed class FsmAccelerator;
