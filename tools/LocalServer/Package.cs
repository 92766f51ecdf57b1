using System.IO.Compression;
using System.Security.Cryptography;

namespace LocalServer;

/// <summary>The pages for parents as a zip file that is newer than the one in the game.</summary>
sealed class Package
{
    public const string BaseName = "parents";

    public byte[] Zip { get; }
    public string Name { get; }

    public Package(string mediaFolder)
    {
        using var memory = new MemoryStream();
        using (var zip = new ZipArchive(memory, ZipArchiveMode.Create, true))
        {
            Add(zip, "index.html", Path.Combine(mediaFolder, "Pages", "parents_builtin", "index.html"));
            Add(zip, "indexVideoPlayer.txt", Path.Combine(mediaFolder, "Pages", "index.txt"));
        }
        Zip = memory.ToArray();
        Name = $"{BaseName}_{Convert.ToHexStringLower(MD5.HashData(Zip))}.zip";
    }

    static void Add(ZipArchive zip, string name, string file)
    {
        var entry = zip.CreateEntry(name);
        // A fixed date, so that the same content gives the same file name at each start.
        entry.LastWriteTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);
        using var stream = new StreamWriter(entry.Open());
        stream.Write(File.Exists(file) ? File.ReadAllText(file) : "<html></html>");
    }
}
