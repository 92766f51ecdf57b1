using System.Net.Sockets;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Sounds;

/// <summary>The loudspeaker. Without one everything works the same, only silently.</summary>
public static unsafe class SoundDevice
{
    static SDL_AudioStream* stream;
    static float[] block = new float[4096];
    static long next, pause = ShortestPause;
    /// <summary>Whether the device has asked for samples since it was last looked at. It does so a hundred times a second.</summary>
    static bool asked;

    public static bool Open { get; internal set; }
    /// <summary>Seconds between mixing a sound and hearing it.</summary>
    internal const float Delay = 0.02f;
    /// <summary>Milliseconds between two looks. The more often a device can't be opened, the more seldom it is tried.</summary>
    const long ShortestPause = 3000, LongestPause = 30_000;

    public static void Begin()
    {
        // Half of the usual block: a key sounds 10 ms earlier. With a quarter a busy machine comes too late now and then, and it cracks.
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "512");
        Look();
        if (!Open) Log.Info($"No sound is heard: {(SDL_GetError() is { Length: > 0 } why ? why : "there is no device")}");
    }

    /// <summary>
    /// Somebody may switch the loudspeaker on later, or the system's own sound may still be starting, or start anew. The window loop asks with each picture;
    /// this looks only now and then, and not while a put aside window is to be silent.
    /// </summary>
    public static void LookAgain()
    {
        if (App.Paused || Environment.TickCount64 < next) return;
        if (Open)
        {
            next = Environment.TickCount64 + ShortestPause;
            if (!Gone()) return;
            Log.Info("The sound device is gone");
            End();
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            pause = ShortestPause;
        }
        Look();
        if (Open) Log.Info("There is a sound device now");
    }

    /// <summary>
    /// From one loudspeaker to the next the stream moves by itself. But when the sound server of Linux ends, the stream plays into nothing for ever, also when
    /// there is a new server. Mostly its device is no longer in the list then. PipeWire keeps it there, but never asks for samples again.
    /// </summary>
    static bool Gone()
    {
        if (!OperatingSystem.IsLinux()) return false;
        if (!asked && SDL_GetCurrentAudioDriver() == "pipewire") return true;
        asked = false;
        var own = SDL_GetAudioDeviceName(SDL_GetAudioStreamDevice(stream));
        using var devices = SDL_GetAudioPlaybackDevices();
        for (var i = 0; i < devices?.Count; i++) if (SDL_GetAudioDeviceName(devices[i]) == own) return false;
        return true;
    }

    static void Look()
    {
        next = Environment.TickCount64 + pause;
        if (Open || !Likely()) return;
        pause = Math.Min(2 * pause, LongestPause);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return;
        var form = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &form, &Fill, 0);
        Open = stream is not null && SDL_ResumeAudioStreamDevice(stream);
        if (!Open)
        {
            // Begun without a loudspeaker, PipeWire's part never finds one.
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            return;
        }
        SoundWorker.Begin();
    }

    /// <summary>
    /// Whether there may be a sound device. Without a card that plays and without a sound server, the sound library of Linux
    /// prints a dozen lines of errors, so this looks first.
    /// </summary>
    static bool Likely()
    {
        if (!OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("SDL_AUDIO_DRIVER") is not null) return true;
        var run = Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "/run/user";
        return Directory.Exists("/dev/snd") && Directory.EnumerateFiles("/dev/snd", "pcm*p").Any() || Listens(Path.Combine(run, "pulse", "native")) || Listens(Path.Combine(run, "pipewire-0"));
    }

    /// <summary>A sound server that was killed leaves its socket behind.</summary>
    static bool Listens(string server)
    {
        if (!File.Exists(server)) return false;
        using var caller = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
        try
        {
            caller.Connect(new UnixDomainSocketEndPoint(server));
            return true;
        }
        catch (SocketException) { return false; }
    }

    public static void Pause(bool on)
    {
        if (!Open) return;
        if (on) SDL_PauseAudioStreamDevice(stream);
        else SDL_ResumeAudioStreamDevice(stream);
        // It needs a moment before it asks for samples again.
        next = Environment.TickCount64 + ShortestPause;
    }

    public static void End()
    {
        if (!Open) return;
        Open = false;
        SDL_DestroyAudioStream(stream);
        stream = null;
        SoundWorker.End();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(nint _, SDL_AudioStream* stream, int wanted, int __)
    {
        var samples = wanted / sizeof(float) / 2 * 2;
        if (samples == 0) return;
        asked = true;
        if (SoundDevice.block.Length < samples) SoundDevice.block = new float[samples];
        var block = SoundDevice.block.AsSpan(0, samples);
        SoundRunner.Mixer.Mix(block);
        fixed (float* first = block) SDL_PutAudioStreamData(stream, (nint)first, samples * sizeof(float));
    }
}
