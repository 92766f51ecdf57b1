using System.Reflection;

namespace Engine.Core;

/// <summary>The hooks a component class really has; an empty one costs nothing.</summary>
[Flags]
enum Hook { None = 0, Start = 1, Step = 2, Frame = 4, LateFrame = 8 }

/// <summary>Every call from the engine into the game goes through here: a failing one is logged with its object's path and the frame goes on.</summary>
static class Calls
{
    static readonly Dictionary<Type, (Hook Hooks, int Order)> Types = [];

    /// <summary>Whose code is running; what it creates without a parent belongs to its scene.</summary>
    public static Component? Owner;

    public static (Hook Hooks, int Order) Of(Type type)
    {
        if (Types.TryGetValue(type, out var known)) return known;
        var hooks = Hook.None;
        foreach (var (name, hook) in new[] { ("OnStart", Hook.Start), ("OnStep", Hook.Step), ("OnFrame", Hook.Frame), ("OnLateFrame", Hook.LateFrame) })
            if (type.GetMethod(name, BindingFlags.Instance | BindingFlags.Public, [])!.DeclaringType != typeof(Component)) hooks |= hook;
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
