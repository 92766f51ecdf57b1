using Game.Ui;

namespace Game.Tests.Application.Services;

public class ScreenOrientationTests : GameTest
{
    sealed class Runner : Component;

    readonly Runner runner;

    public ScreenOrientationTests() => runner = new SceneObject("Runner").Add<Runner>();

    public override void Dispose()
    {
        ScreenOrientationService.Turn = Screen.Shape;
        Screen.Shape(ScreenTurn.Landscape);
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>In real seconds.</summary>
    double Time(IEnumerator<Wait> turn)
    {
        var begun = Clock.RealNow;
        var routine = runner.StartRoutine(turn);
        while (routine.Running) World.Step();
        return Clock.RealNow - begun;
    }

    [Fact]
    public void The_screen_has_its_new_shape_when_the_turn_is_done()
    {
        var canvas = new SceneObject("Windows").Add<Canvas>();
        canvas.Object.Add<UIService>(s => s.MainCanvas = canvas);
        var changes = 0;
        ScreenOrientationService.OrientationChanged += () => changes++;

        Assert.Equal(0, Time(ScreenOrientationService.SetLandscapeOrientation()));
        Clock.Scale = 0;
        Assert.InRange(Time(ScreenOrientationService.SetPortraitOrientation()), 1, 1.1);
        Assert.Equal((1080, 1920, 0.5f, 1), (Screen.Width, Screen.Height, canvas.Match, changes));

        Time(ScreenOrientationService.SetOrientation(ScreenOrientation.LandscapeRight, 0, -1, saveOrientation: false));
        Assert.Equal((1920, 1f, ScreenOrientation.Portrait), (Screen.Width, canvas.Match, ScreenOrientationService.GetSavedOrientation()));
    }

    [Fact]
    public void Nobody_waits_longer_than_a_second_for_a_screen_that_does_not_turn()
    {
        ScreenOrientationService.Turn = (_, _) => { };
        Assert.InRange(Time(ScreenOrientationService.SetOrientation(ScreenOrientation.Portrait, 0, -1, false)), 0.9, 1.1);
    }
}
