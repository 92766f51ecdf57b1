using Game.Effects;

namespace Game.Characters.Friends;

/// <summary>Dust, stars and crumbs. The friends share them; sizes are for somebody a metre tall.</summary>
static class FriendEffects
{
    static readonly Gradient FadeOut = Gradient.Of("#FFFFFF #FFFFFFE0 #FFFFFF00");

    public static List<CharacterEffectsBank> All() =>
    [
        .. Enum.GetValues<CharacterNamesEnum>()[1..].Select(name => new CharacterEffectsBank(name,
        [
            Of(EffectName.JumpOnFloor, p => Dust(p, 9, 1)),
            Of(EffectName.FallOnStage, p => Dust(p, 22, 1.6f)),
            Of(EffectName.FallOnStageStars, p => Stars(p, 9), new(0, 1, 0)),
            Of(EffectName.FallInsideFloor, Crumbs),
            Of(EffectName.PullOutsideOfFloor, Crumbs),
            Of(EffectName.ExplosionOverHead, p => Stars(p, 24), new(0, 1.3f, 0)),
            Of(EffectName.ExplosionOverHeadTeleport, p => { Stars(p, 34); p.Colors = Recipes.Party; }, new(0, 0.6f, 0)),
            Of(EffectName.ExplosionUnderHead, p => Stars(p, 16), new(0, 0.5f, 0))
        ],
        [new("Giggle", [Sounds.Squeak_1, Sounds.Squeak_2])]))
    ];

    static EffectSettings Of(EffectName name, Action<ParticleSource> recipe, Vector3 offset = default) => new($"{name}", new($"{name}", () =>
    {
        var effect = new SceneObject($"{name}");
        effect.Add<ParticleSource>(p =>
        {
            (p.Loop, p.PlaysItself, p.ColorOverLife) = (false, false, FadeOut);
            recipe(p);
        });
        return effect;
    }), Offset: offset);

    static void Dust(ParticleSource p, int count, float force)
    {
        p.Picture = Media.Find<Picture>(Pictures.Puff);
        p.Bursts = [(0, count)]; p.Life = (0.35f, 0.65f); p.Tint = Color.Of("#FFF4E0");
        p.Shape = EmitShape.Fan(170, 0.12f); p.Speed = (0.4f * force, 1.1f * force); p.Drag = 4;
        p.Size = (0.1f, 0.2f); p.SizeOverLife = Curve.Smooth((0, 0.5f), (1, 1.6f)); p.Spin = (-60, 60);
    }

    static void Stars(ParticleSource p, int count)
    {
        p.Picture = Media.Find<Picture>(Pictures.LittleStar);
        p.Bursts = [(0, count)]; p.Life = (0.6f, 1.1f); p.Colors = [Color.Of("#FFE066")];
        p.Shape = EmitShape.Fan(360, 0.1f); p.Speed = (0.6f, 1.8f); p.Drag = 2.5f; p.Pull = new(0, -0.8f, 0);
        p.Size = (0.08f, 0.16f); p.Spin = (-200, 200);
    }

    static void Crumbs(ParticleSource p)
    {
        p.Picture = Media.Find<Picture>(Pictures.Ball);
        p.Bursts = [(0, 26)]; p.Life = (0.5f, 0.9f); p.Tint = Color.Of("#B98552");
        p.Shape = EmitShape.Fan(110, 0.2f); p.Speed = (1.2f, 2.6f); p.Pull = new(0, -6, 0); p.Size = (0.03f, 0.08f);
    }
}
