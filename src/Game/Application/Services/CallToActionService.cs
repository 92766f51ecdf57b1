using Game.Ui.CallToAction;
using Game.Ui;

namespace Game.Application.Services;

/// <summary>After a game, now and then, the small apps invite parents to the full one.</summary>
[RuntimeService(Order = 5)]
public sealed class CallToActionService
{
    /// <summary>Seconds from the start, and from one invitation to the next.</summary>
    const float timeout = 70;

    double lastCallTime;
    bool wasInited;
    CallToActionWindow? callToActionWindow;

    /// <summary>Shows the invitation when it is time for it, and then goes on. If the block changes meanwhile, nothing is left to go on with.</summary>
    public void Init(Action onComplete)
    {
        if (!NeedInit() || (callToActionWindow ??= ServiceLocator.Resolve<UIService>()?.GetWindow<CallToActionWindow>()) is not { } window)
        {
            onComplete();
            return;
        }
        window.Show(onComplete);
        (lastCallTime, wasInited) = (Clock.Now, true);
    }

    bool NeedInit()
    {
        var restricted = UserSettings.Instance.CallToActionRestricted.Value;
        Log.Info($"{restricted} !!!!!!!");
        if (restricted || !SatelliteProductId.IsSmallApp || callToActionWindow?.URLWasOpened == true) return false;
        return wasInited ? Clock.Now - lastCallTime > timeout : Clock.RealNow > timeout;
    }
}
