using System.Diagnostics;

namespace Stage;

/// <summary>Figures for whoever wants to know; nothing in the checks asserts a time.</summary>
static class Bench
{
    public static int Measure(List<string> names)
    {
        foreach (var name in names.Count > 0 ? names : [.. Scenes.Names])
        {
            Runs.Begin(name, 0);
            for (var i = 0; i < 300; i++) World.Step();
            var (memory, watch) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.StartNew());
            for (var i = 0; i < 600; i++) World.Step();
            var (time, bytes) = (watch.Elapsed.TotalMilliseconds / 600, (GC.GetAllocatedBytesForCurrentThread() - memory) / 600);
            Console.WriteLine($"{name}: {time:0.000} ms and {bytes} bytes a frame, {1000 / 60.0 / time:0} times real time, {Environment.WorkingSet >> 20} MB in all");
            Runs.End(name);
        }
        return 0;
    }
}
