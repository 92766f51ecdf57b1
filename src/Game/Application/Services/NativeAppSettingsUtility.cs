namespace Game.Application.Services;

/// <summary>The system's own page with this app's rights. Desktops have none.</summary>
public static class NativeAppSettingsUtility
{
    public static void OpenAppSettings() => Log.Info("Open App Settings: not available");
}
