using Game.Audio;
using Game.Parents;
using Game.Ui;

namespace Game.Tests.Parents;

public sealed class ConsentTests : GameTest
{
    sealed class Car : Component, IClick
    {
        public int Taps;
        public void OnClicked(Touch touch) => Taps++;
    }

    [Fact]
    public void Cars_wait_until_the_parents_agree()
    {
        ServiceLocator.Bind([typeof(HtmlViewService)], new HtmlViewService());
        new SceneObject("Camera").Add<Camera>(c => (c.Flat, c.FlatHeight, c.Object.Position) = (true, 10.8f, new(0, 0, -10)));
        var car = new SceneObject("Car") { Position = new(-8.5f, 0, 0) };
        car.Add<BallShape>(b => b.Radius = 1);
        var taps = car.Add<Car>();
        var wayBack = BackButton.Create();
        var panel = GDPR_satellite.Create();
        var agreed = 0;
        panel.Init();
        panel.Show(() => agreed++);
        Steps(30);
        // A block that begins now would show the way around the question.
        wayBack.ShowBackBtnMain(true);
        Assert.False(wayBack.backBtn.Object.Active);
        Tap(car);
        Tap(panel.termsOfServiceBtn.Object);
        Steps(10);
        // The page lies over the green button.
        Tap(panel.acceptBtn.Object);
        Assert.False(new SatelliteDataSaver_file().GDPRAccepted());
        Tap(Assert.Single(Pointers.Reachable()));

        Tap(panel.acceptBtn.Object);
        Assert.Equal((true, 0, true), (new SatelliteDataSaver_file().GDPRAccepted(), agreed, wayBack.backBtn.Object.Active));
        Tap(panel.acceptBtn.Object);
        Steps(30);
        Assert.Equal((1, false, 0), (agreed, panel.Object.Active, taps.Taps));
        Tap(car);
        Assert.Equal(1, taps.Taps);
    }

    [Fact]
    public void It_asks_in_the_language_that_the_parents_choose_meanwhile()
    {
        var language = new LocalizationService();
        ServiceLocator.Bind([typeof(LocalizationService)], language);
        var panel = GDPR_satellite.Create();
        panel.Show(() => { });
        string[] Words() => [.. panel.Object.AllBelow<Label>().Select(label => label.Text)];
        Steps(2);
        var english = Words();
        language.CurrentLanguage = Language.Russian;
        Assert.Equal(4, Words().Except(english).Count());
        Assert.Contains("Дорогие взрослые!", Words());
    }

    static void Tap(SceneObject thing)
    {
        Hands.Script.Tap(thing);
        Steps(8);
    }
}
