namespace Engine.Core;

/// <summary>What the program knows about itself and the machine it runs on.</summary>
public static class App
{
    public static string Name => "Wuzo Land";

    /// <summary>The folder for the player's settings and progress. The stage and the tests use one of their own.</summary>
    public static string DataFolder { get; set; } =
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "WuzoLand");

    /// <summary>The folder media/ of the project or of the installed game. It is searched from the program's folder upwards.</summary>
    public static string MediaFolder { get; set; } = FindMedia();

    /// <summary>The real time of day, only for play-time accounting and the server. Everything in the world uses <see cref="Clock"/>.</summary>
#pragma warning disable RS0030 // the one place that may read the machine's clock
    public static Func<DateTimeOffset> WallClock { get; set; } = () => DateTimeOffset.Now;
#pragma warning restore RS0030

    /// <summary>Where the device is. <see cref="WallClock"/> knows only the offset of this moment; in summer or winter it may be another one.</summary>
    public static TimeZoneInfo TimeZone { get; set; } = TimeZoneInfo.Local;

    /// <summary>The link that started the program, or came before anybody listened. Later ones come through the event.</summary>
    public static string? LaunchLink { get; set; }
    public static event Action<string>? LinkOpened;

    public static void OpenLink(string link)
    {
        if (LinkOpened is { } heard) heard(link);
        else LaunchLink = link;
    }

    public static bool Quitting { get; private set; }
    public static bool Paused { get; private set; }

    /// <summary>Ends the program after this frame.</summary>
    public static void Quit() => Quitting = true;

    /// <summary>Called when the system minimises or covers the window, and when it comes back. Meanwhile the window loop stops the world and the sound.</summary>
    public static void Pause(bool paused)
    {
        if (Paused == paused) return;
        Paused = paused;
        Sounds.SoundDevice.Pause(paused);
        foreach (var part in Everybody()) Calls.Guard(part, p => p.OnAppPause(paused));
    }

    public static void Focus(bool focused)
    {
        foreach (var part in Everybody()) Calls.Guard(part, p => p.OnAppFocus(focused));
    }

    static List<Component> Everybody()
    {
        var all = new List<Component>();
        foreach (var scene in Scenes.Opened) foreach (var root in scene.Objects) root.Collect(all, false);
        return all;
    }

    static string FindMedia()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
            if (Directory.Exists(Path.Combine(folder.FullName, "media"))) return Path.Combine(folder.FullName, "media");
        return Path.Combine(AppContext.BaseDirectory, "media");
    }

    internal static void Clear() => (Quitting, Paused) = (false, false);
}
