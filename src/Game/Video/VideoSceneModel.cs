namespace Game.Video;

/// <summary>What the scene with the TV remembers from one visit to the next.</summary>
public sealed class VideoSceneModel : ComponentService;
