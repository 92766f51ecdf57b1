namespace Game.Parents.Page;

/// <summary>A page with nothing but a text. It closes with its cross.</summary>
public abstract class TextPage(string file) : WebPage
{
    public static void Open(string file) => ServiceLocator.Resolve<HtmlViewService>()?.DisplayPopupFromUrl($"{file}/index.html", opacity: false, withBackBtn: true);

    public override void OnWake()
    {
        Object.Add<PageSky>();
        var sheet = TextSheet.Put(Object, file, new(1400, 900), foot: 60);
        sheet.AddButton(Pictures.ButtonCross, 660, 410, View.GoBack).Object.Name = "Close";
    }

    /// <summary>The game goes on behind it and may end, at bedtime, say. The text closes with it.</summary>
    public override void OnFrame()
    {
        if (ServiceLocator.Resolve<StateService>() is { IsTransition: true }) View.GoBack();
    }
}

public sealed class TermsPage() : TextPage(Name)
{
    public const string Name = "TermsOfUse";
}

public sealed class PrivacyPage() : TextPage(Name)
{
    public const string Name = "PrivacyPolicy";
}
