using System.IO.Compression;

namespace Game.Flow.Server;

/// <summary>A downloaded zip beside the folder that it becomes.</summary>
static class ZipPackage
{
    /// <summary>The pages are far smaller. A few bytes can be packed so that they fill every disk.</summary>
    const long MostBytes = 100_000_000;
    /// <summary>The least that a file takes there.</summary>
    const long Block = 4096;

    /// <summary>The folder is replaced whole, once all is unpacked. An entry that leads out of it is refused, and with it the package.</summary>
    public static void Unpack(byte[] zip, string folder)
    {
        var beside = folder + ".new";
        Clear(beside);
        try
        {
            using (var archive = new ZipArchive(new MemoryStream(zip)))
                if (archive.Entries.Sum(static entry => Math.Clamp(entry.Length, Block, MostBytes + 1)) > MostBytes) throw new InvalidDataException("the package is too large");
            SafeFile.Write(folder + ".zip", zip);
            ZipFile.ExtractToDirectory(folder + ".zip", beside);
            Clear(folder);
            Directory.Move(beside, folder);
        }
        finally { Clear(beside); }
    }

    static void Clear(string folder)
    {
        if (Directory.Exists(folder)) Directory.Delete(folder, true);
    }
}
