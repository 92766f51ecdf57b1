using Game.Ui.Result.Elements;
using static Game.Ui.Result.ResultWindowElementType;

namespace Game.Ui.Result;

// What stands in the window, back to front. The window lives as long as the app, but its pictures are loaded behind the curtain of the first game.
public sealed partial class GameResultWindow
{
    const string Folder = "Ui/Result";

    static readonly string[] Borrowed =
        [Pictures.ButtonHome, Pictures.ButtonRepeat, Pictures.ButtonPlay, Pictures.BalloonRed, Pictures.BalloonYellow, Pictures.BalloonBlue, Pictures.BalloonGreen, Pictures.BalloonPurple, Pictures.BalloonOrange];

    Loading? pictures;

    public static SceneObject Create()
    {
        var window = new SceneObject("GameResultWindow");
        // Over the games and the back button, under the loading window.
        window.Add<Canvas>(c => (c.Order, c.Reference) = (60, new(1024, 768)));
        window.Add<GameResultWindow>();
        return window;
    }

    /// <summary>Called behind the curtain of a game, so that nobody waits when it ends.</summary>
    /// <param name="host">The friend who will clap.</param>
    public void PrepareFor(CharacterNamesEnum host)
    {
        if (pictures is null)
        {
            pictures = Media.Fetch(Folder);
            foreach (var picture in Borrowed) Media.Prepare<Picture>(picture);
        }
        StartRoutine(Furnish());

        IEnumerator<Wait> Furnish()
        {
            yield return Wait.For(pictures);
            Prepare();
            animationController.Get<WindowElement_clappedZimble>(ClappedZimble).Invite(host);
        }
    }

    /// <summary>Builds what isn't there yet.</summary>
    void Prepare()
    {
        if (panelObj is not null) return;
        panelObj = new SceneObject("Panel", Object);
        panelObj.Add<Box>(b => b.Cover());
        // While the window is open, the game behind it feels no fingers.
        new SceneObject("Cover", panelObj).Add<Image>(i => { i.Tint = Color.Clear; i.Box.Cover(); });
        animationController = Object.Add<GameResultWindowElementsStateController>(c => (c.MainSource, c.stateFactory) = (Object.Add<Speaker>(), Object.Add<StateFactory>()));

        Take(Background, WindowElement_background.Create(panelObj));
        Take(WinSounds, new SceneObject("WinSounds", panelObj).Add<WindowElement_winSounds>());
        Take(BalloonFactory, WindowELement_balloonFactory.Create(panelObj));
        Take(ClappedZimble, WindowElement_clappedZimble.Create(panelObj));
        Take(VictoryLabel, WindowLabel.Create<WindowElement_victoryLabel>(panelObj));
        var stars = WindowElement_stars.Create(panelObj, "Stars", default);
        Take(StarsShadow, WindowElement_starsShadow.Create(stars.Object));
        stars.Fill();
        Take(Stars, stars);
        var buttons = WindowElement_resultBtns.Create(panelObj);
        Take(ResultBtns, buttons);
        Wire();

        animationController.ForceNextWindow += ForceNext;
        animationController.InjectContextInElements();
        animationController.Reset();
        panelObj.Active = false;

        void Take(ResultWindowElementType type, ResultWindowElement element) => animationController.Take(type, element);
    }

    void Wire()
    {
        foreach (var (name, action) in new (string, Func<Flow.Blocks.ActionConfig?>)[] { ("Menu", () => onMenu), ("Replay", () => onRestart), ("Next", () => onNext) })
        {
            var button = panelObj!.Find(name)!.Get<Button>()!;
            button.Clicked += _ => { if (Choose(action())) WindowBursts.Button.Create(button.Object.Parent); };
        }
    }
}
