using System.Runtime.InteropServices;
using SDL;

namespace Engine.Core;

/// <summary>What a server may know about the device. Nothing here identifies its owner.</summary>
public static class Machine
{
    /// <summary>"Linux", "Windows" or "MacOS".</summary>
    public static string Platform => OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "MacOS" : "Linux";

    public static string System => RuntimeInformation.OSDescription;

    public static string Model => ModelFile is { } file && File.Exists(file) ? File.ReadAllText(file).Trim() : $"{Platform} {RuntimeInformation.OSArchitecture}";

    /// <summary>
    /// The country in two letters, such as "US", from the player's system settings; "ZZ" when they don't
    /// say. .NET's culture can't tell, because we switch it off.
    /// </summary>
    public static unsafe string Region => field ??= FindLocale(static l => Marshal.PtrToStringUTF8((nint)l.country)) ?? "ZZ";

    /// <summary>The language of the player's system, such as "ru"; empty when it doesn't say.</summary>
    public static unsafe string Language => field ??= FindLocale(static l => Marshal.PtrToStringUTF8((nint)l.language)) ?? "";

    /// <summary>Only the game in its window may open the browser: tests and stage runs just say what they would show.</summary>
    public static bool HasBrowser { get; set; }

    /// <summary>Opens a page of the web, or one that comes with the game, in the family's own browser. False when the system can't.</summary>
    public static bool Show(Uri page)
    {
        var ours = page.IsFile && Path.GetFullPath(page.LocalPath).StartsWith(Path.Combine(App.MediaFolder, "Pages"), StringComparison.Ordinal);
        if (ours || page.Scheme is "http" or "https" or "mailto")
        {
            if (!HasBrowser) Log.Info($"Machine.Show {page}");
            if (!HasBrowser || SDL3.SDL_OpenURL(page.AbsoluteUri)) return true;
        }
        Log.Warning($"{page} can't be shown outside of the game");
        return false;
    }

    /// <summary>Returns memory to the system that was needed only while a scene loaded. It takes about 20 ms, so call it only behind the wipe.</summary>
    public static void TidyUp()
    {
        // In tests and on the stage nobody waits for memory.
        if (!Media.InBackground) return;
        GC.Collect(2, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        Trim();
    }

    /// <summary>The same for the memory with which libraries decoded pictures and sounds; it takes about a millisecond. Only Linux needs it.</summary>
    internal static void Trim()
    {
        if (!OperatingSystem.IsLinux()) return;
        try { _ = malloc_trim(0); }
        catch (EntryPointNotFoundException) { /* not every Linux has it */ }
    }

    /// <summary>
    /// From now on up to 256 MB that libraries have freed stay here until <see cref="Trim"/>. The driver that draws without a card wants them again for the next picture, and
    /// to get them from the system each time can take longer than the drawing.
    /// </summary>
    internal static void KeepMemory()
    {
        const int trimThreshold = -1, most = 256 << 20;
        if (!OperatingSystem.IsLinux()) return;
        try { _ = mallopt(trimThreshold, most); }
        catch (EntryPointNotFoundException) { /* not every Linux has it */ }
    }

    [DllImport("libc")]
    static extern int malloc_trim(nint keep);

    [DllImport("libc")]
    static extern int mallopt(int option, int value);

    static string? ModelFile => OperatingSystem.IsLinux() ? "/sys/devices/virtual/dmi/id/product_name" : null;

    /// <summary>The first one in the system settings that says this.</summary>
    static unsafe string? FindLocale(Func<SDL_Locale, string?> part)
    {
        var count = 0;
        var locales = SDL3.SDL_GetPreferredLocales(&count);
        if (locales == null) return null;
        string? found = null;
        for (var i = 0; i < count && found is null; i++) found = part(*locales[i]);
        SDL3.SDL_free(locales);
        return found;
    }
}
