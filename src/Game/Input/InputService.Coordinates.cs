namespace Game.Input;

/// <summary>Where in the world a pixel lies.</summary>
public sealed partial class InputService
{
    public Vector3 GetCoordinates(Plane plane, Rect rect) => GetCoordinates(plane, rect, GetMouseCoords());
    public Vector3 GetCoordinates(Plane plane, Rect rect, Vector3 position) => GetCoordinates(plane, rect, position, Camera.Main);
    public Vector3 GetCoordinates(Plane plane, Rect rect, float addDist) => GetCoordinates(plane, rect, GetMouseCoords(), addDist);
    public Vector3 GetCoordinates(Plane plane, Rect rect, Camera? camera) => GetCoordinates(plane, rect, GetMouseCoords(), camera);
    public Vector3 GetCoordinates(Plane plane, Rect rect, Vector3 position, float addDist) => GetCoordinates(plane, rect, position, Camera.Main, addDist);

    public Vector3 GetCoordinates(Plane plane, Rect rect, Vector3 position, Camera? camera)
    {
        if (camera is null) return default;
        var ray = camera.RayAt(Inside(rect, position));
        return ray.At(ray.To(plane));
    }

    public Vector3 GetCoordinates(Plane plane, Rect rect, Vector3 position, Camera? camera, float addDist) =>
        camera is null ? default : camera.RayAt(Inside(rect, position)).At(addDist);

    /// <summary>The position of the first finger while any finger is down, whether or not it holds something.</summary>
    public Vector3 GetCoordinatesImmediate(Plane plane, Rect rect) => GetCoordinates(plane, rect, mouseIsDown ? Hands.Pointer : GetMouseCoords());

    static Vector3 Inside(Rect rect, Vector3 position) =>
        new(Math.Clamp(position.X, rect.X * Screen.Width, rect.Right * Screen.Width), Math.Clamp(position.Y, rect.Y * Screen.Height, rect.Top * Screen.Height), 0);
}
