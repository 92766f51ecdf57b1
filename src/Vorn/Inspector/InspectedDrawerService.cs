using System.Reflection;
using Vorn.Logging;

namespace Vorn.Inspector;

/// <summary>Draws one value. It calls the setter with a new one, but only if the value is mutable.</summary>
public delegate void DrawerHandle(string name, Type type, object? value, bool mutable, IInspectedProvider context, IInspectedDrawer drawer, object? target, MemberInfo? member, Action<object?>? setter);

/// <summary>Knows how each type of value is drawn.</summary>
public static class InspectedDrawerService
{
    static readonly Dictionary<Type, DrawerHandle> drawers = [];
    static readonly List<(Func<Type, bool> Fits, DrawerHandle Draw)> conditionalDrawer = [];
    static readonly Dictionary<Type, Type> elementTypes = [];

    /// <summary>What was copied last.</summary>
    public static object? CopyPasteObject { get; set; }

    public static void Add<T>(DrawerHandle drawer) => Add(typeof(T), drawer);

    /// <param name="type">Exactly this type, or all that are made of an open generic one.</param>
    public static void Add(Type type, DrawerHandle drawer)
    {
        if (!drawers.TryAdd(type, drawer)) Logger.AddError($"Drawer type already exist : {type.Name}");
    }

    /// <summary>For many types at once. The first one that fits is taken.</summary>
    public static void AddConditional(Func<Type, bool> predicate, DrawerHandle drawer) => conditionalDrawer.Add((predicate, drawer));

    public static DrawerHandle? GetDrawer(Type type) => drawers.GetValueOrDefault(type) ?? conditionalDrawer.Find(pair => pair.Fits(type)).Draw;

    public static void AddElementType(Type container, Type element) => elementTypes.Add(container, element);

    public static Type GetElementType(Type type)
    {
        if (elementTypes.TryGetValue(type, out var known)) return known;
        if (type.IsArray) return type.GetElementType()!;
        return type.GetGenericArguments() switch
        {
            [var only] => only,
            [var key, var value] when type.GetGenericTypeDefinition() is var open && (open == typeof(Dictionary<,>) || open == typeof(IDictionary<,>)) => typeof(KeyValuePair<,>).MakeGenericType(key, value),
            _ => typeof(object)
        };
    }
}

/// <summary>A row with rows below it.</summary>
public static class InspectedDrawerUtility
{
    public readonly record struct Foldout(bool ExpandInternal, bool Expand, int IndentLevel, string Name);

    /// <summary>Draw the children only when the result says <see cref="Foldout.Expand"/>, and end with <see cref="EndComplex"/> in any case.</summary>
    public static Foldout BeginComplex(string name, string displayName, IExpandedProvider context, IInspectedDrawer drawer, Action? contextMenu)
    {
        var key = context.DeepName + name;
        var before = context.GetExpanded(key);
        var fold = new Foldout(before, drawer.Foldout(displayName, before, contextMenu), drawer.IndentLevel, context.DeepName);
        if (fold.Expand) (drawer.IndentLevel, context.DeepName) = (fold.IndentLevel + 1, key);
        return fold;
    }

    public static void EndComplex(Foldout fold, string name, IExpandedProvider context, IInspectedDrawer drawer)
    {
        if (fold.Expand) (drawer.IndentLevel, context.DeepName) = (fold.IndentLevel, fold.Name);
        if (fold.Expand != fold.ExpandInternal) context.SetExpanded(context.DeepName + name, fold.Expand);
    }
}
