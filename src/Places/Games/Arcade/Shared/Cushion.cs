namespace Places.Games.Arcade.Shared;

/// <summary>A soft block: it gets flat when it lands, or when something lands on it. When the house falls down it hops like a rubber ball.</summary>
public sealed class Cushion : Component
{
    /// <summary>Units per second at which a hit is felt, and at which it is a hard one.</summary>
    const float Soft = 0.8f, Hard = 6;

    static readonly string[] Boings = [Sounds.Boing_1, Sounds.Boing_2, Sounds.Boing_3];

    FlatBody body = null!;
    Springy skin = null!;
    Speaker speaker = null!;
    bool bounces;

    /// <summary>What is seen of it.</summary>
    public SceneObject Look { get; set; } = null!;

    public override void OnWake() => (body, skin, speaker) = (Object.Get<FlatBody>()!, Look.Add<Springy>(s => s.Give = 0.1f), Object.Add<Speaker>());

    /// <summary>Throws it up. From now on it hops wherever it lands.</summary>
    public void Bounce()
    {
        (bounces, body.Bounce) = (true, 0.72f);
        body.Velocity += new Vector2(World.Looks.Float(-1.6f, 1.6f), World.Looks.Float(3.5f, 6));
        body.Spin += World.Looks.Float(-160, 160);
    }

    public override void OnContactStart(Contact contact)
    {
        var speed = contact.Speed.Length();
        if (speed < Soft) return;
        skin.Poke(MathF.Min(1, speed / Hard));
        if (bounces) speaker.PlayOnce(Media.Find<Sound>(World.Looks.Of(Boings)), MathF.Min(1, speed / Hard));
    }
}
