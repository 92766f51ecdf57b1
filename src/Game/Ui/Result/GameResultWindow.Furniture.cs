using Game.Ui.Result.Elements;
using static Game.Ui.Result.ResultWindowElementType;

namespace Game.Ui.Result;

// Builds the elements of the window, back to front. The window lives as long as the app, but its pictures are loaded behind the curtain of the first game.
public sealed partial class GameResultWindow
{
    /// <summary>Scenes of games load this media folder too.</summary>
    public const string Folder = "Ui/Result";

    static readonly string[] Borrowed =
    [
        Pictures.ButtonHome, Pictures.ButtonRepeat, Pictures.ButtonPlay, Pictures.ButtonRight,
        Pictures.BalloonRed, Pictures.BalloonYellow, Pictures.BalloonBlue, Pictures.BalloonGreen, Pictures.BalloonPurple, Pictures.BalloonOrange
    ];

    /// <summary>All elements, back to front.</summary>
    static readonly (ResultWindowElementType Type, Func<SceneObject, ResultWindowElement> Create)[] Furniture =
    [
        (Background, WindowElement_background.Create), (Background_satellite, WindowElement_satelliteBackground.Create),
        (WinSounds, under => new SceneObject("WinSounds", under).Add<WindowElement_winSounds>()), (BalloonFactory, WindowELement_balloonFactory.Create),
        // The panel dims everything behind it. What the child has made comes later in this list, so that it stays bright.
        (RecommendationPanel, WindowElement_recommendationPanel.Create), (GameResult, WindowElement_gameResult.Create), (Stars, under => WindowElement_stars.Create(StarRow.Create(under))),
        (VictoryLabel, WindowLabel.Create<WindowElement_victoryLabel>), (BonusLabel, WindowLabel.Create<WindowElement_bonusLabel>),
        (DrawGameScreen, WindowElement_drawGameScreen.Create), (VideoScreen, WindowElement_videoScreen.Create), (EduSkills, WindowElement_eduSkills.Create),
        (GameBonus, WindowElement_gameBonus.Create), (SimpleReward, WindowElement_simpleReward.Create), (Gift, WindowElement_gift.Create),
        (ClappedZimble, WindowElement_clappedZimble.Create), (ResultBtns, WindowElement_resultBtns.Create), (GetBtn, WindowElement_getBtn.Create),
        (CloseBtn, WindowElement_closeBtn.Create)
    ];

    IEnumerator<Wait>? furnishing;

    public static SceneObject Create()
    {
        var window = new SceneObject("GameResultWindow");
        // Over the games and the back button, under the loading window.
        window.Add<Canvas>(c => (c.Order, c.Reference) = (60, new(1024, 768)));
        window.Add<GameResultWindow>();
        return window;
    }

    /// <summary>Called when a game begins, so that the window is ready when it ends. It is built piece by piece, because all at once would stop the picture for a moment.</summary>
    /// <param name="host">The friend who will clap.</param>
    public void PrepareFor(CharacterNamesEnum host)
    {
        StartRoutine(PieceByPiece());

        IEnumerator<Wait> PieceByPiece()
        {
            for (furnishing ??= Furnish(); furnishing.MoveNext();) yield return Wait.Frame;
            animationController.Get<WindowElement_clappedZimble>(ClappedZimble).Invite(host);
        }
    }

    /// <summary>Builds at once what isn't there yet.</summary>
    void Prepare()
    {
        furnishing ??= Furnish();
        while (furnishing.MoveNext()) { }
    }

    IEnumerator<Wait> Furnish()
    {
        // From now on the pictures stay.
        Media.Fetch(Folder);
        foreach (var picture in Borrowed) Media.Prepare<Picture>(picture);
        panelObj = new SceneObject("Panel", Object) { Active = false };
        panelObj.Add<Box>(b => b.Cover());
        // While the window is open, touches don't reach the game behind it.
        new SceneObject("Cover", panelObj).Add<Image>(i => { i.Tint = Color.Clear; i.Box.Cover(); });
        animationController = Object.Add<GameResultWindowElementsStateController>(c => c.MainSource = Object.Add<Speaker>());
        foreach (var (type, create) in Furniture)
        {
            yield return Wait.Frame;
            // Elements wake only while the panel is active, so it is switched on for a moment and stays invisible.
            panelObj.Active = true;
            animationController.Take(type, create(panelObj));
            panelObj.Active = false;
        }
        panelObj.Active = true;
        // One row of stars serves all skins.
        var stars = animationController.Get<WindowElement_stars>(Stars);
        var shadow = stars.Object.Get<StarRow>()!.Asleep.Object.Add<WindowElement_starsShadow>();
        foreach (var type in new[] { Stars_hgl, Stars_satellite }) animationController.Take(type, stars);
        foreach (var type in new[] { StarsShadow, StarsShadow_hgl }) animationController.Take(type, shadow);
        Wire();
        animationController.ForceNextWindow += ForceNext;
        animationController.InjectContextInElements();
        animationController.Reset();
        panelObj.Active = false;
    }

    void Wire()
    {
        foreach (var (name, action) in new (string, Func<ActionConfig?>)[] { ("Menu", () => onMenu), ("Replay", () => onRestart), ("Next", () => onNext) })
        {
            var button = panelObj!.Find(name)!.Get<Button>()!;
            button.Clicked += _ => { if (Choose(action())) WindowBursts.Button.Create(button.Object.Parent); };
        }
        Get<WindowElement_getBtn>(GetBtn).btn.Clicked += _ =>
        {
            Log.Info("GameResultWindow: click get btn");
            if (Choose(onGet)) Log.Info("GameResultWindow: invoke get btn event");
        };
        Get<WindowElement_closeBtn>(CloseBtn).Object.Get<Button>()!.Clicked += _ => Choose(onClose);
        foreach (var (gift, time) in new[] { (Get<WindowElement_gift>(Gift).getGiftBtn, GiftTime), (Get<WindowElement_simpleReward>(SimpleReward).rewardButton, ChoiceTime) })
            gift.Clicked += _ =>
            {
                Log.Info("OfferBinusPanel: click on gift");
                Choose(onClickOnBonusGift, time);
            };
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
