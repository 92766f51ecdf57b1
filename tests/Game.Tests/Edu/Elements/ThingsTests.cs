using Game.Edu.Catalogue;
using Game.Edu.Data;
using Game.Edu.Elements;
using Game.Edu.Flow;

namespace Game.Tests.Edu.Elements;

public sealed class ThingsTests : GameTest
{
    public ThingsTests() => EduElements.ListAll();

    static SceneObject Create(string id) => Template.Named(EduResourceLoader.GetResourceKey(id))!.Create();

    [Fact]
    public void Everything_that_the_exercises_name_can_be_shown()
    {
        EduGameMockDataBuilder.InitMockData();
        var named = EduGameMockDataBuilder.GetAllGameNames().SelectMany(name => EduGameMockDataBuilder.GetBlockByGameName(name)!.eduGameModel!.rounds!)
            .SelectMany(round => ((IEduResources)round!).GetUsedResources()).Where(id => id.Length > 0).Distinct().ToList();
        Assert.Empty(named.Except(EduElements.All));
        Assert.All(named, id =>
        {
            // A picture that is missing is logged as an error.
            Assert.Equal(id != "Tools/EmptyMock", Create(id).AllBelow<Sprite>().Any());
            Assert.True(id == "Tools/EmptyMock" || EduElements.PacksOf(id).All(pack => Directory.Exists(Path.Combine(App.MediaFolder, "Edu", pack))), id);
        });
    }

    [Theory]
    [InlineData("Stones/Rocks_7", 7), InlineData("Food/Bananas_3", 3), InlineData("BubbleHints/2elephant", 2), InlineData("Ciphers/7_number_default", 1)]
    public void What_consists_of_several_is_counted_one_by_one(string id, int count) => Assert.Equal(count, Create(id).AllBelow<EduCounted>().Count);

    [Fact]
    public void A_thing_takes_the_colour_that_it_is_given_and_keeps_its_own_when_nobody_can_read_it()
    {
        var coloured = Create("Primitives/Cone").GetBelow<EduGamesColoredSprite>()!;
        var own = coloured.Object.Get<Sprite>()!.Tint;
        foreach (var unreadable in new[] { "", "green", "#12345", "#12345G", "#+12345" }) coloured.SetColor(unreadable);
        Assert.Equal(own, coloured.Object.Get<Sprite>()!.Tint);
        coloured.SetColor("#FF0000");
        Assert.Equal(new(1, 0, 0), coloured.Object.Get<Sprite>()!.Tint);

        var toy = new SceneObject("Toy");
        Model[] models = [toy.Add<Model>(), new SceneObject("Wheel", toy).Add<Model>(m => m.Materials = [new(), new()])];
        toy.Add<EduGamesColoredObject>().SetColor("#FF0000");
        Assert.Equal([new(1, 0, 0), new(1, 0, 0), Color.White], models.SelectMany(model => model.Materials).Select(material => material.Color));
    }

    [Fact]
    public void A_chick_is_never_of_the_first_colour()
    {
        var (red, blue) = (new Color(1, 0, 0), new Color(0, 0, 1));
        var chicks = Enumerable.Range(0, 30).Select(i =>
        {
            var chick = new SceneObject("Chick");
            chick.Add<EduGamesRandomColoredSprite>(c => c.colors = i < 29 ? [Color.White, red, blue] : [red]);
            return chick.Add<Sprite>();
        }).ToList();
        World.Step();
        Assert.Equal([red, blue], chicks.SkipLast(1).Select(chick => chick.Tint).Distinct().OrderByDescending(colour => colour.R));
        Assert.Equal(Color.White, chicks[^1].Tint);
    }
}
