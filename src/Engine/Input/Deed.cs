namespace Engine.Input;

/// <summary>
/// What a child's hand should do: tap, drag, or rest on a place that may move. <c>default</c> is nothing.
/// <code>
/// Deed.Tap(apple)
/// Deed.Tap(hero, mole.Seconds)     // at the right moment, which the child sees coming: tell it as soon as he does
/// Deed.Drag(ball, basket)
/// Deed.Rest(Spot.Of(() => eye.ToScreen(hero.Position)))
/// </code>
/// </summary>
/// <param name="Way">One place, or more for a drag.</param>
/// <param name="Rests">The finger stays on the glass and follows the place.</param>
/// <param name="In">Seconds until the right moment; 0 is now.</param>
/// <param name="Fingers">So many fingers do the same, side by side.</param>
public readonly record struct Deed(IReadOnlyList<Spot>? Way, bool Rests = false, float In = 0, int Fingers = 1)
{
    public static Deed Tap(Spot at, float inSeconds = 0) => new([at], In: inSeconds);
    public static Deed Drag(params Spot[] way) => new(way);
    public static Deed Rest(Spot at) => new([at], Rests: true);
}
