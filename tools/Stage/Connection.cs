using System.Diagnostics;
using System.Globalization;
using Game.Core.Settings;
using LocalServer;

namespace Stage;

/// <summary>
/// A server for one run. With "full" the server chooses what is played, with "small" the game plays its own blocks. Time-outs are real, so the world runs no
/// faster than the clock on the wall.
/// </summary>
sealed class Connection : IDisposable
{
    readonly GameServer _server = new(App.MediaFolder);
    readonly Stopwatch _watch = Stopwatch.StartNew();
    readonly ManualResetEventSlim _never = new();
    readonly (float From, float To)? _away;
    TimeSpan _due;

    public static Connection? Open(Options options) => options.Text("--server") switch
    {
        null => null,
        var which and ("full" or "small") => new(which == "full", options.Text("--away")?.Split('-') ?? []),
        _ => throw new StageTrouble("--server wants \"full\" or \"small\""),
    };

    Connection(bool full, string[] away)
    {
        _away = away is [var from, var to] && float.TryParse(from, CultureInfo.InvariantCulture, out var first) && float.TryParse(to, CultureInfo.InvariantCulture, out var last) ? (first, last)
            : away.Length == 0 ? null : throw new StageTrouble("--away wants seconds: 8-14");
        CommonSettings.Instance.ServerUrlCustom.Value = _server.Address;
        BuildParams.Instance.PublicAddress = _server.Address;
        if (full) BuildParams.Instance.ProductId = BuildParams.Instance.MainProductId;
    }

    /// <summary>Call it after each frame. Lost time isn't made up for, because then the server would seem slower than it is.</summary>
    public void KeepPace(double seconds)
    {
        if (_away is { } away && seconds >= away.From && seconds < away.To) _server.GoAway();
        else _server.ComeBack();
        var now = _watch.Elapsed;
        if (_due > now) _never.Wait(_due - now);
        _due = (_due > now ? _due : now) + TimeSpan.FromSeconds(Clock.StepTime);
    }

    public void Dispose()
    {
        var asked = _server.Heard.Select(q => q.Path.Replace("api/v1/", "")).CountBy(path => path).Select(p => p.Value > 1 ? $"{p.Key} x{p.Value}" : p.Key);
        Console.WriteLine($"The server was asked: {string.Join(", ", asked)}");
        _server.Dispose();
    }
}
