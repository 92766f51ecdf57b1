/*
 * Draws inspector rows with ImGui: a field method takes the present value and returns the one to
 * keep, so a caller finds an edit by comparing the two. Labelled places the label and control, and
 * Known gives the control its id and disables it while Enabled is false. Foldout stores its id in
 * above, from which rows one level deeper derive theirs. The same instance is also the context
 * menu: CreateMenu empties the shared list, AddItem and AddSeparator fill it, Show opens it, and
 * DrawContextMenu draws it.
 */
using System.Globalization;
using Engine.Maths;
using Engine.Motions;
using ImGuiNET;

namespace Vorn.Inspector;

/// <summary>
/// Draws the inspector in a developers' panel. Numbers, texts, switches and choices can be changed there; vectors, colours and the like can be read.
/// </summary>
public sealed class RuntimeInspectedDrawer : IInspectedDrawer, IContextMenu
{
    sealed record ContextMenuItem(string Name, bool Separator, Action? Action);

    const int indentSize = 16, labelWidth = 300;

    public static RuntimeInspectedDrawer Instance { get; } = new();

    readonly List<ContextMenuItem> menuItems = [];
    /// <summary>For each level the name of the row above. A panel knows its rows by names, and "Element 0" stands in many lists.</summary>
    readonly List<int> above = [0];

    public int IndentLevel { get; set; }
    public float IndentSize => indentSize;
    public bool Enabled { get; set; } = true;
    /// <summary>The menu is open: whoever shows the tree draws it, too.</summary>
    public bool MenuVisible { get; private set; }

    // ---- rows ----

    public string TextField(string name, string? value)
    {
        // Null becomes an empty text here, so the result is never null. The control runs before
        // Labelled returns, so the captured variable already holds this frame's edit.
        var text = value ?? "";
        Labelled(name, () =>
        {
            ImGui.SetNextItemWidth(-1);
            ImGui.InputText("", ref text, 1000);
        });
        return text;
    }

    public string MultiTextField(string name, string? value) => TextField(name, value);

    public int IntField(string name, int value) => Number(name, value);
    public long LongField(string name, long value) => Number(name, value);
    public float FloatField(string name, float value) => Number(name, value);
    public double DoubleField(string name, double value) => Number(name, value);
    public float SliderField(string name, float value, float min, float max) => FloatField(name, value);

    /// <summary>What is no number leaves the old one.</summary>
    T Number<T>(string name, T value) where T : struct, IParsable<T>, IFormattable
    {
        // Texts are compared, not numbers, so a value that formatting would round isn't changed
        // just by being shown. With 5 shown, "12" gives 12, while "abc" or an empty text gives 5.
        var shown = value.ToString(null, CultureInfo.InvariantCulture);
        var text = TextField(name, shown);
        return text != shown && T.TryParse(text, CultureInfo.InvariantCulture, out var next) ? next : value;
    }

    public bool BoolField(string name, bool value)
    {
        Labelled(name, () => ImGui.Checkbox("", ref value));
        return value;
    }

    public Vector2 Vector2Field(string name, Vector2 value) => Read(name, value);
    public Vector3 Vector3Field(string name, Vector3 value) => Read(name, value);
    public Vector4 Vector4Field(string name, Vector4 value) => Read(name, value);
    public Color ColorField(string name, Color value) => Read(name, value);
    public Rect RectField(string name, Rect value) => Read(name, value);
    public Bounds BoundsField(string name, Bounds value) => Read(name, value);
    public Curve? CurveField(string name, Curve? value) => value;

    T Read<T>(string name, T value)
    {
        // The edited text is dropped and the old value returned, so a caller sees no change.
        TextField(name, value?.ToString());
        return value;
    }

    public object? ObjectField(string name, object? value, Type type)
    {
        // A reference that is set but no longer alive reads "destroyed"; one that was never set
        // reads "null".
        TextField(name, value is not null && value.Alive() is null ? "destroyed" : value?.ToString() ?? "null");
        return value;
    }

    public Enum EnumSortedPopup(string name, Enum value, IExpandedProvider context) => EnumPopup(name, value, context);
    public Enum EnumMaskPopup(string name, Enum value, IExpandedProvider context) => EnumPopup(name, value, context);

    public Enum EnumPopup(string name, Enum value, IExpandedProvider context)
    {
        var type = value.GetType();
        // Both arrays have the same order, so the place of a pressed name is also the place of its
        // value.
        var (names, values) = (Enum.GetNames(type), Enum.GetValues(type));
        if (Popup(name, value.ToString(), names, context) is not { } chosen) return value;
        context.SetExpanded(context.DeepName + name, false);
        return (Enum)values.GetValue(chosen)!;
    }

    public string ListPopup(string name, string value, IReadOnlyList<string> values, IExpandedProvider context)
    {
        if (Popup(name, value, values, context) is not { } chosen) return value;
        // Pressing the present choice leaves the list open here, whereas EnumPopup folds it after
        // any choice.
        if (values[chosen] != value) context.SetExpanded(context.DeepName + name, false);
        return values[chosen];
    }

    /// <summary>The present choice, and all others below it when it was pressed. Returns the place of the one that is pressed now.</summary>
    int? Popup(string name, string value, IReadOnlyList<string> values, IExpandedProvider context)
    {
        var pressed = false;
        Labelled(name, () => pressed = ImGui.Button(value));
        // Whether the list is open is kept in the context under this key, as the drawer itself
        // remembers nothing about it between frames. A press flips it before the choices are
        // drawn, so they appear or vanish in the same frame.
        var open = context.GetExpanded(context.DeepName + name);
        if (pressed) context.SetExpanded(context.DeepName + name, open = !open);
        if (!open) return null;
        int? chosen = null;
        for (var i = 0; i < values.Count; i++)
        {
            // The button starts 300 to the right of the row's indentation and the choices at 300 +
            // 16 = 316, so they stand one step further in.
            Indent(labelWidth + indentSize);
            // The place is part of the id, so two choices with the same text remain separate
            // buttons. The loop goes on after a press, so the list is drawn whole.
            if (Known($"{name}.{i}", () => ImGui.Button(values[i]))) chosen = i;
        }
        return chosen;
    }

    public bool Foldout(string name, bool value, Action? contextMenu)
    {
        Indent();
        // It opens and closes also where nothing can be changed.
        if (Known(name, () => ImGui.ArrowButton("", value ? ImGuiDir.Down : ImGuiDir.Right), always: true)) value = !value;
        ImGui.SameLine();
        ImGui.TextUnformatted(name);
        // IsItemClicked asks about the item drawn last, so this must directly follow the text; the
        // arrow only folds.
        if (contextMenu is not null && ImGui.IsItemClicked(ImGuiMouseButton.Left)) contextMenu();
        // Rows one level deeper mix this id into their own: below "A" and "B", two rows called
        // "Element 0" get different ids. Only one entry is added at a time, so a level needs a
        // foldout on the level above it first.
        if (above.Count <= IndentLevel + 1) above.Add(0);
        above[IndentLevel + 1] = Id(name);
        return value;
    }

    public bool ButtonField(string name)
    {
        Indent();
        return Known(name, () => ImGui.Button(name));
    }

    public int BeginBox() => 0;
    public void EndBox(int level) { }

    void Labelled(string name, Action control)
    {
        Indent();
        ImGui.AlignTextToFramePadding();
        ImGui.TextUnformatted(name);
        // The offset counts from the window's left edge, so the control's place doesn't depend on
        // the label's length.
        ImGui.SameLine(ImGui.GetStyle().WindowPadding.X + IndentLevel * indentSize + labelWidth);
        Known(name, () =>
        {
            control();
            return false;
        });
    }

    void Indent(int more = 0) => ImGui.SetCursorPosX(ImGui.GetStyle().WindowPadding.X + IndentLevel * indentSize + more);

    /// <summary>
    /// HashCode is seeded anew in each process, so these ids hold for one run only and can't be
    /// stored.
    /// </summary>
    int Id(string name) => HashCode.Combine(above[IndentLevel], name);

    bool Known(string name, Func<bool> control, bool always = false)
    {
        // Computed once, so BeginDisabled and EndDisabled stay paired even if the control changes
        // Enabled. PushID and PopID must enclose the control in the same way.
        var asleep = !Enabled && !always;
        ImGui.PushID(Id(name));
        if (asleep) ImGui.BeginDisabled();
        var result = control();
        if (asleep) ImGui.EndDisabled();
        ImGui.PopID();
        return result;
    }

    // ---- the menu of the row that was pressed last ----

    public IContextMenu CreateMenu()
    {
        // There is one list for all menus, so starting a new menu discards the items of the
        // previous one.
        menuItems.Clear();
        return this;
    }

    public void AddItem(string name, bool on, Action? action) => menuItems.Add(new(name, false, action));
    public void AddSeparator(string name) => menuItems.Add(new(name, true, null));
    public void Show() => MenuVisible = true;

    public void DrawContextMenu()
    {
        // Iterates over a copy, because an item's action may call CreateMenu, and clearing the
        // list during the loop would throw.
        foreach (var item in menuItems.ToArray())
        {
            if (item.Separator) ImGui.Dummy(new(1, 10));
            else if (ButtonField(item.Name))
            {
                // Closed before the action runs, so an action that calls Show can leave a new menu
                // open.
                MenuVisible = false;
                item.Action?.Invoke();
            }
        }
        ImGui.Dummy(new(1, 20));
        if (ButtonField("Close Menu")) MenuVisible = false;
    }
}
