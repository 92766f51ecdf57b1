/*
 * Builds a small game world for flow tests: a media folder of its own with states and blocks, a
 * set of scenes, and helpers that drive it frame by frame. The constructor fills the folder and
 * lists the scenes; a test may add blocks or windows, then calls `Begin` to open the root scene
 * and `Settle` after a change. Two bystanders in the root scene write their load, unload, start
 * and stop into the static `Told`, with the scenes open at that moment.
 */
using Game.Application.Start;
using Game.DevTools.Start;
using Game.Flow.Server;
using Game.Flow.States.Bundles;
using Game.Ui;

namespace Game.Tests.Flow;

/// <summary>The whole road from the root scene to a block, in a small world of its own: three states, and block files as the test needs them.</summary>
public abstract class FlowTest : GameTest
{
    /// <summary>
    /// Read before any constructor body runs, the base class's included, because C# runs field
    /// initializers first.
    /// </summary>
    readonly string mediaBefore = App.MediaFolder;

    /// <summary>What happened, in order.</summary>
    protected static readonly List<string> Told = [];

    /// <summary>Asks for windows besides the loading window.</summary>
    protected static Action<UIService>? MoreWindows { get; set; }

    protected FlowTest()
    {
        MoreWindows = null;
        Told.Clear();
        var media = Path.Combine(App.DataFolder, "media");
        Directory.CreateDirectory(media);
        // The copies land side by side in one folder, and `File.Copy` throws when the target
        // exists. So they come before the `File_` calls, which overwrite freely.
        foreach (var file in new[] { "Core/*Data.json", "Audio/*Data.json", "Edu/Catalogue/*.yaml", "Ui/Start/BackBtn*", "Sounds/BackBtn*" }.SelectMany(files => Directory.GetFiles(mediaBefore, files)))
            File.Copy(file, Path.Combine(media, Path.GetFileName(file)));
        // `File_` and `Block` write into `App.MediaFolder`, so it must point to the test's folder
        // before they run.
        App.MediaFolder = media;
        File_("ContentCatalogueData", "{}");
        File_("LocalizationData", """{ "Items": [ { "Language": "English" }, { "Language": "Russian" } ] }""");
        File_("StateSettingsData", """
            { "StateContainers": [ { "States": [
                { "Name": "Empty", "HideLoader": true },
                { "Name": "RescuoMenu", "HideLoader": true, "Scene": { "sceneName": "Menu" } },
                { "Name": "Garden", "HideLoader": true, "Scene": { "sceneName": "Garden" } },
                { "Name": "Room", "Scene": { "sceneName": "Room" } },
                { "Name": "Shed", "Scene": { "sceneName": "Shed" } },
                { "Name": "Ruin", "Scene": { "sceneName": "Ruin" } },
                { "Name": "GrumboAppRace", "Scene": { "sceneName": "Ruin" } }
            ] } ] }
            """);
        // On completion the road runs to Play, Play2, Home and round to Play again. Play to Play2
        // changes the block but not the state, as both use Garden.
        Block("com.wuzoland.trucks.main", "RescuoMenu", to: "Play");
        Block("Play", "Garden", to: "Play2", back: "Home");
        Block("Play2", "Garden", to: "Home", back: "Home");
        Block("Home", "RescuoMenu", to: "Play");
        foreach (var name in new[] { "Menu", "Garden", "Room", "Shed" }) Scenes.List(name, () => new Place());
        Scenes.List("Ruin", () => new Ruin());
        Scenes.List("Root", () => new Root(forTesters: false));
        Scenes.List("TestersRoot", () => new Root(forTesters: true));
    }

    public override void Dispose()
    {
        App.MediaFolder = mediaBefore;
        ContentBundles.Source = new LocalContent();
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static void File_(string name, string text) => File.WriteAllText(Path.Combine(App.MediaFolder, name + ".json"), text);

    /// <summary>A game's block; <paramref name="more"/> are further keys.</summary>
    protected static void Block(string name, string state, string? to = null, string? back = null, string more = "")
    {
        string Action(string? target) => target is null ? "null" : $$"""{ "type": "Transition", "transitions": [ { "moduleName": "{{target}}" } ] }""";
        // `more` follows the last value directly, so it must bring its own leading comma, as in `,
        // "id": 7`.
        File_(name, $$"""{ "moduleType": "Game", "moduleName": "{{state}}", "onComplete": {{Action(to)}}, "onMenuButton": {{Action(back)}} {{more}} }""");
    }

    protected static T Service<T>() where T : class => ServiceLocator.Resolve<T>()!;
    protected static Director Director => Service<Director>();
    protected static StateService State => Service<StateService>();
    protected static UILoadingWindow Window => Service<UIService>().GetWindow<UILoadingWindow>()!;

    /// <summary>
    /// Sorted, so the order of opening doesn't matter: Root, Shed and Garden give "Garden Shed".
    /// </summary>
    protected static string OpenScenes => string.Join(' ', Scenes.Opened.Select(s => s.Name).Where(n => !n.EndsWith("Root")).Order());

    protected static void Open(string scene)
    {
        var loading = Scenes.Open(scene);
        while (!loading.Done) World.Step();
    }

    /// <summary>Until the first block's state runs.</summary>
    protected static void Begin()
    {
        Open("Root");
        Settle();
    }

    /// <summary>Until nothing changes any more.</summary>
    protected static void Settle()
    {
        // A change may begin some frames after the last one ended, so five quiet frames in a row
        // are asked for, and one busy frame sets the count back to 0. It fails after 1000 steps.
        for (var (quiet, frames) = (0, 0); quiet < 5; frames++)
        {
            Assert.True(frames < 1000, "It never settles");
            World.Step();
            quiet = State.IsTransition || Scenes.Busy ? 0 : quiet + 1;
        }
    }

    sealed class Place : Scene
    {
        public override IReadOnlyList<string> MediaFolders => [];
        public override void Build() => Put("place").Add<MultiSceneAgent>();
    }

    sealed class Ruin : Scene
    {
        public override IReadOnlyList<string> MediaFolders => [];
        public override void Build() => throw new InvalidOperationException("it has fallen down");
    }

    sealed class Root(bool forTesters) : Scene
    {
        public override IReadOnlyList<string> MediaFolders => [];
        public override void Build()
        {
            Put("application").Add<EngineApplication>();
            var services = Put("services");
            services.Add<UpdateService>();
            services.Add<CoroutineService>();
            BackButton.Create();
            services.Add<MultiSceneService>();
            services.Add<ParallelDownloader>();
            services.Add<Bystander>();
            services.Add<AnotherBystander>();
            var windows = Put("windows");
            Put("loading", windows).Add<UILoadingWindow>();
            if (forTesters) Put("testers", windows).Add<UICustomLoaderWindow>();
            windows.Add<UIService>(s => MoreWindows?.Invoke(s));
            if (forTesters) Put("loader").Add<CustomLoader>();
            else Put("loader").Add<Loader>();
        }
    }

    sealed class Loader : Component
    {
        public override void OnStart() => Service<AppService>().StartApp(false);
    }

    /// <summary>Tells of each hook, and in which frame after the one before it came.</summary>
    protected class Bystander : ComponentService, IStateLoad, IStateStart
    {
        /// <summary>
        /// Shared with the derived bystander, so a gap is measured from the last hook of either.
        /// </summary>
        static long frame;
        public static Action<string> Also { get; set; } = _ => { };

        public override void OnWake()
        {
            base.OnWake();
            // Keeps an earlier test's callback out. A test must therefore set `Also` after the
            // root scene has woken, or it is lost here.
            Also = _ => { };
        }

        public void LoadState() => Tell("load");
        public void UnloadState() => Tell("unload");
        public void StartState() => Tell("start");
        public void StopState() => Tell("stop");

        void Tell(string what)
        {
            // With the last hook in frame 120, one in 120 adds nothing, one in 121 " next", one in
            // 125 " later".
            var gap = (Clock.Frame - frame) switch { 0 => "", 1 => " next", _ => " later" };
            Told.Add($"{GetType().Name} {what}{gap} [{OpenScenes}]");
            frame = Clock.Frame;
            // Comes last, so that the callback finds this entry in `Told`, and hooks it sets off
            // are measured from this frame.
            Also(what);
        }
    }

    sealed class AnotherBystander : Bystander;
}
