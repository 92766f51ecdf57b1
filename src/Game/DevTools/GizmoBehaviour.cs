namespace Game.DevTools;

/// <summary>Draws lines and words into the world for developers.</summary>
public sealed class GizmoBehaviour : Component;
