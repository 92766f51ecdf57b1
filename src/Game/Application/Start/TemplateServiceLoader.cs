using Game.Audio;
using Game.Audio.Listening;
using Game.DevTools;
using Game.DevTools.Overlay;
using Game.Effects;
using Game.Flow.Server;
using Game.Video;

namespace Game.Application.Start;

/// <summary>Creates the services that live on objects and stay for the whole run, each from its template. A missing template doesn't stop the others.</summary>
[Order(-40)]
public sealed class TemplateServiceLoader : Component
{
    static readonly (string Name, Type? Part)[] Services =
    [
        ("AttributionService", typeof(AttributionService)),
        ("AppFocusService", typeof(AppFocusService)),
        ("AudioService", typeof(AudioService)),
        ("ChildNameService", typeof(ChildNameService)),
        ("DebugView", typeof(DebugView)),
        ("DirtService", typeof(DirtService)),
        ("GizmoBehaviour", typeof(GizmoBehaviour)),
        ("MultiSceneService", typeof(MultiSceneService)),
        ("MusicService", typeof(MusicService)),
        ("MuteSwitchDetector", typeof(MuteSwitchDetector)),
        // A phone would deliver its messages to this object; the rest is the static class of that name.
        ("PushService", null),
        ("QRCanvas", typeof(ScanQRService)),
        ("RateUsService", typeof(RateUsService)),
        ("ServerService", typeof(ServerService)),
        ("SkyboxService", typeof(SkyboxService)),
        ("SpeechRecognizerService", typeof(SpeechRecognizerService)),
        ("VideoMediator", typeof(VideoViewMediator)),
        ("VideoSceneModel", typeof(VideoSceneModel)),
    ];

    static TemplateServiceLoader()
    {
        foreach (var (name, part) in Services)
            Template.List(name, () =>
            {
                var service = new SceneObject(name);
                if (part is not null) service.Add(part);
                return service;
            });
    }

    public override void OnWake()
    {
        foreach (var (name, _) in Services)
            if (Template.Named(name) is { } template) template.Create();
            else Log.Warning($"TemplateServiceLoader: there is no template {name}");
    }
}
