using Vorn.Logging;
using Vorn.Meta;

namespace Vorn.Services;

/// <summary>One service and the types under which it was registered, including those that were refused.</summary>
public sealed record ServiceLocatorItem(object Service, Type[] Types);

/// <summary>
/// Finds services: <c>ServiceLocator.Resolve&lt;AudioService&gt;()?.Play(...)</c>. The result is null when there is no such service now.
/// A service whose object is being destroyed isn't returned any more. Any thread may call.
/// </summary>
public static class ServiceLocator
{
    static readonly Lock lockObject = new();
    static readonly Dictionary<Type, object> serviceMap = [];
    static readonly List<ServiceLocatorItem> services = [];

    /// <summary>
    /// Raised with the type and its new service, or null when it has none any more. Listeners may call the locator, because it isn't locked then.
    /// </summary>
    public static event Action<Type, object?>? OnServiceChanged;

    /// <summary>Registers a service. For each type the latest one counts; <see cref="GetResolves"/> still returns the earlier ones.</summary>
    public static void Bind(Type[] types, object service)
    {
        lock (lockObject)
        {
            var name = service.GetType().Name;
            var after = services.FindIndex(item => NameComparer.Instance.Compare(item.Service.GetType().Name, name) > 0);
            services.Insert(after < 0 ? services.Count : after, new(service, types));
            foreach (var type in types) Bind(type, service);
        }
        foreach (var type in types) OnServiceChanged?.Invoke(type, service);
    }

    static void Bind(Type type, object service)
    {
        if (serviceMap.TryGetValue(type, out var earlier))
            Logger.AddWarning($"Exist service , face : {type.FullName} , type : {earlier.GetType().FullName}");
        if (TypeUtility.IsAssignableFrom(type, service.GetType())) serviceMap[type] = service;
        else Logger.AddError($"Wrong service type, original : {service.GetType().FullName} , target : {type.FullName}");
    }

    public static void Unbind(object instance)
    {
        ServiceLocatorItem? item;
        lock (lockObject)
        {
            foreach (var (type, service) in serviceMap)
                if (ReferenceEquals(service, instance)) serviceMap.Remove(type);
            item = services.Find(i => ReferenceEquals(i.Service, instance));
            if (item is null) return;
            services.Remove(item);
        }
        foreach (var type in item.Types) OnServiceChanged?.Invoke(type, null);
    }

    public static T? Resolve<T>() where T : class => Resolve(typeof(T)) as T;

    public static object? Resolve(Type type)
    {
        lock (lockObject) return serviceMap.GetValueOrDefault(type).Alive();
    }

    /// <summary>All services, each of them once, sorted by class name. It is a copy, so services can be registered and removed while it is read.</summary>
    public static List<object> GetResolves()
    {
        lock (lockObject) return [.. services.Select(item => item.Service).Where(service => service.Alive() is not null)];
    }

    public static void Clear()
    {
        lock (lockObject)
        {
            serviceMap.Clear();
            services.Clear();
        }
    }
}
