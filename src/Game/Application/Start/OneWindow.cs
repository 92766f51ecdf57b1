using System.IO.Pipes;
using System.Text;

namespace Game.Application.Start;

/// <summary>A family's game has one window: who starts it again sees the one that is open already, and its link arrives there.</summary>
public sealed class OneWindow : IDisposable
{
    /// <summary>Milliseconds. The first start may not be ready to listen yet; when it never is, the second one opens a window all the same.</summary>
    const int Patience = 2000;

    /// <summary>Milliseconds. A window that hangs doesn't answer in this time, and the family gets a new one.</summary>
    internal static int LongestAnswer { get; set; } = 10_000;

    readonly FileStream mark;
    readonly NamedPipeServerStream door;
    readonly AutoResetEvent heard = new(false);
    volatile bool over;
    string? call;

    OneWindow(FileStream mark)
    {
        this.mark = mark;
        door = new(Name, PipeDirection.InOut, 1, PipeTransmissionMode.Byte, PipeOptions.CurrentUserOnly);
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
            using var door = new NamedPipeClientStream(".", Name, PipeDirection.InOut, PipeOptions.CurrentUserOnly | PipeOptions.Asynchronous);
            door.Connect(Patience);
            door.Write(Encoding.UTF8.GetBytes(link + "\n"));
            var answer = door.ReadAsync(new byte[1]).AsTask();
            return answer.Wait(LongestAnswer) && answer.Result == 1;
        }
        catch (Exception e) when (e is IOException or TimeoutException or UnauthorizedAccessException or AggregateException) { return false; }
    }

    void Listen()
    {
        try
        {
            while (true)
            {
                door.WaitForConnection();
                Answer();
                door.Disconnect();
            }
        }
        // The program ends.
        catch (Exception e) when (over || e is IOException) { }
    }

    void Answer()
    {
        try
        {
            using var reader = new StreamReader(door, leaveOpen: true);
            Volatile.Write(ref call, reader.ReadLine() ?? "");
            if (heard.WaitOne(LongestAnswer)) door.WriteByte(1);
            // Until the other start has read it and is gone.
            reader.Read();
        }
        // The other start has ended early.
        catch (IOException) { }
    }

    /// <summary>The link of a start that came since the last question, empty if it had none. Null when nobody came.</summary>
    public string? Called()
    {
        if (Volatile.Read(ref call) is null) return null;
        var link = Interlocked.Exchange(ref call, null);
        heard.Set();
        return link;
    }

    public void Dispose()
    {
        over = true;
        door.Dispose();
        mark.Dispose();
    }
}
