namespace Game.Play;

/// <summary>
/// Shows a child who only taps what to do. Small children tap what wants to be dragged, again and again, and each tap begins the quiet time anew, so that no
/// other help would ever come. The hand stays while he goes on tapping, and leaves when he drags something himself.
/// </summary>
public sealed class DragHelp : Component
{
    /// <summary>A finger that stays so near to where it came down, in pixels, has dragged nothing.</summary>
    const float Near = 40;

    Vector3 from;
    int taps;

    /// <summary>Taps in a row that bring the hand.</summary>
    public int Enough { get; set; } = 3;
    /// <summary>Shows the hand. False while there is nothing to show.</summary>
    public Func<bool> Show { get; set; } = static () => false;
    public Action Hide { get; set; } = static () => { };
    public bool Shown { get; private set; }

    public override void OnFrame()
    {
        if (Hands.Down) from = Hands.Pointer;
        if ((Hands.Held || Hands.Up) && Vector3.Distance(from, Hands.Pointer) > Near)
        {
            var shown = Shown;
            Done();
            if (shown) Hide();
        }
        else if (Hands.Up) taps++;
        if (!Shown && taps >= Enough && !Hands.Held) Shown = Show();
    }

    /// <summary>The child has done something right, or something new begins.</summary>
    public void Done() => (taps, Shown) = (0, false);
}
