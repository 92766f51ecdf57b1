/*
 * Pins down how level blocks are read through `ConfigDeserializer` and written through
 * `Json.Write`: which spellings of a kind are accepted, what stays out of the text, and how an
 * explicit null is treated.
 */
using Game.Flow.Models;

namespace Game.Tests.Flow;

public class LevelBlockTests : GameTest
{
    [Theory]
    [InlineData("\"Game\"")]
    [InlineData("\"game\"")]
    [InlineData("3")]
    public void Kinds_are_read_by_name_or_number_and_written_by_name(string kind)
    {
        // The capital in the key and the unknown `unheardOf` must do no harm either.
        var block = ConfigDeserializer.DeserializeLevelConfig($$"""{ "ModuleType": {{kind}}, "unheardOf": [1] }""")!;
        Assert.Equal(ModuleType.Game, block.moduleType);
        Assert.Contains("\"moduleType\":\"Game\"", Json.Write(block));
    }

    [Fact]
    public void A_block_survives_the_way_to_text_and_back()
    {
        var block = new LevelBlock
        {
            id = 7, moduleType = ModuleType.Video, moduleName = "ignored",
            scenarioModel = new() { environment = EnvironmentEnum.House },
            commonModel = new() { characters = [], data = new() { ["count"] = 3L, ["share"] = 0.5, ["list"] = new List<object?> { "a", true } } },
            videoModel = new() { actors = [new() { name = CharacterNamesEnum.Zuri, timeEvents = [new() { names = ["wave"], firedCount = 5 }] }] },
            onComplete = new() { type = ActionType.Transition, transitions = [new() { moduleName = "Home" }] },
        };
        block.commonModel.AddClothes(CharacterNamesEnum.Zimble, CharacterClothes.Hat, "crown");
        Assert.Equal("wave", block.videoModel.actors[0].timeEvents![0].name);

        var text = Json.Write(block);
        foreach (var part in new[] { "\"environment\":4", "\"Zimble\":{\"clothes\":{\"Hat\":\"crown\"}", "\"name\":\"Zuri\"" }) Assert.Contains(part, text);
        // `firedCount` was set to 5 above, so its absence shows that it is skipped, not merely
        // empty. The closing quote in `"transition":` keeps the written `"transitions":` from
        // matching.
        foreach (var part in new[] { "firedCount", "nameChosen", "\"transition\":", "\"menu\":" }) Assert.DoesNotContain(part, text);
        var back = ConfigDeserializer.DeserializeLevelConfig(text)!;
        Assert.Equal(text, Json.Write(back));
        // A video block is named "Video" whatever `moduleName` says. The count must come back as a
        // long, since a boxed int 3 would not equal 3L.
        Assert.Equal(("Video", 3L, "Home"), (back.GetModuleName(), back.commonModel!.data!["count"], back.onComplete!.transition!.moduleName));
    }

    [Fact]
    public void A_null_counts_in_a_file_but_not_in_an_answer()
    {
        const string text = """{ "resultPayload": null }""";
        Assert.Null(ConfigDeserializer.DeserializeLevelConfig(text)!.resultPayload);
        // Read as an answer, the same text leaves the payload in place.
        Assert.NotNull(ConfigDeserializer.DeserializeBlock(Json.Parse(text))!.resultPayload);
        Assert.Equal(-1, ConfigDeserializer.DeserializeUser(Json.Parse("""{ "energy": null, "name": "Anna" }"""))!.energy);
    }
}
