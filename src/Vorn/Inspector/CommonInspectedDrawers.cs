using System.Collections;
using System.Globalization;
using System.Reflection;
using Vorn.Logging;
using Vorn.Meta;

namespace Vorn.Inspector;

/// <summary>How the language's own values, lists and all other objects are drawn.</summary>
[Initialisable]
public static class CommonInspectedDrawers
{
    [Initialise]
    public static void Initialise()
    {
        ReadOnly<Type>(static type => TypeUtility.GetTypeFullName(type, false));
        Value<int>(static (drawer, name, value, _) => drawer.IntField(name, value));
        ReadOnly<uint>(static value => value.ToString(CultureInfo.InvariantCulture));
        Value<long>(static (drawer, name, value, _) => drawer.LongField(name, value));
        ReadOnly<ulong>(static value => value.ToString(CultureInfo.InvariantCulture));
        Value<float>(static (drawer, name, value, member) => member?.GetCustomAttribute<SliderAttribute>() is { } slider
            ? drawer.SliderField(name, value, slider.Min, slider.Max) : drawer.FloatField(name, value));
        Value<double>(static (drawer, name, value, _) => drawer.DoubleField(name, value));
        Value<bool>(static (drawer, name, value, _) => drawer.BoolField(name, value));
        Value<string?>(static (drawer, name, value, member) => Has<MultiAttribute>(member) ? drawer.MultiTextField(name, value) : drawer.TextField(name, value));
        ReadOnly<Guid>(static value => value.ToString());
        ReadOnly<DateTime>(static value => value.ToString(CultureInfo.InvariantCulture));
        Value<TimeSpan>(static (drawer, name, value, _) => drawer.DoubleField(name, value.TotalSeconds) is var seconds && seconds != value.TotalSeconds ? TimeSpan.FromSeconds(seconds) : value);
        InspectedDrawerService.Add(typeof(KeyValuePair<,>), DrawPair);
        InspectedDrawerService.AddConditional(static type => type.IsEnum, DrawEnum);
        InspectedDrawerService.AddConditional(static type => TypeUtility.IsAssignableFrom(typeof(IList), type), DrawList);
        InspectedDrawerService.AddConditional(static type => TypeUtility.IsAssignableFrom(typeof(IEnumerable), type), DrawEnumerable);
        InspectedDrawerService.Add<object>(DrawObject);
    }

    static bool Has<T>(MemberInfo? member) where T : Attribute => member?.IsDefined(typeof(T), true) == true;

    /// <summary>Anything that can be typed into its row.</summary>
    /// <param name="changed">Whether the value that came back is another one; without it they are compared as usual.</param>
    internal static void Value<T>(Func<IInspectedDrawer, string, T, MemberInfo?, T> field, Func<T, T, bool>? changed = null) =>
        InspectedDrawerService.Add(typeof(T), (name, _, value, mutable, _, drawer, _, member, setter) =>
        {
            var now = (T)value!;
            var next = field(drawer, name, now, member);
            if (mutable && (changed?.Invoke(now, next) ?? !EqualityComparer<T>.Default.Equals(now, next))) setter?.Invoke(next);
        });

    internal static void ReadOnly<T>(Func<T, string> text) => InspectedDrawerService.Add(typeof(T), (name, _, value, _, _, drawer, _, _, _) => drawer.TextField(name, value is T known ? text(known) : null));

    static void DrawEnum(string name, Type type, object? value, bool mutable, IInspectedProvider context, IInspectedDrawer drawer, object? target, MemberInfo? member, Action<object?>? setter)
    {
        var now = (Enum)value!;
        var next = Has<MaskAttribute>(member) ? drawer.EnumMaskPopup(name, now, context) : Has<SortedAttribute>(member) ? drawer.EnumSortedPopup(name, now, context) : drawer.EnumPopup(name, now, context);
        if (mutable && !next.Equals(now)) setter?.Invoke(next);
    }

    /// <summary>A pair can't be changed, but what hangs on it can.</summary>
    static void DrawPair(string name, Type type, object? value, bool mutable, IInspectedProvider context, IInspectedDrawer drawer, object? target, MemberInfo? member, Action<object?>? setter)
    {
        var (key, held) = (type.GetProperty("Key")!.GetValue(value), type.GetProperty("Value")!.GetValue(value));
        var fold = InspectedDrawerUtility.BeginComplex(name, $"{name} ({key})", context, drawer, null);
        if (fold.Expand)
        {
            var types = type.GetGenericArguments();
            context.DrawInspected("Key", types[0], key, mutable, target, member, _ => setter?.Invoke(value));
            context.DrawInspected("Value", types[1], held, mutable, target, member, _ => setter?.Invoke(value));
        }
        InspectedDrawerUtility.EndComplex(fold, name, context, drawer);
    }

    static void DrawList(string name, Type type, object? value, bool mutable, IInspectedProvider context, IInspectedDrawer drawer, object? target, MemberInfo? member, Action<object?>? setter)
    {
        var (list, index, above) = ((IList?)value, context.ContextIndex, context.ContextObject);
        (context.ContextIndex, context.ContextItemMenu) = (-1, null);
        Action? menu = mutable ? () => InspectedMenus.ShowListMenu(list, index, above, type, target, member, drawer, setter) : null;
        var fold = InspectedDrawerUtility.BeginComplex(name, $"{name} [{(list is null ? "null" : list.Count)}]", context, drawer, menu);
        if (fold.Expand && list is not null)
        {
            var element = InspectedDrawerService.GetElementType(type);
            for (var i = 0; i < list.Count; i++)
            {
                var at = i;
                DrawElement(i, element, list[i], mutable, context, drawer, target, member, changed =>
                {
                    if (at < list.Count) list[at] = changed;
                    setter?.Invoke(list);
                });
            }
        }
        InspectedDrawerUtility.EndComplex(fold, name, context, drawer);
    }

    static void DrawEnumerable(string name, Type type, object? value, bool mutable, IInspectedProvider context, IInspectedDrawer drawer, object? target, MemberInfo? member, Action<object?>? setter)
    {
        (context.ContextIndex, context.ContextItemMenu, context.ContextObject) = (-1, null, null);
        var many = (value as IEnumerable)?.Cast<object?>();
        var fold = InspectedDrawerUtility.BeginComplex(name, $"{name} [{(value as ICollection)?.Count ?? many?.Count()}{(many is null ? "null" : "")}]", context, drawer, null);
        if (fold.Expand && many is not null)
        {
            var (element, i) = (InspectedDrawerService.GetElementType(type), 0);
            // A copy, because a button among the elements may change them all.
            foreach (var one in many.ToArray()) DrawElement(i++, element, one, mutable, context, drawer, target, member, _ => setter?.Invoke(value));
        }
        InspectedDrawerUtility.EndComplex(fold, name, context, drawer);
    }

    static void DrawElement(int i, Type type, object? value, bool mutable, IInspectedProvider context, IInspectedDrawer drawer, object? target, MemberInfo? member, Action<object?> setter)
    {
        var level = drawer.BeginBox();
        context.ContextIndex = i;
        context.DrawInspected($"Element {i}", type, value, mutable, target, member, setter);
        drawer.EndBox(level);
    }

    static void DrawObject(string name, Type type, object? value, bool mutable, IInspectedProvider context, IInspectedDrawer drawer, object? target, MemberInfo? member, Action<object?>? setter)
    {
        var gone = value is Living && value.Alive() is null;
        context.ElementName = gone ? "destroyed" : value is null ? "null" : "";
        if (value is not null && !gone) MetaService.Compute(value, context.NameId, context);

        var (index, above, menu) = (context.ContextIndex, context.ContextObject, context.ContextItemMenu);
        (context.ContextIndex, context.ContextItemMenu) = (-1, null);
        if (!mutable) menu = null;
        else menu ??= () => InspectedMenus.ShowObjectMenu(value, index, above, type, target, member, drawer, setter);

        var kind = value is null ? "" : TypeNameService.GetTypeName(value.GetType(), false);
        var header = context.ElementName.Length == 0 ? kind : kind.Length == 0 ? context.ElementName : $"{kind} : {context.ElementName}";
        var fold = InspectedDrawerUtility.BeginComplex(name, $"{name} ({header})", context, drawer, menu);
        if (fold.Expand && value is not null && !gone) MetaService.Compute(value, context.DrawId, new InspectedContext(context, _ => setter?.Invoke(value)));
        InspectedDrawerUtility.EndComplex(fold, name, context, drawer);
    }

    /// <summary>The present value of a field or a property.</summary>
    public static object? GetValue(MemberInfo? member, object? target)
    {
        if (member is FieldInfo field) return field.GetValue(target);
        if (member is PropertyInfo { CanRead: true } property) return property.GetValue(target);
        Logger.AddError($"Error get value from : {member?.GetType().Name} : {target ?? "null"}");
        return null;
    }
}
