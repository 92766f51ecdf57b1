using System.Reflection;
using Vorn.Meta;

namespace Vorn.Inspector;

/// <summary>When a member is shown: while the game runs, or in a tool that edits its data.</summary>
[Flags]
public enum ExecuteMode { None, Runtime, Edit, EditAndRuntime }

/// <summary>What a member needs to draw itself. The setter hears which object was changed.</summary>
public readonly record struct InspectedContext(IInspectedProvider Provider, Action<object?>? Setter);

/// <summary>Asks whether there is anything to see in a mode.</summary>
public interface IHasInspected
{
    void HasInspected(ExecuteMode mode);
}

/// <summary>
/// Shows a field, a property or a method in the developers' inspector. A method becomes a button:
/// <code>[Inspected(Mutable = true)] public bool Pause { get; set; }</code>
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Method)]
public sealed class InspectedAttribute : MemberAttribute
{
    public static readonly Guid DrawEditInspectedId = Guid.NewGuid(), DrawRuntimeInspectedId = Guid.NewGuid(), HasInspectedId = Guid.NewGuid(), HeaderInspectedId = Guid.NewGuid();

    /// <summary>The value may be changed, if it can be written at all.</summary>
    public bool Mutable { get; set; }
    /// <summary>The value also stands beside the name of the object that owns it.</summary>
    public bool Header { get; set; }
    /// <summary>Draws a method in another way than as a button.</summary>
    public Type? Type { get; set; }
    /// <summary>The label, if the member's own name doesn't do.</summary>
    public string? Name { get; set; }
    public ExecuteMode Mode { get; set; } = ExecuteMode.Runtime;

    public override void ComputeMember(Container container, MemberInfo member)
    {
        container.GetHandler(HasInspectedId).AddHandle((_, data) => ((IHasInspected)data!).HasInspected(Mode));
        switch (member)
        {
            case FieldInfo field:
                Show(container, member, field.FieldType, Mutable, field.GetValue, field.SetValue);
                break;
            case PropertyInfo { CanRead: true } property:
                var writes = property.GetSetMethod(true) is not null;
                Show(container, member, property.PropertyType, Mutable && writes, owner => property.GetValue(owner, BindingFlags.DoNotWrapExceptions, null, null, null), writes ? property.SetValue : static (_, _) => { });
                break;
            case MethodInfo method:
                Draw(container, (owner, context) => context.Provider.DrawInspected(Label(member), Type ?? typeof(DefaultMethodDrawer), null, true, owner, member,
                    arguments => method.Invoke(owner, BindingFlags.DoNotWrapExceptions, null, arguments as object?[], null)));
                break;
        }
    }

    void Show(Container container, MemberInfo member, Type type, bool mutable, Func<object?, object?> read, Action<object?, object?> write)
    {
        if (Header)
            container.GetHandler(HeaderInspectedId).AddHandle((owner, data) =>
            {
                if (Try(read, owner, out _)?.ToString() is { Length: > 0 } text) ((IInspectedProvider)data!).SetHeader(text);
            });
        Draw(container, (owner, context) =>
        {
            var value = Try(read, owner, out var failure);
            // One member that can't tell its value must not hide the others.
            if (failure is not null) context.Provider.DrawInspected(Label(member), typeof(string), $"{failure.GetType().Name}: {failure.Message}", false, owner, member, null);
            else
                context.Provider.DrawInspected(Label(member), type, value, mutable, owner, member, changed =>
                {
                    write(owner, changed);
                    context.Setter?.Invoke(owner);
                });
        });
    }

    static object? Try(Func<object?, object?> read, object? owner, out Exception? failure)
    {
        failure = null;
        try { return read(owner); }
        catch (Exception e)
        {
            failure = e;
            return null;
        }
    }

    void Draw(Container container, Action<object?, InspectedContext> draw)
    {
        ComputeHandle handle = (owner, data) => draw(owner, (InspectedContext)data!);
        if (Mode.HasFlag(ExecuteMode.Runtime)) container.GetHandler(DrawRuntimeInspectedId).AddHandle(handle);
        if (Mode.HasFlag(ExecuteMode.Edit)) container.GetHandler(DrawEditInspectedId).AddHandle(handle);
    }

    /// <summary>"_speed" reads "Speed".</summary>
    string Label(MemberInfo member)
    {
        if (!string.IsNullOrEmpty(Name)) return Name;
        var name = member.Name.StartsWith('_') ? member.Name[1..] : member.Name;
        return name.Length < 2 ? name.ToUpperInvariant() : char.ToUpperInvariant(name[0]) + name[1..];
    }
}

// ---- how a member is drawn; put them beside [Inspected] ----

/// <summary>A number between two others.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SliderAttribute : Attribute
{
    public float Min { get; set; }
    public float Max { get; set; } = 1;
}

/// <summary>A text of several lines.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class MultiAttribute : Attribute;

/// <summary>The choices are sorted by name.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SortedAttribute : Attribute;

/// <summary>Several choices may be on at once.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class MaskAttribute : Attribute;

/// <summary>The member is folded out from the start.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ForceExpandAttribute : Attribute;
