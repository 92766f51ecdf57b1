namespace Places.House.Bathroom;

/// <summary>The water in the tub. It takes the colour of the mud and runs off with it.</summary>
public sealed class Bathwater : Component
{
    const string Clear = "#8FD9F2", Muddy = "#75492B";
    const float Deep = 0.27f, Narrow = 0.78f;

    Speaker voice = null!;
    Material look = null!;
    Vector3 full, size;

    public ParticleSource Drops { get; set; } = null!;

    public override void OnWake() => (voice, look, full, size) = (Object.Add<Speaker>(), Object.Get<Model>()!.Material, Object.LocalPosition, Object.LocalScale);

    public void Splash()
    {
        Drops.Play();
        voice.PlayOnce(Media.Find<Sound>(Sounds.Splash));
    }

    public void GetMuddy() => Tint(Muddy, 1.5f);

    /// <summary>It gurgles away and turns in a whirl.</summary>
    public void Drain()
    {
        voice.PlayOnce(Media.Find<Sound>(Sounds.Gurgle), 0.7f);
        Object.MoveY(full.Y - Deep, 2.6f, local: true).Ease(Ease.QuadIn);
        Object.ScaleTo(size * new Vector3(Narrow, 1, Narrow), 2.6f).Ease(Ease.QuadIn);
    }

    /// <summary>Clean water, for the duck.</summary>
    public void Fill()
    {
        Object.StopMotion();
        Tint(Clear, 0.1f);
        Object.MoveTo(full, 2, local: true).Ease(Ease.QuadOut);
        Object.ScaleTo(size, 2).Ease(Ease.QuadOut);
    }

    void Tint(string color, float seconds) => Object.Value(look.Color, Color.Of(color), seconds, now => look.Color = now);
}
