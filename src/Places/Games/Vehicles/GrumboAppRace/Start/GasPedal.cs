namespace Places.Games.Vehicles.GrumboAppRace.Start;

/// <summary>A big button that works like a pedal, as long as a finger stays on it. The arrow key presses it too.</summary>
public sealed class GasPedal : Component, IPress
{
    int fingers;

    public Signal OnPressed { get; set; } = new();
    public Signal OnReleased { get; set; } = new();
    public bool Down { get; private set; }

    public void OnPress(Touch touch)
    {
        fingers++;
        Look();
    }

    public void OnRelease(Touch touch)
    {
        fingers--;
        Look();
    }

    public override void OnFrame() => Look();

    void Look()
    {
        var down = fingers > 0 || Hands.Axis("Horizontal") > 0;
        if (down == Down) return;
        Down = down;
        Object.ScaleTo(down ? 0.88f : 1, down ? 0.06f : 0.35f).Ease(down ? Ease.SineOut : Ease.BackOut);
        (down ? OnPressed : OnReleased).Send();
    }
}
