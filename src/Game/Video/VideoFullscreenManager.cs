using Game.Effects;
using Game.Effects.Switches;

namespace Game.Video;

/// <summary>Whether the television fills the screen, and whether the child may change that.</summary>
public sealed class VideoFullscreenManager : ComponentService
{
    ObjectsDisabler? objectsDisabler;

    public bool isFullScreen { get; private set; }

    public bool AllowUserChangeFullscreen
    {
        get;
        set
        {
            field = value;
            OnFullScreenLockStatusChanged.Send(value);
        }
    }

    public Signal<bool> OnFullScreenLockStatusChanged { get; set; } = new();

    public override void OnStart()
    {
        objectsDisabler = Object.Get<ObjectsDisabler>();
        objectsDisabler?.Init();
    }

    public void SwitchFullScreen(bool isFullScreen)
    {
        Log.Info($"SwitchFullScreen {isFullScreen}");
        this.isFullScreen = isFullScreen;
        // A film that is played in the world needs its sound, its camera and its bodies.
        if (ServiceLocator.Resolve<VideoViewMediator>()?.PlaysInTheWorld == true) return;
        objectsDisabler?.EnableObjects(!isFullScreen);
        RenderQuality.ChangeQualitySetting(isFullScreen ? SceneQualitySettings.NoRender : SceneQualitySettings.Low);
    }
}
