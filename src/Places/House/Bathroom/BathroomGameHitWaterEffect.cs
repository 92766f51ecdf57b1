namespace Places.House.Bathroom;

/// <summary>Water flies up where both hands hit it.</summary>
public sealed class BathroomGameHitWaterEffect : Component
{
    public ActiveObjectAnimationController character { get; set; } = null!;
    public ParticleSource Effect1 { get; set; } = null!;
    public ParticleSource Effect2 { get; set; } = null!;
    public SceneObject Hand1 { get; set; } = null!;
    public SceneObject Hand2 { get; set; } = null!;

    public override void OnStart()
    {
        character.OnAnimatorEvent -= Hear;
        character.OnAnimatorEvent += Hear;
    }

    public override void OnDestroyed()
    {
        if (character.Alive() is { } body) body.OnAnimatorEvent -= Hear;
    }

    void Hear(string name)
    {
        if (name != "Splatter") return;
        Splash(Effect1, Hand1);
        Splash(Effect2, Hand2);
    }

    static void Splash(ParticleSource effect, SceneObject hand)
    {
        effect.Object.Position = hand.Position;
        effect.Play();
    }
}
