using ImGuiNET;
using Vorn.Inspector;
using Vorn.Meta;

namespace Game.DevTools.Watching;

/// <summary>
/// The panel "Inspector": all services, friends and games, and what their classes show of themselves. Put <see cref="InspectedAttribute"/> on a member, and it is there.
/// </summary>
public sealed class EngineApplicationInspector : Component
{
    const string Name = "Inspector";

    readonly InspectedProvider provider = new(RuntimeInspectedDrawer.Instance);

    [Inspected(Mode = ExecuteMode.EditAndRuntime)] public List<object> Services => ServiceLocator.GetResolves();

    /// <summary>Data that came with the game, as far as its classes show something.</summary>
    [Inspected] public List<object> Assets => [.. SettingsAssets.Loaded.Values.Where(Shows)];

    /// <summary>The same for whatever is in the scene, hidden or not, by the things that have it.</summary>
    [Inspected] public Dictionary<string, List<object>> Scene => Scenes.All<Component>(sleeping: true).Where(static part => part is not EngineApplicationInspector && Shows(part))
        .GroupBy(static part => part.Object.Path).ToDictionary(static thing => thing.Key, static thing => thing.Cast<object>().ToList());

    static bool Shows(object thing) => MetaService.GetContainer(thing.GetType()).GetHandler(InspectedAttribute.DrawRuntimeInspectedId).Count > 0;

    public override void OnWake()
    {
        if (!DeveloperMode.On) return;
        provider.SetExpanded(nameof(Services), true);
        Panels.Add(Name, Draw, this, size: new(1100, 700));
    }

    void Draw()
    {
        if (RuntimeInspectedDrawer.Instance.MenuVisible)
        {
            RuntimeInspectedDrawer.Instance.DrawContextMenu();
            ImGui.Separator();
        }
        // Only the rows scroll, so that a menu is seen wherever it was opened.
        ImGui.BeginChild("rows");
        try { provider.Draw(this, null); }
        finally { ImGui.EndChild(); }
    }
}
