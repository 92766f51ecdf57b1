using Game.Flow.Blocks;
using Game.Ui.Result.Elements;
using static Game.Ui.Result.ResultWindowElementType;

namespace Game.Ui.Result;

// What stands in the window, back to front. The window lives as long as the app, but its pictures are loaded behind the curtain of the first game.
public sealed partial class GameResultWindow
{
    /// <summary>The scenes of games load it along.</summary>
    public const string Folder = "Ui/Result";

    static readonly string[] Borrowed =
        [Pictures.ButtonHome, Pictures.ButtonRepeat, Pictures.ButtonPlay, Pictures.BalloonRed, Pictures.BalloonYellow, Pictures.BalloonBlue, Pictures.BalloonGreen, Pictures.BalloonPurple, Pictures.BalloonOrange];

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
        Prepare();
        animationController.Get<WindowElement_clappedZimble>(ClappedZimble).Invite(host);
    }

    /// <summary>Builds what isn't there yet.</summary>
    void Prepare()
    {
        if (panelObj is not null) return;
        // From now on the pictures stay.
        Media.Fetch(Folder);
        foreach (var picture in Borrowed) Media.Prepare<Picture>(picture);
        panelObj = new SceneObject("Panel", Object);
        panelObj.Add<Box>(b => b.Cover());
        // While the window is open, the game behind it feels no fingers.
        new SceneObject("Cover", panelObj).Add<Image>(i => { i.Tint = Color.Clear; i.Box.Cover(); });
        animationController = Object.Add<GameResultWindowElementsStateController>(c => c.MainSource = Object.Add<Speaker>());

        Take(Background, WindowElement_background.Create(panelObj));
        Take(Background_satellite, WindowElement_satelliteBackground.Create(panelObj));
        Take(WinSounds, new SceneObject("WinSounds", panelObj).Add<WindowElement_winSounds>());
        Take(BalloonFactory, WindowELement_balloonFactory.Create(panelObj));
        Take(GameResult, WindowElement_gameResult.Create(panelObj));
        var row = StarRow.Create(panelObj);
        Take(StarsShadow, row.Asleep.Object.Add<WindowElement_starsShadow>());
        var stars = WindowElement_stars.Create(row);
        Take(Stars, stars);
        // One row of stars serves all skins.
        Take(Stars_hgl, stars);
        Take(Stars_satellite, stars);
        Take(StarsShadow_hgl, animationController.GetElemByType(StarsShadow)!);
        Take(VictoryLabel, WindowLabel.Create<WindowElement_victoryLabel>(panelObj));
        Take(BonusLabel, WindowLabel.Create<WindowElement_bonusLabel>(panelObj));
        Take(DrawGameScreen, WindowElement_drawGameScreen.Create(panelObj));
        Take(VideoScreen, WindowElement_videoScreen.Create(panelObj));
        Take(EduSkills, WindowElement_eduSkills.Create(panelObj));
        Take(GameBonus, WindowElement_gameBonus.Create(panelObj));
        Take(SimpleReward, WindowElement_simpleReward.Create(panelObj));
        Take(ClappedZimble, WindowElement_clappedZimble.Create(panelObj));
        Take(Gift, WindowElement_gift.Create(panelObj));
        Take(ResultBtns, WindowElement_resultBtns.Create(panelObj));
        Take(GetBtn, WindowElement_getBtn.Create(panelObj));
        Take(RecommendationPanel, WindowElement_recommendationPanel.Create(panelObj));
        Take(CloseBtn, WindowElement_closeBtn.Create(panelObj));
        Wire();

        animationController.ForceNextWindow += ForceNext;
        animationController.InjectContextInElements();
        animationController.Reset();
        panelObj.Active = false;

        void Take(ResultWindowElementType type, ResultWindowElement element) => animationController.Take(type, element);
    }

    void Wire()
    {
        foreach (var (name, action) in new (string, Func<ActionConfig?>)[] { ("Menu", () => onMenu), ("Replay", () => onRestart), ("Next", () => onNext) })
        {
            var button = panelObj!.Find(name)!.Get<Button>()!;
            button.Clicked += _ => { if (Choose(action())) WindowBursts.Button.Create(button.Object.Parent); };
        }
        Get<WindowElement_getBtn>(GetBtn).btn.Clicked += _ => Choose(onGet);
        Get<WindowElement_closeBtn>(CloseBtn).Object.Get<Button>()!.Clicked += _ => Choose(onClose);
        Get<WindowElement_gift>(Gift).getGiftBtn.Clicked += _ => Choose(onClickOnBonusGift);
        Get<WindowElement_simpleReward>(SimpleReward).rewardButton.Clicked += _ => Choose(onClickOnBonusGift);
        Get<WindowElement_gameBonus>(GameBonus).Ended += () => Choose(onGet);
        Get<WindowElement_videoScreen>(VideoScreen).Ended += () => Choose(onGet);
        Get<WindowElement_recommendationPanel>(RecommendationPanel).Chosen += SelectAvailableContent;

        T Get<T>(ResultWindowElementType type) where T : ResultWindowElement => animationController.Get<T>(type);
    }

    /// <summary>Parents may be invited to our other game first.</summary>
    void SelectAvailableContent()
    {
        if (!TakeChoice()) return;
        Log.Info("OfferBinusPanel: click on availableContent");
        if (ServiceLocator.Resolve<CallToActionService>() is { } invitation) invitation.Init(GoOn);
        else GoOn();

        void GoOn() => ClickEvent.Send(onSelectAvailableContent);
    }
}
