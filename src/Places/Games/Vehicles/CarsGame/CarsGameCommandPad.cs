using Game.Ui;
using Places.Games.Vehicles.Shared.Town;

namespace Places.Games.Vehicles.CarsGame;

/// <summary>A card with an arrow. In a slot it is stamped; while the car follows it, it pulses.</summary>
public sealed class CarsGameCommandPad : Component
{
    const float Held = 1.2f, PulseWidth = 0.4f, PulseTime = 0.5f;

    Vector3 originalScale;
    BumpEffect? bumpEffect;
    GUIProxyEffect? effectProxy;
    bool isPulsing;
    float pulsingTime;

    public Image image { get; set; } = null!;
    public Picture? inactiveSprite { get; set; }
    public Picture? activeSprite { get; set; }
    public CarsGameDirection Direction { get; set; }
    /// <summary>A barrier: no road leads there.</summary>
    public SceneObject no { get; set; } = null!;
    public Template? tapEffect { get; set; }
    public Template? dropEffect { get; set; }
    public Template? removeEffect { get; set; }
    /// <summary>The car has followed it already.</summary>
    public bool worked { get; private set; }

    public override void OnWake()
    {
        (originalScale, bumpEffect, effectProxy) = (Object.LocalScale, Object.Get<BumpEffect>(), Object.Get<GUIProxyEffect>());
        no.Active = false;
        image.Picture = inactiveSprite;
    }

    public void StartDrag()
    {
        bumpEffect?.Bump(Held);
        effectProxy?.PlayEffect(tapEffect);
    }

    public void StopDrag()
    {
        bumpEffect?.Bump(1);
        effectProxy?.PlayEffect(dropEffect);
    }

    public void Remove() => effectProxy?.PlayEffect(removeEffect);
    public void Activate() => image.Picture = activeSprite;

    public void Progress()
    {
        Show(1);
        (isPulsing, pulsingTime) = (true, 0);
    }

    public void Success() => Show(0.5f);

    public void Error()
    {
        Show(1);
        no.Active = true;
    }

    void Show(float alpha)
    {
        bumpEffect?.StopEffect();
        (isPulsing, worked, Object.LocalScale, image.Tint) = (false, true, originalScale, Color.White.Fade(alpha));
    }

    public override void OnFrame()
    {
        if (!isPulsing) return;
        pulsingTime += Clock.Delta;
        Object.LocalScale = originalScale * (1 + PulseWidth * Calc.PingPong(pulsingTime, PulseTime));
    }
}
