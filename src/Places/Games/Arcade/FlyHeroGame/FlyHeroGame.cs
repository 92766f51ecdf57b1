using Game.Effects;
using Game.Effects.Glows;
using Places.Games.Arcade.FlyHeroGame.Air;
using Places.Games.Arcade.FlyHeroGame.Flight;
using Places.Games.Arcade.Shared;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Arcade.FlyHeroGame;

/// <summary>The clouds have a bath-house. He flies through the steam with a jetpack of shampoo and collects stars. The pigs in their bathrobes are offended.</summary>
public sealed class FlyHeroGame : FlightScene
{
    /// <summary>A song about rowing.</summary>
    static readonly int[] Song = [0, 0, 0, 2, 4, 4, 2, 4, 5, 7, 12, 12, 12, 7, 7, 7, 4, 4, 4, 0, 0, 0, 7, 5, 4, 2, 0];

    SceneObject start = null!;

    protected override Heaven Above { get; } = new(Texts.SaunaSky, BathFolk.Kinds, Sounds.SteamBath, Song, Pictures.SaunaStar, Pictures.SaunaSoap, Pictures.SaunaSponge);
    protected override List<FlyHeroGameBackgroundElement> PutScenery() => BathHouse.Put(this, Eye.Object);

    protected override SceneObject Equip(FlyHeroGameController game, SceneObject hero)
    {
        // He comes flying down to his place while he already speaks.
        (start = Put("Start")).Position = hero.Position;
        hero.Position += new Vector3(0, 6, 0);
        // Who lies in the air is not as high as who stands.
        var body = hero.Get<CapsuleShape>()!;
        (body.Center, body.Height) = (new(0, 0.45f, 0), 0.55f);
        // So his feet hang out below: higher ground keeps them on top of the foam when he runs.
        Find("Below")!.Position = new(0, 0.3f, 0);
        game.FlyEffect = PutTrail(hero, new(0, 0.4f, -0.3f), [Color.White]);
        game.flyEffectSetter = Jetpack.Put(game.Object, hero, game.FlyEffect);
        // Around him as long as a finger leads him. Three lines over each other fade outwards.
        foreach (var width in new[] { 5, 10, 15 }) hero.Add<Outline>(o => (o.Tint, o.Width) = (Color.Clear, width));
        hero.Add<PulsingOutlineEffect>(p => (p.speed, p.color, p.Enabled) = (1, Color.Of("#FFFBE0").Fade(0.45f), false));
        (game.jetpackYLimit, game.FlySpeed) = (5.6f, new(2.9f, 4));
        (game.HitStarsEffect, game.HitBalloonSound, game.maxFallTime) = (DizzyStars.Put(hero), Media.Find<Sound>(Sounds.Boing_2), 1.3f);
        return hero;
    }

    protected override void Write(CommandGraph table, Role zimble)
    {
        base.Write(table, zimble);
        table
            .On(StartGame, () =>
            [
                ComeNear(),
                new AtOnce(new CharacterTaskFlyHeroDragToPoint(start) { characterTransform = zimble }, new If(IsFirstFlight,
                    new InTurn(zimble.Say(Voices.Game_FlyHero_Zimble_govoryat_esli_le), zimble.Say(Voices.Game_FlyHero_Zimble_a_esli_nayavu), zimble.Say(Voices.Game_FlyHero_Zimble_davaj_proverim), zimble.Say(Voices.Game_FlyHero_Zimble_i_nachnem_nazhmi_)),
                    new InTurn(zimble.SayOneOf(Voices.Game_FlyHero_Zimble_nu_chto_na_letayu, Voices.Game_FlyHero_Zimble_hochesh_poletat, Voices.Game_FlyHero_Zimble_nu_davaj_poleta, Voices.Game_FlyHero_Zimble_u_menya_vse_goto, Voices.Game_FlyHero_Zimble_vot_ya__gotov), zimble.Say(Voices.Game_FlyHero_Zimble_i_vpered_zhmi_na))))
            ])
            .On(SayHelp2, () => [zimble.SayToTheEnd(Voices.FlyHero_soon)])
            .On(Complete, () =>
            [
                ComeNear(), Praise(zimble),
                Act.Call(Grow), Act.Wait(0.7f), zimble.Say(Voices.Game_FlyHero_Zimble_a_), Act.Wait(0.6f)
            ]);
    }

    /// <summary>They say that whoever flies in a dream grows, and so he does. The rest of the shampoo celebrates it.</summary>
    void Grow()
    {
        Friends[0].ScaleTo(new Vector3(0.96f, 1.25f, 0.96f) * Size, 0.9f).Ease(Ease.ElasticOut);
        Jetpack.Empty(Friends[0]);
    }
}
