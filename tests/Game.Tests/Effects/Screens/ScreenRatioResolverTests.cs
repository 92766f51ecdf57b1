using Game.Effects.Screens;

namespace Game.Tests.Effects.Screens;

public sealed class ScreenRatioResolverTests : GameTest
{
    const string File = "TestLayouts";

    readonly string mediaBefore = App.MediaFolder;

    public override void Dispose()
    {
        App.MediaFolder = mediaBefore;
        Screen.Shape(ScreenTurn.Landscape);
        base.Dispose();
    }

    /// <summary>A picture that moves and turns, a panel that grows, and a canvas that mustn't be touched.</summary>
    static SceneObject Design(string name, float x, float angle, float width)
    {
        var root = new SceneObject(name);
        _ = new SceneObject("Picture", root) { LocalPosition = new(x, 1, 0), LocalAngles = new(0, 0, angle) };
        _ = new SceneObject("SmallCanvas", root) { LocalPosition = new(x, 0, 0) };
        new SceneObject("PanelRect", root) { Active = false }.Add<Box>(b => b.Size = new(width, 100));
        return root;
    }

    [Theory]
    [InlineData(4 / 3f, 0)]
    [InlineData(1.5f, 0.625f)]
    [InlineData(16 / 9f, 1)]
    public void A_scene_lies_between_its_two_designs(float longToShort, float share)
    {
        var text = new SceneObject("Editor").Add<ScreenRatioResolver>(r => (r.root4x3, r.root16x10) = (Design("4x3", 2, 350, 300), Design("16x10", 6, 10, 500))).Parse()!;
        Assert.Equal(2, Json.Read<TransformUpdateContainer>(text)!.list.Count);
        Write(text);

        Screen.Shape(ScreenTurn.Landscape, longToShort);
        var live = Design("Live", 6, 10, 500);
        var panel = 0f;
        var resolver = new SceneObject("Scene").Add<ScreenRatioResolver>(r => (r.root16x10, r.jsonFileName) = (live, File));
        resolver.PanelMoved += box => panel = box.Width;
        resolver.LoadLayouts();
        var picture = live.Find("Picture")!;
        Assert.Equal(2 + 4 * share, picture.LocalPosition.X, 0.001f);
        Assert.Equal(0, Calc.AngleBetween(350 + 20 * share, picture.LocalAngles.Z), 0.01f);
        Assert.Equal(300 + 200 * share, panel, 0.01f);
        Assert.Equal(6, live.Find("SmallCanvas")!.LocalPosition.X);
        // A later call leaves alone what has moved since.
        picture.LocalPosition = default;
        resolver.LoadLayouts();
        Assert.Equal(default, picture.LocalPosition);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("{ \"list\": [ {")]
    [InlineData("{ \"list\": null }")]
    public void Without_a_good_file_the_scene_stays_as_it_was_built(string? text)
    {
        if (text is not null) Write(text);
        var live = Design("Live", 6, 10, 500);
        var lines = Lines(new SceneObject("Scene").Add<ScreenRatioResolver>(r => (r.root16x10, r.jsonFileName) = (live, File)).LoadLayouts);
        Assert.Contains($"cant deserialize {File}", lines);
        Assert.Equal(6, live.Find("Picture")!.LocalPosition.X);
    }

    static void Write(string text)
    {
        App.MediaFolder = App.DataFolder;
        FilesUtility.SaveTextFile(text, File, ".txt");
    }
}
