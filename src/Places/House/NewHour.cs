namespace Places.House;

/// <summary>Whoever left the house open overnight comes back to a morning: with his first touch the curtain closes and opens on the new time of day, and he is greeted.</summary>
sealed class NewHour : Component
{
    /// <summary>Seconds without a touch. Nobody is disturbed in what he plays.</summary>
    const float Away = 120;

    readonly Daytime shown = HouseLook.Now;
    float quiet;

    public override void OnFrame()
    {
        quiet += Clock.Delta;
        if (!Hands.Held) return;
        var comesBack = quiet > Away;
        quiet = 0;
        // In the dark everybody sleeps, however late it is.
        if (!comesBack || HouseLook.Now == shown || Pastimes.IsDark) return;
        Enabled = false;
        ServiceLocator.Resolve<Director>()?.BeginAgain();
    }
}
