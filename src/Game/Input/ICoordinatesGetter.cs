namespace Game.Input;

/// <summary>
/// Tells where in the world the child points: the point of a plane under the finger. The rectangle, in shares of the screen, keeps it inside a part
/// of the picture: <c>getter.GetCoordinates(plane, new(0, 0, 1, 1))</c>.
/// </summary>
public interface ICoordinatesGetter
{
    Vector3 GetCoordinates(Plane plane, Rect rect);
    Vector3 GetCoordinates(Plane plane, Rect rect, Vector3 position);
    /// <summary>The point at this distance from the camera; the plane isn't used.</summary>
    Vector3 GetCoordinates(Plane plane, Rect rect, float addDist);
    Vector3 GetCoordinates(Plane plane, Rect rect, Camera? camera);
}
