using Game.Flow.Server.Commands;

namespace Game.Video;

/// <summary>Loads the small pictures of a list of films, two at a time, first those that are seen.</summary>
public sealed class VideoPreloaderManager
{
    const int poolSize = 2;
    const int NotFound = 404;

    IReadOnlyList<VideoClipModel> linkModels = [];
    int startIndex;

    public void PreloadFotos(IReadOnlyList<VideoClipModel> list, int startIndex)
    {
        Cancel();
        (linkModels, this.startIndex) = (list, startIndex);
        Resume();
    }

    public void Cancel()
    {
        foreach (var clip in linkModels) clip.CancelPreloadingImage();
    }

    public void Resume()
    {
        for (var i = 0; i < linkModels.Count && linkModels.Count(static clip => clip.Loading) < poolSize; i++)
        {
            var clip = linkModels[(startIndex + i) % linkModels.Count];
            if (!clip.Loading && !clip.Loaded && !clip.Error) clip.PreloadImage(_ => Resume(), Fail);
        }
    }

    void Fail(VideoClipModel clip)
    {
        _ = new ServerCommandVideosStats(clip.id, VideoStatType.error, NotFound);
        Resume();
    }
}
