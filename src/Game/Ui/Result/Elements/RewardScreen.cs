using Game.Video;

namespace Game.Ui.Result.Elements;

/// <summary>How the film looks that is shown as a reward: in a golden frame that comes down from above, with its buttons below.</summary>
static class RewardScreen
{
    static readonly Vector2 Frame = new(690, 500), Film = new(600, 337);

    public static SceneObject Create()
    {
        var all = new SceneObject("Film");
        all.Add<Box>(b => b.Size = default);
        var panel = new SceneObject("Panel", all);
        panel.Add<Box>(b => b.Size = Frame);
        var frame = panel.AddImage(Pictures.ResultFrame);
        (frame.Filling, frame.Box.Size) = (Filling.Sliced, Frame);
        var film = new SceneObject("Picture", panel) { LocalPosition = new(0, 40, 0) }.Add<Image>(i => (i.Tint, i.Box.Size) = (Color.Of("#1B1733"), Film));
        var buttons = new SceneObject("Buttons", panel) { LocalPosition = new(0, -178, 0), LocalScale = new(0.62f, 0.62f, 1) };
        var controls = all.Add<VideoPlaybackPanel>(p => FilmButtons.Put(buttons, Film.X / 0.62f, p, next: false));
        var comes = new SceneObject("In", all).Add<Timeline>(t => t.Place(panel, new Key3(0, new(0, 760, 0)), new Key3(0.8f, default, Ease.BackOut)));
        all.Add<RewardScreenVideoController>(r =>
        {
            (r.videoPlayer, r.videoPlaybackPanel, r.Picture) = (panel, controls, film.Box);
            r.videoPanelPresenter = panel.Add<PanelPresenter>(p => p.animationClipIn = comes);
        });
        return all;
    }
}
