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
}

public sealed class TermsPage() : TextPage(Name)
{
    public const string Name = "TermsOfUse";
}

public sealed class PrivacyPage() : TextPage(Name)
{
    public const string Name = "PrivacyPolicy";
}
