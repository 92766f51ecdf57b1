namespace Engine.Input;

/// <summary>What the game's hint hand is showing now: a tap, or the way of a drag. The stage's monkey follows it, like a child that watches the hand.</summary>
public static class Hint
{
    /// <summary>One place for a tap, more for a drag, none when there is no hint.</summary>
    public static IReadOnlyList<Spot> Way { get; private set; } = [];

    /// <summary>The number of hands that do the same, side by side.</summary>
    public static int Fingers { get; set; } = 1;

    public static Spot? From => Way.Count > 0 ? Way[0] : default(Spot?);
    public static Spot? To => Way.Count > 1 ? Way[^1] : default(Spot?);

    public static void Show(params ReadOnlySpan<Spot> way) => Way = way.ToArray();
    public static void Hide() => (Way, Fingers) = ([], 1);
}
