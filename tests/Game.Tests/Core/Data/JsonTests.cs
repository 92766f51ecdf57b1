/*
 * Fixes the rules by which records become JSON and come back. Json reads and writes the public
 * fields of a class and gives untyped data as dictionaries, lists and plain values.
 * ConfigDeserializer and JSonParseUtility build on such data, and the tests show where a null or a
 * value of the wrong type gives way to a default. The last tests cover nesting that is too deep, a
 * record that contains itself and values that JSON can't hold.
 */
using System.Text.Json.Serialization;
using System.Text.Json;
using Game.Flow.Models;

namespace Game.Tests.Core.Data;

public class JsonTests : GameTest
{
    /// <summary>
    /// The converter makes this enum appear by name. Place has none and is written as a number, so
    /// House becomes 4.
    /// </summary>
    [JsonConverter(typeof(CustomStringEnumConverter))]
    public enum Kind { None, Game, Video }
    public enum Place { None, Sky, House = 4 }

    public class Block
    {
        public int id;
        public Kind kind;
        public Place place;
        public string? name = "unnamed";
        public Dictionary<string, object?>? data = [];
        public Dictionary<Kind, Block>? parts;
        public List<Block>? steps;
        /// <summary>
        /// A property, so it is missing from the written text, which holds fields only.
        /// </summary>
        public Block? first => steps?[0];
    }

    [Fact]
    public void A_record_is_its_public_fields()
    {
        // Names of fields and enum values match without regard to capitals, unknown keys are
        // skipped, and an enum may also come as a number or as a number in quotes. The name isn't
        // given and keeps its default.
        var block = Json.Read<Block>("""{"ID": 7, "kind": "game", "place": "House", "unknown": 1, "parts": {"Video": {"kind": 2}}, "steps": [{"kind": "1"}]}""")!;
        Assert.Equal((7, Kind.Game, Place.House, "unnamed"), (block.id, block.kind, block.place, block.name));
        Assert.Equal((Kind.Video, Kind.Game), (block.parts![Kind.Video].kind, block.first!.kind));
        Assert.Equal("""{"id":7,"kind":"Game","place":4,"name":"Ёж","data":{"a":[1,2.5,null]},"parts":null,"steps":null}""",
            Json.Write(new Block { id = 7, kind = Kind.Game, place = Place.House, name = "Ёж", data = new() { ["a"] = new List<object?> { 1, 2.5, null } } }));
        Assert.Throws<JsonException>(() => Json.Read<Block>("""{"kind": "Nonsense"}"""));
    }

    [Fact]
    public void Plain_values_have_plain_types()
    {
        var map = (Dictionary<string, object?>)Json.Parse("""{"whole": 1, "real": 1.0, "list": [true, "x", {"deep": null}]}""")!;
        Assert.IsType<long>(map["whole"]);
        Assert.IsType<double>(map["real"]);
        var list = Assert.IsType<List<object?>>(map["list"]);
        Assert.Null(Assert.IsType<Dictionary<string, object?>>(list[2])["deep"]);
        // The double 1.0 is written as 1, so a second reading would give a long.
        Assert.Equal("""{"whole":1,"real":1,"list":[true,"x",{"deep":null}]}""", Json.Write(map));
    }

    /// <summary>
    /// Deserialize takes over a null from the text. DeserializeParsed skips it and leaves the
    /// field's default, also in the nested step, whose data stays an empty dictionary.
    /// </summary>
    [Fact]
    public void A_null_counts_in_a_file_and_not_in_an_answer()
    {
        const string text = """{"id": 1, "name": null, "data": null, "steps": [{"data": null}]}""";
        var read = ConfigDeserializer.Deserialize<Block>(text)!;
        Assert.True(read.name is null && read.data is null);
        var answered = ConfigDeserializer.DeserializeParsed<Block>(Json.Parse(text))!;
        Assert.Equal("unnamed", answered.name);
        Assert.NotNull(answered.first!.data);
        Assert.StartsWith("BlockDeserializer: ", Assert.Single(Lines(() => Assert.Null(ConfigDeserializer.Deserialize<Block>("[")))));
    }

    [Fact]
    public void Parameters_keep_their_value_when_the_block_says_nothing_that_fits()
    {
        var map = (Dictionary<string, object?>)Json.Parse("""{"int": 3, "real": -3.9, "text": "3", "big": 4294967297, "huge": 1e20, "null": null, "yes": true}""")!;
        // Fractions are cut towards zero, so -3.9 gives -3. 4294967297 is 2^32 + 1 and keeps only
        // its low 32 bits, which gives 1, while 1e20 ends at the largest int. Text, null, true and
        // a missing key give the fallback 9.
        Assert.Equal([3, -3, 9, 1, int.MaxValue, 9, 9, 9],
            new[] { "int", "real", "text", "big", "huge", "null", "yes", "missing" }.Select(key => JSonParseUtility.TryGetInt(map, key, 9)));
        Assert.Equal(-3.9f, JSonParseUtility.TryGetFloat(map, "real", 0));
        Assert.False(JSonParseUtility.TryGetBool(map, "int", false));
        Assert.True(JSonParseUtility.TryGetBool(map, "yes", false));
        Assert.Equal("3", JSonParseUtility.TryGetString(map, "text", null));
        Assert.Equal("own", JSonParseUtility.TryGetString(map, "int", "own"));
        // The number 3 is taken as the enum's value, but the text "3" isn't and gives the
        // fallback.
        Assert.Equal(Language.Spanish, JSonParseUtility.TryGetEnum(map, "int", Language.English));
        Assert.Equal(Language.English, JSonParseUtility.TryGetEnum(map, "text", Language.English));
        Assert.Equal(5, JSonParseUtility.TryGetInt(null, "int", 5));
    }

    /// <summary>Answers come from outside, and nothing survives a stack that overflows.</summary>
    [Theory, InlineData("[", "]"), InlineData("""{"a":""", "}")]
    public void What_is_nested_too_deeply_is_refused(string open, string close)
    {
        // The limit lies somewhere between 100 and 300 levels, for lists and objects alike.
        Assert.NotNull(Json.Parse(Nested(100)));
        Assert.Throws<JsonException>(() => Json.Parse(Nested(300)));

        // Nested(2) gives [[1]] for lists and {"a":{"a":1}} for objects.
        string Nested(int times) => string.Concat(Enumerable.Repeat(open, times)) + 1 + string.Concat(Enumerable.Repeat(close, times));
    }

    sealed class Mirror { public object? seen; }

    [Fact]
    public void A_record_that_contains_itself_is_an_error()
    {
        var mirror = new Mirror();
        // The circle goes through a list, so looking at the direct fields alone wouldn't find it.
        mirror.seen = new List<object?> { mirror };
        Assert.Throws<JsonException>(() => Json.Write(mirror));
        mirror.seen = null;
        // The same object can be written once the circle is gone, so the failed attempt must leave
        // no trace of it.
        Assert.Equal("""{"seen":null}""", Json.Write(mirror));
    }

    /// <summary>
    /// Holds on purpose what plain JSON has no form for: a number that is none, a scene object and
    /// a list of pictures.
    /// </summary>
    sealed class Answers : Game.Play.GameOutputParametersBase
    {
        public double share = double.NaN;
        public SceneObject? target = new("apple");
        public List<Picture?> pictures = [null];
    }

    /// <summary>
    /// NaN and infinity are written as 0, and the fields with the scene object and the pictures are
    /// left out altogether. The record's own fields come before the inherited ones.
    /// </summary>
    [Fact]
    public void A_games_record_is_plain_JSON_whatever_it_holds() =>
        Assert.Equal("""{"share":0,"time":0,"success":false,"heroClicks":0,"exitFromOutside":false,"starsTargetForNext":-1,"level":0,"starsResult":0,"exitByBackButton":false,"exitAction":0}""",
            Json.Write(new Answers { time = float.PositiveInfinity }));
}
