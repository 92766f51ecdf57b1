using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine.Core;

/// <summary>For a public field or property that isn't a setting but belongs to the one running thing: clones don't get it.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class NotClonedAttribute : Attribute;

/// <summary>Copies a live object. First all objects and components are created, then their public values are copied, then they wake.</summary>
static class Cloning
{
    sealed record Member(Type Type, Func<object, object?> Get, Action<object, object?>? Set);

    static readonly Dictionary<Type, Member[]> Known = [];

    public static SceneObject Copy(SceneObject original, SceneObject? parent, Func<Component, bool>? which) => Lives.Build(() =>
    {
        var twins = new Dictionary<object, object>(ReferenceEqualityComparer.Instance);
        var copy = Twin(original, parent, which, twins);
        foreach (var (old, twin) in twins.ToArray())
        {
            if (old is not Component) continue;
            foreach (var member in Of(old.GetType()))
            {
                try { Carry(member, old, twin, twins); }
                catch (Exception e) { Calls.Failed(old, e.InnerException ?? e); }
            }
            if (twin is ICloneOf own) own.TakeFrom(old, thing => twins.GetValueOrDefault(thing, thing));
        }
        return copy;
    });

    static SceneObject Twin(SceneObject old, SceneObject? parent, Func<Component, bool>? which, Dictionary<object, object> twins)
    {
        var twin = new SceneObject(old.Name, parent) { Tag = old.Tag, Layer = old.Layer, Active = old.Active };
        twins[old] = twin;
        foreach (var part in old.All<Component>()) if (which?.Invoke(part) ?? true) twins[part] = twin.Add(part.GetType());
        (twin.LocalPosition, twin.LocalTurn, twin.LocalScale) = (old.LocalPosition, old.LocalTurn, old.LocalScale);
        foreach (var child in old.Children) if (!child.Gone) Twin(child, twin, which, twins);
        return twin;
    }

    static void Carry(Member member, object old, object twin, Dictionary<object, object> twins)
    {
        var value = member.Get(old);
        // A component with a copying method of its own is copied in its own turn; here only the reference to it is needed.
        if (value is ICloneOf and not Component)
        {
            if (member.Get(twin) is ICloneOf own) own.TakeFrom(value, thing => twins.GetValueOrDefault(thing, thing));
        }
        else member.Set?.Invoke(twin, InCopy(value, twins));
    }

    /// <summary>The same value, or its copy when it belongs to what is being cloned. A list of such things becomes a new list.</summary>
    static object? InCopy(object? value, Dictionary<object, object> twins)
    {
        if (value is null or string or ValueType) return value;
        if (twins.TryGetValue(value, out var twin)) return twin;
        if (value is Array { Rank: 1 } array)
        {
            var copy = Array.CreateInstance(array.GetType().GetElementType()!, array.Length);
            for (var i = 0; i < array.Length; i++) copy.SetValue(InCopy(array.GetValue(i), twins), i);
            return copy;
        }
        if (value is not IList { IsFixedSize: false } list || !value.GetType().IsGenericType || value.GetType().GetGenericTypeDefinition() != typeof(List<>)) return value;
        var rows = (IList)Activator.CreateInstance(value.GetType())!;
        foreach (var item in list) rows.Add(InCopy(item, twins));
        return rows;
    }

    /// <summary>The same callback for the clone: where it used things of the original, it uses their copies.</summary>
    public static T Along<T>(T call, Func<object, object> inCopy) where T : Delegate =>
        call.Target is { } target && Follow(target, inCopy) is var own && !ReferenceEquals(own, target) ? (T)Delegate.CreateDelegate(typeof(T), own, call.Method) : call;

    static object Follow(object target, Func<object, object> inCopy)
    {
        if (target is Living || !target.GetType().IsDefined(typeof(CompilerGeneratedAttribute))) return inCopy(target);
        var held = RuntimeHelpers.GetUninitializedObject(target.GetType());
        foreach (var field in target.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
            field.SetValue(held, field.GetValue(target) is { } value ? Follow(value, inCopy) : null);
        return held;
    }

    static Member[] Of(Type type)
    {
        if (Known.TryGetValue(type, out var known)) return known;
        const BindingFlags all = BindingFlags.Instance | BindingFlags.Public;
        var members = new List<Member>();
        foreach (var field in type.GetFields(all))
            if (field.GetCustomAttribute<NotClonedAttribute>() is null)
                members.Add(new(field.FieldType, field.GetValue, field.IsInitOnly ? null : field.SetValue));
        foreach (var property in type.GetProperties(all))
        {
            if (!property.CanRead || property.GetIndexParameters().Length > 0 || property.DeclaringType == typeof(Living)) continue;
            if (property.Name == nameof(Component.Object) || property.GetCustomAttribute<NotClonedAttribute>() is not null) continue;
            var canSet = property.SetMethod is { IsPublic: true };
            if (canSet || typeof(ICloneOf).IsAssignableFrom(property.PropertyType))
                members.Add(new(property.PropertyType, property.GetValue, canSet ? property.SetValue : null));
        }
        return Known[type] = [.. members];
    }
}
