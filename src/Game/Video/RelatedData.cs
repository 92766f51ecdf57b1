namespace Game.Video;

/// <summary>Films that go together, and which is next.</summary>
public sealed class RelatedData
{
    public VideoClipModel[]? videos;
    public int nextVideoIndex;

    /// <summary>The first, then the second, and after the last one the first again.</summary>
    public VideoClipModel? NextVideo()
    {
        if (videos is not { Length: > 0 }) return null;
        var next = videos[nextVideoIndex % videos.Length];
        nextVideoIndex = (nextVideoIndex + 1) % videos.Length;
        return next;
    }

    public void Clear()
    {
        foreach (var video in videos ?? []) video.CancelPreloadingImage();
        nextVideoIndex = 0;
    }
}
