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
    readonly GameServer server = new(App.MediaFolder);
    readonly Stopwatch watch = Stopwatch.StartNew();
    readonly ManualResetEventSlim never = new();
    readonly (float From, float To)? away;
    TimeSpan due;

    public static Connection? Open(Options options) => options.Text("--server") switch
    {
        null => null,
        "full" or "small" => new(options.Names[0], options.Text("--away")?.Split('-') ?? []),
        _ => throw new StageTrouble("--server wants \"full\" or \"small\""),
    };

    Connection(string block, string[] away)
    {
        server.FirstBlock = block;
        this.away = away is [var from, var to] && float.TryParse(from, CultureInfo.InvariantCulture, out var first) && float.TryParse(to, CultureInfo.InvariantCulture, out var last) ? (first, last)
            : away.Length == 0 ? null : throw new StageTrouble("--away wants seconds: 8-14");
        CommonSettings.Instance.ServerUrlCustom.Value = server.Address;
        BuildParams.Instance.PublicAddress = server.Address;
    }

    /// <summary>Call it after each frame. Lost time isn't made up for, because then the server would seem slower than it is.</summary>
    public void KeepPace(double seconds)
    {
        if (this.away is { } away && seconds >= away.From && seconds < away.To) server.GoAway();
        else server.ComeBack();
        var now = watch.Elapsed;
        if (due > now) never.Wait(due - now);
        due = (due > now ? due : now) + TimeSpan.FromSeconds(Clock.StepTime);
    }

    public void Dispose()
    {
        var asked = server.Heard.Select(q => q.Path.Replace("api/v1/", "")).CountBy(path => path).Select(p => p.Value > 1 ? $"{p.Key} x{p.Value}" : p.Key);
        Console.WriteLine($"The server was asked: {string.Join(", ", asked)}");
        server.Dispose();
    }
}
