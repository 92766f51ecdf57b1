using System.Text.Json.Serialization;

namespace Game.Video;

/// <summary>One film of the server's lists, with the small picture by which a child chooses it. Times are seconds.</summary>
public sealed class VideoClipModel
{
    /// <summary>Seconds for a worker to read the picture, so that no frame waits for it.</summary>
    const float Reading = 0.1f;

    public string id = "";
    public float duration;
    public bool selected;
    /// <summary>Where to begin.</summary>
    public float timePosition;

    Routine? request;

    [JsonIgnore] public Picture? previewTexture { get; private set; }
    [JsonIgnore] public bool Loaded => previewTexture is not null;
    [JsonIgnore] public bool Loading { get; private set; }
    /// <summary>There was no picture at the last request.</summary>
    [JsonIgnore] public bool Error { get; private set; }
    /// <summary>The server knows that it has begun.</summary>
    [JsonIgnore] public bool StatStartedSent { get; set; }

    public void PreloadImage(Action<VideoClipModel>? onLoaded, Action<VideoClipModel>? onHttpError)
    {
        if (Loading || Loaded) return;
        if (id.Length == 0)
        {
            Log.Error("videoId is null");
            return;
        }
        Log.Info($"PreloadImage {id}");
        (Loading, Error) = (true, false);
        request = ServiceLocator.Resolve<CoroutineService>()?.StartRoutine(Request());

        IEnumerator<Wait> Request()
        {
            // Most films of a new list were in the old one: their pictures needn't vanish from the row.
            if (!Media.Prepare<Picture>(id)) yield return Wait.RealSeconds(Reading);
            Loading = false;
            if (!Media.TryFind<Picture>(id, out var picture))
            {
                Error = true;
                onHttpError?.Invoke(this);
                yield break;
            }
            previewTexture = picture;
            Log.Info($"onTextureLoaded {id} {DefaultConverter.ToString(duration)}");
            onLoaded?.Invoke(this);
        }
    }

    public void CancelPreloadingImage()
    {
        if (id.Length > 0) Log.Info($"CancelPreloadingImage {id}");
        request?.Stop();
        Loading = false;
    }
}
