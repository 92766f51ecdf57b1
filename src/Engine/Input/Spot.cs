namespace Engine.Input;

/// <summary>Where a scripted hand goes: a screen pixel or an object. The place of an object is looked up at the moment of the touch.</summary>
public readonly struct Spot
{
    readonly Vector3 pixel;
    readonly Func<Vector3>? ask;

    Spot(Vector3 pixel, Func<Vector3>? ask, SceneObject? thing = null) => (this.pixel, this.ask, Thing) = (pixel, ask, thing);

    /// <summary>The object at this place; none when it is only a pixel.</summary>
    public SceneObject? Thing { get; }

    public Vector3 Pixel => ask?.Invoke() ?? pixel;

    public static Spot Of(float x, float y) => new(new(x, y, 0), null);
    public static Spot Of(Func<Vector3> ask) => new(default, ask);
    public static implicit operator Spot(Vector3 pixel) => new(pixel, null);
    public static implicit operator Spot(Vector2 pixel) => new(pixel.Deep(), null);
    public static implicit operator Spot(SceneObject thing) => new(default, () => OnScreen(thing), thing);

    /// <summary>The screen pixel in the middle of the visible part of an object.</summary>
    public static Vector3 OnScreen(SceneObject thing)
    {
        var place = thing.Placer is Box box ? box.PointAt(0.5f, 0.5f) : thing.GetBelow<Visual>() is { } seen ? seen.Bounds.Center : thing.Position;
        var canvas = Canvas.Of(thing);
        return canvas is { Camera: null } || (canvas?.Camera ?? Camera.Main) is not { } camera ? place with { Z = 0 } : camera.ToScreen(place) with { Z = 0 };
    }
}
