using Game.Effects;
using Game.Effects.Pulses;
using Game.Unplayed;

namespace Game.Tests.Unplayed;

public class LogoParentPanelTests : GameTest
{
    [Fact]
    public void The_drawer_opens_and_closes_and_its_title_makes_room()
    {
        var canvas = new SceneObject("Logo");
        canvas.Add<Canvas>();
        var title = new SceneObject("Title", canvas);
        title.Add<Label>();
        var drawer = new SceneObject("Drawer", canvas) { LocalPosition = new(3, -400, 0) };
        drawer.Add<MoveEffectLocalPosition>(m => m.targetPoint = new(0, -100, 0));
        var panel = drawer.Add<LogoParentPanel>(p => p.titleText = title.Add<FadeTextEffect>());
        World.Step();

        panel.OnPanelClick();
        Steps(70);
        Assert.Equal((new(3, -100, 0), 0f), (drawer.LocalPosition, title.Get<Label>()!.Tint.A));
        panel.ClosePanel();
        Steps(70);
        Assert.Equal((new(3, -400, 0), 1f), (drawer.LocalPosition, title.Get<Label>()!.Tint.A));
    }
}
