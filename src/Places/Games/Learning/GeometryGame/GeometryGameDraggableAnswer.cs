namespace Places.Games.Learning.GeometryGame;

/// <summary>Lets a figure follow the finger that takes it. The game hears where it is let go.</summary>
public sealed class GeometryGameDraggableAnswer : Component, IDrag
{
    int? leader;

    /// <summary>It has found its place and stays there.</summary>
    public bool placed { get; set; }
    public Signal<GeometryGameDraggableAnswer> BeginDrag { get; set; } = new();
    public Signal<GeometryGameDraggableAnswer> EndDrag { get; set; } = new();

    public bool Held => leader is not null;

    public void OnDragStart(Touch touch)
    {
        if (placed || !Enabled || Held) return;
        leader = touch.Finger;
        Object.Place = Object.Parent!.Children.Count - 1;
        BeginDrag.Send(this);
    }

    public void OnDragMove(Touch touch)
    {
        if (leader == touch.Finger) Object.Position += touch.Delta;
    }

    public void OnDragEnd(Touch touch)
    {
        if (leader != touch.Finger) return;
        leader = null;
        EndDrag.Send(this);
    }
}
