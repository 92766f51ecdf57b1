using System.Diagnostics;
using Game.Core.Settings;
using LocalServer;

namespace Stage;

/// <summary>
/// A server for one run, with a player who has never played: "full" plays what the server chooses, "small" the game's own blocks. Time-outs are real, so the
/// world keeps to the wall's clock.
/// </summary>
sealed class Connection : IDisposable
{
    readonly GameServer _server = new(App.MediaFolder);
    readonly Stopwatch _watch = Stopwatch.StartNew();
    readonly ManualResetEventSlim _never = new();
    TimeSpan _due;

    public static Connection? Open(string? which) => which switch
    {
        null => null,
        "full" or "small" => new(which == "full"),
        _ => throw new StageTrouble("--server wants \"full\" or \"small\""),
    };

    Connection(bool full)
    {
        App.DataFolder = Directory.CreateTempSubdirectory("wuzo-stage-online-").FullName;
        CommonSettings.Instance.ServerUrlCustom.Value = _server.Address;
        if (full) BuildParams.Instance.ProductId = BuildParams.Instance.MainProductId;
    }

    /// <summary>After each frame. What was slow is not made up for: then answers would seem to take longer than they do.</summary>
    public void KeepPace()
    {
        var now = _watch.Elapsed;
        if (_due > now) _never.Wait(_due - now);
        _due = (_due > now ? _due : now) + TimeSpan.FromSeconds(Clock.StepTime);
    }

    public void Dispose()
    {
        var asked = _server.Heard.Select(q => q.Path.Replace("api/v1/", "")).CountBy(path => path).Select(p => p.Value > 1 ? $"{p.Key} x{p.Value}" : p.Key);
        Console.WriteLine($"The server was asked: {string.Join(", ", asked)}");
        _server.Dispose();
        Directory.Delete(App.DataFolder, true);
    }
}
