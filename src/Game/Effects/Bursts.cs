namespace Game.Effects;

/// <summary>Short effects that end by themselves: <c>pad.EffectTap = Bursts.Tap;</c> Their size suits a thing that is about two metres high.</summary>
public static class Bursts
{
    /// <summary>A few little stars, for a tap.</summary>
    public static readonly Template Tap = Of("Tap", Pictures.LittleStar, 7, p =>
    {
        (p.Speed, p.Drag, p.Pull, p.Life) = ((2.5f, 4.5f), 3, new(0, -4, 0), (0.35f, 0.6f));
        (p.Size, p.Spin) = ((0.18f, 0.34f), (-200, 200));
    });

    /// <summary>Many stars, to praise the child.</summary>
    public static readonly Template Stars = Of("Stars", Pictures.LittleStar, 22, p =>
    {
        (p.Speed, p.Drag, p.Pull, p.Life) = ((3, 8), 2.6f, new(0, -5, 0), (0.6f, 1.2f));
        (p.Size, p.Spin) = ((0.2f, 0.5f), (-260, 260));
    });

    /// <summary>A small cloud, for something that appears or disappears.</summary>
    public static readonly Template Puff = Of("Puff", Pictures.Puff, 9, p =>
    {
        (p.Speed, p.Drag, p.Life, p.Colors) = ((1.6f, 2.6f), 4, (0.3f, 0.55f), [Color.White.Fade(0.85f)]);
        (p.Size, p.SizeOverLife) = ((0.5f, 0.8f), Curve.Smooth((0, 0.5f), (0.4f, 1), (1, 0)));
    });

    /// <summary>A friend's spell on its way, and the stars that fly off where it arrives.</summary>
    public static readonly Template Spell = new("Spell", () =>
        {
            var star = new SceneObject("Spell");
            star.Add<Sprite>(s => (s.Picture, s.DrawnSize, s.Tint, s.Order) = (Media.Find<Picture>(Pictures.LittleStar), new(0.14f), Color.Of("#FFD84D"), 100));
            return star;
        }),
        SpellEnd = new("SpellEnd", () =>
        {
            // So wide that it is also seen around a thing in which it begins.
            var burst = Stars.Create();
            burst.LocalScale = new(0.45f);
            return burst;
        });

    static Template Of(string name, string picture, int count, Action<ParticleSource> manner) => new(name, () =>
    {
        var burst = new SceneObject(name);
        burst.Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(picture);
            p.Colors = Recipes.Party;
            p.Bursts = [(0, count)];
            p.Loop = false;
            p.Order = 100;
            (p.Shape, p.SizeOverLife) = (EmitShape.Fan(360, 0.5f), Curve.Smooth((0, 0.4f), (0.15f, 1.1f), (1, 0)));
            manner(p);
        });
        return burst;
    });
}
