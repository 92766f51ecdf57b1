using Game.DevTools.Start;
using Game.DevTools.Watching;
using Game.Parents;
using Game.Ui.CallToAction;
using Game.Ui.Result;
using Game.Ui.Result.Bonuses;
using Game.Ui.Result.Elements;
using Game.Video;

namespace Game.Ui;

/// <summary>How the windows are made. The hint window and the loading window stand in the scene, because their pictures are there from the first frame on.</summary>
static class WindowTemplates
{
    /// <summary>Used when the bonus that the block names can't be found.</summary>
    public static Template DefaultBonus => Template.Named("ToyDance")!;

    public static void List()
    {
        Template.List("ToyDance", ToyDance.Create);
        Template.List("ParentPanel", ParentCorner.Create);
        Template.List("CustomLoaderWindow", () => Bare<UICustomLoaderWindow>("CustomLoaderWindow"));
        Template.List("DebugScenarioPanel", () => Bare<UIDebugScenarioPanel>("DebugScenarioPanel"));
        Template.List("GameResultPanel", () => Bare<GameResultPanel>("GameResultPanel"));
        Template.List("GameResultWindow", GameResultWindow.Create);
        Template.List("ParentGatePanelVerticalCommonUI", () => Bare<UIParentGateVerticalPanel>("ParentGatePanelVerticalCommonUI"));
        Template.List("ConfirmWindow", () => Bare<ConfirmPanel>("ConfirmWindow"));
        Template.List("CallToActionWindow", CallToActionWindow.Create);
        Template.List(WindowElement_videoScreen.Player, RewardScreenVideoController.Create);
    }

    /// <summary>A window without a look.</summary>
    static SceneObject Bare<T>(string name) where T : UIWindow, new()
    {
        var window = new SceneObject(name);
        window.Add<Box>(b => b.Cover());
        window.Add<T>();
        return window;
    }
}
