namespace Places.Games.Vehicles.RescuoWashGame;

/// <summary>Grows behind the rain cloud and stays when that is gone.</summary>
sealed class Rainbow : Component
{
    Sprite bow = null!;

    public WashGame_washer Cloud { get; set; } = null!;

    public override void OnWake()
    {
        bow = Object.Get<Sprite>()!;
        (bow.Enabled, bow.MaskUse) = (false, MaskUse.Inside);
    }

    public override void OnFrame()
    {
        if (Cloud.Playing) bow.Enabled = true;
        if (bow.Enabled && !Cloud.mask.Active) bow.MaskUse = MaskUse.None;
    }
}
