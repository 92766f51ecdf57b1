namespace Places.Games.Vehicles.RescuoPuzzleGame;

/// <summary>Hangs over the lift; a finger makes it swing and switches it.</summary>
sealed class WorkshopLamp : Component, IPress
{
    Speaker speaker = null!;
    Sprite light = null!, lamp = null!;
    bool on = true;

    public int Order { get; set; }

    public override void OnWake()
    {
        speaker = Object.Add<Speaker>();
        light = Object.AddSprite(Pictures.LampLight, 0, -1.6f, Order);
        light.Glow = 0.4f;
        lamp = Object.AddSprite(Pictures.WorkshopLamp, 0, 0, Order + 1);
        Object.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, -1.2f, 0), new(2.2f, 1.8f, 0.02f)));
    }

    public void OnPress(Touch touch)
    {
        on = !on;
        speaker.PlayOnce(Media.Find<Sound>(on ? Sounds.SwitchOn : Sounds.SwitchOff));
        lamp.Picture = Media.Find<Picture>(on ? Pictures.WorkshopLamp : Pictures.WorkshopLampOff);
        light.Object.FadeTo(on ? 1 : 0, 0.15f);
        Object.PunchTurn(new(0, 0, 12), 2);
    }

    public void OnRelease(Touch touch) { }
}
