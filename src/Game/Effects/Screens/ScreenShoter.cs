using Game.Flow.States;
using Game.Input.Pads;
using Game.Play;
using Game.Ui;

namespace Game.Effects.Screens;

/// <summary>
/// The button with which a child takes a picture of his drawing. It appears when he has begun to draw. Whoever has to go before he has pressed it, because of the arrow or
/// because it is bedtime, finds his pictures at home all the same.
/// </summary>
public sealed class ScreenShoter : Component
{
    /// <summary>With so many strokes there is something to see.</summary>
    const int Enough = 5;

    readonly Dictionary<int, (int Strokes, Texture? Photo)> aside = [];
    int strokes;
    Rect screenRect;
    bool buttonActive, wasClicked;

    public Signal<Texture> OnScreenshotReady { get; set; } = new();
    public Signal OnClickScreenshotBtn { get; set; } = new();
    /// <summary>Strokes before the button was there.</summary>
    public int BrushClickCount { get; private set; }

    public PadController? screenShotButton { get; set; }
    public Camera? camera { get; set; }
    /// <summary>The picture's place on the screen.</summary>
    public Box? rect { get; set; }
    /// <summary>The frame around it, which isn't in the picture.</summary>
    public SceneObject? border { get; set; }
    /// <summary>Metres before the camera: whoever stands nearer isn't in the picture.</summary>
    public float Clearance { get; set; }
    public Sound? showBtnClip { get; set; }
    public Sound? clickBtnClip { get; set; }
    public Texture? tex { get; private set; }

    static StateService? States => ServiceLocator.Resolve<StateService>();

    public override void OnStart()
    {
        screenShotButton?.OnPadClicked += Click;
        States?.OnStopState += KeepUnfinished;
    }

    public override void OnDestroyed() => States?.OnStopState -= KeepUnfinished;

    // ---- what isn't finished ----

    /// <summary>To be called at each stroke in every game, so that an unfinished picture isn't lost.</summary>
    public void CountStroke() => strokes++;

    /// <summary>The child puts this page away and looks for another one.</summary>
    public void LayAside(int page) => (aside[page], strokes) = ((strokes, strokes >= Enough ? Photograph() : null), 0);

    /// <summary>It lies before him again, with everything that he has painted on it.</summary>
    public void TakeUp(int page) => strokes = aside.Remove(page, out var before) ? before.Strokes : 0;

    void KeepUnfinished()
    {
        KeepOthers();
        if (!wasClicked && strokes >= Enough && Photograph() is { } photo) OwnPictures.Keep(photo);
    }

    void KeepOthers()
    {
        foreach (var (_, photo) in aside.Values) if (photo is not null) OwnPictures.Keep(photo);
        aside.Clear();
    }

    /// <summary>Without the bubbles, fireflies and sparks that fly before the picture.</summary>
    Texture? Photograph()
    {
        if (camera is null) return null;
        var (framed, near) = (border.Alive() is { Active: true }, camera.Near);
        var flying = Scenes.All<ParticleSource>().Select(static source => (Source: source, source.Tint)).ToList();
        foreach (var (source, _) in flying) source.Tint = default;
        if (framed) border!.Active = false;
        camera.Near = MathF.Max(near, Clearance);
        var photo = CameraCaptureService.CaptureScreenToTexture(camera, screenRect);
        camera.Near = near;
        foreach (var (source, tint) in flying) source.Tint = tint;
        if (framed) border!.Active = true;
        return photo;
    }

    // ---- the button ----

    /// <param name="areaRect">The middle and the size of the picture, with y running downwards.</param>
    public void InitWithRect(Rect areaRect) => Use(new(areaRect.X - areaRect.Width / 2, Screen.Height - areaRect.Y - areaRect.Height / 2, areaRect.Width, areaRect.Height), areaRect);

    void Use(Rect area, Rect asked)
    {
        Log.Info($"Area rect params: x = {asked.X}, y = {asked.Y}, {asked.Width}, {asked.Height}");
        screenRect = area;
    }

    /// <summary>To be called at each stroke in games where the button comes by itself.</summary>
    public void BrushClicked()
    {
        if (buttonActive || border.Alive() is not { ActiveInTree: true }) return;
        if (screenRect == default && rect is not null && camera is not null)
        {
            // On an ordinary canvas places are pixels already.
            var middle = Canvas.Of(rect.Object) is { Camera: null } ? rect.Object.Position : camera.ToScreen(rect.Object.Position);
            var area = Rect.Around(middle.Flat(), rect.Size);
            Use(area, area);
        }
        if (screenRect.Contains((ServiceLocator.Resolve<MultiTouchService>()?.GetActivePosition() ?? Hands.Pointer).Flat()))
        {
            Log.Info("ScreenShoter: enable bn");
            buttonActive = true;
            screenShotButton?.Move(PadMoveType.ZoomIn, 0);
            Object.PlayOnce(showBtnClip);
            After(1, EnableBtnPulseAnim);
        }
        BrushClickCount++;
    }

    public void EnableBtnPulseAnim() => screenShotButton?.Object.Get<UIPulseAnimation>()?.Play();

    void Click(PadController pad)
    {
        screenShotButton?.Object.Get<UIPulseAnimation>()?.Stop();
        screenShotButton?.Move(PadMoveType.ZoomOut, 0);
        ButtonClicked();
    }

    /// <summary>Takes the picture, once.</summary>
    public void ButtonClicked()
    {
        if (wasClicked || camera is null) return;
        wasClicked = true;
        screenShotButton?.OnPadClicked -= Click;
        OnClickScreenshotBtn.Send();
        Object.PlayOnce(clickBtnClip);
        KeepOthers();
        tex = Photograph()!;
        border.Alive()?.Active = false;
        OnScreenshotReady.Send(tex);
    }
}
