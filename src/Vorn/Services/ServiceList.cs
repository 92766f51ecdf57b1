using Vorn.Meta;

namespace Vorn.Services;

/// <summary>A declared service: the class to create and the types by which it is found.</summary>
public readonly record struct RuntimeServiceInfo(Type Type, Type[] Types, int Order);

/// <summary>The declared services of one kind, and the objects that were created for them.</summary>
sealed class ServiceList
{
    readonly List<RuntimeServiceInfo> services = [];
    readonly List<object> instances = [];

    public IReadOnlyList<object> Instances => instances;

    /// <summary>Must be called in the order of the full names, because services with equal numbers keep that order.</summary>
    public void Declare(Type type, Type[] types, int order)
    {
        if (!types.Contains(type)) types = [.. types, type];
        var after = services.FindIndex(s => s.Order > order);
        services.Insert(after < 0 ? services.Count : after, new(type, types, order));
    }

    public void Create()
    {
        foreach (var info in services)
        {
            var service = ProxyFactory.Create(info.Type);
            instances.Add(service);
            ServiceLocator.Bind(info.Types, service);
        }
    }

    public void Destroy()
    {
        foreach (var service in instances) ServiceLocator.Unbind(service);
        instances.Clear();
    }
}
