using Vorn.Data;
using Vorn.Meta;

namespace Vorn.Inspector;

/// <summary>How types are called in the inspector, and in its menus.</summary>
public static class TypeNameService
{
    readonly record struct Info(string Name, string Item);

    static readonly Dictionary<Type, Info> names = [];

    static TypeNameService()
    {
        foreach (var type in new[]
        {
            typeof(bool), typeof(byte), typeof(sbyte), typeof(char), typeof(decimal), typeof(double), typeof(float), typeof(int), typeof(uint), typeof(long), typeof(ulong),
            typeof(object), typeof(short), typeof(ushort), typeof(string),
        }) RegisterTypeName(type, TypeUtility.GetTypeName(type), TypeUtility.GetTypeName(type));
    }

    /// <summary>A name that is missing is the type's own.</summary>
    public static void RegisterTypeName(Type type, string? name, string? item) =>
        names.Add(type, new(string.IsNullOrEmpty(name) ? type.Name : name, string.IsNullOrEmpty(item) ? type.Name : item));

    public static string GetTypeName(Type type, bool menuItemName)
    {
        type = ProxyFactory.GetType(type);
        if (!names.TryGetValue(type, out var info))
        {
            var name = GetName(type, menuItemName);
            names[type] = info = new(name, name);
        }
        return menuItemName ? info.Item : info.Name;
    }

    /// <summary>"List&lt;int>"</summary>
    static string GetName(Type type, bool menuItemName) =>
        type.IsGenericType ? $"{type.Name.Split('`')[0]}<{string.Join(",", type.GetGenericArguments().Select(argument => GetTypeName(argument, menuItemName)))}>" : type.Name;
}

/// <summary>Gives a class another name in the inspector, and one in its menus. Data can name the class, too.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct, Inherited = false)]
public sealed class TypeNameAttribute : TypeAttribute
{
    public string? TypeName { get; set; }
    public string? MenuItem { get; set; }

    public override void PrepareType(Type type)
    {
        TypeResolver.AddType(type);
        TypeNameService.RegisterTypeName(type, TypeName, MenuItem);
    }
}

/// <summary>Finds every class that can stand where another type is asked for.</summary>
public static class DerivedTypeService
{
    static readonly Dictionary<Type, Type[]> derived = [];

    /// <summary>Sorted by name. The type itself is among them, unless it is abstract.</summary>
    public static Type[] GetDerivedTypes(Type baseType)
    {
        if (derived.TryGetValue(baseType, out var known)) return known;
        HashSet<Type> found = [];
        if (!baseType.IsAbstract) found.Add(baseType);
        if (baseType.IsClass || baseType.IsInterface)
            AssemblyUtility.ComputeAssemblies(baseType.Assembly, assembly => found.UnionWith(assembly.GetTypes().Where(type =>
                type is { IsClass: true, IsAbstract: false } && !type.Name.EndsWith("_Generated", StringComparison.Ordinal) && TypeUtility.IsAssignableFrom(baseType, type))));
        return derived[baseType] = [.. found.OrderBy(type => type.Name, NameComparer.Instance)];
    }
}
