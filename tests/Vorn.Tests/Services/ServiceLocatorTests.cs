using Vorn.Logging;

namespace Vorn.Tests.Services;

public class ServiceLocatorTests : WorldTest
{
    interface ISing;
    class POIService : ISing;
    class ParentControlService;
    sealed class LoudService : POIService;

    public ServiceLocatorTests()
    {
        ServiceLocator.Clear();
        Logger.SetLogger(new EngineLogger());
    }

    [Fact]
    public void A_service_is_found_under_all_its_types_until_it_is_unbound()
    {
        var told = new List<string>();
        void Hear(Type type, object? service) => told.Add($"{type.Name} {service?.GetType().Name ?? "gone"}");
        var service = new POIService();
        ServiceLocator.OnServiceChanged += Hear;
        ServiceLocator.Bind([typeof(ISing), typeof(POIService)], service);
        Assert.Same(service, ServiceLocator.Resolve<ISing>());
        Assert.Same(service, ServiceLocator.Resolve<POIService>());
        Assert.Same(service, Assert.Single(ServiceLocator.GetResolves()));
        ServiceLocator.Unbind(service);
        ServiceLocator.Unbind(service);
        ServiceLocator.OnServiceChanged -= Hear;
        Assert.Null(ServiceLocator.Resolve<ISing>());
        Assert.Empty(ServiceLocator.GetResolves());
        Assert.Equal(["ISing POIService", "POIService POIService", "ISing gone", "POIService gone"], told);
    }

    [Fact]
    public void All_services_are_listed_by_class_name_letter_case_aside()
    {
        ServiceLocator.Bind([typeof(POIService)], new POIService());
        ServiceLocator.Bind([typeof(LoudService)], new LoudService());
        ServiceLocator.Bind([typeof(ParentControlService)], new ParentControlService());
        Assert.Equal(["LoudService", "ParentControlService", "POIService"], ServiceLocator.GetResolves().Select(s => s.GetType().Name));
    }

    [Fact]
    public void A_type_that_the_service_is_not_is_refused_and_the_others_are_bound()
    {
        var service = new ParentControlService();
        var lines = Lines(() => ServiceLocator.Bind([typeof(ISing), typeof(ParentControlService)], service));
        Assert.Contains("Wrong service type, original : ", Assert.Single(lines));
        Assert.Null(ServiceLocator.Resolve<ISing>());
        Assert.Same(service, ServiceLocator.Resolve<ParentControlService>());
    }

    [Fact]
    public void The_later_of_two_equal_services_counts_and_the_earlier_stays_listed()
    {
        var (first, second) = (new POIService(), new POIService());
        ServiceLocator.Bind([typeof(POIService)], first);
        Assert.Contains("Exist service , face : ", Assert.Single(Lines(() => ServiceLocator.Bind([typeof(POIService)], second))));
        Assert.Same(second, ServiceLocator.Resolve<POIService>());
        ServiceLocator.Unbind(second);
        Assert.Null(ServiceLocator.Resolve<POIService>());
        Assert.Same(first, Assert.Single(ServiceLocator.GetResolves()));
    }

    class Choir : ComponentService;
    sealed class BigChoir : Choir;
    sealed class Soloist : ComponentService<ISing>, ISing;

    sealed class Listener : Component
    {
        public object? Heard;
        public override void OnWake() => Heard = ServiceLocator.Resolve<Soloist>();
    }

    [Fact]
    public void A_component_service_is_there_from_its_wake_to_its_end()
    {
        var stage = new Template("stage", () =>
        {
            var root = new SceneObject("stage");
            root.Add<Listener>();
            root.Add<Soloist>();
            root.Add<BigChoir>();
            return root;
        }).Create();
        var soloist = stage.Get<Soloist>();
        Assert.Same(soloist, stage.Get<Listener>()!.Heard);
        Assert.Same(soloist, ServiceLocator.Resolve<ISing>());
        Assert.NotNull(ServiceLocator.Resolve<BigChoir>());
        Assert.Null(ServiceLocator.Resolve<Choir>());

        stage.Destroy();
        Assert.Null(ServiceLocator.Resolve<ISing>());
        Assert.Empty(ServiceLocator.GetResolves());
        World.Step();
        Assert.Null(ServiceLocator.Resolve<ISing>());
    }

    [Fact]
    public void A_component_finds_another_one_of_its_kind_on_its_object()
    {
        var thing = new SceneObject("thing");
        var first = thing.Add<Choir>();
        var second = thing.Add<BigChoir>();
        Assert.Same(second, ComponentResolver.GetComponentByInterface<Choir>(first));
        Assert.StartsWith("GetComponentByInterface: Can't resolve ",
            Assert.Single(Lines(() => Assert.Null(ComponentResolver.GetComponentByInterface<ISing>(first)))));
    }
}
