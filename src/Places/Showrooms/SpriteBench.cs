using System.Diagnostics;

namespace Places.Showrooms;

/// <summary>Measures how long the processor needs to draw a frame with ten thousand sprites from one texture that all move, turn and change colour.</summary>
public static class SpriteBench
{
    public readonly record struct Figures(double MoveMs, double DrawMs, double BytesPerFrame)
    {
        public override string ToString() => FormattableString.Invariant($"10,000 sprites: moving {MoveMs:0.00} ms, drawing {DrawMs:0.00} ms, {BytesPerFrame:0} bytes a frame");
    }

    /// <summary>Needs an open window. Start the program with GALLIUM_NOOP=1; otherwise the time of a software driver is measured too.</summary>
    public static Figures Run(int frames = 400)
    {
        World.Clear();
        Scenes.List(nameof(SpriteCrowd), () => new SpriteCrowd());
        Scenes.Open(nameof(SpriteCrowd));
        double move = double.MaxValue, draw = double.MaxValue;
        long bytes = 0;
        // Takes the middle value of the best stretch, so that other programs on the machine don't count.
        for (var stretch = 0; stretch < 10; stretch++)
        {
            bytes = GC.GetAllocatedBytesForCurrentThread();
            long moving = 0, drawing = 0;
            for (var i = 0; i < frames / 10; i++)
            {
                var start = Stopwatch.GetTimestamp();
                World.Step();
                var middle = Stopwatch.GetTimestamp();
                World.Draw();
                moving += middle - start;
                drawing += Stopwatch.GetTimestamp() - middle;
            }
            var each = 1000.0 / Stopwatch.Frequency / (frames / 10);
            (move, draw) = (Math.Min(move, moving * each), Math.Min(draw, drawing * each));
            bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        }
        World.Clear();
        return new(move, draw, bytes / (frames / 10.0));
    }
}
