using Game.Application.Reports;
using Game.Application.Services;
using Game.Audio;
using Game.Input.Pads;
using Game.Parents;

namespace Game.Ui.Menu;

/// <summary>
/// Lets the child choose in the running scene what comes next: one panel of a menu tree at a time, as a row of pads. <see cref="MenuStand"/> puts all that it needs
/// into a scene.
/// <code>ServiceLocator.Resolve&lt;MenuSceneController&gt;()?.StartMenu(action.menu!, CharacterNamesEnum.Zimble, BringTheFilmBack);</code>
/// </summary>
public sealed partial class MenuSceneController : ComponentService
{
    // A narrow screen has no room for more than four big pads in a row.
    const float NarrowScreen = 1.4f, NarrowScale = 0.82f, ManyGamesScale = 0.75f;
    const float Gap = 1.1f, FilmGap = 2;
    const float HintVisible = 5, HintInvisible = 3, HintDelay = 5, ScrollBackDelay = 3;

    readonly List<MenuConfig> menuStack = [];
    MenuConfig rootMenuConfig = null!;
    MenuConfig? currentPanelModel, goToMenu;
    /// <summary>What the child has chosen; null when he goes back or chooses nothing.</summary>
    MenuItemConfig? currentMenuItemConfig;
    string guid = "";
    bool inputEnable, elementFound;
    /// <summary>It chooses, or closes the menu, when the child does nothing.</summary>
    Delayed? timer;
    Delayed? scrollBack;
    CharacterNamesEnum characterName;
    Action? onExit;

    public PadGroupController categoryVideoScenarioGameMenu { get; set; } = null!;
    public PadController backButtonPadController { get; set; } = null!;

    public Signal<bool> MenuVisibleStateChanged { get; set; } = new();

    public bool IsActive
    {
        get;
        private set
        {
            field = value;
            MenuVisibleStateChanged.Send(value);
        }
    }

    static MenuCharacterFollowController? Guide => ServiceLocator.Resolve<MenuCharacterFollowController>();
    static UIHintWindow? HintWindow => ServiceLocator.Resolve<UIService>()?.GetWindow<UIHintWindow>();

    /// <summary>"Game" or "Scenario" while such things can be chosen.</summary>
    public string? GetCurrentMenuType() => currentPanelModel?.items is [{ type: MenuItemType.Game or MenuItemType.Scenario } first, ..] ? first.type.ToString() : null;

    // ---- opening ----

    /// <param name="characterName">Who answers the child's taps.</param>
    /// <param name="onExit">Called when the menu is left without a way to another block: the child has gone back, or has chosen the films.</param>
    public void StartMenu(MenuConfig menuConfig, CharacterNamesEnum characterName, Action onExit)
    {
        Log.Info("StartMenu");
        if (IsActive)
        {
            Clean();
            categoryVideoScenarioGameMenu.Clean();
        }
        (this.characterName, this.onExit, rootMenuConfig) = (characterName, onExit, menuConfig);
        IsActive = true;
        guid = Guid.NewGuid().ToString();
        Report(StatEvent.MenuOpened);
        menuStack.Clear();
        CheckOpenedPanelRecursion(menuConfig);
        var first = menuStack.Count > 1 ? menuStack[^1] : menuConfig;
        if (first == menuConfig) menuStack.Clear();

        InitMenu();
        var introduced = PlayIntroReply(menuConfig.introReplyId);
        if (first == menuConfig) menuConfig.parentPanelType = "Root";
        ShowPanel(first, introduced && first == menuConfig);
    }

    /// <summary>Looks for the panel that wants to be open at the start; the stack then holds the way to it.</summary>
    public void CheckOpenedPanelRecursion(MenuConfig root)
    {
        elementFound = false;
        CheckOpenedPanel(root);
    }

    bool CheckOpenedPanel(MenuConfig menu)
    {
        if (elementFound) return false;
        menuStack.Add(menu);
        if (menu.opened) return elementFound = true;
        foreach (var item in menu.items ?? [])
            if (item.onChoose is { type: ActionType.Menu, menu: { } below } && CheckOpenedPanel(below)) return true;
        PopLast(menuStack);
        return false;
    }

    public static T PopLast<T>(List<T> list)
    {
        if (list.Count == 0) throw new InvalidOperationException("the list is empty");
        var last = list[^1];
        list.RemoveAt(list.Count - 1);
        return last;
    }

    void InitMenu()
    {
        categoryVideoScenarioGameMenu.Object.Active = backButtonPadController.Object.Active = true;
        categoryVideoScenarioGameMenu.OnPadClicked += OnPadClicked;
        categoryVideoScenarioGameMenu.OnPadScrolled += OnPadScrolled;
        categoryVideoScenarioGameMenu.OnHideEffectComplete += OnHideEffectComplete;
        backButtonPadController.OnPadClicked += OnBackButtonClicked;
    }

    bool PlayIntroReply(string? introReplyId)
    {
        if (string.IsNullOrEmpty(introReplyId) || Hero() is not { } hero) return false;
        var clip = SoundBank.Instance.GetSoundById(hero.CharacterName, introReplyId);
        if (clip is null) Log.Error($"clip is null for intro reply {introReplyId}");
        // A child whose name he can say is called by it.
        else if (UserSettings.Instance.Name.Value is { Length: > 0 } own && SoundBank.Instance.GetNameById(hero.CharacterName, Case.Im, own) is { } name)
            Speak(name, () => Speak(clip, OnIntroVoiceComplete), OnIntroVoiceComplete);
        else Speak(clip, OnIntroVoiceComplete);
        return clip is not null;
    }

    void OnIntroVoiceComplete()
    {
        if (IsActive && inputEnable && currentPanelModel is { followCharacter: true }) StartGuide();
    }

    // ---- a panel ----

    /// <param name="firstStart">The hero is still greeting: the guide waits for him.</param>
    void ShowPanel(MenuConfig panel, bool firstStart)
    {
        if (panel.items is not [var first, ..] items)
        {
            Leave($"menu, panel without items: {panel.id}");
            return;
        }
        if (!firstStart) StopPanelActivity();
        currentPanelModel = panel;
        Report(StatEvent.MenuPanelOpened, ("parent", panel.parentPanelType), ("elements", items.Select(item => string.IsNullOrEmpty(item.name) ? $"{item.type}" : $"{item.type}.{item.name}").ToList()));
        EnableInputs(true);
        if (!menuStack.Contains(panel)) menuStack.Add(panel);
        if (panel.backButton) backButtonPadController.Move(PadMoveType.ZoomIn, 0);
        else backButtonPadController.skin.Object.Active = false;

        PutPads(first.type, items);
        Prepare(items);
        if (!firstStart && panel.followCharacter) StartGuide();
        ShowHand(panel);
        StartTimers(panel, items);
    }

    void PutPads(MenuItemType kind, List<MenuItemConfig> items)
    {
        var (games, films) = (kind == MenuItemType.Game, kind == MenuItemType.Scenario);
        categoryVideoScenarioGameMenu.CreatePadWithIconNames(
            icons: [.. items.Select(static item => item.Icon)],
            skins: [.. items.Select(static (item, i) => item.type != MenuItemType.Scenario ? null : i == 1 ? Pictures.video_button_new : Pictures.video_button)],
            iconType: films ? PadIconType.PadContent : PadIconType.PadSkin, offsetCoeff: films ? FilmGap : Gap, videoPad: films, items: items,
            twoLines: games && items.Count > 3,
            scale: games ? items.Count > 4 ? ManyGamesScale : 1 : !films && items.Count > 4 && (float)Screen.Width / Screen.Height < NarrowScreen ? NarrowScale : 1);
        categoryVideoScenarioGameMenu.ShowAll(PadGroupAnimationType.Random);
    }

    /// <summary>The pictures behind these pads are read while the child still looks at them.</summary>
    static void Prepare(List<MenuItemConfig> items)
    {
        foreach (var item in items.SelectMany(item => item.onChoose?.menus ?? []).SelectMany(panel => panel.items ?? []))
            if (item.type == MenuItemType.Scenario) AtlasBank.Instance.Prepare(item.Icon);
            else Media.Prepare<Picture>(item.Icon);
    }

    static string LastOf(MenuConfig panel) => $"Menu.Last.{panel.id}";

    /// <summary>Whoever follows the hand sees everything in turn. Only the way home he knows.</summary>
    static int HintedItem(MenuConfig panel)
    {
        var items = panel.items!;
        var marked = items.FindIndex(item => item.handHint);
        if (!panel.handGoesOn || marked < 0 || OverrideSettingsStorage.Instance.GetInt(LastOf(panel)) is not (> 0 and var last)) return marked;
        for (var step = 0; step < items.Count; step++)
            if ((last + step) % items.Count is var next && items[next] is { locked: false, type: not MenuItemType.HouseCategory }) return next;
        return marked;
    }

    /// <summary>A hand that goes on also goes along with the guide: it never points at something else than what he speaks of.</summary>
    void ShowHand(MenuConfig panel)
    {
        if (HintedItem(panel) is not (>= 0 and var hinted)) return;
        var pad = categoryVideoScenarioGameMenu.padControllers[hinted].Object;
        HintPlace place = panel.handGoesOn ? Spot.Of(() => Spot.OnScreen(Guide?.Shown.Alive()?.Object ?? pad)) : pad;
        HintWindow?.Show(HintTypeEnum.Tap, HintVisible, HintInvisible, false, HintDelay, null, null, null, place);
    }

    void StartTimers(MenuConfig panel, List<MenuItemConfig> items)
    {
        for (var i = 0; i < items.Count; i++)
        {
            var index = i;
            if (items[i].autoChooseTimer <= 0) continue;
            timer?.Cancel();
            timer = After(items[i].autoChooseTimer, () => PadClicked(index, autoClick: true));
        }
        WaitForChoice(panel);
    }

    /// <summary>Called again when the child has touched the menu without choosing: he is still looking.</summary>
    void WaitForChoice(MenuConfig panel)
    {
        if (panel.autoCloseTimer < 1 || panel.items!.Exists(item => item.autoChooseTimer > 0)) return;
        timer?.Cancel();
        timer = After(panel.autoCloseTimer, CloseWhenQuiet);
    }

    /// <summary>False while a finger rests on a pad or a friend still speaks: what they are busy with isn't taken away.</summary>
    bool Quiet => !CharactersService.SomebodySpeaks && categoryVideoScenarioGameMenu.padControllers.Append(backButtonPadController).All(pad => pad.interactType != PadInteractType.Pushed);

    void CloseWhenQuiet()
    {
        if (Quiet) CloseWithoutChoice();
        else timer = After(0.2f, CloseWhenQuiet);
    }

    void CloseWithoutChoice()
    {
        currentMenuItemConfig = null;
        HidePanel();
    }

    public override void OnFrame()
    {
        if (IsActive && inputEnable && DayLimitService.TooLateToBegin && Quiet) CloseWithoutChoice();
    }

    void StopPanelActivity()
    {
        EnableInputs(false);
        HintWindow?.Hide(HintTypeEnum.Tap);
        timer?.Cancel();
        scrollBack?.Cancel();
        Guide?.EndFollowing(false);
    }

    void EnableInputs(bool enable)
    {
        Log.Info($"MSC Enable Inputs : {enable}");
        inputEnable = enable;
        categoryVideoScenarioGameMenu.EnableInputs(enable);
    }

    // ---- the guide ----

    void StartGuide() => StartGuide(currentPanelModel is { handGoesOn: true } panel ? HintedItem(panel) : -1);

    void StartGuide(int hinted) =>
        Guide?.StartFollowingMenu(currentPanelModel!, categoryVideoScenarioGameMenu, categoryVideoScenarioGameMenu.VisibleRange(), OnVoiceOverFinishPage, hinted);

    void OnVoiceOverFinishPage(int lastItemIndex)
    {
        Log.Info($"OnVoiceOverFinishPage {lastItemIndex}");
        if (lastItemIndex >= 0) categoryVideoScenarioGameMenu.ScrollToIndex(lastItemIndex + 1, OnScrollComplete);
        else scrollBack = After(ScrollBackDelay, () => categoryVideoScenarioGameMenu.ScrollToIndex(0, OnScrollComplete));
    }

    void OnScrollComplete(int index)
    {
        var seen = categoryVideoScenarioGameMenu.VisibleRange();
        if (index == 0) Guide?.Restart(seen);
        else Guide?.ContinueFollowingMenu(seen);
    }

    void OnPadScrolled()
    {
        if (!inputEnable || currentPanelModel is not { } panel) return;
        WaitForChoice(panel);
        if (!panel.followCharacter) return;
        scrollBack?.Cancel();
        Guide?.EndFollowing(false);
        // He tells of what the child looks at now, and the hand goes along.
        StartGuide(hinted: -1);
    }

    // ---- the hero ----

    CharacterBehaviorController? Hero()
    {
        var hero = ServiceLocator.Resolve<CharactersService>()?.GetCharacterByName(characterName);
        if (hero is null) Log.Error($"cant find character {characterName}");
        return hero;
    }

    /// <summary>The others fall silent.</summary>
    /// <param name="cutOff">What follows when somebody tickles him meanwhile; without it, the same.</param>
    void Speak(Sound? clip, Action then, Action? cutOff = null)
    {
        ServiceLocator.Resolve<CharactersService>()?.HushAllBut(characterName);
        if (Hero()?.Object.Get<CharacterAnimationController>() is { } body) _ = new ActionSpeak(body, clip, then, cutOff ?? then, highPriority: true);
        else (cutOff ?? then)();
    }

    void Report(StatEvent what, params ReadOnlySpan<(string Name, object? Value)> more)
    {
        Dictionary<string, object?> said = new() { ["menuId"] = rootMenuConfig.id, ["guid"] = guid };
        if (what != StatEvent.MenuOpened) said["panelId"] = currentPanelModel?.id;
        foreach (var (name, value) in more) said[name] = value;
        Statistics.SendEvent(what, said);
    }
}
