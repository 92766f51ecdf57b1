using Game.Audio;
using Game.Characters.Looks;
using Game.Effects;

namespace Game.Characters.Friends;

/// <summary>Dust, stars and crumbs. The friends share them; sizes are for somebody a metre tall.</summary>
static class FriendEffects
{
    static readonly Gradient FadeOut = Gradient.Of("#FFFFFF #FFFFFFE0 #FFFFFF00");

    public static List<CharacterEffectsBank> All() => [Bank(new Zimble()), Bank(new Zuri()), Bank(new Vavo()), Bank(new Red())];

    static CharacterEffectsBank Bank(FriendLook look)
    {
        // So high is the top of his head when he stands, and when he sits on the ground. Who has sunk in is in the floor up to his hips.
        var (standing, sitting, hips) = (look.Frame.Head + 0.45f, look.Frame.Head - look.Frame.Hips + 0.56f, look.Frame.Hips);
        var who = Enum.Parse<CharacterNamesEnum>(look.GetType().Name);
        return new(who,
        [
            Of(EffectName.JumpOnFloor, p => Dust(p, 9, 1)),
            Of(EffectName.FallOnStage, p => Dust(p, 22, 1.6f)),
            Of(EffectName.FallOnStageStars, p => Stars(p, 9), Before(sitting)),
            Of(EffectName.FallInsideFloor, Crumbs, Before(hips)),
            Of(EffectName.PullOutsideOfFloor, Crumbs, Before(hips)),
            Of(EffectName.ExplosionOverHead, p => Stars(p, 24), Before(standing)),
            Of(EffectName.ExplosionOverHeadTeleport, p => { Stars(p, 34); (p.Colors, p.Shape) = (Recipes.Party, EmitShape.Fan(360, 0.1f)); }, new(0, 0.6f, 0)),
            Of(EffectName.ExplosionUnderHead, p => Stars(p, 16), new(0, 0.5f, 0))
        ],
        [InTurn("Landed"), InTurn("Tickled")]);

        LinearAnimatorReplicsSettings InTurn(string cry) => new(cry, SoundBank.Instance.Of(who)?.Sounds.Find(s => s.Name == cry)?.clips ?? []);
    }

    /// <summary>A little nearer to the child than the friend, or his head would hide half of it.</summary>
    static Vector3 Before(float height) => new(0, height, -0.3f);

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

    /// <summary>They fly up and to both sides, so that one still sees his face.</summary>
    static void Stars(ParticleSource p, int count)
    {
        p.Picture = Media.Find<Picture>(Pictures.LittleStar);
        p.Bursts = [(0, count)]; p.Life = (0.6f, 1.1f); p.Colors = [Color.Of("#FFD23F")];
        p.Shape = EmitShape.Fan(200, 0.1f); p.Speed = (0.6f, 1.8f); p.Drag = 2.5f; p.Pull = new(0, -0.8f, 0);
        p.Size = (0.08f, 0.16f); p.Spin = (-200, 200);
    }

    static void Crumbs(ParticleSource p)
    {
        p.Picture = Media.Find<Picture>(Pictures.Ball);
        p.Bursts = [(0, 26)]; p.Life = (0.5f, 0.9f); p.Tint = Color.Of("#B98552");
        p.Shape = EmitShape.Fan(150, 0.2f); p.Speed = (1.2f, 2.6f); p.Pull = new(0, -6, 0); p.Size = (0.035f, 0.08f);
    }
}
