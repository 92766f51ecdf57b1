using System.Diagnostics;
using Engine.Content;

namespace Engine.Meshes;

/// <summary>
/// The card needs long for what it draws for the first time. So behind a curtain each picture brings only some of the new things, and the curtain moves on.
/// What the card knows already isn't drawn there at all, because nobody would see it.
/// </summary>
static class Rehearsal
{
    /// <summary>So many milliseconds of a picture may go into new things. One of them is always drawn, however long it takes.</summary>
    const int Longest = 50;
    /// <summary>After so many milliseconds without a picture the next one brings nothing new; but not more often than a few times in a row, or the curtain would never open.</summary>
    const int Enough = 200, MostRests = 3;

    static readonly HashSet<(MeshOnCard Mesh, int Part, int Alike, Form Form)> Known = [];
    static bool behindCurtain, seenFirst, seenWaits;
    static int rests;
    static long end, last;

    /// <summary>False while a new scene has things that the card hasn't seen.</summary>
    public static bool Done { get; private set; } = true;

    /// <summary>True for the picture after something that took long enough, such as building the scene: only the curtain is drawn.</summary>
    public static bool Rests => rests > 0;

    /// <summary>A scene was built. Tests and the stage don't wait for its picture, because they take the same number of frames on every machine.</summary>
    public static void Expect() => Done = !Media.InBackground || !Gpu.Ready;

    public static void Begin()
    {
        behindCurtain = Media.Unseen && Media.InBackground;
        if (!behindCurtain) Known.Clear();
        rests = behindCurtain && rests < MostRests && Stopwatch.GetElapsedTime(last).TotalMilliseconds > Enough ? rests + 1 : 0;
        Done = !Rests;
        // The friend on the curtain comes before the new place.
        (seenFirst, seenWaits, end) = (seenWaits, false, 0);
    }

    public static void End()
    {
        behindCurtain = false;
        last = Stopwatch.GetTimestamp();
    }

    /// <summary>For a thing that is still being made: whether it can be left out until it is ready.</summary>
    public static bool Waits()
    {
        if (behindCurtain) Done = false;
        return behindCurtain;
    }

    /// <summary>Whether this part of a mesh needn't be drawn now, in this form and with a material like this one.</summary>
    /// <param name="seen">The curtain itself shows it: the friend who walks while the child waits.</param>
    public static bool Skips((MeshOnCard Mesh, int Part, int Alike, Form Form) thing, bool seen)
    {
        if (!behindCurtain) return false;
        if (Known.Contains(thing)) return !seen;
        var now = Stopwatch.GetTimestamp();
        if (Rests || seenFirst && !seen || end > 0 && now > end)
        {
            Done = false;
            seenWaits |= seen;
            return true;
        }
        if (end == 0) end = now + Stopwatch.Frequency * Longest / 1000;
        Known.Add(thing);
        return false;
    }
}
