using Game.Application.Start;

namespace Game.Tests.Application.Start;

public sealed class OneWindowTests : GameTest
{
    [Fact]
    public void A_second_start_calls_the_first_window_and_brings_its_link()
    {
        Assert.False(OneWindow.IsOpen(null, out var first));
        Assert.Null(first!.Called());
        foreach (var link in new[] { null, "wuzoland://storeEvent?toModuleType=Game&toModuleName=StickerGame" })
        {
            Assert.True(OneWindow.IsOpen(link, out var second));
            Assert.Null(second);
            string? called = null;
            Assert.True(SpinWait.SpinUntil(() => (called = first.Called()) is not null, TimeSpan.FromSeconds(10)));
            Assert.Equal(link ?? "", called);
        }
        first.Dispose();
        Assert.False(OneWindow.IsOpen(null, out var next));
        next!.Dispose();
    }

    [Fact]
    public void Without_a_folder_of_his_own_the_player_gets_a_window()
    {
        var folder = App.DataFolder;
        App.DataFolder = "/proc/nobody";
        try { Assert.False(OneWindow.IsOpen(null, out _)); }
        finally { App.DataFolder = folder; }
    }
}
