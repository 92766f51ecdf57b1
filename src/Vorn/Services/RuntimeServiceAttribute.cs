using Vorn.Meta;

namespace Vorn.Services;

/// <summary>
/// Makes a class a service without a scene object. The class needs a constructor without parameters. It is created at the start and found
/// by its own class and the given types. If it is <see cref="IInitialisable"/>, it is initialised a frame later, in the same order.
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class RuntimeServiceAttribute(params Type[] types) : TypeAttribute
{
    static readonly ServiceList list = new();

    /// <summary>
    /// Services with lower numbers are created and initialised first, and shut down last. Those without a number come after all others, sorted by full name.
    /// </summary>
    public int Order { get; set; } = int.MaxValue;

    public override void ComputeType(Type type) => list.Declare(type, types, Order);

    public static void CreateServices() => list.Create();
    public static void DestroyServices() => list.Destroy();
    public static IReadOnlyList<object> GetServices() => list.Instances;
}

/// <summary>The same for services of editing tools. The running game never creates them.</summary>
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
