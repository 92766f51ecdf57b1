using Places.Games.Arcade.FlyHeroGame.Air;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Arcade.FlyHeroGame;

/// <summary>Night. Vavo's teapot is a rocket, and the asteroids are sheep.</summary>
public sealed class FlyHeroGameBonus : FlightScene
{
    /// <summary>A song about a little star.</summary>
    static readonly int[] Song = [0, 0, 7, 7, 9, 9, 7, 5, 5, 4, 4, 2, 2, 0, 7, 7, 5, 5, 4, 4, 2, 7, 7, 5, 5, 4, 4, 2, 0, 0, 7, 7, 9, 9, 7, 5, 5, 4, 4, 2, 2, 0];

    protected override Heaven Above { get; } = new(Texts.TeaSky, NightFolk.Kinds, Sounds.NightTea, Song, Pictures.NightStar, Pictures.NightSugar, Pictures.NightHoney);
    protected override List<FlyHeroGameBackgroundElement> PutScenery() => NightSky.Put(this, Eye.Object);

    protected override SceneObject Equip(FlyHeroGameController game, SceneObject hero)
    {
        game.transport = Teapot.Put(this, hero);
        var teapot = game.transport.Object;
        game.FlyEffect = PutTrail(teapot, Teapot.Spout, [Color.White, Color.Of("#FFF0C0"), Color.Of("#D8E4FF")]);
        (game.jetpackYLimit, game.FlySpeed) = (4.8f, new(2.6f, 3.4f));
        game.hitAsteroidClips = [Media.Find<Sound>(Sounds.Call_Sheep_1)!, Media.Find<Sound>(Sounds.Call_Sheep_2)!];
        return teapot;
    }

    protected override void Write(CommandGraph table, Role zimble)
    {
        base.Write(table, zimble);
        table
            .On(StartGame, () =>
            [
                ComeNear(), Act.Call(FaceTheChild),
                new If(IsFirstFlight,
                    new InTurn(zimble.Say(Voices.Game_FlyHero_Zimble_a_hochesh_teper), zimble.Say(Voices.Game_FlyHero_Zimble_na_samoj_nastoya), zimble.Say(Voices.Game_FlyHero_Zimble_a_hochesh_na_let)),
                    zimble.SayOneOf(Voices.Game_FlyHero_Zimble_kak_zhe_ohota_na, Voices.Game_FlyHero_Zimble_davaj_poprobuem)),
                zimble.Say(Voices.Game_FlyHero_Zimble_i_vpered_zhmi_na)
            ])
            .On(SayHelp4, () => [Act.Call(() => Friends[0].TurnTo(default, 0.4f, local: true))])
            .On(SayHelp2, () => [zimble.SayToTheEnd(Voices.FlyHero_tea)])
            .On(Complete, () => [ComeNear(), Act.Call(FaceTheChild), Praise(zimble), zimble.Say(Voices.FlyHero_cup), Act.Wait(0.5f)]);
    }

    /// <summary>He turns around in the teapot. With the next press he looks ahead again.</summary>
    void FaceTheChild() => Friends[0].TurnTo(new(0, 172, 0), 0.4f);
}
