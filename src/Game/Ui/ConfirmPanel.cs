namespace Game.Ui;

/// <summary>
/// Asks a grown-up to agree to something, and tells <see cref="ClickEvent"/> with which action to go on. It gets its look when somebody asks.
/// <code>
/// panel.Init(onAgree: startAnew, onDisagree: stay, "Start anew?", "All stars will be lost.");
/// panel.Show();
/// </code>
/// </summary>
public sealed class ConfirmPanel : UIWindow
{
    static readonly Color Ink = Color.Of("#43317A");

    public SceneObject panelObj { get; private set; } = null!;
    public Button agreeBtn { get; private set; } = null!;
    public Button disagreeBtn { get; private set; } = null!;
    public Label header { get; private set; } = null!;
    public Label mainText { get; private set; } = null!;

    public Signal<ActionConfig> ClickEvent { get; set; } = new();

    /// <summary>Called once, before it is shown.</summary>
    public void Init(ActionConfig? onAgree, ActionConfig? onDisagree, string? header, string? mainText)
    {
        if (onAgree is null || onDisagree is null)
        {
            Log.Error($"ConfirmPanel: config is not full, {(onAgree is null ? "onAgree" : "onDisagree")} is null");
            return;
        }
        if (string.IsNullOrEmpty(header)) Log.Warning("ConfirmPanel: header is null, it's not good");
        if (string.IsNullOrEmpty(mainText)) Log.Warning("ConfirmPanel: main text is null, it's not good");

        var sheet = Object.AddImage(Pictures.Panel);
        (sheet.Filling, sheet.Box.Size, sheet.TakesTouches) = (Filling.Sliced, new(1000, 640), true);
        panelObj = sheet.Object;
        this.header = panelObj.AddLabel(header ?? "", new() { Size = 60, Font = Media.Find<Font>(Fonts.Title) }, Ink, 0, 220, 860, 90);
        this.mainText = panelObj.AddLabel(mainText ?? "", new() { Size = 42 }, Ink, 0, 60, 860, 200);
        agreeBtn = Answer(Pictures.ButtonCheck, 180, onAgree);
        disagreeBtn = Answer(Pictures.ButtonCross, -180, onDisagree);
        Hide();
    }

    Button Answer(string picture, float x, ActionConfig action) => panelObj.AddButton(picture, x, -170, () =>
    {
        ClickEvent.Send(action);
        Hide();
    });

    public void Show() => panelObj.Active = true;
    public void Hide() => panelObj.Active = false;
}
