using Game.Effects;

namespace Game.Ui.Result.Elements;

/// <summary>The big button that leads on.</summary>
public sealed class WindowElement_getBtn : ResultWindowElement
{
    BumpEffect effect = null!;
    UIPulseAnimation pulseAnim = null!;

    public Button btn { get; private set; } = null!;
    public override SceneObject? WayOn => btn.Object;

    public static WindowElement_getBtn Create(SceneObject under)
    {
        var button = WindowButton.Create(under, "Get", Pictures.ButtonPlay, 180).Object.Add<WindowElement_getBtn>();
        // In this corner it covers nothing.
        button.SetPosition(new(385, -280));
        return button;
    }

    public override void OnWake()
    {
        (effect, btn, pulseAnim) = (Object.Get<BumpEffect>()!, Object.GetBelow<Button>()!, Object.GetBelow<UIPulseAnimation>()!);
        btn.Usable = false;
        btn.Clicked += _ =>
        {
            IsActive = false;
            StartRoutine(HideRoutine());
        };
    }

    public override IEnumerator<Wait> SetActive(bool isActive)
    {
        if (!Switch(isActive)) yield break;
        if (isActive)
        {
            // Below a film a triangle would promise to play it, and take it away instead.
            var belowFilm = windowContext?.GetElemByType(ResultWindowElementType.VideoScreen)?.IsActive == true;
            btn.Object.Get<Image>()!.Picture = Media.Find<Picture>(belowFilm ? Pictures.ButtonRight : Pictures.ButtonPlay);
            PlayOnce(Sounds.Show);
            Pop(effect);
            yield return Wait.Seconds(0.25f);
            pulseAnim.Play();
            btn.Usable = true;
        }
        else yield return Wait.For(HideRoutine());
        yield return Wait.Seconds(0.1f);
    }

    IEnumerator<Wait> HideRoutine()
    {
        btn.Usable = false;
        PlayOnce(Sounds.Hide);
        pulseAnim.Stop();
        Shrink(effect);
        yield return Wait.Seconds(0.25f);
    }

    public override void SetPosition(Vector2 position) => Object.Get<Box>()!.Anchored = position;

    public override void Reset()
    {
        Log.Info("WindowElement_getBtn: reset");
        btn.Usable = false;
        pulseAnim.Stop();
        Vanish(effect);
    }
}
