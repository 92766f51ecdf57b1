/*
 * Runs marked static methods in two steps. GetContainer builds the class's container, which lets
 * each InitialiseAttribute add a callback under Id; ComputeType then runs these callbacks with a
 * null target, so the methods must be static and take no parameters.
 */
using System.Reflection;
using Vorn.Logging;

namespace Vorn.Meta;

/// <summary>For classes with static <see cref="InitialiseAttribute"/> methods, which are called once, at the start.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class InitialisableAttribute : TypeAttribute
{
    public override void ComputeType(Type type) =>
        MetaService.GetContainer(type).GetHandler(InitialiseAttribute.Id).Compute(null, null);
}

[AttributeUsage(AttributeTargets.Method)]
public sealed class InitialiseAttribute : MemberAttribute
{
    /// <summary>
    /// Only a key in memory, new in each process; it must not be stored.
    /// </summary>
    public static readonly Guid Id = Guid.NewGuid();

    public override void ComputeMember(Container container, MemberInfo member) =>
        container.GetHandler(Id).AddHandle((target, _) =>
        {
            // Logged before the call, so when an initialiser throws, the last line names it.
            // DoNotWrapExceptions passes on its own exception instead of a
            // TargetInvocationException.
            Logger.AddInfo($"Invoke initialiser, name : {member.Name} , declaring type : {member.DeclaringType!.FullName} , target : {target ?? "null"}");
            ((MethodInfo)member).Invoke(target, BindingFlags.DoNotWrapExceptions, null, null, null);
        });
}
