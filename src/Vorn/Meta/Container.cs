using System.Reflection;

namespace Vorn.Meta;

public delegate void ComputeHandle(object? target, object? data);

/// <summary>The callbacks that the members of one class have registered under one id.</summary>
public sealed class Handler
{
    readonly List<ComputeHandle> handlers = [];

    public int Count => handlers.Count;
    public void AddHandle(ComputeHandle handle) => handlers.Add(handle);

    public void Compute(object? target, object? data)
    {
        foreach (var handle in handlers) handle(target, data);
    }
}

/// <summary>What the framework knows about one class: the callbacks of its marked members, those of its base classes first.</summary>
public sealed class Container
{
    const BindingFlags Own = BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    readonly Type type;
    readonly Dictionary<Guid, Handler> handlers = [];

    public Container(Type type)
    {
        this.type = type;
        var line = new Stack<Type>();
        for (var t = type; t is not null && t != typeof(object) && !t.IsInterface; t = t.BaseType) line.Push(t);
        foreach (var t in line)
            foreach (var member in t.GetMembers(Own))
                foreach (var attribute in member.GetCustomAttributes<MemberAttribute>(false))
                    attribute.ComputeMember(this, member);
    }

    /// <summary>The handler for this id; an empty one is created when there is none.</summary>
    public Handler GetHandler(Guid id)
    {
        lock (handlers)
        {
            if (!handlers.TryGetValue(id, out var handler)) handlers[id] = handler = new();
            return handler;
        }
    }

    public override string ToString() => type.ToString();
}
