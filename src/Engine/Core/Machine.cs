using System.Runtime.InteropServices;
using SDL;

namespace Engine.Core;

/// <summary>What a server may know of the device. Nothing here names its owner.</summary>
public static class Machine
{
    /// <summary>"Linux", "Windows" or "MacOS".</summary>
    public static string Platform => OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "MacOS" : "Linux";

    public static string System => RuntimeInformation.OSDescription;

    public static string Model => ModelFile is { } file && File.Exists(file) ? File.ReadAllText(file).Trim() : $"{Platform} {RuntimeInformation.OSArchitecture}";

    /// <summary>Two letters, as "US", from the player's own settings; "ZZ" when they don't say. .NET's culture says nothing, as texts never depend on it.</summary>
    public static string Region => field ??= FindRegion() ?? "ZZ";

    /// <summary>Shows a page outside of the game, in whatever the family reads pages with. False when the system can't.</summary>
    public static bool Show(Uri page)
    {
        if (page.Scheme is "http" or "https" or "mailto" && SDL3.SDL_OpenURL(page.AbsoluteUri)) return true;
        Log.Warning($"{page} can't be shown outside of the game");
        return false;
    }

    /// <summary>
    /// A place has come or gone, behind the wipe. Textures are big for the card and small for the collector, which would not think of them by itself;
    /// and what it took to decode them would stay with the program for ever. Thoroughly takes some milliseconds.
    /// </summary>
    internal static void TidyUp(bool thoroughly)
    {
        if (!thoroughly) { GC.Collect(2, GCCollectionMode.Forced, blocking: false); return; }
        GC.Collect(2, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        if (!OperatingSystem.IsLinux()) return;
        try { _ = Trim(0); }
        catch (EntryPointNotFoundException) { /* not every Linux has it */ }
    }

    [DllImport("libc", EntryPoint = "malloc_trim")]
    static extern int Trim(nint keep);

    static string? ModelFile => OperatingSystem.IsLinux() ? "/sys/devices/virtual/dmi/id/product_name" : null;

    static unsafe string? FindRegion()
    {
        var count = 0;
        var locales = SDL3.SDL_GetPreferredLocales(&count);
        if (locales == null) return null;
        string? region = null;
        for (var i = 0; i < count && region is null; i++) region = Marshal.PtrToStringUTF8((nint)locales[i]->country);
        SDL3.SDL_free(locales);
        return region;
    }
}
