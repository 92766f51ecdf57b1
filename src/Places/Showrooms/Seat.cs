namespace Places.Showrooms;

/// <summary>A porthole with room for one <see cref="Passenger"/>. It swells when one comes near. A new passenger sends the old one back to the shelf.</summary>
public sealed class Seat : Component, IDropTarget, IHover
{
    public Passenger? Guest { get; set; }

    public void OnHover(Touch touch, bool inside) => Object.ScaleTo(inside ? 1.12f : 1, 0.25f).Ease(Ease.BackOut);

    public void OnDropped(Touch touch, SceneObject dragged)
    {
        if (dragged.Get<Passenger>() is not { } friend) return;
        Guest?.GoHome();
        (Guest, friend.Seat) = (friend, this);
        // Puts him behind the glass.
        dragged.MoveUnder(Object);
        dragged.Place = 0;
        dragged.MoveTo(new(0, -6, 0), 0.3f, local: true).Ease(Ease.BackOut);
        dragged.ScaleTo(0.74f, 0.3f);
        Object.Punch(0.2f, 0.6f);
        friend.Play(Sounds.Right);
    }
}
