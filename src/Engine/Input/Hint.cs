namespace Engine.Input;

/// <summary>What the game's hint hand is showing now: a tap or a drag. The stage's monkey follows it, like a child that watches the hand.</summary>
public static class Hint
{
    public static Spot? From { get; private set; }
    public static Spot? To { get; private set; }

    public static void Show(Spot from, Spot? to = null) => (From, To) = (from, to);
    public static void Hide() => (From, To) = (null, null);
}
