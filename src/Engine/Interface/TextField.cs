/*
 * Edits a string by keyboard, one field at a time: the static typing holds the field that gets the
 * keys, and another field taking it over ends the previous one. A click starts typing and puts the
 * caret into the nearest gap. While typing, each frame passes the typed signs to Write or Press,
 * which change Text; its setter updates label and hint and then reports the change. Gap turns a
 * caret index into a place, for clicks as well as for drawing the caret.
 */
namespace Engine.Interface;

/// <summary>A line or a page for typing. It writes into the <see cref="Label"/> that it is given and shows a caret there.</summary>
public sealed class TextField : Control, IClick
{
    static TextField? typing;
    Image? caret;
    /// <summary>
    /// Counts gaps, not letters: 0 is before the first letter, Text.Length after the last.
    /// </summary>
    int at;
    double moved;

    public TextField() => Softness = 0.02f;

    /// <summary>Shows the text; it must be below the field's object.</summary>
    public Label? Label { get; set { field = value; Show(); } }
    /// <summary>Visible while the field is empty.</summary>
    public SceneObject? Hint { get; set { field = value; Show(); } }
    /// <summary>Enter begins a new line; otherwise it ends the typing.</summary>
    public bool ManyLines { get; set; }
    public int Longest { get; set; } = int.MaxValue;

    /// <summary>Every change is reported, also one made by code.</summary>
    public string Text
    {
        get;
        set
        {
            value ??= "";
            if (value.Length > Longest) value = value[..Longest];
            if (field == value) return;
            field = value;
            // A shorter text could leave the caret past its end, where the next Insert would
            // throw.
            at = Math.Min(at, value.Length);
            Show();
            Changed.Send(value);
        }
    } = "";

    public Signal<string> Changed { get; set; } = new();
    /// <summary>Raised when the child has pressed Enter or touched something else.</summary>
    public Signal<string> Finished { get; set; } = new();

    /// <summary>Whether any field gets the keys now.</summary>
    internal static bool InUse => typing is not null;

    /// <summary>Whether this field gets the keys now.</summary>
    [NotCloned]
    public bool Typing
    {
        get => ReferenceEquals(typing, this);
        set
        {
            if (Typing == value) return;
            var before = typing;
            // Switched before End runs, so that a Finished handler already sees the old field as
            // not typing.
            typing = value ? this : null;
            if (before is not null) before.End();
            Window.Typing(value);
            if (value) (at, moved) = (Text.Length, Clock.RealNow);
        }
    }

    void End()
    {
        if (this.caret.Alive() is { } caret) caret.Enabled = false;
        Finished.Send(Text);
    }

    public override void OnWake() => Show();
    internal override void Detach() { Typing = false; base.Detach(); }

    void IClick.OnClicked(Touch touch)
    {
        if (!Usable) return;
        // When typing begins, this puts the caret at the end, where it stays if the touch can't be
        // placed on the label.
        Typing = true;
        if (Label is not { } label || label.Box.FromScreen(touch.Position) is not { } place) return;
        // Finds the gap between two letters that is nearest to the finger.
        var (best, nearest) = (Text.Length, float.MaxValue);
        for (var i = 0; i <= Text.Length; i++)
        {
            var gap = Gap(label, i);
            // Height counts fourfold, so that the touched line wins: a gap 20 to the side scores
            // 20, one 10 above scores 40.
            var away = MathF.Abs(gap.X - place.X) + MathF.Abs(gap.Y - place.Y) * 4;
            if (away < nearest) (best, nearest) = (i, away);
        }
        (at, moved) = (best, Clock.RealNow);
    }

    public override void OnFrame()
    {
        base.OnFrame();
        if (!Typing) return;
        foreach (var sign in Hands.Typed)
            if (sign.Text is { } letters) Write(letters);
            else Press(sign.Key);
        // Typing is asked again because a key in the loop may have ended it. A press on nothing
        // gives null, which also counts as outside.
        if (Typing && Hands.Down && Pointers.At(Hands.Pointer)?.IsBelow(Object) != true) Typing = false;
        if (Typing) ShowCaret();
    }

    void Write(string letters)
    {
        // Refuses the whole insertion when it would pass the limit, whereas the setter cuts the
        // text.
        if (Text.Length + letters.Length > Longest) return;
        // Keeps the old index, because the setter may clamp the field and a Changed handler may
        // replace the text.
        var at = this.at;
        Text = Text.Insert(at, letters);
        (this.at, moved) = (Math.Min(at + letters.Length, Text.Length), Clock.RealNow);
    }

    void Press(Key key)
    {
        moved = Clock.RealNow;
        switch (key)
        {
            case Key.Left: at = Math.Max(0, at - 1); break;
            case Key.Right: at = Math.Min(Text.Length, at + 1); break;
            // Searches back from the letter before the caret. In "ab\ncd" with the caret at 5, the
            // break at 2 gives 3; without a break, -1 + 1 gives 0.
            case Key.Home: at = Text.LastIndexOf('\n', Math.Max(0, at - 1)) + 1; break;
            case Key.End: at = Text.IndexOf('\n', at) is >= 0 and var end ? end : Text.Length; break;
            // The index goes down first because the setter clamps it: at the end of "abc",
            // clamping 3 to 2 and then subtracting would give 1.
            case Key.Backspace when at > 0: at--; Text = Text.Remove(at, 1); break;
            case Key.Delete when at < Text.Length: Text = Text.Remove(at, 1); break;
            case Key.Enter or Key.PadEnter when ManyLines: Write("\n"); break;
            case Key.Enter or Key.PadEnter or Key.Escape: Typing = false; break;
        }
    }

    void Show()
    {
        if (Label is { } label) label.Text = Text;
        if (Hint is { } hint) hint.Active = Text.Length == 0;
    }

    void ShowCaret()
    {
        if (Label is not { } label) return;
        if (this.caret.Alive() is null)
        {
            // Placed below the label's object because Gap answers relative to the label's pivot.
            this.caret = new SceneObject("Caret", label.Object).Add<Image>(i => i.TakesTouches = false);
            this.caret.Box.Size = new(MathF.Max(3, label.Style.Size * 0.08f), label.Style.Size);
        }
        var caret = this.caret!;
        caret.Tint = label.Tint;
        caret.Object.LocalPosition = Gap(label, at).Deep();
        // Lit for the first 0.6 of each second since the last move, so it shows at once after a
        // key.
        caret.Enabled = (Clock.RealNow - moved) % 1 < 0.6;
    }

    /// <summary>The middle of the gap before a letter, relative to the label's pivot.</summary>
    static Vector2 Gap(Label label, int at)
    {
        var (text, style, corner) = (label.Text, label.Style, label.Corner);
        var line = style.Size * style.LineHeight;
        Letter? before = null;
        foreach (var letter in label.Shape.Letters)
        {
            if (letter.At >= at)
            {
                if (letter.At == at) return corner + new Vector2(letter.Box.X, letter.Box.Center.Y);
                break;
            }
            before = letter;
        }
        var breaks = 0;
        // Reached when no letter starts at the gap, as at the end of the text. "ab\n" at 3 gives
        // one break, so the caret goes one line below the b, at the corner's x.
        for (var i = at - 1; i >= 0 && text[i] == '\n'; i--) breaks++;
        if (before is not { } last)
        {
            var area = label.Box.Area;
            var x = style.Align switch { TextAlign.Left => area.X, TextAlign.Right => area.Right, _ => area.Center.X };
            // Without a letter before the gap, lines are counted down from the top of the shape:
            // one break gives 1.5 lines, the middle of the second line.
            return new(x, text.Length == 0 ? area.Center.Y : corner.Y + label.Shape.Size.Y - line * (breaks + 0.5f));
        }
        return corner + (breaks == 0 ? new Vector2(last.Box.Right, last.Box.Center.Y) : new Vector2(0, last.Box.Center.Y - breaks * line));
    }
}
