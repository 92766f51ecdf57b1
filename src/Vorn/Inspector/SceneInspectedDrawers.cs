/*
 * Registers at the start how engine values, scenes, living things and gradient stops are drawn.
 * For a value type it pairs the drawer's field method with, in some cases, a test that tells an
 * edit from rounding noise; these tests share the threshold Least. Living things and gradient
 * stops have drawers of their own, which call the setter themselves and only when the value is
 * mutable and has changed.
 */
using Engine.Maths;
using Engine.Motions;
using Vorn.Meta;

namespace Vorn.Inspector;

/// <summary>How the engine's own values are drawn.</summary>
[Initialisable]
public static class SceneInspectedDrawers
{
    /// <summary>
    /// About 1e-10, the square of 1e-5, because it is compared with squared lengths. A vector that
    /// moved by 0.001 gives 1e-6 and counts as changed; one that moved by 0.000001 gives 1e-12 and
    /// doesn't.
    /// </summary>
    const float Least = 0.00001f * 0.00001f;

    [Initialise]
    public static void Initialise()
    {
        CommonInspectedDrawers.Value<Bounds>(static (drawer, name, value, _) => drawer.BoundsField(name, value), static (a, b) => Differ(a.Center, b.Center) || Differ(a.Size / 2, b.Size / 2));
        CommonInspectedDrawers.Value<Vector2>(static (drawer, name, value, _) => drawer.Vector2Field(name, value), static (a, b) => (a - b).LengthSquared() >= Least);
        CommonInspectedDrawers.Value<Vector3>(static (drawer, name, value, _) => drawer.Vector3Field(name, value), Differ);
        CommonInspectedDrawers.Value<Vector4>(static (drawer, name, value, _) => drawer.Vector4Field(name, value), static (a, b) => (a - b).LengthSquared() >= Least);
        // Edited as angles. The rotation is rebuilt only when these differ; otherwise the old
        // quaternion is returned, so converting there and back can't alter it.
        CommonInspectedDrawers.Value<Quaternion>(static (drawer, name, value, _) => drawer.Vector3Field(name, Turns.AnglesOf(value)) is var angles && Differ(angles, Turns.AnglesOf(value)) ? Turns.Of(angles) : value);
        CommonInspectedDrawers.Value<Color>(static (drawer, name, value, _) => drawer.ColorField(name, value), static (a, b) => (a.Vector - b.Vector).LengthSquared() >= Least);
        CommonInspectedDrawers.Value<Rect>(static (drawer, name, value, _) => drawer.RectField(name, value));
        CommonInspectedDrawers.Value<Curve?>(static (drawer, name, value, _) => drawer.CurveField(name, value));
        InspectedDrawerService.Add<(float At, Color Color)>(DrawStop);
        CommonInspectedDrawers.ReadOnly<Scene>(static scene => scene.Name);
        // Things of the scene are shown by name. Who wants to look into one finds it among the services.
        InspectedDrawerService.AddConditional(static type => TypeUtility.IsAssignableFrom(typeof(Living), type), static (name, type, value, mutable, _, drawer, _, _, setter) =>
        {
            var next = drawer.ObjectField(name, value, type);
            // Compared by reference: choosing another object counts as a change, even if the two
            // would be equal.
            if (mutable && !ReferenceEquals(next, value)) setter?.Invoke(next);
        });
    }

    static bool Differ(Vector3 a, Vector3 b) => (a - b).LengthSquared() >= Least;

    /// <summary>A colour of a gradient, and where it is reached.</summary>
    static void DrawStop(string name, Type type, object? value, bool mutable, IInspectedProvider context, IInspectedDrawer drawer, object? target, System.Reflection.MemberInfo? member, Action<object?>? setter)
    {
        var stop = ((float At, Color Color))value!;
        // Must be matched by EndComplex below, also when the stop is folded and its fields are
        // skipped.
        var fold = InspectedDrawerUtility.BeginComplex(name, name, context, drawer, null);
        if (fold.Expand)
        {
            // Tuple elements are evaluated from left to right, so this order puts the colour's row
            // above the time's. The setter gets them in the stop's own order, as a whole new
            // tuple, because the unboxed one is a copy.
            var next = (Color: drawer.ColorField("Color", stop.Color), At: drawer.FloatField("Time", stop.At));
            if (mutable && (next.At, next.Color) != stop) setter?.Invoke((next.At, next.Color));
        }
        InspectedDrawerUtility.EndComplex(fold, name, context, drawer);
    }
}
