namespace Engine.Core;

/// <summary>Layers by name: 32 groups that cameras, rays and bodies can tell apart.</summary>
public static class Layers
{
    public const int All = -1;
    static readonly string[] Names = new string[32];
    static readonly int[] Apart = new int[32];

    static Layers() => (Names[0], Names[2], Names[5], Names[8]) = ("Default", "IgnoreRaycast", "Interface", "Ground");

    /// <summary>The layer's number, or -1 when no layer has that name.</summary>
    public static int Named(string name) => Array.IndexOf(Names, name);

    /// <summary>A mask with a bit for each of these layers; unknown names are ignored.</summary>
    public static int Mask(params ReadOnlySpan<string> names)
    {
        var mask = 0;
        foreach (var name in names) if (Named(name) is >= 0 and var layer) mask |= 1 << layer;
        return mask;
    }

    /// <summary>Sets whether things on two layers can touch each other. Unless this says otherwise, they can.</summary>
    public static void Meet(int layer, int other, bool meet)
    {
        if (meet) (Apart[layer], Apart[other]) = (Apart[layer] & ~(1 << other), Apart[other] & ~(1 << layer));
        else (Apart[layer], Apart[other]) = (Apart[layer] | 1 << other, Apart[other] | 1 << layer);
    }

    public static bool Meets(int layer, int other) => (Apart[layer] & 1 << other) == 0;

    internal static void Clear() => Array.Clear(Apart);
}
