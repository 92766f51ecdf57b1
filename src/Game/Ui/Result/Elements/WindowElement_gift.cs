namespace Game.Ui.Result.Elements;

/// <summary>A gift slides in from the left and hops until it is opened.</summary>
public sealed class WindowElement_gift : ResultWindowElement
{
    const float ActiveX = 140, Y = -350;

    GiftBoxAnimationController anim = null!;
    Box rect = null!;
    Speaker loopMagicSource = null!;

    public Button getGiftBtn { get; private set; } = null!;
    public override SceneObject? WayOn => getGiftBtn.Object;
    public override bool ComesAnew => true;

    public static WindowElement_gift Create(SceneObject under)
    {
        var place = new SceneObject("Gift", under);
        place.Add<Box>(b => b.Size = default);
        var hand = new SceneObject("GiftTouch", place).Add<Image>(i => (i.Tint, i.Box.Size) = (Color.Clear, new(380, 400)));
        hand.Object.LocalPosition = new(0, 170, 0);
        hand.Object.Add<Button>();
        new SceneObject("Box", place).Add<GiftBoxAnimationController>();
        return place.Add<WindowElement_gift>();
    }

    public override void OnWake()
    {
        (anim, rect, getGiftBtn) = (Object.GetBelow<GiftBoxAnimationController>()!, Object.Get<Box>()!, Object.GetBelow<Button>()!);
        loopMagicSource = Object.Add<Speaker>(s => (s.Sound, s.Loop, s.Volume) = (Media.Find<Sound>(Sounds.BoxesWait), true, 0.35f));
        getGiftBtn.Clicked += _ =>
        {
            loopMagicSource.Stop();
            if (anim.OpenBox()) LetFriendSay("EmotionReward");
        };
    }

    float BaseX => -Canvas.Of(Object)!.Width / 2 - 250;

    public override IEnumerator<Wait> SetActive(bool isActive)
    {
        if (!Switch(isActive)) yield break;
        Object.Active = isActive;
        if (!isActive) yield break;
        anim.Close();
        PlayOnce(Sounds.Whoosh_2);
        rect.Anchored = new(BaseX, Y);
        rect.SlideTo(new(ActiveX, Y), 1).Ease(Ease.BackOut);
        loopMagicSource.Play();
        yield return Wait.Seconds(1);
        PlayOnce(Sounds.Sparkle);
    }

    public override void Reset() => Object.Active = false;
}
