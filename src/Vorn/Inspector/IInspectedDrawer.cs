using Engine.Maths;
using Engine.Motions;

namespace Vorn.Inspector;

/// <summary>The surface on which the inspector draws. Each field is a row, and returns the value that somebody has left in it.</summary>
public interface IInspectedDrawer
{
    int IndentLevel { get; set; }
    float IndentSize { get; }
    string MultiTextField(string name, string? value);
    string TextField(string name, string? value);
    int IntField(string name, int value);
    long LongField(string name, long value);
    float FloatField(string name, float value);
    float SliderField(string name, float value, float min, float max);
    double DoubleField(string name, double value);
    bool BoolField(string name, bool value);
    Vector2 Vector2Field(string name, Vector2 value);
    Vector3 Vector3Field(string name, Vector3 value);
    Vector4 Vector4Field(string name, Vector4 value);
    Color ColorField(string name, Color value);
    Rect RectField(string name, Rect value);
    Bounds BoundsField(string name, Bounds value);
    object? ObjectField(string name, object? value, Type type);
    Enum EnumPopup(string name, Enum value, IExpandedProvider context);
    Enum EnumSortedPopup(string name, Enum value, IExpandedProvider context);
    Enum EnumMaskPopup(string name, Enum value, IExpandedProvider context);
    string ListPopup(string name, string value, IReadOnlyList<string> values, IExpandedProvider context);
    bool Foldout(string name, bool value, Action? contextMenu);
    bool ButtonField(string name);
    Curve? CurveField(string name, Curve? value);
    int BeginBox();
    void EndBox(int level);
    IContextMenu CreateMenu();
    /// <summary>False: the following rows can be read, but not changed.</summary>
    bool Enabled { get; set; }
}

public interface IContextMenu
{
    /// <param name="on">The present choice.</param>
    /// <param name="action">Without one the item only closes the menu.</param>
    void AddItem(string name, bool on, Action? action);
    void AddSeparator(string name);
    void Show();
}

/// <summary>For a surface without menus.</summary>
public sealed class ContextMenuStub : IContextMenu
{
    public void AddItem(string name, bool on, Action? action) { }
    public void AddSeparator(string name) { }
    public void Show() { }
}
