namespace Game.Effects.Screens;

public static class CanvasCoordinates
{
    /// <summary>Where the finger is on a flat picture in the world, from (0, 0) at its lower left corner to (1, 1).</summary>
    public static Vector2 GetPointInCanvas(SceneObject planeObj)
    {
        if (Camera.Main is not { } eye) return default;
        var ray = eye.RayAt(ServiceLocator.Resolve<MultiTouchService>()?.GetActivePosition() ?? Hands.Pointer);
        var hit = ray.At(ray.To(Planes.Through(planeObj.Position, Vector3.UnitZ)));
        return Vector2.Clamp((hit - planeObj.Position).Flat() / planeObj.WorldScale.Flat() + new Vector2(0.5f), default, Vector2.One);
    }
}
