using Game.Effects;
using Game.Ui.Result.Elements;
using Game.Ui;

namespace Game.Edu.Slots;

/// <summary>
/// Celebrates a won round: a photo of what the child has just done, and stars that fly out from behind it. It goes by itself, or when the child presses its button.
/// </summary>
public sealed class EduRoundCompletePanelAnim : Component
{
    const float Growing = 1, Flight = 0.5f, Visible = 3;

    const float JoyBegins = 0.4f, Dark = 0.4f;

    Action? onComplete;
    Routine? showRoutine;
    EduInjectionService? shared;
    Texture? photo;
    bool photoIsTaken;

    public SceneObject back { get; set; } = null!;
    /// <summary>Rays that turn.</summary>
    public SceneObject lights { get; set; } = null!;
    public BumpEffect mainImg { get; set; } = null!;
    public Button skipBtn { get; set; } = null!;
    public BumpEffect skipBtnEffect { get; set; } = null!;
    public UIMover[] stars { get; set; } = [];
    public Vector2[] starsEndPoses { get; set; } = [];
    /// <summary>Seconds until the next part begins.</summary>
    public float backShowTime { get; set; } = 1;
    public float mainImgShowTime { get; set; } = 0.5f;
    public Speaker screenSource { get; set; } = null!;
    public Sound? showScreenClip { get; set; }
    public Sound? hideScreenClip { get; set; }
    public Sound? showSkipBtnClip { get; set; }
    public Sound? pressSkipBtnClip { get; set; }
    /// <summary>Darkens the game behind the photo.</summary>
    public Image? Veil { get; set; }
    /// <summary>Gets the photo.</summary>
    public Image? Photo { get; set; }

    public override void OnWake()
    {
        shared = ServiceLocator.Resolve<EduInjectionService>();
        shared?.GameControllerReady += Follow;
    }

    public override void OnDestroyed()
    {
        shared?.GameControllerReady -= Follow;
        photo?.Dispose();
    }

    /// <summary>The photo is taken while all that was asked for is still there. What was dragged goes as soon as the round ends, what was tapped jumps for joy first.</summary>
    void Follow(EduBaseGameController controller)
    {
        controller.OnRoundStart += _ => photoIsTaken = false;
        controller.OnUpdateRoundProgress += answers => { if (answers > 0 && shared!.Place.RightThingsLeave) TakePhoto(); };
        controller.OnRoundEnd += _ =>
        {
            if (controller is EduDragToCountGameController) TakePhoto();
            else After(JoyBegins, TakePhoto);
        };
    }

    void TakePhoto()
    {
        if (photoIsTaken || Camera.Main is not { } eye) return;
        photoIsTaken = true;
        var last = photo;
        photo = Engine.Drawing.Photo.Of(eye);
        Photo?.Picture = new(photo);
        last?.Dispose();
    }

    public override void OnStart()
    {
        ResetPanel();
        skipBtn.Clicked += _ => Skip();
    }

    void ResetPanel()
    {
        foreach (var part in new[] { back, lights, mainImg.Object, skipBtn.Object }) part.LocalScale = default;
        foreach (var star in stars)
        {
            // It still rocks since the last round, and would begin the new one tilted.
            star.Object.StopMotion();
            star.Object.LocalAngles = default;
            star.SetPos(0, 0);
            star.Object.Active = false;
        }
        skipBtn.Enabled = false;
        back.Active = false;
    }

    public void Show(Action? onComplete)
    {
        ResetPanel();
        this.onComplete = onComplete;
        TakePhoto();
        back.Active = true;
        showRoutine = StartRoutine(Celebrate());
    }

    IEnumerator<Wait> Celebrate()
    {
        screenSource.PlayOnce(showScreenClip);
        Veil?.Object.FadeTo(Dark, Growing / 2).Ease(Ease.SineBoth);
        back.ScaleTo(1, Growing).Ease(Ease.CircleBoth);
        lights.ScaleTo(1, Growing).Ease(Ease.CircleBoth);
        lights.Get<GameResultWindowLightsAnim>()?.StartAnim();
        yield return Wait.Seconds(backShowTime);
        mainImg.Bump();
        yield return Wait.Seconds(mainImgShowTime);
        mainImg.Object.ScaleBy(new(0.05f), 1).Ease(Ease.SineBoth).Loop(back: true);
        for (var i = 0; i < stars.Length; i++)
        {
            stars[i].Object.Active = true;
            stars[i].MoveUITo(starsEndPoses[i].X, starsEndPoses[i].Y, Flight);
            stars[i].Object.TurnBy(new(0, 0, 15)).Ease(Ease.SineBoth).Loop(back: true);
            yield return Wait.Seconds(World.Looks.Float(0.1f, 0.3f));
        }
        yield return Wait.Seconds(1);
        screenSource.PlayOnce(showSkipBtnClip);
        skipBtnEffect.Bump();
        yield return Wait.Seconds(0.5f);
        skipBtn.Object.Get<UIPulseAnimation>()?.Play();
        skipBtn.Enabled = true;
        yield return Wait.Seconds(Visible);
        skipBtn.Object.Get<UIPulseAnimation>()?.Stop();
        StartRoutine(Hide());
    }

    void Skip()
    {
        Log.Info("EduRoundCompletePanelAnim: click on slip btn");
        skipBtn.Object.Get<UIPulseAnimation>()?.Stop();
        showRoutine?.Stop();
        StartRoutine(Hide());
    }

    IEnumerator<Wait> Hide()
    {
        skipBtn.Enabled = false;
        screenSource.PlayOnce(pressSkipBtnClip);
        skipBtnEffect.BumpOut();
        yield return Wait.Seconds(0.2f);
        screenSource.PlayOnce(hideScreenClip);
        foreach (var star in stars)
        {
            star.MoveUITo(0, 0, Flight);
            yield return Wait.Seconds(World.Looks.Float(0.1f, 0.3f));
        }
        foreach (var star in stars) star.Object.Active = false;
        mainImg.Object.StopMotion();
        mainImg.BumpOut();
        Veil?.Object.FadeTo(0, Growing).Ease(Ease.SineBoth);
        back.ScaleTo(0, Growing).Ease(Ease.CircleBoth);
        lights.ScaleTo(0, Growing).Ease(Ease.CircleBoth);
        yield return Wait.Seconds(Growing);
        back.Active = false;
        onComplete?.Invoke();
    }
}
