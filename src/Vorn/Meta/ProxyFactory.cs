namespace Vorn.Meta;

/// <summary>Lets one class replace another wherever that one is created by its type.</summary>
public static class ProxyFactory
{
    static readonly Dictionary<Type, Type> proxies = [], types = [];

    public static void RegisterProxyType(Type type, Type proxyType)
    {
        proxies.Add(type, proxyType);
        types.Add(proxyType, type);
    }

    public static Type GetProxyType(Type type) => proxies.GetValueOrDefault(type, type);

    /// <summary>The class that a proxy replaces.</summary>
    public static Type GetType(Type proxyType) => types.GetValueOrDefault(proxyType, proxyType);

    public static object Create(Type type) => Create(type, []);
    public static object Create(Type type, params object?[] args) => Activator.CreateInstance(GetProxyType(type), args)!;
}

/// <summary>The class with this attribute is created instead of the named one.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class FactoryProxyAttribute(Type type) : TypeAttribute
{
    public override void PrepareType(Type marked) => ProxyFactory.RegisterProxyType(type, marked);
}
