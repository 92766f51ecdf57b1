namespace Game.Video;

/// <summary>The player on which videos are shown.</summary>
public sealed class VideoViewMediator : ComponentService;
