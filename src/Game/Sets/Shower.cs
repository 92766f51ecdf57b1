namespace Game.Sets;

/// <summary>Rain from a very small cloud: drops that fall, their splashes, and the sound.</summary>
public sealed class Shower : Component
{
    const float Falls = 3;

    ParticleSource drops = null!, splashes = null!;
    Speaker sound = null!;

    public bool On { get; set; }
    /// <summary>The height at which the first drops burst; the others fall to the ground before it.</summary>
    public float Ends { get; set; }

    public override void OnWake()
    {
        var water = Color.Of("#A8E1FF");
        // It rains downwards.
        drops = new SceneObject("Drops", Object) { LocalPosition = new(0, 0, -0.3f), LocalAngles = new(0, 0, 180) }.Add<ParticleSource>(p =>
        {
            (p.PlaysItself, p.Picture, p.Tint) = (false, Media.Find<Picture>(Pictures.Drop), water);
            (p.Rate, p.Shape, p.Speed, p.Size) = (44, EmitShape.Box(0.46f, 0.04f, 0.1f), Falls, (0.06f, 0.095f));
        });
        splashes = new SceneObject("Splashes", Object).Add<ParticleSource>(p =>
        {
            (p.PlaysItself, p.Picture, p.Tint) = (false, Media.Find<Picture>(Pictures.Ball), water);
            (p.Rate, p.Life, p.Shape, p.Speed) = (26, (0.2f, 0.36f), EmitShape.Fan(120, 0.13f), (0.4f, 0.9f));
            (p.Pull, p.Size) = (new(0, -4, 0), (0.015f, 0.035f));
        });
        sound = Object.Add<Speaker>(s => (s.Sound, s.Loop, s.Volume) = (Media.Find<Sound>(Sounds.RainLoop), true, 0.3f));
    }

    public override void OnLateFrame()
    {
        drops.Life = MathF.Max(0.1f, Object.Position.Y / Falls);
        splashes.Object.Position = Object.Position with { Y = Ends } - new Vector3(0, 0, 0.1f);
        if (On == drops.Emitting) return;
        if (On)
        {
            drops.Play();
            splashes.Play();
            sound.Play();
        }
        else
        {
            drops.Stop();
            splashes.Stop();
            sound.Stop();
        }
    }
}
