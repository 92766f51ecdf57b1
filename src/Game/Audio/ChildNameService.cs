namespace Game.Audio;

/// <summary>How the friends call the child. Until names are recorded they say "my friend".</summary>
public sealed class ChildNameService : ComponentService;
