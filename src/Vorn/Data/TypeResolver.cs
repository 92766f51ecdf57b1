using Vorn.Meta;

namespace Vorn.Data;

/// <summary>Finds a type by its short name, as it is written in data.</summary>
public static class TypeResolver
{
    static readonly Dictionary<string, Type?> types = [];
    static readonly Dictionary<Type, Type[]> elementTypes = [];

    public static void AddType(Type type)
    {
        // A name may be in the table without a type, because somebody has looked for it in vain. Such a name is still free.
        if (types.GetValueOrDefault(type.Name) is not null) throw new InvalidOperationException($"Type {type.Name} already exist");
        types[type.Name] = type;
    }

    public static void AddElementTypes(Type type, params Type[] elements) => elementTypes[type] = elements;

    /// <summary>A registered type, or one with this full name in any loaded assembly. The result is kept, also when there is none.</summary>
    public static Type? GetType(string? name)
    {
        if (string.IsNullOrEmpty(name)) return null;
        if (!types.TryGetValue(name, out var type))
            types[name] = type = AppDomain.CurrentDomain.GetAssemblies().Select(a => a.GetType(name)).FirstOrDefault(t => t is not null);
        return type;
    }

    /// <summary>The types of the things in a collection.</summary>
    public static Type[] GetElementTypes(Type type) =>
        elementTypes.TryGetValue(type, out var known) ? known :
        type.IsArray ? [type.GetElementType()!] :
        type.GetGenericArguments();
}

/// <summary>The basic value types are known from the start.</summary>
[Initialisable]
static class DefaultMapping
{
    [Initialise]
    static void Initialize()
    {
        foreach (var type in new[]
        {
            typeof(string), typeof(byte), typeof(sbyte), typeof(int), typeof(uint), typeof(short), typeof(ushort), typeof(long), typeof(ulong),
            typeof(float), typeof(double), typeof(char), typeof(bool), typeof(Type), typeof(Guid), typeof(DateTime), typeof(TimeSpan),
        }) TypeResolver.AddType(type);
    }
}
