using Vorn.Logging;
using Vorn.Meta;

namespace Vorn.Tests.Services;

public class RuntimeServiceTests : WorldTest
{
    static readonly List<string> Told = [];

    abstract class Teller : IInitialisable
    {
        protected Teller() => Told.Add($"new {GetType().Name}");
        public virtual void Initialize() => Told.Add($"init {GetType().Name}");
        public void Shutdown() => Told.Add($"end {GetType().Name}");
    }

    interface IGate;

    [RuntimeService(Order = 1)] sealed class YardService : Teller;
    [RuntimeService(typeof(IGate), Order = 3)] sealed class GateService : Teller, IGate;
    [RuntimeService(Order = 2)] sealed class BrokenService : Teller
    {
        public override void Initialize() => throw new InvalidOperationException("on purpose");
    }
    [RuntimeService] sealed class QuietService;

    class Engine;
    [FactoryProxy(typeof(Engine))] sealed class BetterEngine : Engine;

    public RuntimeServiceTests()
    {
        MetaService.Initialise();
        Logger.SetLogger(new EngineLogger());
        Told.Clear();
    }

    [Fact]
    public void Services_are_created_and_shut_down_in_order()
    {
        RuntimeServiceAttribute.CreateServices();
        Assert.Equal(["new YardService", "new BrokenService", "new GateService"], Told);
        Assert.NotNull(ServiceLocator.Resolve<QuietService>());
        Assert.Same(ServiceLocator.Resolve<IGate>(), ServiceLocator.Resolve<GateService>());

        Told.Clear();
        Assert.Contains("BrokenService.Initialize", Assert.Single(Lines(() => InitialisableUtility.Initialize(RuntimeServiceAttribute.GetServices()))));
        InitialisableUtility.Shutdown(RuntimeServiceAttribute.GetServices());
        Assert.Equal(["init YardService", "init GateService", "end GateService", "end BrokenService", "end YardService"], Told);

        RuntimeServiceAttribute.DestroyServices();
        Assert.Empty(RuntimeServiceAttribute.GetServices());
        Assert.Null(ServiceLocator.Resolve<QuietService>() ?? (object?)ServiceLocator.Resolve<IGate>());
    }

    [Fact]
    public void A_proxy_is_created_in_place_of_its_class()
    {
        Assert.IsType<BetterEngine>(ProxyFactory.Create(typeof(Engine)));
        Assert.Equal("Engine", TypeUtility.GetTypeName(typeof(BetterEngine)));
    }
}
