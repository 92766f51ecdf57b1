using Game.Play;
using Game.Ui;
using ImGuiNET;

namespace Game.DevTools.Start;

/// <summary>The rows of the panel "Start".</summary>
static class StartPanel
{
    public const string Name = "Start";

    static string blockId = "", baseBlockId = "", goBlockId = "", errors = "", dailyLimit = "", unavailableTime = "", unavailableTimeLimit = "", moduleName = "";
    static bool withDebugNotification, surely;
    static bool? large;

    public static void Draw(UICustomLoaderWindow window)
    {
        Fit(window is { playTestMode: false, visible: true });
        if (window.playTestMode)
        {
            PlayTest(window);
            return;
        }
        Press(window.visible ? "What runs" : "Start something else", () => window.SetVisible(!window.visible));
        ImGui.SameLine();
        Press("Play test", window.Show);
        if (ServiceLocator.Resolve<StateService>() is { IsTransition: true })
        {
            ImGui.SameLine();
            ImGui.TextUnformatted("Something is being loaded");
        }
        ImGui.Separator();
        if (window.visible) Begin(window);
        else Play(window);
    }

    /// <summary>It covers little of a game that runs.</summary>
    static void Fit(bool all)
    {
        if (all == large) return;
        large = all;
        ImGui.SetWindowSize(all ? new(900, 860) : new(720, 400));
    }

    static void PlayTest(UICustomLoaderWindow window)
    {
        if (window.playTestModeInGame)
        {
            Press("Stop", window.Show);
            return;
        }
        Choose("##game", window.playtestDropdown);
        Press("Play", window.RunPlayTest);
        if (CommonSettings.Instance.PlayTestBuild.Value) return;
        ImGui.SameLine();
        Press("Back", window.Show);
    }

    static void Begin(UICustomLoaderWindow window)
    {
        Choose("Game", window.TestGameDropdown);
        if (window.TestGameDropdownConfig1.Options.Count > 0)
        {
            Choose("Configuration", window.TestGameDropdownConfig1);
            Choose("Version", window.TestGameDropdownConfig2);
        }
        if (window.BlockModuleCode.Length > 0)
        {
            var code = window.BlockModuleCode;
            if (ImGui.InputTextMultiline("##code", ref code, 20000, new(-1, 150))) window.BlockModuleCode = code;
        }
        if (window.BlockTrouble.Length > 0) ImGui.TextWrapped(window.BlockTrouble);
        Press("Play this game", () => window.RunEditedBlock(editor: false));
        ImGui.SameLine();
        Press("Edit its level", () => window.RunEditedBlock(editor: true));
        ImGui.Separator();

        Choose("Exercise", window.sessionDropdown);
        Press("Play the exercise", () => window.RunSession(replay: false));
        ImGui.SameLine();
        Press("Replay", () => window.RunSession(replay: true));
        ImGui.SameLine();
        Switch("Record", window.toggleEduSaveGameplay, on => window.toggleEduSaveGameplay = on);
        ImGui.Separator();

        Choose("Any place", window.sceneDropdown);
        Press("Go there", window.RunScenario);
        ImGui.Separator();

        Type("Block", ref blockId);
        ImGui.SameLine();
        Type("of the base", ref baseBlockId);
        ImGui.SameLine();
        Press("Play the block", () => { if (Number(blockId, out var id) && Number(baseBlockId, out var baseId)) window.RunBlock(id, baseId); });
        ImGui.Separator();

        Choose("Language", window.languageDropdown);
        Choose("Told to the server", window.localeDropdown);
        if (ImGui.CollapsingHeader("Server")) Server(window);
    }

    static void Server(UICustomLoaderWindow window)
    {
        Type("% of errors", ref errors);
        ImGui.SameLine();
        ImGui.Checkbox("Debug notification", ref withDebugNotification);
        Press("Play with the server", () => { if (Number(errors, out var percent)) window.RunServerSession(percent, withDebugNotification); });
        ImGui.SameLine();
        Press("Ask for another server", window.SwitchServer);
        ImGui.SameLine();
        Press(CommonSettings.Instance.ForceOffline.Value ? "Go Online" : "Go Offline", static () => CommonSettings.Instance.ForceOffline.Value = !CommonSettings.Instance.ForceOffline.Value);

        Set("Minutes a day", ref dailyLimit, window.SetDailyLimit);
        Set("Minutes of sleep", ref unavailableTimeLimit, window.SetUnavailableTimeLimit);
        Type("Sleep until (Unix time)", ref unavailableTime);
        ImGui.SameLine();
        Press("Set##until", () => { if (long.TryParse(unavailableTime, out var until)) window.SetUnavailableTime(until); });
        Press("Sleep", window.Sleep);
        ImGui.SameLine();
        Press("Wake up", window.WakeUp);
        ImGui.SameLine();
        Press("Number for support", window.GetUserToken);
        ImGui.SameLine();
        ImGui.TextUnformatted(window.deviceId);

        Choose("Base block", window.BaseBlocks);
        Press("Ask for the list", window.GetBaseBlocks);
        ImGui.SameLine();
        Press("Take this one", window.SetBaseBlock);
        ImGui.SameLine();
        if (!surely) Press("Forget this user", static () => surely = true);
        else
        {
            // It stands where he was pressed: a double click must not forget him, because nothing brings him back.
            Press("Keep him", static () => surely = false);
            ImGui.SameLine();
            Press("Forget him for good", () =>
            {
                surely = false;
                window.KillUser();
            });
        }
        ImGui.TextWrapped(window.UserInfoServer);
        ImGui.TextWrapped(UICustomLoaderWindow.UserInfoLocal);
    }

    static void Play(UICustomLoaderWindow window)
    {
        Press("Stop", window.Stop);
        ImGui.SameLine();
        Press("Start again", window.StartAgain);
        ImGui.SameLine();
        // Stories and exercises can only be skipped.
        ImGui.BeginDisabled(Director.CurrentBlock?.gameModel is null);
        Press("Win", () => window.WinGame());
        ImGui.SameLine();
        Press("Lose", () => window.LoseGame());
        ImGui.EndDisabled();
        ImGui.SameLine();
        Press("Skip", window.SkipScenario);
        ImGui.SameLine();
        Press("Fast", static () => ServiceLocator.Resolve<FsmAccelerator>()?.ChangeAcceleration());

        var device = ServiceLocator.Resolve<AccelerationService>();
        Press("Shake", () => device?.FireShakeEvent());
        ImGui.SameLine();
        Press("Jump", () => device?.FireJumpEvent());
        ImGui.SameLine();
        Press("Sit", () => device?.FireSitEvent());
        ImGui.SameLine();
        Press("Nearly bedtime", static () => ServiceLocator.Resolve<GlobalEventsService>()?.AddGlobalEvent(GlobalEventType.SleepWarning));

        Switch("The film waits for the network", window.buffering, on => window.buffering = on);
        var dirty = window.DirtStage ?? -1;
        if (ImGui.SliderInt("Dirt", ref dirty, -1, 4, dirty < 0 ? "as it comes" : "%d")) window.DirtStage = dirty < 0 ? null : dirty;
        ImGui.Separator();

        Type("Block", ref goBlockId);
        ImGui.SameLine();
        Press("Go on with it", () => { if (goBlockId.Length > 0 && Number(goBlockId, out var id)) window.GoToBlock(id); });
        Type("Game", ref moduleName);
        ImGui.SameLine();
        Press("Go on with this game", () => { if (moduleName.Length > 0) window.ForceTransition(ModuleType.Game, moduleName); });
        Press("Interrupt the film", window.ForceInterrupt);
        ImGui.SameLine();
        Press("Store page", RateUsService.OpenStorePage);
    }

    // ---- rows ----

    static void Press(string name, Action pressed)
    {
        if (ImGui.Button(name)) pressed();
    }

    static void Switch(string name, bool value, Action<bool> changed)
    {
        if (ImGui.Checkbox(name, ref value)) changed(value);
    }

    static void Choose(string name, Choice choice)
    {
        ImGui.SetNextItemWidth(560);
        if (!ImGui.BeginCombo(name, choice.Text)) return;
        for (var i = 0; i < choice.Options.Count; i++)
            if (ImGui.Selectable($"{choice.Options[i]}##{i}", i == choice.Index)) choice.Choose(i);
        ImGui.EndCombo();
    }

    static void Type(string name, ref string text)
    {
        ImGui.SetNextItemWidth(140);
        ImGui.InputText(name, ref text, 20);
    }

    static void Set(string name, ref string text, Action<int> set)
    {
        Type(name, ref text);
        ImGui.SameLine();
        if (ImGui.Button($"Set##{name}") && int.TryParse(text, out var value)) set(value);
    }

    /// <summary>Nothing counts as 0; what is no number does nothing.</summary>
    static bool Number(string text, out int number) => int.TryParse(text.Length == 0 ? "0" : text, out number);
}
