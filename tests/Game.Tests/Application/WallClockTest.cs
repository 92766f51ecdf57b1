namespace Game.Tests.Application;

/// <summary>A plain world with the routines of plain objects, and a wall clock that goes as the test says.</summary>
public abstract class WallClockTest : GameTest
{
    protected static DateTimeOffset Now { get; set; }

    protected WallClockTest()
    {
        Now = new(2026, 5, 4, 10, 0, 0, TimeSpan.FromHours(2));
        App.WallClock = () => Now;
        var services = new SceneObject("Services");
        services.Add<UpdateService>();
        services.Add<CoroutineService>();
    }

    public override void Dispose()
    {
        TimersService.Clear();
        PauseGameService.Clear();
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>World and wall go on together.</summary>
    protected static void Pass(int seconds)
    {
        for (var i = 0; i < seconds; i++)
        {
            Now += TimeSpan.FromSeconds(1);
            Steps(60);
        }
    }
}
