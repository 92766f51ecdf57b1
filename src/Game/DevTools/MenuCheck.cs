using Game.Audio;
using Game.Flow.Models;
using Game.Ui;
using Game.Ui.Menu;

namespace Game.DevTools;

/// <summary>Tells which games, stories and exercises no child finds in the menu beside the television, and what its pads lack.</summary>
sealed class MenuCheck(Action<string> say)
{
    const int MostPads = 8;

    readonly Dictionary<string, LevelBlock> blocks = [];
    readonly Dictionary<string, HashSet<string>> ways = [];

    public void Block(string name, LevelBlock block) => blocks[name] = block;

    public void Way(string from, string? to)
    {
        if (!ways.TryGetValue(from, out var goals)) ways[from] = goals = [];
        if (to is not null) goals.Add(to);
    }

    public void Panel(string file, MenuConfig panel)
    {
        var name = $"Menu {panel.id}";
        if (panel.items is not { Count: > 0 and <= MostPads }) say($"{name}: has {panel.items?.Count ?? 0} pads; 1 to {MostPads} can be seen at once");
        if (panel.autoCloseTimer < 1) say($"{name}: stays for ever when a child chooses nothing; let it begin with \"like\": \"MenuPanel\"");
        if (panel.items is not { Count: > 0 } items) return;
        var films = items[0].type == MenuItemType.Scenario;
        foreach (var item in items)
        {
            var pad = $"{name}: {item.name ?? item.type.ToString()}";
            if (films ? AtlasBank.Instance.AtlasBankItems.Find(i => i.name == item.Icon) is not { } known || !Media.TryFind<Atlas>(known.atlasName, out _) : !Media.TryFind<Picture>(item.Icon, out _))
                say($"{pad} has no picture \"{item.Icon}\"");
            foreach (var voice in Enum.GetValues<MenuVoiceType>())
                if (SoundBank.Instance.Of(CharacterNamesEnum.Zimble)?.Replics.Exists(group => group.Name == MenuVoiceOver.ReplyId(item, voice)) != true) say($"{pad} has no lines \"{MenuVoiceOver.ReplyId(item, voice)}\" in the sound bank");
            if (item.onChoose is not null || item.type == MenuItemType.VideoCategory) continue;
            Way(file, item.Way?.moduleName);
            if (item.Way is null || !Media.Names<string>(LocalBlocks.Folder).Contains(item.Way.moduleName)) say($"{pad} leads nowhere");
        }
    }

    /// <summary>A place is a pad, or a block that follows one with a pad. What surprise boxes and the end of a game offer does not count: a child can't rely on it.</summary>
    public void FindLost()
    {
        var found = new HashSet<string>(blocks.Where(pair => pair.Value.moduleType == ModuleType.Video).Select(pair => pair.Key));
        if (found.Count == 0) return;
        var open = new Queue<string>(found);
        while (open.TryDequeue(out var name))
            foreach (var next in ways.GetValueOrDefault(name) ?? [])
                if (found.Add(next)) open.Enqueue(next);
        var modules = found.Select(name => blocks.GetValueOrDefault(name)).OfType<LevelBlock>().Select(Module).ToHashSet();
        foreach (var (name, block) in blocks)
            if (!found.Contains(name) && (Module(block) is not { } module || !modules.Contains(module))) say($"{name}: has no place in the menu; write a line for it in media/Flow/BlockParts/Menu...");
    }

    /// <summary>Variants of a game share its place. Each exercise needs its own.</summary>
    static string? Module(LevelBlock block) => block.moduleType == ModuleType.EduGame ? null : block.GetModuleName();
}
