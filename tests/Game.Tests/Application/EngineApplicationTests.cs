namespace Game.Tests.Application;

public class EngineApplicationTests : GameTest
{
    static readonly List<string> Told = [];

    [RuntimeService]
    sealed class ProbeService : IInitialisable, IUpdatable
    {
        public void Initialize()
        {
            Told.Add($"init in frame {Clock.Frame}");
            UpdateService.Instance.Updater.AddUpdatable(this);
        }
        public void Shutdown()
        {
            UpdateService.Instance.Updater.RemoveUpdatable(this);
            Told.Add(ServiceLocator.Resolve<CoroutineService>() is null ? "shutdown too late" : "shutdown");
        }
        public void ComputeUpdate() { }
    }

    sealed class Player : Component
    {
        public override void OnWake() => Told.Add(ServiceLocator.Resolve<ProbeService>() is null ? "no service" : "service found");
    }

    sealed class RootScene : Scene
    {
        public override IReadOnlyList<string> MediaFolders => [];
        public override void Build()
        {
            Put("application").Add<EngineApplication>();
            Put("player").Add<Player>();
            var services = Put("services");
            services.Add<CoroutineService>();
            services.Add<UpdateService>();
        }
    }

    [Fact]
    public void Services_live_as_long_as_the_root_scene_and_are_initialised_a_frame_after_the_start()
    {
        Told.Clear();
        Scenes.List("Root", () => new RootScene());
        var loading = Scenes.Open("Root");
        while (!loading.Done) World.Step();
        Assert.Equal(["service found"], Told);
        Assert.Equal("firstRun", CommonSettings.Instance.VideoSceneMode.Value);

        var opened = Clock.Frame;
        World.Step();
        Assert.Equal($"init in frame {opened + 1}", Told[^1]);

        Assert.Empty(Lines(() =>
        {
            Scenes.Close("Root");
            Steps(4);
        }));
        Assert.Equal("shutdown", Told[^1]);
        Assert.Empty(ServiceLocator.GetResolves());
    }
}
