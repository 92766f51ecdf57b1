using System.Reflection;
using Engine.Bodies;

namespace Engine.Core;

/// <summary>The hooks that a component class has overridden. Hooks that it doesn't override cost nothing.</summary>
[Flags]
enum Hook { None = 0, Start = 1, Step = 2, Frame = 4, LateFrame = 8, Contact = 16, Trigger = 32 }

/// <summary>
/// Every call from the engine into the game goes through here. When one fails, the error is logged with the object's path and the frame goes on.
/// </summary>
static class Calls
{
    static readonly Dictionary<Type, (Hook Hooks, int Order)> Types = [];

    /// <summary>The component whose code is running. Objects that it creates without a parent belong to its scene.</summary>
    public static Component? Owner;

    public static (Hook Hooks, int Order) Of(Type type)
    {
        if (Types.TryGetValue(type, out var known)) return known;
        var hooks = Hook.None;
        Type[] none = [], contact = [typeof(Contact)], collider = [typeof(Collider)];
        foreach (var (name, takes, hook) in new[]
        {
            ("OnStart", none, Hook.Start), ("OnStep", none, Hook.Step), ("OnFrame", none, Hook.Frame), ("OnLateFrame", none, Hook.LateFrame),
            ("OnContactStart", contact, Hook.Contact), ("OnContactEnd", contact, Hook.Contact),
            ("OnTriggerStart", collider, Hook.Trigger), ("OnTriggerEnd", collider, Hook.Trigger)
        })
            if (type.GetMethod(name, BindingFlags.Instance | BindingFlags.Public, takes)!.DeclaringType != typeof(Component)) hooks |= hook;
        return Types[type] = (hooks, type.GetCustomAttribute<OrderAttribute>(true)?.Place ?? 0);
    }

    public static void Guard(Component owner, Action<Component> call)
    {
        var before = Owner;
        Owner = owner;
        try { call(owner); }
        catch (Exception e) { Failed(owner, e); }
        finally { Owner = before; }
    }

    public static void Guard<T>(Component owner, in T told, Action<Component, T> call)
    {
        var before = Owner;
        Owner = owner;
        try { call(owner, told); }
        catch (Exception e) { Failed(owner, e); }
        finally { Owner = before; }
    }

    public static void Guard(Component? owner, Action call)
    {
        var before = Owner;
        Owner = owner;
        try { call(); }
        catch (Exception e) { Failed(owner, e); }
        finally { Owner = before; }
    }

    public static void Failed(object? target, Exception e) => Log.Failure(target switch
    {
        Component c => $"{c.Object?.Path} ({c.GetType().Name})",
        SceneObject o => o.Path,
        null => "A callback",
        _ => target.GetType().Name
    }, e);
}
