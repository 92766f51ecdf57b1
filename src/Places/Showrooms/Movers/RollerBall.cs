namespace Places.Showrooms.Movers;

/// <summary>A ball that rolls by the arrow keys, jumps by Space and collects coins. The floor is tagged "Floor", coins are triggers tagged "Coin".</summary>
public sealed class RollerBall : Component
{
    static readonly Vector3 ViewFrom = new(0, 4, -2);

    Body? body;
    Speaker? speaker;
    bool jumps;

    public bool mFloorTouched { get; private set; }
    /// <summary>Follows the ball from above, and comes nearer when something stands between them.</summary>
    public SceneObject? ViewCamera { get; set; }
    public Sound? JumpSound { get; set; }
    public Sound? HitSound { get; set; }
    public Sound? CoinSound { get; set; }

    public override void OnStart() => (body, speaker) = (Object.Get<Body>(), Object.Get<Speaker>());

    public override void OnFrame() => jumps |= Hands.TookKey(Key.Space);

    public override void OnStep()
    {
        if (body is not null) Roll(body);
        jumps = false;
        if (ViewCamera.Alive() is { } camera) Follow(camera);
    }

    void Roll(Body body)
    {
        body.Twist((-Vector3.UnitZ * Hands.Axis("Horizontal") + Vector3.UnitX * Hands.Axis("Vertical")) * 10);
        if (!jumps) return;
        Play(JumpSound);
        body.Push(new(0, 200, 0));
    }

    void Follow(SceneObject camera)
    {
        var (ball, way) = (Object.Position, Vector3.Normalize(ViewFrom));
        // The ball itself doesn't count, because the ray starts inside it.
        camera.Position = Picking.Ray(new(ball, way), out var wall, length: ViewFrom.Length()) ? wall.Point : ball + ViewFrom;
        camera.LookAt(ball);
    }

    public override void OnContactStart(Contact contact)
    {
        if (contact.Other.Object.Tag == "Floor")
        {
            mFloorTouched = true;
            if (MathF.Abs(contact.Speed.Y) > 0.5f) Play(HitSound, contact.Speed.Length());
        }
        else if (contact.Speed.Length() > 2) Play(HitSound, contact.Speed.Length());
    }

    public override void OnContactEnd(Contact contact)
    {
        if (contact.Other.Object.Tag == "Floor") mFloorTouched = false;
    }

    public override void OnTriggerStart(Collider other)
    {
        if (other.Object.Tag != "Coin") return;
        Play(CoinSound);
        other.Object.Destroy();
    }

    void Play(Sound? clip, float volume = 1)
    {
        if (clip is not null) speaker?.PlayOnce(clip, volume);
    }
}
