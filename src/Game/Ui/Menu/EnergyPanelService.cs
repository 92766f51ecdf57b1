using Game.Effects;
using Game.Flow.Server;

namespace Game.Ui.Menu;

/// <summary>Shows how much energy the child has left for games. Who has no such count sees nothing of it.</summary>
public sealed class EnergyPanelService : ComponentService
{
    const float Roll = 0.75f;

    /// <summary>From the first decrement on the panel is ahead of the server.</summary>
    bool locked;
    bool active;

    public SceneObject energyPanel { get; set; } = null!;
    public Image iconImg { get; set; } = null!;
    public Image numberImg { get; set; } = null!;
    /// <summary>0 to 5.</summary>
    public IReadOnlyList<Picture> numberSprites { get; set; } = [];
    public Picture? regularIconSprite { get; set; }
    public Picture? redIconSprite { get; set; }

    public override void OnWake()
    {
        base.OnWake();
        energyPanel.Active = active = false;
    }

    public override void OnStart()
    {
        UserManager.OnUserUpdated += OnUserUpdated;
        OnUserUpdated(UserManager.user);
    }

    public override void OnDestroyed()
    {
        UserManager.OnUserUpdated -= OnUserUpdated;
        base.OnDestroyed();
    }

    public void ShowPanel(bool enable)
    {
        Log.Info($"EnergyPanelService ShowPanel {enable}");
        energyPanel.Active = active = enable;
        if (enable) OnUserUpdated(UserManager.user);
    }

    void OnUserUpdated(User? user)
    {
        if (!active || locked) return;
        // Without a server there is no count either.
        energyPanel.Active = user is { energy: >= 0 };
        if (user is null) return;
        Log.Info($"EnergyPanelService OnUserUpdated {energyPanel.Active} {user.energy}");
        if (user.energy >= 0) SetNumber(user.energy);
    }

    public void SetNumber(int number)
    {
        if (number < 0 || number >= numberSprites.Count)
        {
            Log.Error("number not supported");
            return;
        }
        numberImg.Picture = numberSprites[number];
        iconImg.Picture = number == 0 ? redIconSprite : regularIconSprite;
    }

    /// <summary>The digit falls out of the panel, and the next one falls in.</summary>
    public void DecrementCounterAnimated(Action onComplete)
    {
        locked = true;
        if (!energyPanel.ActiveInTree)
        {
            onComplete();
            return;
        }
        var (digit, icon) = (numberImg.Object, iconImg.Object);
        icon.Punch(0.5f);
        icon.Get<GUIProxyEffect>()?.PlayEffect(Bursts.Stars);

        var (place, way) = (digit.LocalPosition, new Vector3(0, numberImg.Box.Height * 2, 0));
        digit.FadeTo(0, Roll);
        digit.MoveTo(place - way, Roll, local: true).Ease(Ease.CubicBoth).Then(() =>
        {
            SetNumber((UserManager.user?.energy ?? 1) - 1);
            digit.LocalPosition = place + way;
            digit.FadeTo(1, Roll);
            digit.MoveTo(place, Roll, local: true).Ease(Ease.BounceOut).Then(onComplete);
        });
    }
}
