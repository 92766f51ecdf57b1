using Places.Games.Learning.Shared;

namespace Places.Games.Learning.GeometryGame;

/// <summary>Lets a figure follow the finger that takes it. The game hears where it is let go.</summary>
public sealed class GeometryGameDraggableAnswer : Component, IDrag
{
    int? leader;
    Vector3 grip;

    /// <summary>It has found its place and stays there.</summary>
    public bool placed { get; set; }
    public Signal<GeometryGameDraggableAnswer> BeginDrag { get; set; } = new();
    public Signal<GeometryGameDraggableAnswer> EndDrag { get; set; } = new();

    public bool Held => leader is not null;

    public void MoveTo(Vector3 position) => Object.Get<AdditionGameMoveEffect>()!.MoveTo(position);

    public void OnDragStart(Touch touch)
    {
        if (placed || !Enabled || Held) return;
        (leader, grip) = (touch.Finger, Object.LocalPosition - Under(touch.Began));
        Object.Place = Object.Parent!.Children.Count - 1;
        BeginDrag.Send(this);
    }

    public void OnDragMove(Touch touch)
    {
        if (leader == touch.Finger) Object.LocalPosition = Under(touch.Position) + grip;
    }

    /// <summary>The place under a finger, in the same coordinates as those of the figures.</summary>
    Vector3 Under(Vector3 pixel) => Object.Parent!.Get<Box>()!.FromScreen(pixel) is { } point ? point.Deep() : Object.LocalPosition;

    public void OnDragEnd(Touch touch)
    {
        if (leader != touch.Finger) return;
        leader = null;
        EndDrag.Send(this);
    }
}
