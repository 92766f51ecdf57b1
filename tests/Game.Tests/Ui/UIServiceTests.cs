using Game.Ui;

namespace Game.Tests.Ui;

public class UIServiceTests : GameTest
{
    protected override bool SeeksTrouble => true;

    sealed class Curtain : UIWindow;

    [Fact]
    public void WindowsAreCreatedOnceAndAWrongOneCostsOnlyItself()
    {
        Template.List("Curtain", () => { var window = new SceneObject("any"); window.Add<Curtain>(); return window; });
        Template.List("Chair", () => new SceneObject("Chair"));
        var canvas = new SceneObject("Windows").Add<Canvas>();
        var errors = Log.Errors;
        var ui = canvas.Object.Add<UIService>(s =>
        {
            s.MainCanvas = canvas;
            s.InitTemplate("Curtain", true, true, true);  // on two canvases at once
            s.InitTemplate("Nothing", true, false, false);
            s.InitTemplate("Chair", true, false, false);
            s.InitTemplate("Curtain", false, false, false);
        });
        Assert.Equal(errors + 3, Log.Errors);
        var curtain = ui.GetWindow<Curtain>()!;
        Assert.Equal((false, "Curtain", canvas.Object), (curtain.Object.Active, curtain.Object.Name, curtain.Object.Parent));
        Assert.Null(ui.GetWindow<UIDialog>());
    }
}
