using Vorn.Logging;

namespace Vorn.Tests.Meta;

public class LoggerTests : WorldTest
{
    [Fact]
    public void What_was_collected_is_replayed_to_the_next_logger_only()
    {
        var (first, second) = (new AccumulateLogger(), new AccumulateLogger());
        Logger.SetLogger(first);
        Logger.AddWarning("early");
        Assert.Equal(["early"], Lines(() => Logger.SetLogger(new EngineLogger())));
        Logger.AddInfo("told at once");
        Logger.SetLogger(second);
        Assert.Empty(second.Logs);
        Logger.SetLogger(new EngineLogger());
    }
}
