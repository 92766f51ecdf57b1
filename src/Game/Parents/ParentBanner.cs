namespace Game.Parents;

/// <summary>Invites parents into their area, with a picture and a few words. A tap does the same as one on the parents' button.</summary>
public sealed class ParentBanner : Component
{
    public Box bannerHolder { get; set; } = null!;
    public Box iconHolder { get; set; } = null!;
    public Image icon { get; set; } = null!;
    public Label text { get; set; } = null!;
    public Label buttonText { get; set; } = null!;
    public Button button { get; set; } = null!;

    float? usualHeight;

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
    }

    public void BtnClicked()
    {
        Object.Active = false;
        Object.GetAbove<UIParentPanel>()?.OnParentBannerClick();
    }
}
