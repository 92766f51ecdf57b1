namespace Places.Games.Vehicles.RescuoMenu;

/// <summary>A key that hangs on its hook. It swings and rings when a finger touches it or wipes over it.</summary>
public sealed class RingingKey : Component, IPress, IHover
{
    Spring swing;

    public MainMenu Menu { get; set; } = null!;
    public Sound? Note { get; set; }

    public void OnPress(Touch touch) => Ring();
    public void OnRelease(Touch touch) { }

    public void OnHover(Touch touch, bool inside)
    {
        if (inside && Hands.Held && !Hands.Down) Ring();
    }

    void Ring()
    {
        Menu.PlaySound(Note);
        swing.Speed += 260;
    }

    public override void OnFrame() => Object.LocalAngles = new(0, 0, swing.Next(0, Clock.Delta, swings: 1.6f, calm: 0.08f));
}
