using Game.Effects.Screens;

namespace Game.Unplayed;

/// <summary>A camera that draws just into the box beside it.</summary>
public sealed class CameraViewportControl : Component
{
    public Camera? camera { get; set; }

    public override void OnFrame()
    {
        if (Object.Get<Box>() is { } box) camera.Alive()?.View = CameraViewportUtility.ConvertScreenSpaceToViewport(CameraViewportUtility.RectTransformToScreenSpace(box));
    }
}

/// <summary>Hangs the canvas beside it before the camera whose object has the tag "UICamera".</summary>
public sealed class CanvasCameraSetter : Component
{
    public override void OnWake()
    {
        if (Scenes.Tagged("UICamera")?.Get<Camera>() is { } camera) Object.Get<Canvas>()?.Camera = camera;
        else Log.Info("CanvasCameraSetter no ui camera");
    }
}

/// <summary>A box that is turned by 90 degrees and spans the canvas from below to above.</summary>
public sealed class RotationFitter : Component
{
    public float width { get; set; }
    public float heightFactor { get; set; } = 1;

    public override void OnFrame()
    {
        if (Canvas.Of(Object) is { } canvas) Object.Get<Box>()?.Size = new(canvas.Height * heightFactor, width);
    }
}

/// <summary>Keeps a thing of the world in line with a box of the interface, above or below it.</summary>
public sealed class ScenePositionControl : Component
{
    public SceneObject? target { get; set; }

    public override void OnFrame()
    {
        if (target.Alive() is not { } thing || Camera.Main is not { } eye) return;
        var ray = eye.RayAt(new(Object.Position.X, eye.ToScreen(thing.Position).Y, 0));
        thing.Position = thing.Position with { X = ray.At(ray.To(Planes.Through(thing.Position, Vector3.UnitZ))).X };
    }
}

/// <summary>Moves its object back once, so that a whole screen lies before it.</summary>
public sealed class ScreenCameraControllerExtended : Component
{
    bool started;

    public override void OnLateFrame()
    {
        if (started) return;
        started = true;
        Object.Position = Object.Position with { Z = -200 };
    }
}
