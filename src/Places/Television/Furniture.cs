using Game.Input.Pads;
using Game.Audio.Listening;
using Game.Video;

namespace Places.Television;

/// <summary>The buttons and pictures below the television, and those in the corners.</summary>
static class Furniture
{
    /// <summary>From the lower edge of the screen to the middle of the buttons and of the row of films.</summary>
    const float Buttons = 262, Films = 108, RowHeight = 190, CellScale = 0.72f;

    /// <summary>Seconds until the buttons are there; they follow the set.</summary>
    const float Walk = WalkingSet.Coming + 0.4f;

    public static VideoTVController Put(SceneObject canvas, WalkingSet set)
    {
        var tv = new SceneObject("TV", canvas);
        tv.Add<Box>(b => b.Cover());
        var buttons = Panel(tv, "Buttons", new(0, Buttons), set);
        var controls = tv.Add<VideoPlaybackController>(c =>
        {
            c.videoSelectorPanel = buttons;
            FilmButtons.Put(buttons.Object, 980, c);
        });
        PutWayToGames(buttons.Object, controls);
        var films = Panel(tv, "Films", new(0, Films), set);
        var related = tv.Add<VideoRelatedController>(r => (r.panelPresenter, r.videoPreviewBarController) = (films, Row(films.Object)));
        return tv.Add<VideoTVController>(t => (t.videoPlaybackController, t.relatedController, t.videoPlayerRect) = (controls, related, canvas.Get<Canvas>()!));
    }

    /// <summary>Only seen when the block says to which game it leads.</summary>
    static void PutWayToGames(SceneObject buttons, VideoPlaybackController controls)
    {
        var button = buttons.AddButton(Pictures.ButtonBall, 580, 0, static () => { }, 0.72f);
        button.Object.Add<BumpEffect>();
        var stars = Bursts.Stars.Create(button.Object).Get<ParticleSource>()!;
        (stars.PlaysItself, stars.InWorld, stars.Object.LocalScale) = (false, false, new(100));
        button.Object.Add<VideoForceGameBtnController>(g =>
        {
            (g.btnImg, g.playbackPanel, g.activateEffect) = (button.Object.Get<Image>()!, controls, stars);
            (g.idleStateView, g.activatedStateView) = (Media.Find<Picture>(Pictures.ButtonBall), Media.Find<Picture>(Pictures.ButtonCheck));
        });
    }

    /// <summary>It slides up from below the screen as soon as the set has come.</summary>
    static PanelPresenter Panel(SceneObject under, string name, Vector2 place, WalkingSet set)
    {
        var panel = new SceneObject(name, under) { Active = false };
        panel.Add<Box>(b =>
        {
            b.AnchorMax = new(1, 0);
            (b.AnchorMin, b.Anchored, b.Extra) = (default, place, new(0, RowHeight));
        });
        var (up, down) = (panel.LocalPosition, panel.LocalPosition - new Vector3(0, 420, 0));
        return panel.Add<PanelPresenter>(p =>
        {
            p.animationClipIn = new SceneObject("In", under).Add<Timeline>(t => t.Place(panel, new Key3(0, down), new Key3(Walk - 0.5f, down), new Key3(Walk, up, Ease.BackOut)));
            p.animationClipOut = new SceneObject("Out", under).Add<Timeline>(t => t.Place(panel, new Key3(0, up), new Key3(0.4f, down, Ease.BackIn)));
            p.animationClipIn.Call(0, () =>
            {
                if (set.IsAway) set.Come();
                else if (!set.Comes) p.animationClipIn.Position = WalkingSet.Coming;
            });
            (p.audioClipIn, p.audioClipOut) = (Media.Find<Sound>(Sounds.Show), Media.Find<Sound>(Sounds.Hide));
        });
    }

    static VideoPreviewBarController Row(SceneObject panel)
    {
        var view = new SceneObject("Row", panel) { LocalScale = new(CellScale, CellScale, 1) };
        view.Add<Image>(i => (i.Tint, i.Box.Size) = (Color.White.Fade(0), new(panel.Get<Box>()!.Width / CellScale, RowHeight / CellScale)));
        var content = new SceneObject("Content", view);
        content.Add<Box>(b =>
        {
            (b.AnchorMin, b.AnchorMax) = (default, new(0, 1));
            (b.Pivot, b.Extra) = (new(0, 0.5f), default);
        });
        view.Add<ScrollView>(s => s.Content = content.Get<Box>());
        var cells = view.Add<CellList>();
        return view.Add<VideoPreviewBarController>(b => (b.scroller, b.cellTemplate) = (cells, Cell));
    }

    static VideoPreviewCellView Cell()
    {
        var cell = new SceneObject("Cell");
        var image = cell.Add<Image>(i => i.Box.Size = new(390, 230));
        var frame = cell.AddImage(Pictures.FilmChosen);
        frame.Object.Active = false;
        cell.Add<Springy>(s => s.Give = 0.06f);
        var length = cell.AddLabel("", new() { Size = 40, Outline = 6 }, Color.White, 125, -78, 110, 50);
        return cell.Add<VideoPreviewCellView>(c => (c.image, c.frameSelected, c.placeHolderSprite, c.durationText) = (image, frame.Object, Media.Find<Picture>(Pictures.FilmUnknown), length));
    }

    public static void PutToolBar(SceneObject canvas)
    {
        var back = PadTemplates.Back.Create(canvas);
        var pad = back.Get<PadController>()!;
        var microphone = new SceneObject("Microphone", canvas);
        microphone.Add<Box>(b =>
        {
            b.AnchorMin = b.AnchorMax = new(0, 1);
            (b.Anchored, b.Size) = (new(290, -104), default);
        });
        microphone.Add<BumpEffect>();
        microphone.Add<SpeechRecognizerPanel>(p =>
        {
            (p.readySprite, p.recordSprite, p.wrongSprite) =
                (Media.Find<Picture>(Pictures.ButtonMicrophone), Media.Find<Picture>(Pictures.ButtonMicrophoneOn), Media.Find<Picture>(Pictures.ButtonMicrophoneOff));
            p.startRecordingButton = microphone.AddButton(Pictures.ButtonMicrophone, 0, 0, static () => { });
            p.sinAnimation = p.startRecordingButton.Object.Add<Breathing>(b => (b.Depth, b.Seconds) = (0.08f, 0.8f));
            (p.startRecord, p.audioSource) = (Media.Find<Sound>(Sounds.SwitchOn), microphone.Add<Speaker>());
        });
        canvas.Add<ToolBarController>(t => (t.backButtonPadController, t.recordButtonBumpEffect) = (pad, microphone.Get<BumpEffect>()));
        canvas.GetBelow<VideoForceGameBtnController>(sleeping: true)!.backBtn = pad;
    }
}
