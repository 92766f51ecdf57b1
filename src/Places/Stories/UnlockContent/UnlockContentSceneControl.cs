using System.Text.Json;
using Game.Audio;
using Game.Flow.Models;
using Game.Parents;
using Game.Play;
using Game.Ui.Gifts;
using static Game.Script.CharacterGameCommand;

namespace Places.Stories.UnlockContent;

/// <summary>
/// The rules of the clearing with the surprise boxes: which boxes there are, what the host says, and where the chosen picture leads. A child who touches nothing
/// gets hints, and then the boxes open by themselves.
/// </summary>
public sealed partial class UnlockContentSceneControl : SceneController, INodeActivated, IGraphCallback
{
    /// <summary>So many fit into the picture.</summary>
    public const int MostBoxes = 5;

    readonly List<SceneObject> clickableBoxes = [], clickableBtns = [];
    Blackboard blackboard = null!;
    UnlockContentSceneFactory unlockContentFactory = null!;
    UnlockContentModel? testData;
    UnlockContentSceneBox[] activeBoxes = [];
    ActionConfig? actionData;
    int openedBoxesCount;

    /// <summary>The graph by which the host speaks; its object is inactive until the scene runs.</summary>
    public GraphOwner fsmOwner { get; set; } = null!;
    /// <summary>Heard while closed boxes wait.</summary>
    public Speaker boxesIdleFX { get; set; } = null!;

    /// <summary>Whether the first box has landed.</summary>
    public bool BoxesWait { get; private set; }

    public override void OnWake()
    {
        Log.Info("UnlockContent: start awake");
        base.OnWake();
        (unlockContentFactory, blackboard) = (Object.Get<UnlockContentSceneFactory>()!, fsmOwner.Board);
        testData = Director.CurrentBlock?.unlockContentModel;
        if (testData is null)
        {
            Log.Info("UnlockContent: server data is null");
            Log.Info("UnlockContent: try to select intro mode, test data is null");
        }
        blackboard.Set("introType", testData?.introMode == true ? 1 : 0);
        CreateBoxes();
        SelectReplics();
        Log.Info("UnlockContent: end awake");
    }

    void SelectReplics()
    {
        Log.Info("UnlockContent: select end replics");
        var several = activeBoxes.Length > 1;
        blackboard.Set("endReplicPart1", several && World.Looks.Likely(0.5f) ? Voices.Init_UnlockContent_Games_Zimble_nu_chto_kakuyu_pe : Voices.Init_UnlockContent_Games_Zimble_nu_chto_otkryvae);
        blackboard.Set("endReplicPart2", several ? Voices.Init_UnlockContent_Games_Zimble_vybiraj_skoree : Voices.Init_UnlockContent_Games_Zimble_zhmi_na_nee_skor);
        Log.Info("UnlockContent: select start replics");
        blackboard.Set("startReplicPartId", World.Looks.Int(0, 4));
    }

    void CreateBoxes()
    {
        // What leads nowhere gets no box: a child would open it and then sit before a dead picture.
        var contents = (testData?.boxes ?? []).Select(box => (box ?? []).Select(Read).LastOrDefault(content => content is not null)).OfType<Content>().Take(MostBoxes).ToArray();
        Log.Info($"UnlockContent: start crate boxes, count {contents.Length}");
        activeBoxes = [.. contents.Select((content, i) =>
        {
            var box = unlockContentFactory.GetBox();
            box.Init(BoxLayout.Of(contents.Length, i));
            box.Object.Get<GiftBox>()!.Hold(content.Name);
            box.OnOpenBox += ClickOnBoxHandler;
            if (i == 0) box.CanOpenBox += BoxesFallHandler;
            clickableBoxes.Add(box.Object);
            SetBtnImg(content.Name, box.OpentContentBtn, content.Type);
            box.OpentContentBtn.SetClickAction(content.Action, content.Name);
            box.OpentContentBtn.ClickOnGame += ClickOnGameHandler;
            Log.Info("UnlockContent: game btn inited");
            return box;
        })];
    }

    sealed record Content(string Name, ModuleContentType Type, ActionConfig Action);

    static Content? Read(BoxParams? record)
    {
        if (record is not { type: ContentType.Module, model: { } model })
        {
            Log.Error($"UnlockContent: Invalid content type {record?.type}");
            return null;
        }
        if (!Enum.TryParse<ModuleContentType>(model.GetValueOrDefault("moduleType") as string, out var type)) Log.Error("UnlockContentScene: parse failed");
        else Log.Info("UnlockContentScene: parse complete");
        Log.Info("UnlockContent: parse click game action");
        ActionConfig? action = null;
        try { action = Json.Map<ActionConfig>(model.GetValueOrDefault("onClick")); }
        catch (JsonException e) { Log.Error($"UnlockContent: {e.Message}"); }
        if (action is not { type: ActionType.Transition, transitions: { Count: > 0 } ways }) Log.Error("UnlockContent: invalid cast onComplete actionConfig");
        else if (ways.Find(way => !IsThere(way)) is { } missing) Log.Info($"UnlockContent: {missing.moduleName} isn't there yet");
        else return new(model.GetValueOrDefault("moduleName") as string ?? "", type, action);
        return null;
    }

    /// <summary>A server knows its blocks; those that come with the game can be looked up.</summary>
    static bool IsThere(Transition way) => ServiceLocator.Resolve<Director>()?.model?.modelType != DirectorModelType.MiniApp || way.moduleName is { } name && LocalBlocks.Exists(name);

    static void SetBtnImg(string key, UnlockContentOpenContentBtn button, ModuleContentType type)
    {
        if (key.Length == 0)
        {
            Log.Error("UnlockContent: data not exist img key");
            return;
        }
        Log.Info($"UnlockContentScene: try to load content {key}");
        if (UnlockContentOpenContentBtn.PictureOf(key, type) is { } picture) button.Object.GetBelow<Sprite>(sleeping: true)!.Picture = picture;
    }

    public override void RunScene()
    {
        fsmOwner.Object.Active = true;
        Log.Info("UnlockContent: fsm enabled");
        // Without a box the host says good-bye and the block ends well.
        SendCommand(activeBoxes.Length > 0 ? StartGame : GoHome);
        Log.Info("UnlockContent: start fsm");
        if (testData is not null) Object.Get<ScenarioSceneBackgroundChanger>()?.ConfigurateBackgroundFromServerData((EnvironmentEnum)(Director.CurrentBlock!.environment?.level ?? 0));
        base.RunScene();
    }

    public override void StopScene() => fsmOwner.Alive()?.Object.Active = false;

    void SendCommand(CharacterGameCommand command, string? paramName = null, object? param = null) => SendCommand($"{command}", paramName, param);

    void SendCommand(string command, string? paramName, object? param)
    {
        Log.Info($"SendCommand {command}");
        // The hand would go on pointing at a box that is open by now.
        ServiceLocator.Resolve<ParagraphsService>()?.StopCommands();
        blackboard.Set(CommandGraph.ExternalCommand, command);
        if (paramName is not null) blackboard.Set(paramName, param);
        fsmOwner.Restart();
    }

    /// <summary>The host has announced the boxes: it rains them, in any order. The number isn't used.</summary>
    public void Init(float num) => StartRoutine(Rain());

    IEnumerator<Wait> Rain()
    {
        ArrayUtil.Shuffle(activeBoxes);
        foreach (var box in activeBoxes)
        {
            // The host announces them anew when a child has interrupted him.
            if (box.Object.Active) continue;
            box.Object.Active = true;
            box.PlayFall1Clip();
            yield return Wait.Seconds(World.Looks.Float(0.05f, 0.3f));
        }
    }

    void BoxesFallHandler()
    {
        BoxesWait = true;
        boxesIdleFX.Play();
        WaitForChild();
    }

    void ClickOnBoxHandler(SceneObject box)
    {
        clickableBoxes.Remove(box);
        clickableBtns.Add(box.Get<UnlockContentSceneBox>()!.OpentContentBtn.Object);
        if (++openedBoxesCount == activeBoxes.Length) boxesIdleFX.Stop();
        blackboard.Set("poigraemOn", DayLimitService.TooLateToOffer ? 0 : openedBoxesCount == 1 ? 1 : World.Looks.Likely(0.5f) ? 0 : World.Looks.Int(0, 3));
        SendCommand(PickObject, "reactionClipName", World.Looks.Of(openBoxReactionIdArray));
        WaitForChild();
    }

    void ClickOnGameHandler((ActionConfig? Action, string GameName) chosen)
    {
        foreach (var box in activeBoxes) box.DisableInteractive();
        longPauseRoutine?.Stop();
        actionData = chosen.Action;
        blackboard.Set("gameName", SoundBank.Instance.GetSoundNameById(CharacterNamesEnum.Zimble, $"Menu{chosen.GameName}Tap"));
        Bedtime.OrBegin(() => SendCommand(Complete, "boxesCount", activeBoxes.Length));
    }

    public void OnCommandFinish(string callBackName, string? param = null)
    {
        Log.Info($"OnCommandFinish {callBackName} {param}");
        if (callBackName == nameof(Complete))
        {
            Log.Info($"Go to director. Action: {actionData?.transitions?[0].moduleName}");
            ServiceLocator.Resolve<Director>()?.DoAction(actionData, null, false);
        }
        else if (callBackName == nameof(GoHome)) ServiceLocator.Resolve<Director>()?.ExitCurrentBlock(new() { success = true });
    }
}
