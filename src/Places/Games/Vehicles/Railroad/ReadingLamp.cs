namespace Places.Games.Vehicles.Railroad;

/// <summary>A finger switches it on and off.</summary>
sealed class ReadingLamp : Component, IPress
{
    public Light Light { get; set; } = null!;
    public Model Bulb { get; set; } = null!;

    public void Shine(bool on)
    {
        if (Light.Enabled == on) return;
        Light.Enabled = on;
        (Bulb.Material.Glow, Bulb.Material.Color) = (on ? 1 : 0, Color.Of(on ? "#FFF6C0" : "#B9A9B8"));
        Object.PlayOnce(on ? Sounds.SwitchOn : Sounds.SwitchOff);
    }

    public void OnPress(Touch touch) => Shine(!Light.Enabled);
    public void OnRelease(Touch touch) { }
}
