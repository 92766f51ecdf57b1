using System.Collections.Concurrent;

namespace Engine.Sounds;

/// <summary>
/// Decodes sounds on a thread of its own, just ahead of the mixer. What will be missing first comes first. It runs as long as the device is open.
/// </summary>
static class SoundWorker
{
    const int Look = 100;  // milliseconds between two checks; pieces last longer

    static readonly AutoResetEvent Bell = new(false);
    static readonly ConcurrentQueue<Sound> New = new();

    static Thread? thread;

    public static void Begin()
    {
        thread = new Thread(Work) { Name = "Sounds", IsBackground = true, Priority = ThreadPriority.AboveNormal };
        thread.Start();
    }

    /// <summary>After the device has closed. Another one may open at once, and there must never be two workers.</summary>
    public static void End()
    {
        Bell.Set();
        thread?.Join();
        thread = null;
    }

    /// <summary>Decodes the beginning of a new sound, because it may be played at any moment.</summary>
    public static void Prepare(Sound sound)
    {
        if (!SoundDevice.Open) return;
        New.Enqueue(sound);
        Wake();
    }

    public static void Wake() { if (SoundDevice.Open) Bell.Set(); }

    static void Work()
    {
        while (SoundDevice.Open)
        {
            if (SoundRunner.Mixer.Missing(out var idle) is var (sound, piece)) sound.Unpack(piece);
            else if (New.TryDequeue(out var fresh)) fresh.UnpackBeginning();
            else Bell.WaitOne(idle ? Timeout.Infinite : Look);
        }
    }
}
