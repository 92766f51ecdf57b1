using System.IO.Compression;
using System.Runtime.InteropServices;

namespace Engine.Content;

/// <summary>
/// Keeps on disk what takes long to make: drawn pictures, melted bodies. The key of a thing is made of everything it depends on, so nothing in here can be
/// out of date. What was not used for two months is deleted. Any thread may call. When the disk is full or read-only, everything still works, only slower.
/// </summary>
public static class DiskCache
{
    static readonly TimeSpan Life = TimeSpan.FromDays(60);
    static int tidied, complained;

    /// <summary>Normally a part of the player's own folder. Tests and the stage begin with a new player each time, so they put it somewhere else.</summary>
    [field: System.Diagnostics.CodeAnalysis.MaybeNull]
    public static string Folder { get => field ?? Path.Combine(App.DataFolder, "cache"); set; }

    /// <summary>
    /// Reads the thing from the disk, or makes it and keeps it. Raise the number in the kind ("picture2") when the way of making or storing it changes.
    /// </summary>
    public static T Of<T>(string kind, ulong key, Func<T> make, Action<BinaryWriter, T> write, Func<BinaryReader, T> read)
    {
        var path = Path.Combine(Folder, $"{kind}-{key:x16}");
        try
        {
            // A file that a bad disk has changed can still be unpacked, to something wrong. Its first bytes tell.
            if (File.Exists(path) && File.ReadAllBytes(path) is { Length: > sizeof(ulong) } file && BitConverter.ToUInt64(file) == Key(file.AsSpan(sizeof(ulong))))
            {
                using var reader = new BinaryReader(new DeflateStream(new MemoryStream(file, sizeof(ulong), file.Length - sizeof(ulong)), CompressionMode.Decompress));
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
            if (Interlocked.Exchange(ref tidied, 1) == 0) Tidy();
            // Another process may look for the file right now: it must see either the whole file or none.
            var half = $"{path}.{Environment.ProcessId}-{Environment.CurrentManagedThreadId}";
            using var packed = new MemoryStream();
            using (var writer = new BinaryWriter(new DeflateStream(packed, CompressionLevel.Optimal, leaveOpen: true))) write(writer, made);
            try
            {
                using (var file = File.Create(half))
                {
                    file.Write(BitConverter.GetBytes(Key(packed.GetBuffer().AsSpan(0, (int)packed.Length))));
                    packed.WriteTo(file);
                }
                File.Move(half, path, overwrite: true);
            }
            // On a full disk the halves would take the last room, which the player's settings need.
            finally { File.Delete(half); }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The next ones will fare no better.
            if (Interlocked.Exchange(ref complained, 1) == 0) Log.Info($"{Folder} can't be written, what takes long to make is made anew at each start: {e.Message}");
        }
        return made;
    }

    /// <summary>A key for these bytes. Several things are combined like this: <c>Key(bytes, Key(more))</c>.</summary>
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
