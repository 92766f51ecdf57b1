using Game.Effects;
using Game.Effects.Pulses;
using Game.Parents;

namespace Game.Unplayed;

/// <summary>A drawer for parents at the edge of the logo scene. Its buttons call <see cref="OnPanelClick"/>, <see cref="ClosePanel"/> and <see cref="OnOkClick"/>.</summary>
public sealed class LogoParentPanel : Component
{
    const string Onboarding = "https://wuzoland.example/onboarding";

    MoveEffectLocalPosition move = null!;
    float originalPositionY, targetPositionY;
    bool panelOpen;

    /// <summary>Fades away while the drawer is open.</summary>
    public FadeTextEffect titleText { get; set; } = null!;

    public override void OnStart()
    {
        move = Object.Get<MoveEffectLocalPosition>()!;
        (panelOpen, originalPositionY, targetPositionY) = (false, Object.LocalPosition.Y, move.targetPoint.Y);
    }

    public void OnPanelClick()
    {
        if (panelOpen) return;
        panelOpen = true;
        Expand(true);
        titleText.FadeOut();
    }

    public void ClosePanel()
    {
        if (!panelOpen) return;
        panelOpen = false;
        Expand(false);
        titleText.FadeIn();
    }

    public void Expand(bool enable) => move.MoveTo(Object.LocalPosition with { Y = enable ? targetPositionY : originalPositionY }, 2, false);

    public void OnOkClick() => ShowOnboarding(Onboarding);

    public void ShowOnboarding(string htmlPath)
    {
        Log.Info("STARTAPP ShowOnboarding");
        ServiceLocator.Resolve<HtmlViewService>()?.DisplayPopupFromUrl(htmlPath, new()
        {
            ["deviceWidth"] = DefaultConverter.ToString(Screen.Width), ["deviceHeight"] = DefaultConverter.ToString(Screen.Height),
            ["displayMode"] = "onboarding", ["appVersion"] = BuildParams.Instance.AppVersion,
        });
    }
}
