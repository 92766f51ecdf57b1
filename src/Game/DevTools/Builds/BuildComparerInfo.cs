using System.Globalization;
using System.Text;
using System.Xml.Linq;

namespace Game.DevTools.Builds;

/// <summary>Compares two builds by the files that describe them, and writes down what has come and what has gone, with its size as it is and compressed.</summary>
public sealed class BuildComparerInfo : Component
{
    public string originalTextAsset { get; set; } = "";
    public string targetTextAsset { get; set; } = "";

    readonly Dictionary<string, FileDataInfo> dict = [];

    public override void OnStart()
    {
        ParseFile(originalTextAsset, dict, false);
        ParseFile(targetTextAsset, dict, true);
        Compare(dict);
        Log.Info($"all seets count: {dict.Count}");
    }

    /// <param name="compare">True for the newer build.</param>
    public static void ParseFile(string content, Dictionary<string, FileDataInfo> dict, bool compare)
    {
        var assets = XDocument.Load(BuildReports.Read(content)).Descendants("assets").First();
        foreach (var asset in assets.Elements())
        {
            var packed = asset.Elements().FirstOrDefault(info => info.Attribute("name")?.Value == "CompressedSize")?.Attribute("value")?.Value ?? "0";
            var path = asset.Attribute("path")!.Value;
            var status = !compare ? InfoUsage.Removed : dict.ContainsKey(path) ? InfoUsage.Both : InfoUsage.Added;
            dict[path] = new(path, long.Parse(asset.Attribute("size")!.Value, CultureInfo.InvariantCulture), long.Parse(packed, CultureInfo.InvariantCulture), status);
        }
    }

    public static void Compare(Dictionary<string, FileDataInfo> dict)
    {
        var files = dict.Values.ToLookup(file => (BuildReports.KindOf(file.name), file.status));
        // Textures count in both sums as they are packed, the others as they are.
        long added = 0, removed = 0;
        foreach (var kind in Enum.GetValues<AssetKind>())
        {
            var (come, gone) = (files[(kind, InfoUsage.Added)], files[(kind, InfoUsage.Removed)]);
            var sizes = (Added: BuildReportDiff(come, $"buildInfo{kind}Added", false), Removed: BuildReportDiff(gone, $"buildInfo{kind}Removed", false));
            if (kind == AssetKind.Textures) sizes = (BuildReportDiff(come, "buildInfoTexturesAddedCompr", true), BuildReportDiff(gone, "buildInfoTexturesRemovedCompr", true));
            (added, removed) = (added + sizes.Added, removed + sizes.Removed);
        }
        Log.Info($"total added: {BuildReports.Format(added)}");
        Log.Info($"total removed: {BuildReports.Format(removed)}");
    }

    /// <summary>The two kinds of report are sorted by each other's size.</summary>
    public static long BuildReportDiff(IEnumerable<FileDataInfo> list, string fileName, bool compressed)
    {
        List<FileDataInfo> sorted = [.. list.OrderByDescending(file => compressed ? file.size : file.compressedSize)];
        var report = new StringBuilder();
        foreach (var file in sorted) report.Append($"{file.name}|{BuildReports.Format(file.size)}{(file.size < 1 ? "" : $"|{BuildReports.Format(file.compressedSize)}")}\n");
        var (size, packed) = (sorted.Sum(file => file.size), sorted.Sum(file => file.compressedSize));
        report.Append($"\n=========== \ntotal: {sorted.Count}, totalSize: {BuildReports.Format(size)}, totalSizeCompressed: {BuildReports.Format(packed)}");
        BuildReports.Write(report.ToString(), fileName);
        return compressed ? packed : size;
    }
}
