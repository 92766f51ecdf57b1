using Game.Application.Reports;
using Game.Audio;
using Game.Flow.Server;
using Game.Input.Pads;
using Game.Parents;
using Game.Video;

namespace Game.Ui.Menu;

/// <summary>What follows a tap.</summary>
public sealed partial class MenuSceneController
{
    const string Locked = "Menu.MenuChapterLocked.Zimble.";

    bool voiceOverLockedItemPlaying;

    void OnPadClicked((int Index, PadController Pad) clicked) => PadClicked(clicked.Index, autoClick: false);

    void PadClicked(int index, bool autoClick)
    {
        Log.Info($"OnPadClicked {index}");
        if (!inputEnable)
        {
            Log.Info($"OnPadClicked {index}, input disabled");
            return;
        }
        Guide?.EndFollowing(false);
        var item = currentPanelModel!.items![index];
        Report(StatEvent.MenuItemClicked, ("padIndex", index), ("padType", item.type.ToString()), ("padName", item.name), ("newItem", item.newItem), ("autoClick", autoClick), ("locked", item.locked));
        if (item.onChoose?.action is { } action) ServiceLocator.Resolve<VideoSceneHouseController>()?.DoAction(action);
        if (item.locked)
        {
            VoiceOverLockedItem(item);
            return;
        }
        currentMenuItemConfig = item;
        // Who goes home has heard of what the hand showed, and next time hears of something else.
        if (currentPanelModel.handGoesOn) OverrideSettingsStorage.Instance.SetInt(LastOf(currentPanelModel), (item.type == MenuItemType.HouseCategory ? HintedItem(currentPanelModel) : index) + 1);
        timer?.Cancel();
        scrollBack?.Cancel();
        CheckEnergy(item);
    }

    void OnBackButtonClicked(PadController pad)
    {
        if (!inputEnable)
        {
            Log.Info("OnBackButtonClicked, input disabled");
            return;
        }
        goToMenu = null;
        if (menuStack.Count > 1)
        {
            PopLast(menuStack);
            goToMenu = menuStack[^1];
        }
        Report(StatEvent.MenuBackClicked);
        currentMenuItemConfig = null;
        HidePanel();
    }

    // ---- an open item ----

    void CheckEnergy(MenuItemConfig item)
    {
        Log.Info("MENSC CheckEnergy");
        if (item is { type: MenuItemType.Game or MenuItemType.Scenario, energySpend: >= 1 } && UserManager.user is { energy: >= 1 } && ServiceLocator.Resolve<EnergyPanelService>() is { } energy)
        {
            StopPanelActivity();
            Log.Info("MENSC decrement");
            energy.DecrementCounterAnimated(() =>
            {
                Log.Info("MENSC OnDecrementAnimationComplete, VoiceOverTappedItem");
                VoiceOverTappedItem(item);
            });
            return;
        }
        Log.Info("MENSC voice over tapped");
        VoiceOverTappedItem(item);
    }

    void VoiceOverTappedItem(MenuItemConfig item)
    {
        if (MenuVoiceOver.GetClipForMenuItem(Hero(), item, MenuVoiceType.Tap) is not { } clip)
        {
            Log.Error("clip is null");
            HidePanel();
            return;
        }
        EnableInputs(false);
        // It would go on pointing at another pad.
        HintWindow?.Hide(HintTypeEnum.Tap);
        Speak(clip, () =>
        {
            Log.Info("MENSC OnVoiceComplete");
            HidePanel();
        });
    }

    // ---- a locked item ----

    /// <summary>He tells how many adventures are still missing.</summary>
    void VoiceOverLockedItem(MenuItemConfig item)
    {
        if (voiceOverLockedItemPlaying) return;
        var count = item.lockCount;
        if (count is < 1 or > 10)
        {
            voiceOverLockedItemPlaying = true;
            Say([Line(item.type == MenuItemType.Game ? Locked + "projdi_novye_pr" : "Menu.MenuChapters.Zimble.prihodi_zavtra_")]);
        }
        else if (count == 1) Say([Line(Locked + "projdi_eshe_odno"), Line(Locked + "chtoby_sygrat_v")]);
        else Say([Line(Locked + "projdi_eshe"), SoundBank.Instance.GetSoundsByNumber(characterName, count)?[0], Line(Locked + (count <= 4 ? "priklyucheniya_nov" : "priklyuchenij_nov")), Line(Locked + "chtoby_sygrat_v")]);
        // He has cut off whatever he was saying, and with its end the guide would go on. The hand points at another pad.
        Guide?.EndFollowing(false);
        HintWindow?.Hide(HintTypeEnum.Tap);

        static Sound? Line(string id) => ServiceLocator.Resolve<AudioService>()?.GetVoiceAudioClip(id, true);
    }

    /// <summary>One after the other. Whatever cuts him off ends the whole sentence.</summary>
    void Say(ReadOnlySpan<Sound?> lines)
    {
        var rest = new Queue<Sound?>(lines.ToArray());
        Next();

        void Next()
        {
            if (rest.TryDequeue(out var line)) Speak(line, Next, cutOff: OnSpeakLockedComplete);
            else OnSpeakLockedComplete();
        }
    }

    void OnSpeakLockedComplete()
    {
        voiceOverLockedItemPlaying = false;
        if (!IsActive || !inputEnable || currentPanelModel is not { } panel) return;
        WaitForChoice(panel);
        if (panel.followCharacter) Guide?.PauseAndResume();
        ShowHand(panel);
    }

    // ---- the panel goes ----

    void HidePanel()
    {
        if (!IsActive || this.Alive() is null) return;
        StopPanelActivity();
        categoryVideoScenarioGameMenu.HideAll(PadGroupAnimationType.Simultaneously);
        if (currentPanelModel!.backButton) backButtonPadController.Move(PadMoveType.ZoomOut, 0);
    }

    void OnHideEffectComplete(int index)
    {
        categoryVideoScenarioGameMenu.Clean();
        backButtonPadController.skin.Object.Active = false;
        if (goToMenu is { } back)
        {
            goToMenu = null;
            ShowPanel(back, false);
        }
        else if (currentMenuItemConfig is { } item) Choose(item);
        else Exit();
    }

    void Choose(MenuItemConfig item)
    {
        var action = item.onChoose ?? (item.Way is { } way ? new() { type = ActionType.Transition, transitions = [way], payload = item.payload } : null);
        switch (action)
        {
            case { type: ActionType.Menu, menu: { } below }:
                below.parentPanelType = item.type.ToString();
                ShowPanel(below, false);
                break;
            case { type: ActionType.Transition, transition: { } chosen }:
                ExitMenu();
                if (CheckAndGoSleep()) return;
                if (chosen.moduleType == ModuleType.Video) onExit?.Invoke();
                else ServiceLocator.Resolve<Director>()?.DoAction(new() { type = ActionType.Transition, transitions = [chosen], payload = action.payload }, null, true);
                break;
            case null:
                Leave($"menu, item must contains either onChoose or not_category_type: rootMenu.id {rootMenuConfig.id} currentMenu.id {item.id}");
                break;
            default:
                Leave($"menu, wrong actionConfig.type: rootMenu.id {rootMenuConfig.id} currentMenu.id {currentPanelModel?.id}");
                break;
        }
    }

    /// <summary>A mistake in the tree doesn't strand the child.</summary>
    void Leave(string why)
    {
        Director.ErrorConfig(why);
        Exit();
    }

    void Exit()
    {
        ExitMenu();
        if (!CheckAndGoSleep()) onExit?.Invoke();
    }

    static bool CheckAndGoSleep()
    {
        if (ServiceLocator.Resolve<DayLimitService>()?.ProcessTimersAndCheckSleep(true, true) != true) return false;
        ServiceLocator.Resolve<Director>()?.GoSleepForce();
        return true;
    }

    void ExitMenu()
    {
        IsActive = false;
        Clean();
        Report(StatEvent.MenuClosed);
    }

    void Clean()
    {
        StopPanelActivity();
        categoryVideoScenarioGameMenu.OnPadClicked -= OnPadClicked;
        categoryVideoScenarioGameMenu.OnPadScrolled -= OnPadScrolled;
        categoryVideoScenarioGameMenu.OnHideEffectComplete -= OnHideEffectComplete;
        backButtonPadController.OnPadClicked -= OnBackButtonClicked;
        categoryVideoScenarioGameMenu.Object.Active = backButtonPadController.Object.Active = false;
    }

    public override void OnDestroyed()
    {
        if (IsActive) Clean();
        base.OnDestroyed();
    }
}
