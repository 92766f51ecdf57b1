namespace Game.Play;

/// <summary>Shows a child who only taps how a thing is dragged. The hand stays while he goes on tapping, and leaves when he drags something himself.</summary>
sealed class DragHelp : Component
{
    readonly VainTaps taps = new();

    /// <summary>Shows the hand. False while there is nothing to drag.</summary>
    public Func<bool> Show { get; set; } = static () => false;
    public Action Hide { get; set; } = static () => { };
    public bool Shown { get; private set; }

    public override void OnFrame()
    {
        var needed = taps.Many();
        if (Shown && !needed) Hide();
        Shown = needed && (Shown || !Hands.Held && Show());
    }

    /// <summary>The child has done something right.</summary>
    public void Done()
    {
        taps.Forget();
        Shown = false;
    }
}
