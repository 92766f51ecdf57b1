using Game.Parents;
using Game.Ui;
using Places;

namespace Game.Tests.Parents;

public sealed class GateAtTheDoorTests : GameTest
{
    static UILoadingWindow Curtain => ServiceLocator.Resolve<UIService>()!.GetWindow<UILoadingWindow>()!;
    static UIParentPanel Panel => ServiceLocator.Resolve<UIService>()!.GetWindow<UIParentPanel>()!;
    static bool Leaving => ServiceLocator.Resolve<StateService>()!.IsTransition;

    /// <summary>The padlock slides in while a friend goes to the front door, a little later each time, until it has met him in the middle of leaving.</summary>
    [Fact]
    public void The_padlock_never_holds_the_curtain_of_a_place_that_ends()
    {
        SceneList.Fill();
        SceneList.Open("House");
        var met = false;
        for (var wait = 200; !met; wait += 10)
        {
            Assert.True(wait < 600, "He never leaves while the padlock comes");
            Until(() => Director.CurrentBlock?.moduleName == "House" && !Leaving && !Curtain.Visible, otherwise: "Nobody comes home");
            Hands.Script.Tap(Scenes.Find("Front door")!);
            Steps(wait);
            if (!Leaving) Panel.ParentBtnClicked();
            // When it has come, the game stands still.
            Until(() => Leaving || Clock.Scale == 0, otherwise: "Neither the padlock nor the curtain comes");
            met = Leaving && Panel.parentGatePanel.Object.Active;
            if (!Leaving) Panel.parentGatePanel.OnBackClick();
            Until(() => Director.CurrentBlock!.moduleType == ModuleType.Video && !Leaving && !Curtain.Visible, otherwise: "The curtain stays");
            Assert.Equal((1, false), (Clock.Scale, Panel.parentGatePanel.Object.Active));
            ServiceLocator.Resolve<Director>()!.DoTransition(new() { id = 200, moduleType = ModuleType.Special, moduleName = "House" }, null, false);
        }
    }
}
