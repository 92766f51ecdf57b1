using Game.Audio;
using Game.Parents.Page;
using Game.Ui;

namespace Game.Parents;

/// <summary>
/// Asks the parents once, before the first game, whether they agree to how the game treats their data. Until they do, nothing behind it can be touched.
/// <code>
/// if (!new SatelliteDataSaver_file().GDPRAccepted())
/// {
///     gdprControl.Init();
///     gdprControl.Show(BeginToPlay);
/// }
/// </code>
/// </summary>
public sealed class GDPR_satellite : Component
{
    const float FadeTime = 0.25f;

    public Button termsOfServiceBtn { get; set; } = null!;
    public Button privacyPolicyBtn { get; set; } = null!;
    public Button acceptBtn { get; set; } = null!;
    public Speaker source { get; set; } = null!;
    public Sound? clickAcceptClip { get; set; }

    Group uiGroup = null!;
    Action? onComplete;

    /// <summary>The panel has a canvas of its own, over the one of the scene. It is hidden until it is shown.</summary>
    public static GDPR_satellite Create()
    {
        var panel = new SceneObject("Consent") { Active = false };
        panel.Add<Canvas>(c => (c.Order, c.Fit) = (55, CanvasFit.Expand));
        var all = new SceneObject("All", panel);
        // It also keeps fingers off everything behind it.
        all.Add<Image>(i => { i.Tint = Color.Of("#1B1450").Fade(0.55f); i.Box.Cover(); });
        var sheet = TextSheet.Put(all, "Consent", new(1200, 860), foot: 440);
        return panel.Add<GDPR_satellite>(g =>
        {
            g.uiGroup = all.Add<Group>(group => group.Alpha = 0);
            (g.termsOfServiceBtn, g.privacyPolicyBtn) = (Pill(TermsPage.Name, -265), Pill(PrivacyPage.Name, 265));
            g.acceptBtn = sheet.AddButton(Pictures.ButtonCheck, 0, -240, () => { });
            (g.acceptBtn.Object.Name, g.acceptBtn.Object.Get<Image>()!.Box.Size) = ("Accept", new(290));
            (g.source, g.clickAcceptClip) = (panel.Add<Speaker>(), Media.Find<Sound>(Sounds.Right));
        });

        Button Pill(string file, float x)
        {
            var pill = sheet.AddButton(Pictures.PillBlue, x, -20, () => { });
            var image = pill.Object.Get<Image>()!;
            (image.Filling, image.Box.Size, pill.Object.Name) = (Filling.Sliced, new(480, 120), file);
            TextSheet.Keep(pill.Object.AddLabel("", new() { Size = 44 }, Color.White, 0, 6, 400, 90), () => TextSheet.Read(file).Title);
            return pill;
        }
    }

    public void Init()
    {
        termsOfServiceBtn.Clicked += _ => TermsOfUse();
        privacyPolicyBtn.Clicked += _ => PrivacyPolicy();
        // A child of two presses whatever is big and green. He can't read the number in the padlock.
        acceptBtn.Clicked += _ =>
        {
            if (ServiceLocator.Resolve<UIService>()?.GetWindow<UIParentPanel>() is { } parents) parents.OpenParentGateHorizontalSpecial(Hide);
            else Hide();
        };
    }

    /// <param name="onComplete">Called when the parents have agreed and the panel is gone.</param>
    public void Show(Action onComplete)
    {
        this.onComplete = onComplete;
        (Object.Active, acceptBtn.Usable) = (true, true);
        BackButton?.Covered = true;
        uiGroup.Object.FadeTo(1, FadeTime);
        acceptBtn.Object.Punch(0.1f, 0.75f).Delay(0.25f).Loop();
        After(1.5f, () => source.PlayOnce(ServiceLocator.Resolve<AudioService>()?.GetVoiceAudioClip("Common.Error.Zimble.poprosi_vzrosly", true)));
    }

    /// <summary>The parents agree.</summary>
    public void Hide()
    {
        acceptBtn.Usable = false;
        BackButton?.Covered = false;
        source.PlayOnce(clickAcceptClip);
        new SatelliteDataSaver_file().SaveGDPRAccepted();
        acceptBtn.Object.StopMotion();
        acceptBtn.Object.LocalScale = Vector3.One;
        acceptBtn.Object.Punch(0.3f, 0.5f);
        uiGroup.Object.FadeTo(0, FadeTime);
        After(0.35f, () =>
        {
            onComplete?.Invoke();
            Object.Active = false;
        });
    }

    static BackButtonService? BackButton => ServiceLocator.Resolve<BackButtonService>();

    public override void OnDestroyed() => BackButton?.Covered = false;

    public void TermsOfUse() => TextPage.Open(TermsPage.Name);
    public void PrivacyPolicy() => TextPage.Open(PrivacyPage.Name);
}
