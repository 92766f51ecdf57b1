using Game.Audio.Noises;

namespace Places.Games.Arcade.FlyHeroGame.Flight;

/// <summary>What he leaves behind while he flies fast, and its sound.</summary>
public sealed class FlyHeroGameFlyEffect : Component
{
    ParticleSource? actualEffect;
    bool useSoundEffect, isPlaying;

    public ParticleSource? EffectSimple { get; set; }
    public ParticleSource? EffectBoosted { get; set; }
    public ComplexSoundController? complexSound { get; set; }

    /// <summary>While he is boosted he uses the larger effect, and afterwards the simple one: the soap has washed the colour off.</summary>
    public bool IsBoosted
    {
        get;
        set
        {
            var changed = field != value;
            if (changed) actualEffect.Alive()?.Stop();
            field = value;
            actualEffect = value ? EffectBoosted : EffectSimple;
            if (changed && isPlaying) actualEffect.Alive()?.Play();
        }
    }

    /// <param name="effect">The effect to use; null is the simple one.</param>
    public void Init(ParticleSource? effect, bool useSound)
    {
        useSoundEffect = useSound;
        if (effect is not null) actualEffect.Alive()?.Stop();
        actualEffect = effect ?? EffectSimple;
    }

    public void Play(bool play)
    {
        if (actualEffect.Alive() is not { } effect || play == isPlaying) return;
        isPlaying = play;
        Sound(play);
        if (play) effect.Play();
        else effect.Stop();
    }

    public void Stop()
    {
        EffectSimple.Alive()?.Stop(below: false);
        EffectBoosted.Alive()?.Stop(below: false);
        actualEffect.Alive()?.Stop();
        if (isPlaying) Sound(false);
        isPlaying = false;
    }

    void Sound(bool on)
    {
        if (useSoundEffect) complexSound.Alive()?.Play(on);
    }
}

/// <summary>Gives him the jetpack of the block. Its colour is that of its jet.</summary>
public sealed class FlyHeroGameFlyEffectSetter : Component
{
    public SceneObject? jetpack { get; set; }
    public ParticleSource? redJetpackEffect { get; set; }
    public ParticleSource? blueJetpackEffect { get; set; }
    public ParticleSource? purpleJetpackEffect { get; set; }
    public FlyHeroGameFlyEffect flyEffectControl { get; set; } = null!;
    public ParticleSource? currentEffect { get; private set; }

    /// <param name="jetpackData">"red", "blue" or "purple"; null is no jetpack.</param>
    public void Init(string? jetpackData)
    {
        if (jetpackData is null)
        {
            flyEffectControl.Init(null, useSound: false);
            return;
        }
        jetpack?.Active = true;
        currentEffect = jetpackData switch { "blue" => blueJetpackEffect, "purple" => purpleJetpackEffect, _ => redJetpackEffect };
        currentEffect?.Object.Active = true;
        flyEffectControl.Init(currentEffect, useSound: true);
    }
}

/// <summary>The two effects of a jetpack.</summary>
public sealed class FlyHeroGameJetpackEffectsBank : Component
{
    public ParticleSource? FirstEffect { get; set; }
    public SceneObject? SecondEffect { get; set; }
}

/// <summary>Marks the state of a jetpack's animator in which its second effect takes over.</summary>
public sealed class FlyHeroGameJetpackBonusEffectControl : AnimatorStateBehaviourBase
{
    public override void Entered(Animator by)
    {
        if (by.Object.Get<FlyHeroGameJetpackEffectsBank>() is not { } bank) return;
        bank.FirstEffect.Alive()?.Stop();
        bank.SecondEffect.Alive()?.Active = true;
    }
}
