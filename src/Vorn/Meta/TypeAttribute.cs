using System.Reflection;

namespace Vorn.Meta;

/// <summary>
/// The base of attributes that do something with a class at the start. First all of them prepare, then
/// all compute, sorted by the full names of the classes.
/// </summary>
public class TypeAttribute : Attribute
{
    public virtual void PrepareType(Type type) { }
    public virtual void ComputeType(Type type) { }
}

/// <summary>The base of attributes on members. They register something for the class that declares the member.</summary>
public abstract class MemberAttribute : Attribute
{
    public abstract void ComputeMember(Container container, MemberInfo member);
}
