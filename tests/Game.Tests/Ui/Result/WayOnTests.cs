using Game.Edu.Layouts;
using Game.Flow.Blocks;
using Game.Ui;
using Game.Ui.Result;
using Places;

namespace Game.Tests.Ui.Result;

public sealed class WayOnTests : GameTest
{
    [Theory]
    [InlineData(ResultWindowType.EduBonus)]
    [InlineData(ResultWindowType.EduSkills)]
    [InlineData(ResultWindowType.GameResults)]
    public void A_hand_shows_the_way_on_to_whoever_waits(ResultWindowType kind)
    {
        SceneList.Fill();
        SceneList.Open("sameDifferent.control");
        for (var i = 0; i < 600 && Scenes.All<EduLayoutBase>().FirstOrDefault() is not { GameElements.Count: > 0 }; i++) Steps(1);
        Scenes.All<EduLayoutBase>().First().StopHints();
        var window = ServiceLocator.Resolve<UIService>()!.GetWindow<GameResultWindow>()!;
        var chosen = false;
        window.ClickEvent += _ => chosen = true;
        window.BaseInit(3, false, -1, default);
        window.Init(new(), new(), new ActionConfig());
        window.Show(kind);
        Until(() => Hint.Way.Count > 0);
        Hands.Script.Tap(Assert.Single(Hint.Way));
        Steps(60 * 4);
        Assert.True(chosen);
        Assert.Empty(Hint.Way);
    }
}
