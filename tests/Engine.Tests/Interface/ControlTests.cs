/*
 * Drives buttons, switches, sliders, lists, drop-downs, text fields and grids as a player would:
 * New places a control on the shared canvas, Hands.Script queues touches and keys, and Steps lets
 * the frames pass in which they take effect. The tests then compare the control's state with what
 * its events reported. Pixel positions in the scripts must match the rectangles given to New,
 * because touches find their control by place.
 */
using Engine.Input;

namespace Engine.Tests.Interface;

public class ControlTests : WorldTest
{
    readonly SceneObject canvas;

    public ControlTests() => canvas = new SceneObject("canvas").Add<Canvas>().Object;

    /// <summary>
    /// The image and its box are in place before the control is added. Pin fixes the box to the
    /// lower left of its parent, and the pivot is then moved to (0, 0), so x and y are the pixels
    /// of the lower left corner.
    /// </summary>
    T New<T>(float x, float y, float width, float height, SceneObject? under = null) where T : Component, new()
    {
        var thing = new SceneObject(typeof(T).Name, under ?? canvas);
        thing.Add<Image>(i => { i.Box.Pin(0, 0, x, y).Size = new(width, height); i.Box.Pivot = new(0, 0); });
        return thing.Add<T>();
    }

    /// <summary>
    /// Twelve frames give the tap time to begin, end and be reported before the caller checks
    /// anything.
    /// </summary>
    static void Tap(float x, float y) { Hands.Script.Tap(Spot.Of(x, y)); Steps(12); }

    [Fact]
    public void A_press_is_visible_in_its_own_frame_and_springs_back()
    {
        var button = New<Button>(0, 0, 200, 100);
        var clicks = 0;
        button.Clicked += _ => clicks++;
        Hands.Script.Press(button.Object);
        Steps(1);
        // The shrinking shows in the matrix and not in LocalScale. After the release it must come
        // back to exactly 1, as the later comparison has no tolerance.
        Assert.True(button.Object.Matrix.M22 < 0.97f);
        Assert.Equal(Vector3.One, button.Object.LocalScale);        // other code sees its normal size
        Hands.Script.Release();
        Steps(60);
        Assert.Equal((1, 1f), (clicks, button.Object.Matrix.M22));
        button.Usable = false;
        Tap(50, 50);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Switches_and_sliders_report_each_change_once()
    {
        var told = new List<string>();
        var toggle = New<Toggle>(0, 0, 100, 100);
        toggle.Mark = new SceneObject("mark", toggle.Object);
        toggle.Changed += v => told.Add($"{v}");
        Tap(50, 50);
        Assert.True(toggle.Mark.Active);
        // The tap has already made it true, so this assignment must report nothing.
        toggle.Value = true;
        toggle.Value = false;
        Assert.False(toggle.Mark.Active);

        var slider = New<Slider>(500, 0, 400, 50);
        (slider.Most, slider.Whole) = (4, true);
        slider.Handle = new SceneObject("handle", slider.Object).Add<Box>();
        slider.Changed += v => told.Add($"{v}");
        Hands.Script.Drag(Spot.Of(505, 20), Spot.Of(2000, 20), 1);
        Steps(80);
        slider.Value = 2;
        // 400 pixels for 0 to 4 make 100 pixels a value. The press at 505 rounds to 0, the present
        // value, and is not reported; the drag past the end stops at 4. The 2 set by code is
        // reported too.
        Assert.Equal("True False 1 2 3 4 2", string.Join(" ", told));
        Assert.Equal(700, slider.Handle.Object.Position.X, 0.5f);
    }

    [Fact]
    public void A_list_can_be_pulled_slows_down_and_springs_back_at_its_end()
    {
        var view = New<ScrollView>(0, 0, 400, 200);
        view.Content = new SceneObject("content", view.Object).Add<Box>(b => { b.Pin(0, 0.5f).Size = new(1400, 200); });
        var told = 0;
        view.Changed += _ => told++;
        Hands.Script.Drag(Spot.Of(390, 100), Spot.Of(290, 100), 0.1f);
        Steps(8);
        var first = view.Scrolled.X;
        // The content is 1000 pixels wider than the view, so Scrolled 0.1 is 100 pixels. The
        // finger moves 100, and the range leaves room for the start of the drag and for what
        // follows it.
        Assert.InRange(first, 0.05f, 0.12f);
        Steps(120);
        Assert.InRange(view.Scrolled.X, first + 0.01f, 0.9f);       // it has moved on by itself
        Assert.False(view.Moving);
        Assert.True(told > 10);

        view.Scrolled = new(0, 0);
        // There is no release yet, because the soft end has to be measured while the finger still
        // holds the content: it pulls 290 pixels, and the content follows by 150 at most.
        Hands.Script.Press(Spot.Of(10, 100)).Move(Spot.Of(300, 100), 0.2f);
        Steps(20);
        Assert.InRange(view.Content.PointAt(0, 0).X, 40, 150);      // soft end
        Hands.Script.Release();
        Steps(60);
        Assert.Equal(0, view.Content.PointAt(0, 0).X, 0.6f);
        view.Scrolled = new(0.5f, 0);
        // Half of the 1000 pixels that stick out lie to the left of the view.
        Assert.Equal(-500, view.Content.PointAt(0, 0).X, 0.01f);
        view.Usable = false;
        Hands.Script.Drag(Spot.Of(390, 100), Spot.Of(290, 100), 0.1f);
        Steps(20);
        Assert.Equal(0.5f, view.Scrolled.X);
    }

    [Fact]
    public void A_few_cells_are_enough_to_show_hundreds()
    {
        var view = New<ScrollView>(0, 0, 400, 100);
        view.Content = new SceneObject("content", view.Object).Add<Box>(b => b.Pin(0, 0.5f).Size = new(100, 100));
        var (made, filled) = (0, new Dictionary<SceneObject, int>());
        var list = view.Object.Add<CellList>(l =>
        {
            l.Make = () => { made++; return new SceneObject("cell").Add<Box>().Object; };
            l.Fill = (cell, index) => filled[cell] = index;
            (l.Count, l.Inset) = (500, 30);
        });
        Steps(1);
        Assert.Equal((0, 3), (list.First, list.Last));
        // The inset of 30 and half a cell of 100 pixels give 80.
        Assert.Equal(80, list.CellAt(0)!.Position.X);
        list.GoTo(250, 0.5f);
        Steps(40);
        // Cell 249 may still be partly in view, so First may be 249 or 250.
        Assert.Equal(250, list.First + (list.First < 250 ? 1 : 0));
        // Cells are used again for other indices, so the last index filled into a visible cell
        // must be its own.
        for (var i = list.First; i <= list.Last; i++) Assert.Equal(i, filled[list.CellAt(i)!]);
        Assert.InRange(made, 5, 7);
        // The list stands near 250 here, so it must also come back to the cells that still exist.
        list.Count = 2;
        Steps(1);
        Assert.Equal((0, 1), (list.First, list.Last));
    }

    [Fact]
    public void A_long_drop_down_scrolls_and_selects_the_touched_word()
    {
        var choice = New<DropDown>(0, 900, 400, 100);
        choice.Options = [.. Enumerable.Range(0, 60).Select(i => $"word {i}")];
        var told = new List<int>();
        choice.Changed += told.Add;
        Tap(100, 950);
        Assert.True(choice.Opened);
        Hands.Script.Drag(Spot.Of(100, 800), Spot.Of(100, 500), 0.1f);    // the wrong direction: it stays at its beginning
        Steps(60);
        var list = canvas.GetBelow<CellList>()!;
        Assert.Equal(0, list.First);
        Hands.Script.Move(Spot.Of(100, 700)).Wheel(-20);
        Steps(30);
        var third = list.CellAt(list.First + 3)!;
        // How far the wheel scrolls is not fixed here, so the index is read from the list, and
        // before the tap closes it.
        var index = list.First + 3;
        Hands.Script.Tap(third);
        Steps(12);
        Assert.Equal((false, index), (choice.Opened, choice.Selected));
        choice.Selected = 0;
        Tap(100, 950);
        Tap(1500, 100);                                                    // beside it
        // Setting Selected from code is reported like a touch, whereas closing the list by a tap
        // beside it reports nothing.
        Assert.Equal((false, $"{index} 0"), (choice.Opened, string.Join(" ", told)));
    }

    [Fact]
    public void Letters_go_where_the_caret_is()
    {
        var field = New<TextField>(0, 0, 400, 100);
        field.Label = new SceneObject("text", field.Object).Add<Label>();
        var ended = "";
        field.Finished += t => ended = t;
        Hands.Script.Type("nobody listens");
        Steps(2);
        Tap(200, 50);
        // Two steps left put the caret between u and r. Backspace takes the u, ё takes its place,
        // and End moves the caret behind the i for the last sign.
        Hands.Script.Type("Zuri").Type(Key.Left, 0).Type(Key.Left, 0).Type(Key.Backspace, 0).Type("ё").Type(Key.End, 0).Type("!");
        Steps(10);
        Assert.Equal(("Zёri!", "Zёri!"), (field.Text, field.Label.Text));
        Hands.Script.Type(Key.Enter);
        Steps(10);
        Assert.Equal((false, "Zёri!"), (field.Typing, ended));
        (field.ManyLines, field.Typing) = (true, true);
        // With ManyLines, Enter writes a line break and no longer ends the typing. The caret
        // starts at the end of the existing text.
        Hands.Script.Type(Key.Enter).Type("b");
        Steps(10);
        Assert.Equal("Zёri!\nb", field.Text);
        Tap(1000, 1000);
        Assert.False(field.Typing);
    }

    [Fact]
    public void Who_types_reaches_the_game_with_no_letter_and_no_Escape()
    {
        var field = New<TextField>(0, 0, 400, 100);
        var heard = new SceneObject("game").Add<KeyEar>().Heard;
        foreach (var typing in new[] { true, false })
        {
            field.Typing = typing;
            Steps(1);
            Hands.Script.Type(Key.F).Type(Key.F1).Type(Key.Escape);
            Steps(40);
            Assert.False(field.Typing);
            heard.Add(Key.None);
        }
        // Key.None closes each round. While typing, F belongs to the field and Escape ends the
        // typing unseen by the game, but F1 passes; in the second round the game hears the three
        // keys.
        Assert.Equal([Key.F1, Key.None, Key.F, Key.F1, Key.Escape, Key.None], heard);
    }

    sealed class KeyEar : Component
    {
        public List<Key> Heard { get; } = [];
        public override void OnFrame() => Heard.AddRange(new[] { Key.F, Key.F1, Key.Escape }.Where(Hands.KeyDown));
    }

    [Fact]
    public void Rows_and_grids_put_their_boxes_in_order()
    {
        var grid = New<Grid>(100, 100, 700, 400);
        (grid.Columns, grid.Gap, grid.Align) = (2, new(10, 20), new(0, 1));
        var boxes = Enumerable.Range(0, 3).Select(i => new SceneObject($"{i}", grid.Object).Add<Box>(b => b.Size = new(100 + i * 50, 50))).ToList();
        grid.Arrange();
        // The grid's top left corner is (100, 500). Column one is 200 wide, so its middle is 200;
        // column two starts at 310, and 310 + 75 = 385. The second row lies 50 + 20 lower, at 405.
        Assert.Equal(["200 475", "385 475", "200 405"], boxes.Select(At));     // the first column is as wide as its widest
        boxes[0].Object.Active = false;
        Steps(1);
        // The hidden box gives up its cell: the first column is now 150 wide, with its middle at
        // 175, and the second starts at 260.
        Assert.Equal(["175 475", "360 475"], boxes.Skip(1).Select(At));
        boxes[1].Object.Position = new(0, 0, 0);                             // free to move until something else changes
        Steps(1);
        Assert.Equal("0 0", At(boxes[1]));

        static string At(Box box) => $"{box.Object.Position.X:0} {box.Object.Position.Y:0}";
    }
}
