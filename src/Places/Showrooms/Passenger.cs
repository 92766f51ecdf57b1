namespace Places.Showrooms;

/// <summary>A little friend whom the child drags from the shelf into a <see cref="Seat"/>. Dropped anywhere else, he hops back.</summary>
public sealed class Passenger : Component, IPress, IDrag
{
    SceneObject shelf = null!;
    Vector3 home;
    float swing;

    public Seat? Seat { get; set; }
    public bool Held { get; private set; }

    public override void OnStart() => (shelf, home) = (Object.Parent!, Object.LocalPosition);

    public void OnPress(Touch touch)
    {
        Object.Punch(0.14f, 0.5f);
        Play(Sounds.Squeak_1);
    }

    public void Play(string sound) => Object.PlayOnce(sound);

    public void OnRelease(Touch touch) { }

    public void OnDragStart(Touch touch)
    {
        Held = true;
        if (Seat is { } seat) seat.Guest = null;
        Seat = null;
        Object.StopMotion();
        // Puts him over everything else, outside of the window that would cut him off.
        Object.MoveUnder(shelf);
        Object.ScaleTo(1.25f, 0.2f).Ease(Ease.BackOut);
    }

    public void OnDragMove(Touch touch)
    {
        Object.Position += touch.Delta;
        swing = Calc.Lerp(swing, Math.Clamp(touch.Delta.X * -1.4f, -28, 28), 0.2f);
        Object.LocalAngles = new(0, 0, swing);
    }

    public void OnDragEnd(Touch touch)
    {
        Held = false;
        Object.TurnTo(default, 0.4f, local: true).Ease(Ease.BackOut);
        if (Seat is null) GoHome();
    }

    public void GoHome()
    {
        Seat = null;
        Play(Sounds.Jump);
        Object.MoveUnder(shelf);
        Object.MoveX(home.X, 0.5f, local: true).Ease(Ease.SineOut);
        Object.MoveY(home.Y, 0.5f, local: true).Ease(Ease.BackOut);
        Object.ScaleTo(1, 0.4f).Ease(Ease.BackOut);
    }
}
