using Vorn.Meta;

namespace Vorn.Data;

/// <summary>From the short name of a type, as data carry it, back to the type.</summary>
public static class TypeResolver
{
    static readonly Dictionary<string, Type?> types = [];
    static readonly Dictionary<Type, Type[]> elementTypes = [];

    public static void AddType(Type type)
    {
        // A name that was only asked for in vain is still free.
        if (types.GetValueOrDefault(type.Name) is not null) throw new InvalidOperationException($"Type {type.Name} already exist");
        types[type.Name] = type;
    }

    public static void AddElementTypes(Type type, params Type[] elements) => elementTypes[type] = elements;

    /// <summary>Registered, or of that full name in any loaded assembly; the answer is remembered, also when there is none.</summary>
    public static Type? GetType(string name)
    {
        if (!types.TryGetValue(name, out var type))
            types[name] = type = AppDomain.CurrentDomain.GetAssemblies().Select(a => a.GetType(name)).FirstOrDefault(t => t is not null);
        return type;
    }

    /// <summary>What a collection holds.</summary>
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
