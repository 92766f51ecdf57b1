using Game.Effects;
using Game.Play.Kit;

namespace Game.Unplayed;

/// <summary>Fades everything that is made of one material.</summary>
public sealed class ChangePuzzleMaterialAlphaEffect : Component, IEffectComplete
{
    Routine? fading;

    public Material? material { get; set; }
    /// <summary>1 fades in a second, 2 in half of it.</summary>
    public float speed { get; set; } = 1;
    /// <summary>Other colours of the material that fade too.</summary>
    public List<string> colorNames { get; set; } = [];

    public Signal<IEffectComplete> OnEffectComplete { get; set; } = new();

    public override void OnStart() => SetAlpha(1);

    public void SetAlpha(float alpha)
    {
        if (material is null) return;
        material.Color = material.Color with { A = alpha };
        foreach (var name in colorNames) material.Set(name, material.Numbers(name) with { W = alpha });
    }

    public void AlphaTo(float alpha)
    {
        if (material is null) return;
        fading?.Stop();
        var startAlpha = material.Color.A;
        fading = EffectsUtility.EffectCallback(speed, (share, complete) =>
        {
            if (this.Alive() is null) return;
            SetAlpha(Calc.Lerp(startAlpha, alpha, share));
            if (complete) OnEffectComplete.Send(this);
        });
    }
}
