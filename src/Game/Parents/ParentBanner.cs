namespace Game.Parents;

/// <summary>
/// Invites parents into their area, with a picture and a few words; its button does the same as the parents' own. On a narrow screen it covers things that a child
/// must hit. So after the greeting, or when somebody touches it beside its button, it shrinks into the parents' button, for which every game has left room.
/// </summary>
public sealed class ParentBanner : Component, IPress
{
    const float Greeting = 9;

    public Box bannerHolder { get; set; } = null!;
    public Box iconHolder { get; set; } = null!;
    public Image icon { get; set; } = null!;
    public Label text { get; set; } = null!;
    public Label buttonText { get; set; } = null!;
    public Button button { get; set; } = null!;

    float? usualHeight;
    Delayed? leaving;

    public override void OnStart() => button.Clicked += _ => BtnClicked();

    /// <summary>What isn't given stays as it was.</summary>
    public void Init(IReadOnlyDictionary<string, object?> dict)
    {
        if (dict.GetValueOrDefault("picture") is string name && Media.TryFind<Picture>(name, out var picture))
        {
            icon.Picture = picture;
            icon.TakeOwnSize();
            // A bigger one would cover the game.
            icon.Object.LocalScale = new(MathF.Min(1, MathF.Min(iconHolder.Width / icon.Box.Width, iconHolder.Height / icon.Box.Height)));
        }
        if (dict.GetValueOrDefault("text") is string words) text.Text = words;
        if (dict.GetValueOrDefault("buttonText") is string call) buttonText.Text = call;

        // With a low picture, or none, the banner is lower, too. For the next game it begins anew.
        bannerHolder.Height = usualHeight ??= bannerHolder.Height;
        var height = bannerHolder.Height;
        var ratio = height / (iconHolder.Height - icon.Box.Height * icon.Object.LocalScale.Y + height);
        bannerHolder.Extra = bannerHolder.Extra with { Y = bannerHolder.Extra.Y * ratio };

        Object.StopMotion();
        Object.LocalScale = Vector3.One;
        leaving?.Cancel();
        leaving = After(Greeting, MakeWay);
    }

    void MakeWay()
    {
        leaving?.Cancel();
        Object.ScaleTo(0.25f, 0.25f).Ease(Ease.QuadIn).Then(() =>
        {
            // The game may have ended meanwhile.
            if (Object.Active) Object.GetAbove<UIParentPanel>()?.PutButtonInPlaceOfBanner();
        });
    }

    void IPress.OnPress(Touch touch) => MakeWay();
    void IPress.OnRelease(Touch touch) { }

    public void BtnClicked()
    {
        Object.Active = false;
        Object.GetAbove<UIParentPanel>()?.OnParentBannerClick();
    }
}
