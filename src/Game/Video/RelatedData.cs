namespace Game.Video;

/// <summary>One video of the server's lists. Times are seconds.</summary>
public sealed class VideoClipModel
{
    public string id = "";
    public float duration;
    public bool selected;
    public float timePosition;
}

/// <summary>Videos that go together, and which is next.</summary>
public sealed class RelatedData
{
    public VideoClipModel[]? videos;
    public int nextVideoIndex;
}
