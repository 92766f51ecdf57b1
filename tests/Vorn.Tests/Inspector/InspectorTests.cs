using System.Globalization;
using Engine.Maths;
using Engine.Motions;
using Vorn.Inspector;
using Vorn.Meta;

namespace Vorn.Tests.Inspector;

public sealed class InspectorTests : WorldTest
{
    enum Mood { Glad, Sleepy }

    sealed class Toy : ICloneable
    {
        [Inspected(Header = true)] public string Colour = "Red";
        [Inspected(Header = true)] public string Size = "Big";
        [Inspected(Mutable = true)] public int Price = 3;
        public object Clone() => MemberwiseClone();
    }

    class Shelf
    {
        [Inspected(Mutable = true)] public float _height = 1.5f;
    }

    sealed class Shop : Shelf
    {
        [Inspected(Mutable = true)] public List<int> Items = [1, 2, 3];
        [Inspected] public List<int>? Sold = null;
        [Inspected(Mutable = true)] public Mood Mood = Mood.Glad;
        [Inspected] public int Fixed = 7;
        [Inspected(Mutable = true)] public Toy? First = new();
        [Inspected] public Toy? Kept = new();
        [Inspected] public int Broken => throw new InvalidOperationException("no light");
        [Inspected(Mutable = true)] public TimeSpan Opens = TimeSpan.FromSeconds(90);
        [Inspected(Mode = ExecuteMode.Edit)] public int Plan = 5;
        [Inspected] public KeyValuePair<string, int> Owner = new("Zuri", 4);
        [Inspected] public Vector3? Door = null;
        [Inspected] public void Close() => Mood = Mood.Sleepy;
    }

    /// <summary>Writes down all rows, and does to one of them what somebody at the screen would do.</summary>
    sealed class Rows : IInspectedDrawer, IContextMenu
    {
        public readonly List<string> Written = [];
        public string? Touched;
        public string? Typed;
        /// <summary>The item of the row's menu that is chosen.</summary>
        public string? Item;

        public int IndentLevel { get; set; }
        public float IndentSize => 16;
        public bool Enabled { get; set; }

        string Row(string name, object? value)
        {
            var text = Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
            Written.Add($"{new string(' ', IndentLevel)}{name}: {text}{(Enabled ? "" : " (fixed)")}");
            return name == Touched && Typed is not null ? Typed : text;
        }

        T Show<T>(string name, T value)
        {
            Row(name, value);
            return value;
        }

        public string MultiTextField(string name, string? value) => Row(name, value);
        public string TextField(string name, string? value) => Row(name, value);
        public int IntField(string name, int value) => int.Parse(Row(name, value), CultureInfo.InvariantCulture);
        public long LongField(string name, long value) => Show(name, value);
        public float FloatField(string name, float value) => float.Parse(Row(name, value), CultureInfo.InvariantCulture);
        public float SliderField(string name, float value, float min, float max) => Show(name, value);
        public double DoubleField(string name, double value) => double.Parse(Row(name, value), CultureInfo.InvariantCulture);
        public bool BoolField(string name, bool value) => Show(name, value);
        public Vector2 Vector2Field(string name, Vector2 value) => Show(name, value);
        public Vector3 Vector3Field(string name, Vector3 value) => Show(name, value);
        public Vector4 Vector4Field(string name, Vector4 value) => Show(name, value);
        public Color ColorField(string name, Color value) => Show(name, value);
        public Rect RectField(string name, Rect value) => Show(name, value);
        public Bounds BoundsField(string name, Bounds value) => Show(name, value);
        public object? ObjectField(string name, object? value, Type type) => Show(name, value);
        public Enum EnumPopup(string name, Enum value, IExpandedProvider context) => (Enum)Enum.Parse(value.GetType(), Row(name, value));
        public Enum EnumSortedPopup(string name, Enum value, IExpandedProvider context) => Show(name, value);
        public Enum EnumMaskPopup(string name, Enum value, IExpandedProvider context) => Show(name, value);
        public string ListPopup(string name, string value, IReadOnlyList<string> values, IExpandedProvider context) => Show(name, value);
        public Curve? CurveField(string name, Curve? value) => value;

        public bool Foldout(string name, bool value, Action? contextMenu)
        {
            Written.Add($"{new string(' ', IndentLevel)}{name}");
            if (name == Touched) contextMenu?.Invoke();
            return value;
        }

        public bool ButtonField(string name)
        {
            Written.Add($"{new string(' ', IndentLevel)}[{name}]");
            return name == Touched;
        }

        public int BeginBox() => 0;
        public void EndBox(int level) { }
        public IContextMenu CreateMenu() => this;
        public void AddItem(string name, bool on, Action? action) { if (name == Item) action?.Invoke(); }
        public void AddSeparator(string name) { }
        public void Show() { }
    }

    static List<string> Draw(Shop shop, Rows? rows = null, bool open = true, Action<object?>? told = null)
    {
        MetaService.Initialise();
        rows ??= new();
        new InspectedProvider(rows) { ForceExpand = open }.Draw(shop, told);
        return rows.Written;
    }

    [Fact]
    public void Each_marked_member_has_a_row_and_one_that_fails_says_so()
    {
        // The order of a class's members is the compiler's.
        Assert.Equal(new[]
        {
            "Height: 1.5", "Items [3]; Element 0: 1; Element 1: 2; Element 2: 3", "Sold [null]", "Mood: Glad", "Fixed: 7 (fixed)", "Kept (Toy : Red | Big); Colour: Red (fixed); Price: 3; Size: Big (fixed)",
            "First (Toy : Red | Big); Colour: Red (fixed); Price: 3; Size: Big (fixed)", "Broken: InvalidOperationException: no light (fixed)", "Opens: 90", "Owner (Zuri); Key: Zuri (fixed); Value: 4 (fixed)", "Door (null)", "[Close]"
        }.Order(StringComparer.Ordinal), Trees(Draw(new())));
    }

    /// <summary>Each row with those below it.</summary>
    static IEnumerable<string> Trees(List<string> rows)
    {
        List<List<string>> trees = [];
        foreach (var row in rows)
            if (row[0] != ' ') trees.Add([row]);
            else trees[^1].Add(row);
        return trees.Select(tree => string.Join(";", tree.Take(1).Concat(tree.Skip(1).Order(StringComparer.Ordinal)))).Order(StringComparer.Ordinal);
    }

    public static TheoryData<string, string?, string?, string> Changes => new()
    {
        { "Height", "2", null, "2" },
        { "Element 1", "9", null, "1 9 3" },
        { "Mood", "Sleepy", null, "Sleepy" },
        { "Fixed", "8", null, "7" },
        { "Price", "12", null, "12 12" },
        { "Opens", "120", null, "00:02:00" },
        { "Close", null, null, "Sleepy" },
        { "Items [3]", null, "Add", "1 2 3 0" },
        { "Items [3]", null, "Remove First", "2 3" },
        { "First (Toy : Red | Big)", null, "null", "nothing" },
    };

    [Theory, MemberData(nameof(Changes))]
    public void What_is_changed_reaches_its_owner(string row, string? typed, string? item, string expected)
    {
        var (shop, told) = (new Shop(), 0);
        Draw(shop, new() { Touched = row, Typed = typed, Item = item }, told: _ => told++);
        Assert.Equal(expected, row switch
        {
            "Height" => shop._height.ToString(CultureInfo.InvariantCulture),
            "Element 1" or "Items [3]" => string.Join(' ', shop.Items),
            "Mood" or "Close" => shop.Mood.ToString(),
            "Fixed" => shop.Fixed.ToString(CultureInfo.InvariantCulture),
            "Price" => $"{shop.First!.Price} {shop.Kept!.Price}",
            "Opens" => shop.Opens.ToString(),
            _ => shop.First is null ? "nothing" : "something"
        });
        // A button acts by itself, and a fixed row never does.
        Assert.Equal(row is "Close" or "Fixed" ? 0 : row == "Price" ? 2 : 1, told);
    }

    [Fact]
    public void What_is_copied_can_be_put_where_it_fits()
    {
        var shop = new Shop();
        Draw(shop, new() { Touched = "First (Toy : Red | Big)", Item = "Copy" });
        shop.First!.Colour = "Blue";
        Draw(shop, new() { Touched = "First (Toy : Blue | Big)", Item = "Paste" });
        Assert.Equal("Red", shop.First.Colour);
        Assert.NotSame(InspectedDrawerService.CopyPasteObject, shop.First);
    }

    [Fact]
    public void Types_have_the_names_that_people_write()
    {
        Assert.Equal(["List<int>", "Toy", "float"], new[] { typeof(List<int>), typeof(Toy), typeof(float) }.Select(type => TypeNameService.GetTypeName(type, false)));
        Assert.Equal([typeof(Shelf), typeof(Shop)], DerivedTypeService.GetDerivedTypes(typeof(Shelf)));
    }
}
