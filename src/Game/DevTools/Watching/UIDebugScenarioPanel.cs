using Engine.Graphs;
using Game.Ui;
using ImGuiNET;

namespace Game.DevTools.Watching;

/// <summary>The panel "Scene": how the scene stands, where its graph waits, and what each friend in it does.</summary>
public sealed class UIDebugScenarioPanel : UIWindow
{
    public const string Name = "Scene";

    readonly List<UIDebugCharacterPanel> characterPanels = [];
    IReadOnlyList<CharacterBehaviorController> shown = [];
    ISceneController? sceneController;
    SceneState sceneState;

    public string scenarioRunningStatusText { get; private set; } = "";
    public IReadOnlyList<UIDebugCharacterPanel> CharacterPanels => characterPanels;

    /// <summary>The graph that tells everybody in the scene what to do.</summary>
    GraphOwner? Graph => (sceneController as ScenarioSceneController)?.fsmOwner;

    public override void OnWake()
    {
        if (DeveloperMode.On) Panels.Add(Name, Draw, this, size: new(900, 500));
        else Enabled = false;
    }

    public override void OnFrame()
    {
        sceneController = ServiceLocator.Resolve<ISceneController>();
        if (sceneController is null) scenarioRunningStatusText = "";
        else if (sceneController.State != sceneState || scenarioRunningStatusText.Length == 0)
            scenarioRunningStatusText = $"Scenario status: {sceneState = sceneController.State}";
        // A scene names its friends when they have all been loaded. Where nobody leads, each of them acts for himself.
        var friends = sceneController?.CharacterControllers ?? ServiceLocator.Resolve<CharactersService>()?.Characters ?? [];
        if (!Knows(friends)) Meet([.. friends]);
    }

    bool Knows(IReadOnlyList<CharacterBehaviorController> friends)
    {
        if (friends.Count != shown.Count) return false;
        for (var i = 0; i < friends.Count; i++) if (friends[i] != shown[i]) return false;
        return true;
    }

    void Meet(IReadOnlyList<CharacterBehaviorController> friends)
    {
        shown = friends;
        while (characterPanels.Count < friends.Count) characterPanels.Add(Object.Add<UIDebugCharacterPanel>());
        for (var i = 0; i < characterPanels.Count; i++)
        {
            if (i < friends.Count) characterPanels[i].Initialise(friends[i]);
            else characterPanels[i].Clear();
        }
    }

    void Draw()
    {
        ImGui.TextUnformatted(sceneController is null ? "Nobody leads this scene" : scenarioRunningStatusText);
        ImGui.TextWrapped($"Graph: {WhereItStands.Of(Graph)}");
        // A friend may also wait for one that belongs to a game inside the scene, or to a thing that he visits.
        foreach (var other in Scenes.All<GraphOwner>()) if (other.Running && other != Graph) ImGui.TextWrapped($"{other.Object.Name}: {WhereItStands.Of(other)}");
        if (shown.Count == 0) ImGui.TextUnformatted("There is no friend here");
        foreach (var friend in characterPanels)
        {
            if (friend.charNameText.Length == 0) continue;
            ImGui.Separator();
            ImGui.TextColored(friend.state == CharacterStateEnum.Available ? new(0.6f, 1, 0.6f, 1) : new(1, 0.8f, 0.4f, 1), $"{friend.charNameText}: {friend.stateText} {friend.Duration}");
            foreach (var line in new[] { friend.lastActionText, friend.lastEventText, friend.lastUserInputText }) if (line.Length > 0) ImGui.TextUnformatted(line);
        }
    }
}
