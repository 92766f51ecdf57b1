namespace Game.DevTools.Overlay;

/// <summary>Sorts whole numbers as if none had a sign: negative ones come last.</summary>
public sealed class EnumIntComparer : IComparer<int>
{
    public static EnumIntComparer Instance { get; } = new();

    public int Compare(int x, int y) => ((uint)x).CompareTo((uint)y);
}
