using Game.Effects.Glows;

namespace Game.Play.Kit;

// Other ways in which a place says "here". The usual one is EduCollisionIndication_flashing.

/// <summary>Another thing pops up, an arrow or a star.</summary>
public sealed class EduIndication_enableObject : Component, IEduIndicatable
{
    Tween? hiding;

    public SceneObject? indicator { get; set; }

    public void StartIndication()
    {
        hiding?.Stop();
        if (indicator.Alive() is not { } sign) return;
        (sign.LocalScale, sign.Active) = (default, true);
        sign.ScaleTo(1, 0.5f);
    }

    public void StopIndication()
    {
        if (indicator.Alive() is { Active: true } sign) hiding = sign.ScaleTo(0, 0.5f).Then(() => sign.Active = false);
    }
}

/// <summary>A picture comes and goes, slowly.</summary>
public sealed class Indication_alphaPulse : Component, IEduIndicatable
{
    Tween? pulse;

    public Sprite? rend { get; set; }
    public float minValue { get; set; }
    public float maxValue { get; set; } = 1;
    public float defaultAlpha { get; set; }

    public void Init(Sprite rend, float minValue, float maxValue, float defaultAlpha) =>
        (this.rend, this.minValue, this.maxValue, this.defaultAlpha) = (rend, minValue, maxValue, defaultAlpha);

    public void StartIndication()
    {
        pulse?.Stop();
        pulse = Object.Value(minValue, maxValue, 1, Show).Ease(Ease.SineBoth).Loop(back: true);
    }

    public void StopIndication()
    {
        pulse?.Stop();
        Show(defaultAlpha);
    }

    void Show(float alpha)
    {
        if (rend.Alive() is { } picture) picture.Tint = picture.Tint with { A = alpha };
    }
}

/// <summary>The line around a picture comes and goes.</summary>
public sealed class Indication_outlinePulse : Component, IEduIndicatable
{
    ShowOutlineEffect2d? outline;

    public void Init(ShowOutlineEffect2d outline) => this.outline = outline;
    public void StartIndication() => outline.Alive()?.Pulse();
    public void StopIndication() => outline.Alive()?.DisableOutline();
}
