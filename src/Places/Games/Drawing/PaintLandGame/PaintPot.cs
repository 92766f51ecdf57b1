using Places.Games.Drawing.Shared;

namespace Places.Games.Drawing.PaintLandGame;

/// <summary>A pot that comes out of the snow, and what Vavo thinks of its colour.</summary>
sealed class PaintPot : Component
{
    /// <summary>What is left of a pot that isn't needed any more.</summary>
    static readonly Template Cloud = new("Cloud", static () =>
    {
        var cloud = new SceneObject("Cloud");
        var puff = Bursts.Puff.Create(cloud);
        // The snow would cut off what is lower.
        (puff.LocalPosition, puff.LocalScale) = (new(0, 0.4f, -0.3f), new(0.5f));
        return cloud;
    });

    public string Remark { get; private set; } = "";

    public static SceneObject Put(SceneObject pot, Vector3 place, string paint, string remark)
    {
        pot.Position = place;
        var pail = PaintPail.Put(pot, paint);
        pail.LocalScale = new(1.45f);
        pail.Add<Shadow>(s => s.Size = new(0.2f, 0.14f));
        pot.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 0.26f, 0), new(0.62f, 0.62f, 0.5f), true));
        pot.Add<InteractableObject>();
        pot.Add<BumpEffect>();
        pot.Add<PaintPot>(p => p.Remark = remark);
        pot.Add<UnhideEffect>(u =>
        {
            u.SceneObjects = [pail];
            u.unhideEffect = Puff(pot, ["#FFFFFF", "#DCEBFA"], 16, 0.12f, Sounds.Pop_2, atOnce: true);
            u.wrongEffect = Puff(pot, [paint], 10, 0.06f, Sounds.Drop_1);
            u.rightEffect = Puff(pot, [paint, "#FFF3B0"], 26, 0.09f, Sounds.Sparkle);
            u.unhideEffectTemplate = Cloud;
        });
        return pot;
    }

    static ParticleSource Puff(SceneObject pot, string[] colors, int count, float size, string sound, bool atOnce = false)
    {
        // Not below the pot: a touched one pops up from nothing, and its drops would be as small.
        var puff = new SceneObject("Puff", pot.Parent) { Position = pot.Position + new Vector3(0, 0.35f, -0.1f), Active = false };
        // Only an answer to a finger plays the sound of its effect.
        puff.Add<Speaker>(s => (s.Sound, s.Volume, s.PlaysItself) = (Media.Find<Sound>(sound), 0.7f, atOnce));
        return puff.Add<ParticleSource>(p =>
        {
            (p.Picture, p.Colors, p.Order) = (Media.Find<Picture>(Pictures.Ball), [.. colors.Select(Color.Of)], 60);
            (p.Loop, p.PlaysItself, p.Bursts) = (false, false, [(0, count)]);
            (p.Shape, p.Speed, p.Pull, p.Life) = (EmitShape.Fan(220, 0.12f), (0.6f, 2), new(0, -4, 0), (0.4f, 0.8f));
            (p.Size, p.SizeOverLife) = ((size * 0.5f, size), Curve.Smooth((0, 0.6f), (0.2f, 1), (1, 0)));
        });
    }
}
