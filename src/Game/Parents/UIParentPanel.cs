using Game.Audio;
using Game.Effects;
using Game.Ui;

namespace Game.Parents;

/// <summary>
/// What the game always has for parents: a small button in the upper right corner, a message below it, and the gates before their area and before links.
/// <see cref="ParentCorner"/> builds it.
/// </summary>
public sealed class UIParentPanel : UIWindow
{
    public enum HintType { None, OnBoarding, Custom }

    /// <summary>The longest line of a hint, and the plate around it with a little air: or the last word could break into a second line.</summary>
    const float MostHint = 300, HintBorder = 96;

    HintType hintType;
    string? message;
    Action? parentGateHorizontalComplete;
    ParentGatePanel open = null!;

    /// <summary>The gates are built when somebody comes to them.</summary>
    internal Func<bool, ParentGatePanel> NewGate { get; set; } = null!;

    public UIMenuButton ParentBtn { get; set; } = null!;
    public List<Image> parentBtnImage { get; } = [];
    public Picture? blackIcon { get; set; }
    /// <summary>For dark scenes.</summary>
    public Picture? whiteIcon { get; set; }
    public SceneObject HintArrow { get; set; } = null!;
    public Label HintText { get; set; } = null!;
    public Label ParentMessage { get; set; } = null!;
    public ParentBanner parentBanner { get; set; } = null!;
    public bool disabledParentButton { get; set; }

    public ParentGatePanel parentGatePanel => field ??= NewGate(false);
    public ParentGatePanel parentGateHorizontalSpecial => field ??= NewGate(true);
    /// <summary>For a screen that stands upright.</summary>
    public ParentGatePanel? parentGatePanelVertical => field ??= ServiceLocator.Resolve<UIService>()?.GetWindow<UIParentGateVerticalPanel>()?.Gate;

    public override void OnWake()
    {
        HideParentMessage();
        ShowParentBtn(false);
        ParentBtn.onClick += ParentBtnClicked;
    }

    // ---- the button ----

    public void ShowParentBtn(bool enable, HintType hintType = HintType.None, string? message = null)
    {
        if (hintType == HintType.Custom && message is null)
        {
            Log.Error("hintType == HintType.Custom && message == null");
            hintType = HintType.None;
        }
        if (enable) (this.hintType, this.message) = (hintType, message);
        ParentBtn.Object.Active = enable && !disabledParentButton;
        UpdateWhite();
        HintArrow.Active = HintText.Object.Active = enable && hintType != HintType.None;
        WriteHint(hintType == HintType.OnBoarding ? ServiceLocator.Resolve<LocalizationService>()?.GetLocalString("open_parent_mode") ?? "" : message ?? "");
    }

    /// <summary>It is only as wide as its words: beside it lie the game's clock and score.</summary>
    void WriteHint(string text)
    {
        HintText.Text = text;
        HintArrow.Get<Box>()!.Width = new TextShape(text, HintText.Style, MostHint).Size.X + HintBorder;
    }

    /// <summary>For parents who come back from their page. They need no sign to it any more.</summary>
    public void ShowParentBtnWithSavedParams() => ShowParentBtn(true, hintType == HintType.OnBoarding ? HintType.None : hintType, message);

    public override void OnFrame()
    {
        if (ParentBtn.Object.Active) UpdateWhite();
    }

    /// <summary>Many scenes bring a sky of their own.</summary>
    static bool StarsShine => Camera.Main is { } eye && Sky.Over(eye.Object.Scene).Stars > 0;

    void UpdateWhite()
    {
        // Another room has a light of its own.
        var dark = ServiceLocator.Resolve<SceneLightService>() is { IsLightOn: false } room && Camera.Main?.Object.Scene == room.Object.Scene
            || ServiceLocator.Resolve<SkyboxService>() is { WhiteIcon: true } || StarsShine;
        foreach (var image in parentBtnImage) image.Picture = dark ? whiteIcon : blackIcon;
    }

    // ---- messages ----

    public void ShowParentMessage(string text) => (ParentMessage.Text, ParentMessage.Object.Parent!.Active) = (text, true);
    public void HideParentMessage() => ParentMessage.Object.Parent!.Active = false;

    public void ShowParentBanner(IReadOnlyDictionary<string, object?> dictionary)
    {
        parentBanner.Object.Active = true;
        parentBanner.Init(dictionary);
    }

    public void HideParentBanner() => parentBanner.Object.Active = false;
    public void OnParentBannerClick() => ParentBtnClicked();

    internal void PutButtonInPlaceOfBanner()
    {
        HideParentBanner();
        ShowParentBtn(true);
    }

    // ---- the gates ----

    public void ParentBtnClicked()
    {
        Open(Screen.Width < Screen.Height && parentGatePanelVertical is { } upright ? upright : parentGatePanel);
        ShowParentBtn(false);
        Statistics.SendEvent(StatEvent.ParentNavigation, new() { ["itemName"] = "openParentGatePanelBtn", ["location"] = "from_settingsBtn" });
        ParentBtn.ResetButton();
    }

    /// <summary>Before everything that leads out of the game.</summary>
    /// <param name="onComplete">Called when the answer was right.</param>
    public void OpenParentGateHorizontalSpecial(Action onComplete)
    {
        parentGateHorizontalComplete = onComplete;
        var gate = parentGateHorizontalSpecial;
        gate.OnComplete -= OnParentGateHorizontalComplete;
        gate.OnComplete += OnParentGateHorizontalComplete;
        Open(gate);
    }

    void Open(ParentGatePanel gate)
    {
        gate.OnClose -= OnGatePanelClose;
        gate.OnClose += OnGatePanelClose;
        // The window of the upright gate is off until now.
        gate.Object.Parent!.Active = gate.Object.Active = true;
        (open = gate).OpenPanel();
    }

    void OnGatePanelClose(bool success)
    {
        open.Object.Active = false;
        if (success)
        {
            ServiceLocator.Resolve<ParentControlService>()?.ShowParentPanel(true);
            ServiceLocator.Resolve<MusicService>()?.InstantPause();
        }
        // Before a link the button may have been hidden, and stays so.
        else if (!open.specialMode || ParentBtn.Object.Active) ShowParentBtn(true);
    }

    void OnParentGateHorizontalComplete()
    {
        open.Object.Active = false;
        parentGateHorizontalComplete?.Invoke();
    }
}
