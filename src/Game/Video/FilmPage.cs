using Game.Ui;

namespace Game.Video;

/// <summary>The page of the film player. It answers the same calls as the page of a video site would, but its films are played, not filmed.</summary>
public sealed class FilmPage : WebPage, IPress
{
    /// <summary>Over the television's own buttons, below the arrow home and the parents' button.</summary>
    public const int Order = 20;
    /// <summary>Seconds between two reports of where the film is, so that the next evening begins there.</summary>
    const float Report = 1;

    Projector projector = null!;
    Image glass = null!;
    SceneObject snow = null!, leave = null!;
    SceneObject? picture;
    VideoStatus status = VideoStatus.NotStarted;
    float untilReport;
    bool plays;

    public override void OnWake()
    {
        glass = new SceneObject("Glass", Object).Add<Image>(i => (i.Tint, i.TakesTouches) = (Color.Of("#1B1733"), true));
        glass.Box.Cover();
        snow = new SceneObject("Snow", Object);
        snow.Add<Image>(i => i.TakesTouches = false).Box.Cover();
        snow.Add<Snow>();
        leave = Object.AddButton(Pictures.ButtonSmaller, 0, 0, () => Say("switchFullscreen")).Object;
        leave.Get<Box>()!.Pin(1, 0, -40, 40);
        leave.Active = false;
        projector = Object.Add<Projector>();
        projector.Opened += Begin;
        projector.Missing += () =>
        {
            Change(VideoStatus.NotStarted);
            Post(Json.Write(new VideoViewResponse { status = "error", code = 100 }));
        };
        projector.Ended += () =>
        {
            Say("event", "onVideoComplete");
            Change(VideoStatus.Finished);
        };
        Say("apiReady");
    }

    public override void OnCalled(string function, IReadOnlyList<string> arguments)
    {
        switch (function)
        {
            case "switchVideoExternal": Load(arguments[0], Number(arguments[1])); break;
            case "playVideoExternal": Play(true); break;
            case "pauseVideoExternal": Play(false); break;
            case "stopVideoExternal":
                plays = false;
                projector.Unload();
                Change(VideoStatus.NotStarted);
                break;
            case "seekToExternal": projector.Position = Number(arguments[0]); break;
            case "getCurrentTimeExternal": Say("currentTime", DefaultConverter.ToString(projector.Position)); break;
            case "getDurationExternal": Say("duration", DefaultConverter.ToString(projector.Length)); break;
            case "setVolumeExternal": projector.Volume = Number(arguments[0]) / 100; break;
            case "muteExternal": projector.Muted = true; break;
            case "unmuteExternal": projector.Muted = false; break;
            case "enterFullscreenExternal": leave.Active = true; break;
            case "exitFullscreenExternal": leave.Active = false; break;
        }
    }

    static float Number(string text) => Parser.Float(text, out var number) ? number : 0;

    void Load(string id, float from)
    {
        plays = true;
        Change(VideoStatus.Buffering);
        projector.Load(id, from);
    }

    void Begin(IFilm film)
    {
        Show();
        Say("event", "onVideoLoad");
        Play(plays);
    }

    void Play(bool on)
    {
        plays = on;
        if (projector.Film is null) return;
        if (on)
        {
            projector.Play();
            if (projector.Playing) Change(VideoStatus.Playing);
            return;
        }
        projector.Pause();
        Say("currentTime", DefaultConverter.ToString(projector.Position));
        Change(VideoStatus.Pause);
    }

    public override void OnPlaced() => Show();

    /// <summary>Puts the film's picture into the frame, with as many pixels as it has there.</summary>
    void Show()
    {
        var size = Fit(Object.Get<Box>()!.Size);
        if (picture?.Get<Image>()!.Box.Size == size && picture.Get<LivePicture>()!.Camera.Alive() == projector.Film?.Eye) return;
        // The last picture of the old film stays until the new one can be seen.
        if (projector.Film is not { } film) return;
        picture?.Destroy();
        // It is drawn before the picture in which it is seen.
        film.Eye.Order = -1;
        picture = new SceneObject("Picture", glass.Object);
        picture.Add<Image>(i => (i.Box.Size, i.TakesTouches) = (size, false));
        picture.Add<LivePicture>(p => p.Camera = film.Eye);
    }

    /// <summary>Films are made for the shape of a television. On a screen of another shape there are dark bars beside them.</summary>
    static Vector2 Fit(Vector2 frame)
    {
        var width = frame.X / frame.Y * 9 / 16;
        return MathF.Abs(width - 1) < 0.03f ? frame : width > 1 ? frame with { X = frame.X / width } : frame with { Y = frame.Y * width };
    }

    void Change(VideoStatus now)
    {
        snow.Active = now is VideoStatus.Buffering or VideoStatus.NotStarted;
        if (now == status) return;
        status = now;
        Say("videoStatus", DefaultConverter.ToString((int)now));
    }

    public override void OnFrame()
    {
        if (!projector.Playing || (untilReport -= Clock.Delta) > 0) return;
        untilReport = Report;
        Say("currentTime", DefaultConverter.ToString(projector.Position));
    }

    void Say(string status, string value = "") => Post(Json.Write(new VideoViewResponse { status = status, value = value }));

    /// <summary>Small hands knock at the glass. The film goes on.</summary>
    void IPress.OnPress(Touch touch)
    {
        Object.PlayOnce(Sounds.Knock_1, 0.5f);
        glass.Object.StopMotion();
        glass.Object.LocalScale = Vector3.One;
        glass.Object.Punch(0.03f, 0.3f);
    }

    void IPress.OnRelease(Touch touch) { }
}
