using System.IO.Pipes;
using System.Text;

namespace Game.Application.Start;

/// <summary>A family's game has one window: who starts it again sees the one that is open already, and its link arrives there.</summary>
public sealed class OneWindow : IDisposable
{
    /// <summary>Milliseconds. The first start may not be ready to listen yet; when it never is, the second one opens a window all the same.</summary>
    const int Patience = 2000;

    readonly FileStream mark;
    readonly NamedPipeServerStream door;
    volatile bool over;
    string? call;

    OneWindow(FileStream mark)
    {
        this.mark = mark;
        door = new(Name, PipeDirection.In, 1, PipeTransmissionMode.Byte, PipeOptions.CurrentUserOnly);
        new Thread(Listen) { Name = "Second start", IsBackground = true }.Start();
    }

    /// <summary>Each player's folder has a window of its own.</summary>
    static string Name => $"WuzoLand-{DiskCache.Key(Encoding.UTF8.GetBytes(App.DataFolder)):x}";

    /// <summary>True when there is a window already. It has been called, and this start can end.</summary>
    /// <param name="link">What this start was to open.</param>
    /// <param name="own">To hear of later starts. None where the player's folder can't be written.</param>
    public static bool IsOpen(string? link, out OneWindow? own)
    {
        own = null;
        var path = Path.Combine(App.DataFolder, "window");
        try
        {
            Directory.CreateDirectory(App.DataFolder);
            // The system frees it also after a crash.
            own = new(new(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
            return false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            if (!File.Exists(path) || !Call(link ?? "")) return false;
            Log.Info("The game is open already, and its window comes forward. Close it first to see what has been changed since.");
            return true;
        }
    }

    static bool Call(string link)
    {
        try
        {
            using var door = new NamedPipeClientStream(".", Name, PipeDirection.Out, PipeOptions.CurrentUserOnly);
            door.Connect(Patience);
            door.Write(Encoding.UTF8.GetBytes(link));
            return true;
        }
        catch (Exception e) when (e is IOException or TimeoutException or UnauthorizedAccessException) { return false; }
    }

    void Listen()
    {
        try
        {
            while (true)
            {
                door.WaitForConnection();
                using (var reader = new StreamReader(door, leaveOpen: true)) Volatile.Write(ref call, reader.ReadToEnd());
                door.Disconnect();
            }
        }
        // The program ends, or the other start has broken off.
        catch (Exception e) when (over || e is IOException) { }
    }

    /// <summary>The link of a start that came since the last question, empty if it had none. Null when nobody came.</summary>
    public string? Called() => Volatile.Read(ref call) is null ? null : Interlocked.Exchange(ref call, null);

    public void Dispose()
    {
        over = true;
        door.Dispose();
        mark.Dispose();
    }
}
