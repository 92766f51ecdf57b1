using Game.Flow.Server;
using Game.Flow.States.Bundles;

namespace Game.Tests.Flow;

public class ContentTests : FlowTest
{
    protected override bool SeeksTrouble => true;

    [Fact]
    public void The_bar_shows_how_far_all_labels_together_are_by_size()
    {
        File_("ContentCatalogueData", """{ "entries": [ { "label": "eduShapes" } ] }""");
        Block("Play", "Room", to: "Home", more: """, "eduGameModel": { "resourcePacks": ["Shapes"] }""");
        var far = new Slow { Sizes = { ["Room"] = 300, ["eduShapes"] = 100 } };
        ContentBundles.Source = far;
        Begin();
        Director.ExitCurrentBlock(null);
        for (var frame = 0; !far.Fetches.ContainsKey("Room"); frame++)
        {
            Assert.True(frame < 200);
            World.Step();
        }
        float Shown(string label, float progress)
        {
            far.Fetches[label].Progress = progress;
            World.Step();
            return Window.DownloadProgress;
        }
        Assert.Equal(1, Service<ParallelDownloader>().stoppers);
        Assert.Equal(0.375f, Shown("Room", 0.5f));
        far.Fetches["Room"].Fail("the line broke");
        while (!far.Fetches.ContainsKey("eduShapes")) World.Step();
        Assert.Equal(0.75f, Shown("eduShapes", 0));
        far.Fetches["eduShapes"].Complete(true);
        Settle();
        Assert.Equal(("Room", 0), (OpenScenes, Service<ParallelDownloader>().stoppers));
        // This state hides the window by itself.
        Assert.Equal((true, 1f), (Window.Visible, Window.DownloadProgress));
    }

    [Fact]
    public void Each_state_knows_the_labels_of_all_it_needs()
    {
        var kitchen = new StateData { SoundBundles = ["common0", "Kitchen"], EduSoundPacks = ["ShapesVoice"] };
        Assert.Equal(["Kitchen_sound_en", "eduShapesVoice"], StateDownloader.GetAllSoundBundles(kitchen));
        CommonSettings.Instance.Language.Value = Language.Russian;
        Assert.Equal(["Kitchen_sound_ru", "eduShapesVoice"], StateDownloader.GetAllSoundBundles(kitchen));
    }

    [Fact]
    public void A_label_gives_its_things_a_name_the_one_thing_and_anything_else_fails()
    {
        Directory.CreateDirectory(Path.Combine(App.MediaFolder, "Songs"));
        File_("Songs/first", "la");
        File_("Songs/second", "lala");
        File_("ContentCatalogueData", """{ "entries": [ { "label": "music", "folders": ["Songs"] } ] }""");
        Begin();
        var got = new List<string>();
        foreach (var (label, list) in new[] { ("music", true), ("music", false), ("Home", false), ("../secret", false) })
            BundleLoaderHelper.LoadAssetByKeyAsync<string>(label, (_, thing) => got.Add(thing is IEnumerable<string> all ? string.Join(' ', all) : (string)thing!), onFail: l => got.Add($"no {l}"), returnList: list);
        var lines = Lines(() => Steps(5));
        Assert.Equal(["la", "la lala"], got.Where(g => g.StartsWith("la")).Order());
        Assert.Contains("no ../secret", got);
        Assert.Equal(4, got.Count);
    }
}
