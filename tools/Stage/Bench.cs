using System.Diagnostics;

namespace Stage;

/// <summary>Measures time and memory. No test depends on these figures.</summary>
static class Bench
{
    public static int Measure(List<string> names, Options options)
    {
        var draws = options.Has("--size");
        if (names.Count == 0) Start();
        if (draws || names.Count == 0) Runs.OpenWindow(options);
        if (names.Count == 0)
        {
            World.Clear();
            Console.WriteLine(Places.Showrooms.SpriteBench.Run());
        }
        foreach (var name in names.Count > 0 ? names : [.. Scenes.Names])
        {
            Runs.Begin(name, 0);
            HandsFile.Play(options);
            for (var i = 0; i < options.Number("--from", 5) * 60; i++) World.Step();
            var (memory, watch) = (new long[600], Stopwatch.StartNew());
            for (var i = 0; i < memory.Length; i++)
            {
                var before = GC.GetAllocatedBytesForCurrentThread();
                World.Step();
                memory[i] = GC.GetAllocatedBytesForCurrentThread() - before;
            }
            var time = watch.Elapsed.TotalMilliseconds / memory.Length;
            // Without a sound device the lines that begin are unpacked here, and no worker does it. So the average says little about a usual frame.
            Console.WriteLine($"{name}: {time:0.000} ms and {memory.Order().ElementAt(memory.Length / 2)} bytes in a usual frame, {memory.Sum() / memory.Length} on average, {1000 / 60.0 / time:0} times real time, {Environment.WorkingSet >> 20} MB in all");
            if (draws) Draw();
            Runs.End(name);
        }
        return 0;
    }

    static void Draw()
    {
        for (var i = 0; i < 10; i++) Picture();
        var (memory, watch, cores) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.StartNew(), Environment.CpuUsage.TotalTime);
        for (var i = 0; i < 60; i++) Picture();
        // Without a graphics card all cores draw. The sum of their time doesn't depend on what else runs on the machine.
        Console.WriteLine($"    drawn in {watch.Elapsed.TotalMilliseconds / 60:0.00} ms, {(Environment.CpuUsage.TotalTime - cores).TotalMilliseconds / 60:0.00} ms of all cores, with {(GC.GetAllocatedBytesForCurrentThread() - memory) / 60} bytes");

        static void Picture()
        {
            World.Step();
            World.Draw();
            Gpu.GL.Finish();
        }
    }

    /// <summary>Measures the time from the start of the game, as built by ./play, to its first picture. The first of two starts isn't counted.</summary>
    static void Start()
    {
        var game = Path.Combine(Path.GetDirectoryName(App.MediaFolder)!, "artifacts", "game", OperatingSystem.IsWindows() ? "WuzoLand.exe" : "WuzoLand");
        if (!File.Exists(game)) return;
        for (var i = 0; i < 2; i++)
        {
            var watch = Stopwatch.StartNew();
            // It needs no display, and the player's own settings aren't touched.
            using var run = Process.Start(new ProcessStartInfo(game, ["--quit-after", "0"])
            {
                Environment = { ["DOTNET_TieredCompilation"] = "1", ["SDL_VIDEO_DRIVER"] = "offscreen", ["XDG_DATA_HOME"] = App.DataFolder },
                RedirectStandardOutput = true, RedirectStandardError = true,
            })!;
            run.OutputDataReceived += (_, _) => { };
            run.ErrorDataReceived += (_, _) => { };
            run.BeginOutputReadLine();
            run.BeginErrorReadLine();
            run.WaitForExit();
            if (i == 1) Console.WriteLine($"First picture {watch.Elapsed.TotalSeconds:0.00} s after the start");
        }
    }
}
