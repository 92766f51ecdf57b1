namespace Game.Video;

/// <summary>How the buttons of a film look: play, a ribbon with the time, next, and full screen.</summary>
public static class FilmButtons
{
    const float Size = 0.72f, Button = 125;

    /// <summary>Puts them in a row of this width.</summary>
    /// <param name="next">False where there is only one film.</param>
    public static void Put(SceneObject under, float width, VideoPlaybackPanel panel, bool next = true)
    {
        var half = width / 2;
        (panel.PlayButton, panel.PauseButton) = (Add(Pictures.ButtonPlay, -half + Button / 2), Add(Pictures.ButtonPause, -half + Button / 2));
        (panel.NextButton, panel.FullScreenButton) = (Add(Pictures.ButtonNext, half - Button * 1.5f), Add(Pictures.ButtonBigger, half - Button / 2));
        panel.NextButton.Object.Active = next;
        // At either end the star stands beside the buttons, not on them.
        var ribbon = panel.ProgressSlider = Ribbon(under, new(-half + Button * 1.32f, half - Button * (next ? 2.32f : 1.32f)));
        (panel.CurrentTimeText, panel.TotalTimeText) = (Time(-1), Time(1));

        Button Add(string picture, float x) => under.AddButton(picture, x, 0, static () => { }, Size);
        // Below the ends of the ribbon.
        Label Time(int side) => ribbon.Object.AddLabel("", new() { Size = 32, Outline = 5 }, Color.White, side * (ribbon.Object.Get<Box>()!.Width / 2 - 50), -46, 100, 40);
    }

    static Slider Ribbon(SceneObject under, Vector2 ends)
    {
        var length = ends.Y - ends.X;
        var place = new SceneObject("Ribbon", under);
        // Small fingers hit far above and below it.
        place.Add<Image>(i => (i.Tint, i.Box.Size) = (Color.White.Fade(0), new(length, 110)));
        place.LocalPosition = new((ends.X + ends.Y) / 2, 0, 0);
        var groove = place.AddImage(Pictures.FilmRibbon);
        (groove.Filling, groove.Box.Size) = (Filling.Sliced, new(length, 44));
        var watched = place.AddImage(Pictures.FilmRibbonWatched);
        watched.Box.Size = new(length - 30, 24);
        var handle = place.AddImage(Pictures.FilmStar);
        return place.Add<Slider>(s => (s.Handle, s.Filled) = (handle.Box, watched));
    }
}
