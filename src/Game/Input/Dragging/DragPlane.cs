namespace Game.Input.Dragging;

/// <summary>The upright pane of glass on which a finger moves things: through a point, facing the child.</summary>
public static class DragPlane
{
    public static readonly Rect WholeScreen = new(0, 0, 1, 1);

    public static Plane Through(Vector3 point) =>
        Planes.Through(point, point + Vector3.UnitY, point + (Camera.Main?.Object.Right ?? Vector3.UnitX));
}
