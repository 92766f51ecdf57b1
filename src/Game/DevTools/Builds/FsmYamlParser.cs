using System.Text;
using YamlDotNet.RepresentationModel;

namespace Game.DevTools.Builds;

/// <summary>Reads files of the tool with which the first friends were animated: which lines their motions say, and the graphs of their scenes.</summary>
public static class FsmYamlParser
{
    static readonly HashSet<string> evNamesHS = [];

    /// <summary>All names that the last call has found, a line each.</summary>
    public static string evNames { get; private set; } = "";

    /// <summary>The graph inside such a file, as it was written there.</summary>
    public static string GetFsmJsonString(string fileContent) => At(Root(fileContent), "MonoBehaviour", "_serializedGraph")?.ToString() ?? "";

    public static void ParseAllFmxMeta(IEnumerable<FileInfo> files)
    {
        evNames = "";
        foreach (var file in files) ParseFmxMeta(file);
        FilesUtility.SaveTextFileToPackagedAssets(evNames, "evNames", ".txt");
        FilesUtility.SaveTextFileToPackagedAssets(string.Concat(evNamesHS.Select(name => name + "\n")), "evNamesUniq", ".txt");
    }

    public static void ParseFmxMeta(FileInfo file)
    {
        if (At(Root(FilesUtility.LoadTextFileFromFullPath(file.FullName)), "ModelImporter", "animations", "clipAnimations") is not YamlSequenceNode clips) return;
        var found = new StringBuilder(evNames);
        foreach (var clip in clips)
        {
            if (At(clip, "events") is not YamlSequenceNode events) continue;
            foreach (var happens in events)
            {
                if (At(happens, "functionName")?.ToString() is not ("AnimatorReplic" or "AnimatorReplicSingle") || At(happens, "data")?.ToString() is not { Length: > 0 } text) continue;
                // "Zimble/hello" is the friend and his line.
                var name = text.Split('/') is [_, var line, ..] ? line : text;
                found.Append(name).Append('\n');
                evNamesHS.Add(name);
            }
        }
        evNames = found.ToString();
    }

    static YamlNode? Root(string text)
    {
        var yaml = new YamlStream();
        yaml.Load(new StringReader(text));
        return yaml.Documents.FirstOrDefault()?.RootNode;
    }

    static YamlNode? At(YamlNode? node, params ReadOnlySpan<string> way)
    {
        foreach (var key in way) node = node is YamlMappingNode map && map.Children.TryGetValue(key, out var next) ? next : null;
        return node;
    }
}
