namespace Game.Application.Services;

/// <summary>Reads codes with a camera. Without one it answers at once that nothing was found.</summary>
public sealed class ScanQRService : ComponentService
{
    public void Show(Action<bool, string?>? OnScanQRCodeFinished) => OnScanQRCodeFinished?.Invoke(false, null);
}
