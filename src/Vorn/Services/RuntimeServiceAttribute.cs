using Vorn.Meta;

namespace Vorn.Services;

/// <summary>
/// All that a service without a scene object needs: a class with this attribute and a parameterless constructor is created at start
/// and found under its own class and the given types. <see cref="IInitialisable"/> ones are initialised a frame later, in the same order.
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class RuntimeServiceAttribute(params Type[] types) : TypeAttribute
{
    static readonly ServiceList list = new();

    /// <summary>Lower ones are created and initialised first, and shut down last; who names none comes after all others, by full name.</summary>
    public int Order { get; set; } = int.MaxValue;

    public override void ComputeType(Type type) => list.Declare(type, types, Order);

    public static void CreateServices() => list.Create();
    public static void DestroyServices() => list.Destroy();
    public static IReadOnlyList<object> GetServices() => list.Instances;
}

/// <summary>The same for a host of editing tools; the running game never creates these.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class EditorServiceAttribute(params Type[] types) : TypeAttribute
{
    static readonly ServiceList list = new();

    public int Order { get; set; } = int.MaxValue;

    public override void ComputeType(Type type) => list.Declare(type, types, Order);

    public static void CreateServices() => list.Create();
    public static void DestroyServices() => list.Destroy();
    public static IReadOnlyList<object> GetServices() => list.Instances;
}
