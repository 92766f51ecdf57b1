using System.Text;
using System.Xml.Serialization;

namespace Game.DevTools.Builds;

/// <summary>Compares two lists of files, and writes down which ones have come since, with their sizes on this disk.</summary>
public sealed class BuildComparer : Component
{
    public string originalTextAsset { get; set; } = "";
    public string targetTextAsset { get; set; } = "";
    /// <summary>The paths in the lists begin here.</summary>
    public string ProjectFolder { get; set; } = App.MediaFolder.Replace("/Assets", "");

    public override void OnStart() => Compare(originalTextAsset, targetTextAsset);

    public void Compare(string original, string target)
    {
        var known = ParseFile<AssetData>(original)?.Assets ?? [];
        var added = (ParseFile<AssetsDataXML>(target)?.Assets ?? []).Distinct().Except(known)
            .Where(path => BuildReports.KindOf(path) is not null)
            .Select(path => new FileData { name = path, size = new FileInfo(Path.Combine(ProjectFolder, path)).Length })
            .ToLookup(file => BuildReports.KindOf(file.name));
        foreach (var kind in Enum.GetValues<AssetKind>()) BuildReportDiff(added[kind], $"buildDiff{kind}");
    }

    public static T? ParseFile<T>(string text) where T : class => text.Length == 0 ? null : (T?)new XmlSerializer(typeof(T)).Deserialize(BuildReports.Read(text));

    public static void BuildReportDiff(IEnumerable<FileData> list, string fileName)
    {
        List<FileData> sorted = [.. list.OrderByDescending(file => file.size)];
        var report = new StringBuilder();
        foreach (var file in sorted) report.Append($"{file.name} {BuildReports.Format(file.size)} \n");
        report.Append($"\n=========== \ntotal: {sorted.Count}, totalSize: {BuildReports.Format(sorted.Sum(file => file.size))}");
        BuildReports.Write(report.ToString(), fileName);
    }
}
