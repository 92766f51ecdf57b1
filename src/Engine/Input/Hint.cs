namespace Engine.Input;

/// <summary>What the game's own hint hand shows at the moment: a touch, or a way to drag. The stage's monkey follows it like a child that looks.</summary>
public static class Hint
{
    public static Spot? From { get; private set; }
    public static Spot? To { get; private set; }

    public static void Show(Spot from, Spot? to = null) => (From, To) = (from, to);
    public static void Hide() => (From, To) = (null, null);
}
