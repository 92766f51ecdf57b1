using Game.Video;

namespace Game.Tests.Video;

/// <summary>Lists of films, and what is remembered of them.</summary>
public sealed class FilmListTests : GameTest
{
    static VideoClipModel[] Films(string ids) => [.. ids.Split(' ').Select(id => new VideoClipModel { id = id })];
    static string Ids(IEnumerable<VideoClipModel> films) => string.Join(' ', films.Select(film => film.id));

    [Fact]
    public void After_the_last_film_comes_the_first()
    {
        var list = new RelatedData { videos = Films("a b c") };
        Assert.Equal("a b c a", Ids(Enumerable.Range(0, 4).Select(_ => list.NextVideo()!)));
        Assert.Null(new RelatedData().NextVideo());
    }

    [Theory]
    [InlineData(2, "a b 1 2 3")]
    [InlineData(4, "2 3 c d 1")]
    public void New_films_take_the_places_from_one_on(int from, string expected)
    {
        var row = Films("a b c d e").ToList();
        Ring.Write(Films("1 2 3"), row, from);
        Assert.Equal(expected, Ids(row));
    }

    [Fact]
    public void A_film_that_is_also_in_the_next_list_keeps_its_picture()
    {
        new SceneObject("Services").Add<CoroutineService>();
        Media.Find<Picture>("FrogChorus");
        var again = new VideoClipModel { id = "FrogChorus" };
        new VideoPreloaderManager().PreloadFotos([again], 0);
        Assert.True(again.Loaded);
    }

    [Fact]
    public void The_last_film_is_remembered_with_its_second()
    {
        UserSettings.Instance.CurrentVideoTime.Value = 7;
        Assert.Null(new CurrentVideoClipModel().LoadVideoModel());
        var now = new CurrentVideoClipModel();
        now.SaveVideoModel(new() { id = "Frogs", duration = 60 });
        now.UpdateTime(12.5f);
        var later = new CurrentVideoClipModel().LoadVideoModel()!;
        Assert.Equal(("Frogs", 12.5f, 60f), (later.id, later.timePosition, later.duration));
    }

    [Theory]
    [InlineData("""{ "noVideoPlayer": true }""", true)]
    [InlineData("""{ "actors": [ { "name": "Zimble", "timeEvents": [ { "names": [ "dance", "startUpMenu" ] } ] } ] }""", true)]
    [InlineData("""{ "actors": [ { "name": "Vavo", "timeEvents": [ { "names": [ "startUpMenu" ] } ] } ] }""", false)]
    [InlineData("{}", false)]
    public void A_block_may_begin_without_a_film(string model, bool without) => Assert.Equal(without, Json.Read<VideoBlockModel>(model)!.NoVideoOnStartUp());

    [Fact]
    public void The_older_row_takes_its_films_from_the_provider_beside_it()
    {
        new SceneObject("Services").Add<CoroutineService>();
        var rows = new SceneObject("Rows");
        var model = rows.Add<VideoSceneModel>();
        var server = rows.Get<VideoSceneDataServer>()!;
        var told = new List<string>();
        model.OnNextVideoLink += list => told.Add(list is null ? "nothing" : Ids(list.videos!));
        model.OnLoadingFailed += () => told.Add("failed");
        model.LoadState();
        server.OnLoadingFailed.Send();
        server.OnNextVideoLink.Send(new() { videos = Films("a b c") });
        model.CreateVideoListFromNextVideos();
        server.OnLoadingFailed.Send();
        server.OnNextVideoLink.Send(new() { videos = Films("1 2") });
        model.AddNextVideos(2);
        Assert.Equal("2 b 1", Ids(model.videoLinkModel));
        Assert.Equal(["nothing", "a b c", "failed", "1 2"], told);
        Assert.Equal("1", model.FirstVideo()!.id);
        model.videoId = "Frogs";
        Assert.Equal("Frogs", model.FirstVideo()!.id);
        model.UnloadState();
        server.OnLoadingFailed.Send();
        Assert.Equal(4, told.Count);
    }
}
