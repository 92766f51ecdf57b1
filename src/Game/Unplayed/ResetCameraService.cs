namespace Game.Unplayed;

/// <summary>On a camera: others may colour what lies behind everything.</summary>
public sealed class ResetCameraService : ComponentService
{
    Camera? camera;

    public override void OnStart() => camera = Object.Get<Camera>();

    public void SetBackgroundColor(Color color)
    {
        if (camera.Alive() is { } eye) eye.Color = color;
    }
}
