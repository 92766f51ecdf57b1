namespace Game.Video;

/// <summary>
/// A golden frame that comes down from above and shows a film, with its buttons below. A story puts one, and its script plays films on it with <c>PlayVideoTask</c>:
/// <code>PopUpScreen.Put(Put("Films"));</code>
/// </summary>
public static class PopUpScreen
{
    const float Margin = 46;
    /// <summary>The golden border below the buttons, and how high they are together with the times below them.</summary>
    const float Border = 54, Row = 136;

    /// <summary>For a story: in the middle of the screen.</summary>
    public static ScenarioVideoController Put(SceneObject canvas)
    {
        canvas.Add<Canvas>(c => c.Order = FilmPage.Order - 1);
        return Put<ScenarioVideoController>(canvas, new(1120, 630), 0.9f);
    }

    /// <param name="film">The size of its picture.</param>
    /// <param name="buttonSize">1 on a canvas that is 1080 high.</param>
    public static T Put<T>(SceneObject all, Vector2 film, float buttonSize) where T : ScenarioVideoController, new()
    {
        var foot = Border + Row * buttonSize;
        var size = film + new Vector2(2 * Margin, Margin + foot);
        var panel = new SceneObject("Panel", all);
        panel.Add<Box>(b => b.Size = size);
        var frame = panel.AddImage(Pictures.ResultFrame);
        (frame.Filling, frame.Box.Size) = (Filling.Sliced, size);
        var picture = new SceneObject("Picture", panel) { LocalPosition = new(0, (foot - Margin) / 2, 0) }.Add<Image>(i => (i.Tint, i.Box.Size) = (Color.Of("#1B1733"), film));
        var buttons = new SceneObject("Buttons", panel) { LocalPosition = new(0, Border + Row * 0.52f * buttonSize - size.Y / 2, 0), LocalScale = new(buttonSize, buttonSize, 1) };
        var controls = all.Add<VideoPlaybackPanel>(p => FilmButtons.Put(buttons, film.X / buttonSize, p, next: false));
        var comes = new SceneObject("In", all).Add<Timeline>(t => t.Place(panel, new Key3(0, new(0, 1000, 0)), new Key3(0.8f, default, Ease.BackOut)));
        return all.Add<T>(s =>
        {
            (s.videoPlayer, s.videoPlaybackPanel, s.Picture) = (panel, controls, picture.Box);
            s.videoPanelPresenter = panel.Add<PanelPresenter>(p => p.animationClipIn = comes);
        });
    }
}
