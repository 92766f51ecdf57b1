using System.Reflection;
using Vorn.Logging;
using Vorn.Meta;

namespace Vorn.Data;

public static class MappingUtility
{
    public static void WriteSimple(IDataWriter writer, string name, string data)
    {
        writer.Begin(name, null, false);
        writer.Write(data);
        writer.End(name, false);
    }

    /// <summary>The text of a child; empty when there is no such child.</summary>
    public static string ReadSimple(IDataReader reader, string name) => reader.GetChild(name)?.Read() ?? "";

    /// <summary>The type that is named in the data, or else the expected one.</summary>
    public static Type? GetRealType(IDataReader reader, Type? type)
    {
        if (reader.GetDataType() is { } name)
        {
            var named = TypeResolver.GetType(name);
            if (named is null) Logger.AddError($"Error resolve type : {name} , node : {reader}");
            return named;
        }
        if (type is null) Logger.AddError($"Unknown type , node :  {reader}");
        return type;
    }
}

/// <summary>Marks a method to call on an object that has just been loaded, by <c>MetaService.Compute(loaded, OnLoadedAttribute.Id, data)</c>.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class OnLoadedAttribute : MemberAttribute
{
    public static readonly Guid Id = Guid.NewGuid();

    public override void ComputeMember(Container container, MemberInfo member) =>
        container.GetHandler(Id).AddHandle((target, _) => ((MethodInfo)member).Invoke(target, BindingFlags.DoNotWrapExceptions, null, null, null));
}
