using Vorn.Meta;

namespace Vorn.Services;

/// <summary>A declared service: the class to create and the types to bind it under.</summary>
public readonly record struct RuntimeServiceInfo(Type Type, Type[] Types, int Order);

/// <summary>The declared services of one kind, and those objects of them that live now.</summary>
sealed class ServiceList
{
    readonly List<RuntimeServiceInfo> services = [];
    readonly List<object> instances = [];

    public IReadOnlyList<object> Instances => instances;

    /// <summary>Called in the order of full names, which decides between equal places.</summary>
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
