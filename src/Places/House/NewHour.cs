namespace Places.House;

/// <summary>Whoever leaves the house open overnight comes back to a morning: while nobody plays, the curtain closes and opens on the new time of day.</summary>
sealed class NewHour : Component
{
    /// <summary>Nobody is disturbed in what he plays.</summary>
    const float Quiet = 120;

    readonly Daytime shown = HouseLook.Now;
    float quiet;

    public override void OnFrame()
    {
        quiet = Hands.Held ? 0 : quiet + Clock.Delta;
        // In the dark everybody sleeps, however late it is.
        if (quiet < Quiet || HouseLook.Now == shown || Pastimes.IsDark) return;
        Enabled = false;
        ServiceLocator.Resolve<Director>()?.BeginAgain();
    }
}
