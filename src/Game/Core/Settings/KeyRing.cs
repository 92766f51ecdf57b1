using System.ComponentModel;
using System.Diagnostics;

namespace Game.Core.Settings;

/// <summary>The desktop's own store for secrets, where there is one: on Linux it is reached through the program secret-tool.</summary>
public static class KeyRing
{
    /// <summary>A locked key ring asks for its password; that takes a while.</summary>
    const int Patience = 30_000;

    /// <summary>Only the game in its window may use it: tests and stage runs have no business in the player's key ring.</summary>
    public static bool Allowed { get; set; }

    /// <summary>False when there is no key ring.</summary>
    internal static bool Keep(string name, string secret) => Run(["store", "--label", App.Name], name, secret) is not null;
    internal static string? Find(string name) => Run(["lookup"], name);
    internal static void Drop(string name) => Run(["clear"], name);

    /// <summary>What the program answers, null when it failed. The secret goes through its input, since everybody can read a program's arguments.</summary>
    static string? Run(string[] what, string name, string? input = null)
    {
        if (!Allowed || !OperatingSystem.IsLinux()) return null;
        try
        {
            using var tool = Process.Start(new ProcessStartInfo("secret-tool", [.. what, "application", "wuzoland", "name", name])
            {
                RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true,
            })!;
            tool.StandardInput.Write(input);
            tool.StandardInput.Close();
            var answer = tool.StandardOutput.ReadToEndAsync();
            if (tool.WaitForExit(Patience)) return tool.ExitCode == 0 ? answer.Result : null;
            tool.Kill();
        }
        catch (Exception e) when (e is Win32Exception or IOException) { }  // not installed, or gone while it was spoken to
        return null;
    }
}
