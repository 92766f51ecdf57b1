using System.Reflection;

namespace Vorn.Meta;

/// <summary>Tells at start what must be done with a class: first everybody prepares, then everybody computes, both in the order of full names.</summary>
public class TypeAttribute : Attribute
{
    public virtual void PrepareType(Type type) { }
    public virtual void ComputeType(Type type) { }
}

/// <summary>Registers something with the record of the class that declares the member.</summary>
public abstract class MemberAttribute : Attribute
{
    public abstract void ComputeMember(Container container, MemberInfo member);
}
