using System.Reflection;
using Vorn.Meta;

namespace Vorn.Inspector;

/// <summary>Knows what is folded out.</summary>
public interface IExpandedProvider
{
    bool GetExpanded(string name);
    void SetExpanded(string name, bool value);
    /// <summary>The names of everything that is folded out around the present row.</summary>
    string DeepName { get; set; }
}

/// <summary>Draws members, and carries from one row to the next what the drawers tell each other.</summary>
public interface IInspectedProvider : IExpandedProvider
{
    /// <summary>What stands in the header of the present object.</summary>
    string ElementName { get; set; }
    void DrawInspected(string name, Type type, object? value, bool mutable, object? target, MemberInfo? member, Action<object?>? setter);
    Guid DrawId { get; }
    Guid NameId { get; }
    void SetHeader(string name);
    /// <summary>The place of the next value in its list, or -1.</summary>
    int ContextIndex { get; set; }
    Action? ContextItemMenu { get; set; }
    object? ContextObject { get; set; }
}

/// <summary>
/// Draws an object as a tree of rows, one for each member with <see cref="InspectedAttribute"/>, anew in each frame:
/// <code>new InspectedProvider(RuntimeInspectedDrawer.Instance).Draw(service, null);</code>
/// </summary>
public sealed class InspectedProvider(IInspectedDrawer drawer) : IInspectedProvider
{
    /// <summary>For the whole run, and for all providers: who looks at one friend and then at the other sees the same rows.</summary>
    static readonly HashSet<string> expanded = [];

    public string DeepName { get; set; } = "";
    public string ElementName { get; set; } = "";
    public object? ContextObject { get; set; }
    public int ContextIndex { get; set; }
    public Action? ContextItemMenu { get; set; }
    public bool ForceExpand { get; set; }
    /// <summary>False in a tool that edits data while no game runs.</summary>
    public bool Running { get; set; } = true;

    public Guid DrawId => Running ? InspectedAttribute.DrawRuntimeInspectedId : InspectedAttribute.DrawEditInspectedId;
    public Guid NameId => InspectedAttribute.HeaderInspectedId;

    /// <param name="setter">Hears the object when something in it was changed.</param>
    public void Draw(object target, Action<object?>? setter)
    {
        (drawer.IndentLevel, DeepName) = (0, "");
        MetaService.Compute(target, DrawId, new InspectedContext(this, setter));
    }

    public void DrawInspected(string name, Type type, object? value, bool mutable, object? target, MemberInfo? member, Action<object?>? setter)
    {
        if (value is not null) type = Nullable.GetUnderlyingType(type) ?? type;
        var draw = InspectedDrawerService.GetDrawer(type)
            ?? (type.IsGenericType ? InspectedDrawerService.GetDrawer(type.GetGenericTypeDefinition()) : null)
            ?? InspectedDrawerService.GetDrawer(typeof(object));
        drawer.Enabled = mutable;
        draw?.Invoke(name, type, value, mutable, this, drawer, target, member, setter);
        drawer.Enabled = true;
    }

    public void SetHeader(string name) => ElementName = ElementName.Length == 0 ? name : $"{ElementName} | {name}";

    public bool GetExpanded(string name) => ForceExpand || expanded.Contains(name);

    public void SetExpanded(string name, bool value)
    {
        if (value) expanded.Add(name);
        else expanded.Remove(name);
    }
}
