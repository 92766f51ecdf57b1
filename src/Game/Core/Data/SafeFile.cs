using System.Text;

namespace Game.Core.Data;

/// <summary>For what must survive a crash in the middle of writing: the new content is whole before it takes the old one's place.</summary>
static class SafeFile
{
    public static void Write(string path, string text) => Write(path, Encoding.UTF8.GetBytes(text));

    /// <param name="toDisk">Waits until the disk has it, so that it survives a power cut, too. That can take longer than a picture.</param>
    public static void Write(string path, ReadOnlySpan<byte> content, bool onlyForUser = false, bool toDisk = false)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        // Two runs may write at the same moment.
        var beside = $"{path}.{Environment.ProcessId}.new";
        // A file that is left from a crash would keep its old rights.
        File.Delete(beside);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (onlyForUser && !OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        try
        {
            using (var file = new FileStream(beside, options))
            {
                file.Write(content);
                file.Flush(toDisk);
            }
            File.Move(beside, path, true);
        }
        // On a full disk only a half was written.
        finally { File.Delete(beside); }
    }
}
