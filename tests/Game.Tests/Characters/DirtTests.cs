using Game.Characters.Friends;
using Studio.Pictures;

namespace Game.Tests.Characters;

/// <summary>What lies on his skin stays until the bath, and more comes to it.</summary>
public sealed class DirtTests : GameTest
{
    static DirtService Start() => new SceneObject("Dirt").Add<DirtService>();

    static string[] Spots => UserSettings.Instance.DirtConfig.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    [Fact]
    public void More_dirt_keeps_the_old_and_less_begins_afresh()
    {
        var dirt = Start();
        dirt.SetDirtStage(2, sendToServer: false);
        var before = Spots;
        dirt.SetDirtStage(3, sendToServer: false);
        Assert.Equal(before, Spots.Take(before.Length));
        Assert.True(Spots.Length > before.Length);
        dirt.SetDirtStage(1, sendToServer: false);
        Assert.Equal(3, Spots.Length);
        // No more than all of it.
        dirt.SetDirtStage(7, sendToServer: false);
        Assert.Equal((7, 4), (dirt.GetCurrentDirtStage(), UserSettings.Instance.DirtStage.Value));
        Assert.Contains(dirt.generatedDirtTexture!.Pixels, p => p != 0);
    }

    [Fact]
    public void He_looks_the_same_after_a_new_start_and_is_clean_before_the_server_answers()
    {
        (UserSettings.Instance.DirtStage.Value, UserSettings.Instance.DirtConfig.Value) = (2, "Mud.Foot.1 Mud.Cheek.2");
        var dirt = Start();
        dirt.StartApp();
        Assert.Equal(["Mud.Foot.1", "Mud.Cheek.2"], Spots);
        Assert.NotNull(dirt.generatedDirtTexture);
        dirt.Clean(null);
        Assert.Equal((0, 0), (UserSettings.Instance.DirtStage.Value, Spots.Length));
        Assert.Null(dirt.generatedDirtTexture);
    }

    [Fact]
    public void Without_readable_data_he_stays_as_he_is()
    {
        var service = new SceneObject("Dirt");
        service.Add<DirtCreator>(c => c.dirtConfig = "{ \"dirtStages\": ");
        var dirt = service.Add<DirtService>();
        (UserSettings.Instance.DirtStage.Value, UserSettings.Instance.DirtConfig.Value) = (1, "Mud.Foot.1");
        Assert.Single(Lines(() =>
        {
            dirt.StartApp();
            dirt.SetDirtStage(3, sendToServer: false);
        }));
        Assert.Equal((1, "Mud.Foot.1"), (UserSettings.Instance.DirtStage.Value, string.Join(' ', Spots)));
        Assert.Null(dirt.generatedDirtTexture);
        Assert.Equal(3, dirt.GetCurrentDirtStage());
    }

    [Fact]
    public void Who_is_washed_in_the_dark_is_clean_in_the_light()
    {
        var dirt = Start();
        dirt.SetDirtStage(2, sendToServer: false);
        var friend = Cast.Zimble.Create();
        var (skin, night) = (friend.Get<CharacterMaterialController>()!, friend.Get<CharacterNightRender>()!);
        float Power(int layer) => skin.MeshRenderer!.Material.Number($"_Texture{layer}Power");
        Assert.Equal(1, Power(CharacterMaterialController.DirtLayer));
        night.NightRender(false);
        dirt.Clean(null);
        skin.RefreshTexture();
        skin.WetLevel = 1;
        night.NightRender(true);
        Assert.Equal((0, 0.8f), (Power(CharacterMaterialController.DirtLayer), Power(CharacterMaterialController.WetLayer)));
        Assert.NotNull(skin.MeshRenderer!.Material.TextureOf($"_Texture{CharacterMaterialController.WetLayer}"));
    }

    // A picture of 2 times 2 red pixels on a skin of 4 times 4.
    [Theory]
    [InlineData(1, 2, 2, null)]
    [InlineData(3, 0, 2, "wrong bottom size Red x: 1, y: 0 aTop.w: 2, aTop.h: 2, posX 3, posY 0 w 2 h 2")]
    [InlineData(0, 3, 2, "wrong bottom size Red x: 0, y: 1 aTop.w: 2, aTop.h: 2, posX 0, posY 3 w 2 h 2")]
    [InlineData(-1, 0, 2, "wrong bottom size Red x: 0, y: 0 aTop.w: 2, aTop.h: 2, posX -1, posY 0 w 2 h 2")]
    [InlineData(0, 0, 5, "wrong size  w 5 h 2, 4 4")]
    [InlineData(0, 0, 3, "wrong bottom size Red  x: 1, y: 1 i_top: 4, aTop.w: 3, aTop.h: 2, posX 0, posY 0 w 3 h 2")]
    public void A_picture_that_does_not_fit_is_left_out(int x, int y, int width, string? trouble)
    {
        var (skin, red) = (new Color[16], new Color(1, 0, 0, 0.5f));
        Color[]? result = null;
        var lines = Lines(() => result = ImageHelpers.AlphaBlend(skin, [red, red, red, red], 4, 4, x, y, width, 2, "Red"));
        Assert.Equal(trouble, lines.SingleOrDefault());
        Assert.Equal(trouble is null, result is not null);
        Assert.Equal(trouble is null ? 4 : 0, skin.Count(c => c == red));
    }

    [Fact]
    public void The_cutter_keeps_the_visible_part_and_its_place_and_stays_in_its_folder()
    {
        Picture Layer(string name, params int[] seen)
        {
            var texture = new Texture(16, 8);
            foreach (var i in seen) texture.Pixels[i] = uint.MaxValue;
            return new(texture) { Name = name };
        }
        var folder = Path.Combine(App.DataFolder, "Cut");
        Assert.Single(Lines(() => new Cutter(App.DataFolder) { folderInAssets = "Cut", textures = [Layer("Dot", 7 * 16 + 5), Layer("Two", 16 + 3, 3 * 16 + 6), Layer("Nothing")] }.Cut()));
        Assert.Equal(new() { ["Dot"] = new(5, 7, 1, 1), ["Two"] = new(3, 1, 4, 3) }, Json.Read<Dictionary<string, Point>>(File.ReadAllText(Path.Combine(folder, "cutConfig.json"))));
        var two = Png.Decode(File.ReadAllBytes(Path.Combine(folder, "Two.png")))!;
        Assert.Equal((4, 3, uint.MaxValue, 0u, uint.MaxValue), (two.Width, two.Height, two.Pixels[0], two.Pixels[3], two.Pixels[11]));
        Assert.Throws<ArgumentException>(() => new Cutter(App.DataFolder) { folderInAssets = "Cut", textures = [Layer("../Out", 0)] }.Cut());
    }

    [Fact]
    public void The_layers_of_a_skin_come_one_after_the_other_and_go_again()
    {
        var skin = new SceneObject("Skin");
        var model = skin.Add<SkinnedModel>();
        skin.Add<DirtyController>(d => (d.body, d.lerpDuration) = (skin, 1));
        float Power(int layer) => model.Material.Number($"_Texture{layer}Power");
        Steps(15, 0.1f);
        Assert.Equal((1, 0), (Power(1), Power(3)));
        Assert.InRange(Power(2), 0.1f, 0.9f);
        Steps(100, 0.1f);
        Assert.Equal((1, 1), (Power(1), Power(9)));
        Steps(100, 0.1f);
        Assert.Equal(0, Power(9));
    }

    [Theory]
    [InlineData(2, null)]
    [InlineData(3, GlobalEventType.DirtWarning)]
    [InlineData(4, GlobalEventType.DirtHardWarning)]
    public void Every_five_minutes_he_has_something_to_say_about_it(int stage, GlobalEventType? expected)
    {
        var events = new GlobalEventsService();
        ServiceLocator.Bind([typeof(GlobalEventsService)], events);
        UserSettings.Instance.DirtStage.Value = stage;
        Start();
        World.Step(1);
        for (var i = 0; i < 295; i++) World.Step(1);
        Assert.Null(events.GetEventToExecute());
        for (var i = 0; i < 700; i++) World.Step(1);
        Assert.Equal(expected, events.GetEventToExecute()?.type);
        if (events.GetEventToExecute() is not { } only) return;
        // Washed, he keeps silent.
        UserSettings.Instance.DirtStage.Value = 0;
        for (var i = 0; i < 31; i++) World.Step(1);
        Assert.Null(events.GetEventToExecute());
    }
}
