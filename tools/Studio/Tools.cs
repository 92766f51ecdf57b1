/*
 * Finds command-line programs on the PATH and runs them, handing back their output or throwing
 * when they fail.
 */
using System.Diagnostics;

namespace Studio;

static class Tools
{
    public static bool Has(string program) =>
        (Environment.GetEnvironmentVariable("PATH") ?? "").Split(Path.PathSeparator).Any(folder => File.Exists(Path.Combine(folder, program)));

    /// <summary>Gives back what it has written.</summary>
    public static async Task<string> Run(string program, params string[] words)
    {
        using var process = Process.Start(new ProcessStartInfo(program, words) { RedirectStandardError = true, RedirectStandardOutput = true })!;
        // Both pipes are read while the program runs: a full one would block it, and the wait
        // below would never end.
        var (told, trouble) = (process.StandardOutput.ReadToEndAsync(), process.StandardError.ReadToEndAsync());
        await process.WaitForExitAsync();
        // Folder.Speak catches this exception type, so one failed clip doesn't stop the rest.
        return process.ExitCode == 0 ? await told : throw new InvalidOperationException($"{program}: {await trouble} {await told}");
    }
}
