using System.Reflection;
using System.Text.Json;
using Game.Edu.Catalogue;
using Game.Flow.Models;
using Game.Flow.States.Bundles;
using Game.Ui;

namespace Game.DevTools;

/// <summary>
/// Reads the table of states and all block files as a child would walk them, and tells in plain words what leads nowhere: a misspelt key or name,
/// a missing scene, a block without a way out. Every line begins with the file.
/// </summary>
public sealed class BlockCheck
{
    readonly List<string> trouble = [];
    readonly MenuCheck menu;
    readonly RingCheck ring;
    string file = "";
    int ways;
    bool inBox;

    BlockCheck()
    {
        menu = new(text =>
        {
            // Several blocks lead to the same menu.
            if (!trouble.Contains(text)) trouble.Add(text);
        });
        ring = new(trouble.Add);
    }

    public static List<string> FindTrouble()
    {
        var check = new BlockCheck();
        EduGameMockDataBuilder.InitMockData();
        foreach (var state in StateSettingsData.All.GroupBy(state => state.Name)) check.State(state.Key, [.. state]);
        var blocks = Media.Names<string>(LocalBlocks.Folder).ToArray();
        if (blocks.Length > 0 && !blocks.Contains(DirectorModelMiniApp.StartBlock)) check.trouble.Add($"{DirectorModelMiniApp.StartBlock}: the game begins with it, but it is missing");
        var ids = new Dictionary<int, string>();
        foreach (var name in blocks) check.File(name, ids);
        check.menu.FindLost();
        check.ring.FindGaps();
        return check.trouble;
    }

    void State(string name, StateData[] all)
    {
        file = $"State {name}";
        if (all.Length > 1) Say("stands twice in the table");
        if (all[0].Scene.sceneName is { Length: > 0 } scene && !Scenes.Names.Contains(scene, StringComparer.OrdinalIgnoreCase)) Say($"has no scene \"{scene}\" in the list of scenes");
        foreach (var sounds in all[0].SoundBundles ?? [])
            foreach (var locale in new[] { "en", "ru" })
                if (StateDownloader.SoundBundleName(sounds, locale) is { } label) Label(label);
    }

    void File(string name, Dictionary<int, string> ids)
    {
        (file, ways) = (name, 0);
        LevelBlock? block;
        object? plain;
        try
        {
            var text = LocalBlocks.Text(name)!;
            (block, plain) = (Json.Read<LevelBlock>(text), Json.Parse(text));
        }
        catch (JsonException e)
        {
            Say($"can't be read: {e.Message}");
            return;
        }
        if (block is null) return;
        menu.Block(name, block);
        ring.Block(name, block);
        if (block.id != 0 && !ids.TryAdd(block.id, name)) Say($"has the id {block.id} of {ids[block.id]}");
        Walk(typeof(LevelBlock), plain, "");
        if (block.eduGameModel is { gameName: { } exercise, rounds: null } && EduGameMockDataBuilder.GetBlockByGameName(exercise) is null) Say($"names the exercise \"{exercise}\", which is not in media/Edu/Catalogue");
        EduGameMockDataBuilder.FillIn(block);
        foreach (var beside in block.commonModel?.additionalBlocks ?? []) menu.Way(name, beside.moduleName);
        StateOf(block.GetModuleName(), "moduleName");
        foreach (var scene in (block.commonModel?.additionalScenes ?? []).Concat((block.commonModel?.additionalBlocks ?? []).Select(b => b.moduleName ?? "")))
            if (StateOf(scene, "an additional scene") is { } state && state.Scene.sceneName != scene) Say($"brings along \"{scene}\", whose scene has another name");
        foreach (var pack in block.eduGameModel?.resourcePacks ?? []) Label(EduResourceLoader.GetBundleKeyByResourcePack(pack));
        foreach (var pack in block.eduGameModel?.soundPacks ?? []) Label(EduResourceLoader.GetBundleKeyBySoundPack(pack));
        if (ways == 0) Say("leads nowhere");
        if (block.moduleType is ModuleType.Game or ModuleType.EduGame or ModuleType.Scenario
            && (block.onMenuButton ?? block.gameModel?.onMenuButton ?? block.scenarioModel?.onMenuButton) is null) Say("has no onMenuButton, so no back button shows");
        if (block.endActions is [.., { type: not ActionType.Transition }]) Say("has no transition at the end of its endActions, for a child who chooses nothing");
        if (block.id == 0 && Levels.Count(block) > 1) Say("has levels, but no id by which they are remembered");
    }

    /// <summary>The reader passes over keys that it doesn't know; here they are told.</summary>
    void Walk(Type type, object? plain, string path)
    {
        if (plain is List<object?> list && type.IsGenericType)
            for (var i = 0; i < list.Count; i++) Walk(type.GetGenericArguments()[^1], list[i], $"{path}[{i}]");
        if (plain is not Dictionary<string, object?> map || type == typeof(object)) return;
        if (type.IsGenericType)
        {
            foreach (var (key, value) in map) Walk(type.GetGenericArguments()[^1], value, $"{path}.{key}");
            return;
        }
        foreach (var (key, value) in map)
            if (type.GetField(key, BindingFlags.Public | BindingFlags.Instance | BindingFlags.IgnoreCase) is { } field) Walk(field.FieldType, value, $"{path}.{key}".TrimStart('.'));
            else Say($"{path} has an unknown key \"{key}\"".TrimStart());
        if (type == typeof(MenuConfig)) menu.Panel(file, Json.Map<MenuConfig>(plain)!);
        if (type == typeof(ActionConfig)) Way(Json.Map<ActionConfig>(plain)!, path);
        if (type != typeof(BoxParams) || Json.Map<BoxParams>(plain) is not { type: ContentType.Module, model: { } model }) return;
        inBox = true;
        Walk(typeof(ModuleBoxParams), model, $"{path}.model");
        inBox = false;
    }

    void Way(ActionConfig action, string path)
    {
        if (action.type != ActionType.Transition) return;
        if (action.transitions is not { Count: > 0 }) Say($"{path} has no transitions");
        foreach (var way in action.transitions ?? [])
        {
            ways++;
            if (!inBox && !path.StartsWith("endActions", StringComparison.Ordinal)) menu.Way(file, way.moduleName);
            // A surprise box is left out while its game or story isn't there yet.
            if (!inBox && way.moduleType != ModuleType.Sleep && !Media.Names<string>(LocalBlocks.Folder).Contains(way.moduleName)) Say($"{path} leads to \"{way.moduleName}\", which is no block file");
        }
    }

    StateData? StateOf(string? name, string what)
    {
        var state = StateSettingsData.GetStateDataByName(name);
        if (state is null) Say($"{what} is \"{name}\", which is no state");
        return state;
    }

    void Label(string label)
    {
        if (ContentCatalogueData.Find(label) is null) Say($"needs the content \"{label}\", which is not in the catalogue");
    }

    void Say(string text) => trouble.Add($"{file}: {text}");
}
