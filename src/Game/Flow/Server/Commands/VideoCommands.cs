using Game.Flow.Models;
using Game.Video;

namespace Game.Flow.Server.Commands;

static class Answers
{
    public static Dictionary<string, object?> FromShelf(IEnumerable<ShelvedFilm> films) => (Dictionary<string, object?>)Json.Parse(FilmShelf.Answer(films).ToJsonString())!;
}

/// <summary>Videos that go with another one. Without a server the shelf of the game answers.</summary>
public sealed class ServerCommandVideos : ServerCommandBase
{
    public RelatedData? RelatedData { get; private set; }

    readonly string? relatedVideoId;
    readonly int count;

    public ServerCommandVideos(string? relatedVideoId, int count, Action<ServerCommandBase>? onComplete, Action<ServerCommandBase>? onFail, int timeout = 7, int calls = 3, float callDelay = 3)
        : base(onComplete, onFail, timeout, calls, callDelay)
    {
        (this.relatedVideoId, this.count) = (relatedVideoId, count);
        SendRequestCommand("videos", Json.Write(new Dictionary<string, object?> { ["relatedVideoId"] = relatedVideoId, ["count"] = count }));
    }

    protected override Dictionary<string, object?> AnswerAlone() => Answers.FromShelf(FilmShelf.Instance.Related(relatedVideoId, count));

    public override bool ParseResponse()
    {
        RelatedData = ConfigDeserializer.DeserializeParsed<RelatedData>(DataDict);
        if (RelatedData?.videos is not [{ id.Length: > 0 }, ..] videos)
        {
            Log.Error("videoLinkListModel.videos[0].videoId is empty");
            return false;
        }
        Log.Info($"ServerCommandVideos recieved count: {videos.Length}");
        return true;
    }
}

public sealed class ServerCommandVideosSearch : ServerCommandBase
{
    const int Most = 20;

    public RelatedData? RelatedData { get; private set; }

    readonly string search;

    public ServerCommandVideosSearch(string search, int count, Action<ServerCommandBase>? onComplete, Action<ServerCommandBase>? onFail, int timeout = 7, int calls = 3, float callDelay = 3)
        : base(onComplete, onFail, timeout, calls, callDelay)
    {
        this.search = search;
        SendRequestCommand("videos/search", Json.Write(new Dictionary<string, object?> { ["search"] = search, ["count"] = Most, ["safeSearch"] = 1 }));
    }

    protected override Dictionary<string, object?> AnswerAlone() => Answers.FromShelf(FilmShelf.Instance.Search(search, Most));

    public override bool ParseResponse()
    {
        RelatedData = ConfigDeserializer.DeserializeParsed<RelatedData>(DataDict);
        return true;
    }
}

/// <summary>Sent by name.</summary>
public enum VideoStatType { started, skipped, completed, error, paused, resumed, stopped }
public enum VideoStatSource { None, VideoScene, Scenario, RewardWindow }

public sealed class ServerCommandVideosStats : ServerCommandBase
{
    public ServerCommandVideosStats(string? videoId, VideoStatType videoStatType, int errorCode = 0, Action<ServerCommandBase>? onComplete = null, Action<ServerCommandBase>? onFail = null,
        int timeout = 7, int calls = 1, float callDelay = 0, string? errorDetails = null, VideoStatSource source = VideoStatSource.None) : base(onComplete, onFail, timeout, calls, callDelay)
    {
        var body = new Dictionary<string, object?> { ["id"] = videoId, ["type"] = videoStatType.ToString() };
        if (source != VideoStatSource.None) body["source"] = source.ToString();
        if (videoStatType == VideoStatType.error) body["error"] = errorCode;
        if (errorDetails is not null) body["errorDetails"] = errorDetails;
        SendRequestCommand("videos/stats", Json.Write(body));
    }

    public override bool ParseResponse() => true;
}
