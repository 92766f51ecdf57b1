using Vorn.Logging;

namespace Vorn.Tests.Meta;

public class LoggerTests : WorldTest
{
    [Fact]
    public void Collected_lines_are_passed_on_to_the_next_logger_once()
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
