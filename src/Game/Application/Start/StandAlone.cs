using Game.Audio.Noises;
using Game.Audio;
using Game.Effects;
using Game.Ui;

namespace Game.Application.Start;

/// <summary>
/// Lets a scene be opened alone, to be looked at or tested: called first in its Build, it brings what the root scene would have there, from the
/// heartbeat to the hint hand. Beside a root scene it does nothing, and returns false.
/// </summary>
public static class StandAlone
{
    public static bool Put()
    {
        if (UpdateService.Instance.Alive() is not null) return false;
        new SceneObject("Application").Add<EngineApplication>();
        var services = new SceneObject("Services");
        services.Add<UpdateService>();
        services.Add<CoroutineService>();
        services.Add<AudioListnerService>(ears => ears.mainListener = services.Add<Listener>());
        services.Add<SingleAudioEffectsService>();
        services.Add<EffectsPlayerService>();
        services.Add<AudioService>();
        services.Add<MusicService>();
        services.Add<DirtService>();

        var windows = new SceneObject("Windows");
        windows.Add<Canvas>(c => c.Order = 100);
        HintWindow.Create(windows);
        windows.Add<UIService>(s => s.MainCanvas = windows.Get<Canvas>());
        return true;
    }
}
