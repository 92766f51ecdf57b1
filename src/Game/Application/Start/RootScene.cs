using Game.Audio.Localized;
using Game.Audio.Noises;
using Game.DevTools.Console;
using Game.DevTools.Overlay;
using Game.DevTools.Watching;
using Game.Effects;
using Game.Flow.Models;
using Game.Flow.Server;
using Game.Ui;

namespace Game.Application.Start;

/// <summary>
/// Nearly nothing is seen of it, but it stays for the whole run: services, the loading window and the back button. The scenes of all states open beside it
/// and bring their own cameras.
/// </summary>
public sealed class RootScene : Scene
{
    public override IReadOnlyList<string> MediaFolders => ["Shared", "Sounds", "Fonts", .. LoadingCurtain.Folders];

    public override void Build()
    {
        Put("Application").Add<EngineApplication>();
        var services = Put("Services");
        services.Add<UpdateService>();
        services.Add<CoroutineService>();
        services.Add<ParallelDownloader>();
        services.Add<AudioListnerService>(ears => ears.mainListener = services.Add<Listener>());
        services.Add<SingleAudioEffectsService>();
        services.Add<EffectsPlayerService>();
        services.Add<AudioMixerLocalizationService>();
        services.Add<MasterAudio>();
        services.Add<DeepLinkService>();
        services.Add<CharactersDataService>();
        services.Add<WardrobeDataService>();
        services.Add<UserExitTimeStatisticService>();
        services.Add<Quit>();
        services.Add<EnableDebugConsole>();
        services.Add<EngineApplicationInspector>();
        services.Add<FpsView>();

        BackButton.Create();
        Windows();

        Put("MediaAhead").Add<MediaAhead>(m =>
        {
            (m.Scenes, m.Keep) = (() => [MediaAhead.FirstPlace], 10);
            // The title picture has loaded them already, and would take them along when it goes.
            m.Fetch();
        });
        Put("ServiceLoader").Add<TemplateServiceLoader>();
        // A tester begins with an empty place, and chooses what to try.
        if (DeveloperMode.On && DirectorModelMiniApp.FirstBlock is null) Put("CustomLoader").Add<CustomLoader>();
        else Put("ProductionLoader").Add<ProductionLoader>();
    }

    void Windows()
    {
        var canvas = Put("Windows");
        canvas.Add<Canvas>(c => c.Order = 100);
        HintWindow.Create(canvas);
        LoadingCurtain.Create(canvas);
        var second = Put("SecondWindows");
        second.Add<Canvas>(c => c.Order = 101);
        canvas.Add<UIService>(s =>
        {
            (s.MainCanvas, s.SecondCanvas) = (canvas.Get<Canvas>(), second.Get<Canvas>());
            s.InitTemplates();
        });
    }
}
