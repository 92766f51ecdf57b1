namespace Game.Unplayed;

/// <summary>On a camera: others may colour what lies behind everything.</summary>
public sealed class ResetCameraService : ComponentService
{
    Camera? _camera;

    public override void OnStart() => _camera = Object.Get<Camera>();

    public void SetBackgroundColor(Color color)
    {
        if (_camera.Alive() is { } eye) eye.Color = color;
    }
}
