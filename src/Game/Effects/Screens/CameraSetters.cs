namespace Game.Effects.Screens;

// Cameras that show the same things on every screen.

/// <summary>Two places and two angles, for the narrowest and the widest screen.</summary>
public sealed class CameraPositionSetterAfterResolution : ScreenSetter
{
    /// <summary>Without it, the camera beside it.</summary>
    public Camera? targetCam { get; set; }
    public float minScreenResolution { get; set; } = 1.3f;
    public float maxScreenResolution { get; set; } = 2.3f;
    public Vector3 minPos { get; set; }
    public Vector3 maxPos { get; set; }
    /// <summary>In degrees; below 0 the angle stays as it is.</summary>
    public float minFOV { get; set; } = -1;
    public float maxFOV { get; set; } = -1;

    public override void Apply()
    {
        if ((targetCam ??= Object.Get<Camera>()) is not { } camera)
        {
            Log.Info("Please set Camera component for correct work");
            return;
        }
        var share = Calc.InverseLerp(minScreenResolution, maxScreenResolution, ScreenShare.Aspect);
        camera.Object.Position = Vector3.Lerp(minPos, maxPos, share);
        if (minFOV >= 0 && maxFOV >= 0) camera.FieldOfView = Calc.Lerp(minFOV, maxFOV, share);
    }
}

/// <summary>The same along a curve, and it follows a screen that turns.</summary>
public sealed class CameraPositionByViewportSetter : ScreenSetter
{
    public Vector3 Pos1 { get; set; }
    public Vector3 Pos2 { get; set; }
    public Curve Curve { get; set; } = Curve.Straight();
    public bool changeFOV { get; set; }
    public float FOV1 { get; set; }
    public float FOV2 { get; set; }

    public override void OnWake() => Apply();
    public override void OnFrame() => Apply();

    public override void Apply()
    {
        var share = Calc.Clamp01(Curve.At(Calc.InverseLerp(1.33f, 2, ScreenShare.Aspect)));
        Object.Position = Vector3.Lerp(Pos1, Pos2, share);
        if (changeFOV) Object.Get<Camera>()?.FieldOfView = Calc.Lerp(FOV1, FOV2, share);
    }
}

/// <summary>The height of a flat shot.</summary>
public sealed class CameraToScreenScaler : ScreenSetter
{
    /// <summary>Half of the height, as <see cref="CameraPositionByViewportSetter"/> tells it.</summary>
    public float scaleMin { get; set; }
    public float scaleMax { get; set; }
    public float sizeMin { get; set; } = 1.33f;
    public float sizeMax { get; set; } = 2.28f;

    public override void OnFrame() => Apply();
    public override void Apply() => Object.Get<Shot>()?.FlatHeight = 2 * Calc.Lerp(scaleMin, scaleMax, Calc.InverseLerp(sizeMin, sizeMax, ScreenShare.Aspect));
}

/// <summary>On a narrow screen the camera steps back from the anchor, until it shows the same width.</summary>
public sealed class CameraAutoScaler : ScreenSetter
{
    public SceneObject? Anchor { get; set; }
    public float aspectRatioBase { get; set; } = 1.6f;

    public override void Apply()
    {
        if (ScreenShare.Aspect < aspectRatioBase && Anchor.Alive() is { } anchor)
            Object.Position = anchor.Position + (Object.Position - anchor.Position) * (aspectRatioBase / ScreenShare.Aspect);
    }
}

/// <summary>The angle from left to right is always the same.</summary>
public sealed class CameraAutoFOVSetter : ScreenSetter
{
    /// <summary>In degrees.</summary>
    public float FOV { get; set; } = 25;

    public override void Apply()
    {
        if (Object.Get<Camera>() is { } camera) camera.FieldOfView = 2 * Calc.ToDegrees * MathF.Atan(MathF.Tan(FOV / 2 / Calc.ToDegrees) / camera.Aspect);
    }
}

/// <summary>For a canvas before a camera that fills only a part of the screen: it scales with that part.</summary>
public sealed class CameraCanvasScaler : Component
{
    /// <summary>The size of the part for which the interface was designed.</summary>
    public Vector2 referenceResolution { get; set; } = new(1920, 1080);

    public override void OnEnabled() => Apply();
    public override void OnFrame() => Apply();

    void Apply()
    {
        if (Object.Get<Canvas>() is not { } canvas) return;
        // The canvas compares its reference with the whole screen.
        var whole = referenceResolution / (canvas.Camera?.View.Size ?? Vector2.One);
        if (canvas.Reference != whole) canvas.Reference = whole;
    }
}
