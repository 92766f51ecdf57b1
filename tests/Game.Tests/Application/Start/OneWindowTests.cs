using Game.Application.Start;

namespace Game.Tests.Application.Start;

public sealed class OneWindowTests : GameTest
{
    [Fact]
    public async Task A_second_start_calls_the_first_window_and_brings_its_link()
    {
        Assert.False(OneWindow.IsOpen(null, out var first));
        Assert.Null(first!.Called());
        foreach (var link in new[] { null, "wuzoland://storeEvent?toModuleType=Game&toModuleName=StickerGame" })
        {
            var second = Task.Run(() => OneWindow.IsOpen(link, out _));
            string? called = null;
            Assert.True(SpinWait.SpinUntil(() => (called = first.Called()) is not null, TimeSpan.FromSeconds(10)));
            Assert.Equal(link ?? "", called);
            Assert.True(await second);
        }
        first.Dispose();
        Assert.False(OneWindow.IsOpen(null, out var next));
        next!.Dispose();
    }

    [Fact]
    public void Who_starts_the_game_again_because_its_window_hangs_gets_a_new_one()
    {
        var before = OneWindow.LongestAnswer;
        OneWindow.LongestAnswer = 200;
        try
        {
            Assert.False(OneWindow.IsOpen(null, out var hangs));
            for (var i = 0; i < 2; i++) Assert.False(OneWindow.IsOpen(null, out _));
            hangs!.Dispose();
        }
        finally { OneWindow.LongestAnswer = before; }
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
