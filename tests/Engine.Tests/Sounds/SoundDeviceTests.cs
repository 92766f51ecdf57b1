using System.Net.Sockets;
using SDL;
using static SDL.SDL3;

namespace Engine.Tests.Sounds;

public sealed class SoundDeviceTests : WorldTest
{
    /// <summary>As when somebody switches a loudspeaker on: Linux has a sound server then, and the library for tests plays into nothing.</summary>
    [Fact]
    public void A_device_that_comes_later_is_heard()
    {
        if (!OperatingSystem.IsLinux() || Directory.Exists("/dev/snd")) return;
        var folder = Directory.CreateTempSubdirectory("sound").FullName;
        var before = Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR");
        Environment.SetEnvironmentVariable("XDG_RUNTIME_DIR", folder);
        // Until it listens, it looks like the rest of a server that was killed.
        using var server = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
        server.Bind(new UnixDomainSocketEndPoint(Path.Combine(folder, "pipewire-0")));
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy");
        try
        {
            SoundDevice.Begin();
            Assert.False(SoundDevice.Open);
            var speaker = new SceneObject("Bell").Add<Speaker>(s => (s.Sound, s.Loop) = (new("bell", 1, 48000, new short[480000]), true));
            speaker.Play();
            Steps(30);
            server.Listen();
            Assert.True(SpinWait.SpinUntil(() =>
            {
                SoundDevice.LookAgain();
                return SoundDevice.Open;
            }, TimeSpan.FromSeconds(10)));
            Steps(30);
            Assert.InRange(speaker.Position, 0.6f, 1.1f);
        }
        finally
        {
            SoundDevice.End();
            Environment.SetEnvironmentVariable("XDG_RUNTIME_DIR", before);
            Directory.Delete(folder, true);
        }
    }
}
