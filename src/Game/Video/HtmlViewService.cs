namespace Game.Video;

/// <summary>Shows web pages to parents.</summary>
[RuntimeService(Order = 16)]
public sealed class HtmlViewService;
