using Vorn.Logging;
using Vorn.Meta;

namespace Vorn.Tests.Meta;

public class MetaServiceTests : WorldTest
{
    static readonly List<string> Told = [];

    sealed class TellAttribute : TypeAttribute
    {
        public override void PrepareType(Type type) => Told.Add($"prepare {type.Name}");
        public override void ComputeType(Type type) => Told.Add($"compute {type.Name}");
    }

    class Ground
    {
        [Initialise] static void Early() => Told.Add("base initialiser");
    }

    [Tell] sealed class Zebra;
    [Tell, Initialisable] sealed class apeHouse : Ground
    {
        [Initialise] static void Late() => Told.Add("own initialiser");
    }

    [Fact]
    public void The_scan_prepares_and_computes_once_in_the_order_of_names()
    {
        var logger = new AccumulateLogger();
        Logger.SetLogger(logger);
        MetaService.Initialise();
        MetaService.Initialise();
        Logger.SetLogger(new EngineLogger());
        Assert.Equal(["prepare apeHouse", "prepare Zebra", "compute apeHouse", "base initialiser", "own initialiser", "compute Zebra"], Told);
        Assert.Equal("Vorn Initialise MetaService", logger.Logs.Last!.Value.Text);
    }

    sealed class Loaded
    {
        public int Times;
        [Vorn.Data.OnLoaded] void Count() => Times++;
    }

    [Fact]
    public void Marked_members_run_on_an_object_when_asked()
    {
        var thing = new Loaded();
        MetaService.Compute(thing, Vorn.Data.OnLoadedAttribute.Id, null);
        Assert.Equal(1, thing.Times);
        Assert.Equal(0, MetaService.GetContainer(typeof(Loaded)).GetHandler(Guid.NewGuid()).Count);
    }

    [Theory]
    [InlineData(typeof(List<int>), "List<int>", "global::System.Collections.Generic.List<int>")]
    [InlineData(typeof(Dictionary<string, List<float>>), "Dictionary<string,List<float>>",
        "global::System.Collections.Generic.Dictionary<string,global::System.Collections.Generic.List<float>>")]
    [InlineData(typeof(Guid), "Guid", "global::System.Guid")]
    public void Types_are_named_as_in_code(Type type, string name, string full)
    {
        Assert.Equal(name, TypeUtility.GetTypeName(type));
        Assert.Equal(full, TypeUtility.GetTypeFullName(type, true));
    }

    [Fact]
    public void Values_equal_by_content_and_have_one_default()
    {
        Assert.True(TypeUtility.IsEquals(5, 5) && TypeUtility.IsEquals(null, null));
        Assert.False(TypeUtility.IsEquals(5, null) || TypeUtility.IsEquals(null, 5) || TypeUtility.IsEquals(new Zebra(), new Zebra()));
        Assert.Null(TypeDefaultUtility.GetDefault(typeof(string)));
        Assert.Equal(0, TypeDefaultUtility.GetDefault(typeof(int)));
        Assert.Same(TypeDefaultUtility.GetDefault(typeof(Guid)), TypeDefaultUtility.GetDefault(typeof(Guid)));
    }
}
