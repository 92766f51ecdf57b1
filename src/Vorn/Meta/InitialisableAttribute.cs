using System.Reflection;
using Vorn.Logging;

namespace Vorn.Meta;

/// <summary>The class has static <see cref="InitialiseAttribute"/> methods that run once, during the scan.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class InitialisableAttribute : TypeAttribute
{
    public override void ComputeType(Type type) =>
        MetaService.GetContainer(type).GetHandler(InitialiseAttribute.Id).Compute(null, null);
}

[AttributeUsage(AttributeTargets.Method)]
public sealed class InitialiseAttribute : MemberAttribute
{
    public static readonly Guid Id = Guid.NewGuid();

    public override void ComputeMember(Container container, MemberInfo member) =>
        container.GetHandler(Id).AddHandle((target, _) =>
        {
            Logger.AddInfo($"Invoke initialiser, name : {member.Name} , declaring type : {member.DeclaringType!.FullName} , target : {target ?? "null"}");
            ((MethodInfo)member).Invoke(target, BindingFlags.DoNotWrapExceptions, null, null, null);
        });
}
