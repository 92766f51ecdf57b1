using Game.Edu.Layouts;
using Game.Ui;
using Game.Ui.Result;
using Places;

namespace Game.Tests.Ui.Result;

public sealed class GiftTests : GameTest
{
    [Fact]
    public void A_hand_shows_a_child_who_waits_how_a_gift_is_opened()
    {
        SceneList.Fill();
        SceneList.Open("sameDifferent.control");
        for (var i = 0; i < 600 && Scenes.All<EduLayoutBase>().FirstOrDefault() is not { GameElements.Count: > 0 }; i++) Steps(1);
        Scenes.All<EduLayoutBase>().First().StopHints();
        var window = ServiceLocator.Resolve<UIService>()!.GetWindow<GameResultWindow>()!;
        var opened = false;
        window.ClickEvent += _ => opened = true;
        window.Show(ResultWindowType.EduBonus);
        Steps(60 * 9);
        Hands.Script.Tap(Assert.Single(Hint.Way));
        Steps(60 * 4);
        Assert.True(opened);
        Assert.Empty(Hint.Way);
    }
}
