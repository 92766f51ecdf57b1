using System.Xml;
using System.Xml.Serialization;

namespace Game.DevTools.Builds;

// Lists of what lies in a build, as the build machine writes them.

public class AssetData { public List<string> Assets = []; }
[XmlRoot("AssetDependencies")] public sealed class AssetsDataXML : AssetData;
[XmlRoot("TextureData")] public sealed class TextureDataXML : AssetData;
[XmlRoot("MeshData")] public sealed class MeshDataXML : AssetData;

[XmlRoot("buildInfo")]
public sealed class AssetDataInfo { [XmlArray("assets"), XmlArrayItem("asset")] public List<Asset> assets = []; }

[XmlType("asset")]
public sealed class Asset
{
    [XmlAttribute] public long size;
    [XmlElement("info")] public List<Info> info = [];
}

[XmlType("info")]
public sealed class Info
{
    [XmlAttribute] public string? name;
    [XmlAttribute] public string? value;
}

public sealed class FileData : AssetData
{
    public string name = "";
    public long size;
}

public enum InfoUsage { Both, Removed, Added }
public sealed record FileDataInfo(string name, long size, long compressedSize, InfoUsage status);

public enum AssetKind { Textures, Meshes, Sounds, Other }

static class BuildReports
{
    /// <summary>The files come from other machines: what they declare about themselves isn't followed.</summary>
    public static XmlReader Read(string text) => XmlReader.Create(new StringReader(text), new() { DtdProcessing = DtdProcessing.Prohibit, XmlResolver = null });

    /// <summary>Null for code, which isn't part of the content.</summary>
    public static AssetKind? KindOf(string path) => path.EndsWith(".cs", StringComparison.Ordinal) ? null : Path.GetExtension(path).ToLowerInvariant() switch
    {
        ".fbx" => AssetKind.Meshes,
        ".wav" => AssetKind.Sounds,
        ".png" or ".jpg" or ".jpeg" or ".tga" or ".psd" => AssetKind.Textures,
        _ => AssetKind.Other
    };

    /// <summary>"1,234", and "05" for 5.</summary>
    public static string Format(long number) => number.ToString("0,0", System.Globalization.CultureInfo.InvariantCulture);

    public static void Write(string text, string fileName)
    {
        FilesUtility.SaveTextFileToPackagedAssets(text, fileName, ".txt");
        Log.Info(text);
    }
}
