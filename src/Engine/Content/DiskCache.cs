using System.IO.Compression;
using System.Runtime.InteropServices;

namespace Engine.Content;

/// <summary>
/// Keeps on disk what takes long to make: drawn pictures, melted bodies. A thing is known by a key made of everything it depends on, so nothing is ever
/// out of date; what was not used for two months goes. Any thread may call. A full or read-only disk only costs time.
/// </summary>
public static class DiskCache
{
    static readonly TimeSpan Life = TimeSpan.FromDays(60);
    static int _tidied;

    /// <summary>By itself it lies with the user's own things; tests, which have new ones each time, share a place for it.</summary>
    [field: System.Diagnostics.CodeAnalysis.MaybeNull]
    public static string Folder { get => field ?? Path.Combine(App.DataFolder, "cache"); set; }

    /// <summary>The kept thing, or a new one that is kept from now on. Count the kind up ("picture2") when its making or its form changes.</summary>
    public static T Of<T>(string kind, ulong key, Func<T> make, Action<BinaryWriter, T> write, Func<BinaryReader, T> read)
    {
        var path = Path.Combine(Folder, $"{kind}-{key:x16}");
        try
        {
            if (File.Exists(path))
            {
                using var reader = new BinaryReader(new DeflateStream(new MemoryStream(File.ReadAllBytes(path)), CompressionMode.Decompress));
                var kept = read(reader);
                if (App.WallClock() - File.GetLastWriteTimeUtc(path) > Life / 4) File.SetLastWriteTimeUtc(path, App.WallClock().UtcDateTime);
                return kept;
            }
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException or ArgumentException) { /* broken or gone: made anew */ }

        var made = make();
        try
        {
            Directory.CreateDirectory(Folder);
            if (Interlocked.Exchange(ref _tidied, 1) == 0) Tidy();
            // Another process may look for it at this moment: it sees the whole file or none.
            var half = $"{path}.{Environment.ProcessId}-{Environment.CurrentManagedThreadId}";
            using (var writer = new BinaryWriter(new DeflateStream(File.Create(half), CompressionLevel.Optimal))) write(writer, made);
            File.Move(half, path, overwrite: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Info($"{path} was not kept: {e.Message}"); }
        return made;
    }

    /// <summary>A key for these bytes, to be mixed with others: <c>Key(bytes, Key(more))</c>.</summary>
    public static ulong Key(ReadOnlySpan<byte> bytes, ulong seed = 0)
    {
        const ulong odd = 0x9E3779B97F4A7C15;
        var key = seed ^ (ulong)bytes.Length * odd;
        var words = MemoryMarshal.Cast<byte, ulong>(bytes);
        foreach (var word in words) key = ulong.RotateLeft((key ^ word) * odd, 29);
        foreach (var last in bytes[(words.Length * 8)..]) key = ulong.RotateLeft((key ^ last) * odd, 29);
        key = (key ^ key >> 32) * odd;
        return key ^ key >> 29;
    }

    public static ulong Key(float value, ulong seed) => Key(BitConverter.GetBytes(value), seed);

    static void Tidy()
    {
        foreach (var file in new DirectoryInfo(Folder).EnumerateFiles())
            if (App.WallClock() - file.LastWriteTimeUtc > Life) file.Delete();
    }
}
