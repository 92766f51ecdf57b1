/*
 * Turns types into C# source names, tests assignability and supplies default values. Both naming
 * methods go through Write and differ only in the two functions they pass: one names a single
 * type, the other calls back into the public method for each generic argument. Short names and
 * defaults are kept in static dictionaries, each guarded by a lock on itself; full names are built
 * anew on each call.
 */
namespace Vorn.Meta;

/// <summary>Writes the names of types as in C#, and knows which values can be assigned to which type.</summary>
public static class TypeUtility
{
    static readonly Dictionary<Type, string> keywords = new()
    {
        [typeof(bool)] = "bool", [typeof(byte)] = "byte", [typeof(sbyte)] = "sbyte", [typeof(char)] = "char", [typeof(decimal)] = "decimal",
        [typeof(double)] = "double", [typeof(float)] = "float", [typeof(int)] = "int", [typeof(uint)] = "uint", [typeof(long)] = "long",
        [typeof(ulong)] = "ulong", [typeof(short)] = "short", [typeof(ushort)] = "ushort", [typeof(string)] = "string", [typeof(object)] = "object",
    };
    static readonly Dictionary<Type, string> names = [];

    /// <summary>Compares value types by their values and everything else by reference.</summary>
    public static bool IsEquals(object? a, object? b) => a is ValueType ? a.Equals(b) : ReferenceEquals(a, b);

    /// <summary>
    /// Interfaces must match exactly, without variance: List&lt;string&gt; gives true for
    /// IEnumerable&lt;string&gt; and false for IEnumerable&lt;object&gt;.
    /// </summary>
    public static bool IsAssignableFrom(Type toType, Type fromType) =>
        toType == fromType || fromType.IsSubclassOf(toType) || toType.IsInterface && fromType.GetInterfaces().Contains(toType);

    /// <summary>The name without namespaces: <c>Dictionary&lt;string,List&lt;float&gt;&gt;</c>.</summary>
    public static string GetTypeName(Type type)
    {
        // Generic arguments call GetTypeName again inside this lock. That works because a thread
        // may enter a lock that it already holds.
        lock (names)
        {
            if (!names.TryGetValue(type, out var name)) names[type] = name = Write(type, t => t.Name, GetTypeName);
            return name;
        }
    }

    public static string GetTypeFullName(Type type, bool global) =>
        Write(type, t => (global ? "global::" : "") + t.FullName!.Replace('+', '.'), t => GetTypeFullName(t, global));

    static string Write(Type type, Func<Type, string> nameOf, Func<Type, string> argument)
    {
        if (keywords.TryGetValue(type, out var keyword)) return keyword;
        // A proxy is written under the name of the class it replaces.
        type = ProxyFactory.GetType(type);
        if (!type.IsGenericType) return nameOf(type);
        // The definition is named because the FullName of a closed generic type also contains its
        // arguments with their assemblies.
        var name = nameOf(type.GetGenericTypeDefinition());
        // Dictionary`2 is cut to Dictionary. A type nested in a generic one, like
        // List<T>.Enumerator, is generic but has no backtick in its Name, hence the test for a
        // negative index.
        var arity = name.IndexOf('`');
        return $"{(arity < 0 ? name : name[..arity])}<{string.Join(",", type.GetGenericArguments().Select(argument))}>";
    }
}

public static class TypeDefaultUtility
{
    static readonly Dictionary<Type, object> defaults = [];

    /// <summary>Null, or the zero value of a value type, which is boxed only once.</summary>
    public static object? GetDefault(Type type)
    {
        if (!type.IsValueType) return null;
        lock (defaults)
        {
            // No constructor runs, so a struct that declares one without parameters still comes
            // out as all zeros.
            if (!defaults.TryGetValue(type, out var value))
                defaults[type] = value = System.Runtime.CompilerServices.RuntimeHelpers.GetUninitializedObject(type);
            return value;
        }
    }
}
