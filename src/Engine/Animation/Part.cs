using System.Runtime.CompilerServices;

namespace Engine.Animation;

/// <summary>The numbers of a thing that a clip can change. All of them are offsets from how the thing was built, so 0 changes nothing.</summary>
enum Part { Right, Up, Ahead, X, Y, Z, Wide, Tall, Deep, Red, Green, Blue, Alpha, Amount, Shown, Twist }

/// <summary>One number for each <see cref="Part"/>.</summary>
[InlineArray(16)]
struct Parts
{
    public const uint Place = 0b111, Turn = Place << 3 | 1 << 15, Scale = Place << 6, Tint = 0b1111 << 9, Amount = 1 << 13, Shown = 1 << 14;

    float first;

    public float this[Part part] { get => this[(int)part]; set => this[(int)part] = value; }
    public readonly Vector3 At(Part first) => new(this[(int)first], this[(int)first + 1], this[(int)first + 2]);
    public readonly Vector4 Color => new(this[9], this[10], this[11], this[12]);
}

/// <summary>Gives a number to each name that clips use, so that no texts are compared while they play.</summary>
static class Targets
{
    static readonly Dictionary<string, int> Known = new(StringComparer.Ordinal);
    static readonly List<string> Names = [];
    static readonly List<int> Mirrors = [];

    /// <summary>The animator's own object, and the distance that the clip moves it.</summary>
    public static readonly int Self = Of("Self"), Travel = Of("Travel");

    public static int Of(string name)
    {
        if (Known.TryGetValue(name, out var id)) return id;
        Names.Add(name);
        return Known[name] = Names.Count - 1;
    }

    public static string Name(int id) => Names[id];

    /// <summary>The same thing on the other side: HandLeft for HandRight.</summary>
    public static int Mirror(int id)
    {
        while (Mirrors.Count <= id) Mirrors.Add(-1);
        if (Mirrors[id] >= 0) return Mirrors[id];
        var name = Names[id];
        var other = Of(name.Contains("Left", StringComparison.Ordinal) ? name.Replace("Left", "Right", StringComparison.Ordinal)
            : name.Replace("Right", "Left", StringComparison.Ordinal));
        return Mirrors[id] = other;
    }

    /// <summary>"Hand*" gives the right hand, and says that the left one is meant too.</summary>
    public static (int Id, bool Both) Read(string name) => name.Contains('*') ? (Of(name.Replace("*", "Right", StringComparison.Ordinal)), true) : (Of(name), false);
}
