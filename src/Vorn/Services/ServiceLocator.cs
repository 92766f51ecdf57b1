using Vorn.Logging;
using Vorn.Meta;

namespace Vorn.Services;

/// <summary>One binding: the object and the types it was offered under, also those that were refused.</summary>
public sealed record ServiceLocatorItem(object Service, Type[] Types);

/// <summary>
/// Where everybody finds his collaborators: <c>ServiceLocator.Resolve&lt;AudioService&gt;()?.Play(...)</c>. No answer means that the
/// collaborator isn't there now; a service whose object is being destroyed is no longer given out. Any thread may ask.
/// </summary>
public static class ServiceLocator
{
    static readonly Lock lockObject = new();
    static readonly Dictionary<Type, object> serviceMap = [];
    static readonly List<ServiceLocatorItem> services = [];

    /// <summary>Type and service, the service null when the type was unbound. Raised outside the lock, so listeners may ask the locator.</summary>
    public static event Action<Type, object?>? OnServiceChanged;

    /// <summary>The latest binding of a type wins it; the earlier service stays in <see cref="GetResolves"/>.</summary>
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

    /// <summary>Every bound service once, by class name; a copy, so that one may bind and unbind on the way.</summary>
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
