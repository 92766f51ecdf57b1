/*
 * Turns a type that implements IMethodDrawer into a drawn call in the inspector. Initialise
 * registers one conditional drawer for such types; it finds the type's static Instance by
 * reflection and hands the drawing over to it. That drawer then makes the call by invoking the
 * setter with an argument array, as DefaultMethodDrawer does with an empty one.
 */
using System.Reflection;
using Vorn.Meta;

namespace Vorn.Inspector;

/// <summary>Draws a method. The setter calls it with a list of arguments.</summary>
public interface IMethodDrawer
{
    void DrawInspected(string name, Type type, object? value, bool mutable, IInspectedProvider context, IInspectedDrawer drawer, Action<object?>? setter);
}

public abstract class BaseMethodDrawer<T> : IMethodDrawer where T : new()
{
    /// <summary>
    /// Each closed BaseMethodDrawer&lt;T&gt; has its own static field, so each drawer class that
    /// passes itself as T gets one instance.
    /// </summary>
    public static readonly T Instance = new();

    public abstract void DrawInspected(string name, Type type, object? value, bool mutable, IInspectedProvider context, IInspectedDrawer drawer, Action<object?>? setter);
}

/// <summary>A button that calls a method without arguments.</summary>
public sealed class DefaultMethodDrawer : BaseMethodDrawer<DefaultMethodDrawer>
{
    public override void DrawInspected(string name, Type type, object? value, bool mutable, IInspectedProvider context, IInspectedDrawer drawer, Action<object?>? setter)
    {
        if (drawer.ButtonField(name)) setter?.Invoke(Array.Empty<object?>());
    }
}

/// <summary>Lets the drawer that a method names draw it.</summary>
[Initialisable]
public static class MethodInspectedDrawers
{
    [Initialise]
    public static void Initialise() => InspectedDrawerService.AddConditional(static type => TypeUtility.IsAssignableFrom(typeof(IMethodDrawer), type),
        static (name, type, value, mutable, context, drawer, _, _, setter) =>
        {
            // Instance is declared on the generic base class, and reflection returns inherited
            // static fields only with FlattenHierarchy. A type without such a field draws nothing.
            var own = type.GetField("Instance", BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.FlattenHierarchy);
            (own?.GetValue(null) as IMethodDrawer)?.DrawInspected(name, type, value, mutable, context, drawer, setter);
        });
}
