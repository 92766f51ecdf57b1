namespace Game.Parents.Page;

/// <summary>Behind the cards it is day, or night while the friends sleep.</summary>
sealed class PageSky : Component
{
    Image night = null!;

    /// <summary>Stands on the sky, and must be read by day and by night.</summary>
    public Label? Title { get; set; }

    public override void OnWake()
    {
        Add(Pictures.PageDay);
        night = Add(Pictures.PageNight);
        night.Tint = Color.White.Fade(ParentsPage.Asleep ? 1 : 0);
    }

    Image Add(string picture)
    {
        var image = Object.AddImage(picture);
        image.TakesTouches = true;
        // Wide enough for every screen, and its hills always stand at the bottom.
        image.Box.Pin(0.5f, 0).Size = new(2560, 1440);
        return image;
    }

    public override void OnFrame()
    {
        var alpha = Calc.MoveTowards(night.Tint.A, ParentsPage.Asleep ? 1 : 0, Clock.RealDelta * 1.5f);
        if (alpha != night.Tint.A) night.Tint = Color.White.Fade(alpha);
        Title?.Tint = Color.Lerp(PageKit.Ink, Color.White, alpha);
    }
}
