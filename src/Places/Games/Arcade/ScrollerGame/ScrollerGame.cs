using Game.Characters.Faces;
using Game.Effects.Cameras;
using Places.Games.Arcade.Shared;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Arcade.ScrollerGame;

/// <summary>A birch wood at dusk, in the first snow. He jumps over all who have lain down for the winter. At the end waits a strawberry as big as he is, or Zuri on a sledge.</summary>
public sealed class ScrollerGame : SideScene
{
    /// <summary>Where things appear: so far to the right that the widest screen doesn't show the nearest of the first berries.</summary>
    const float Ahead = 8.2f;

    /// <summary>What the berries play, in half tones over a c.</summary>
    static readonly int[] Song =
    [
        4, 4, 4, 4, 4, 4, 4, 7, 0, 2, 4, 5, 5, 5, 5, 5, 4, 4, 4, 4, 2, 2, 4, 2, 7,
        4, 4, 4, 4, 4, 4, 4, 7, 0, 2, 4, 5, 5, 5, 5, 5, 4, 4, 4, 7, 7, 5, 2, 0
    ];

    ScrollerGameBackground world = null!;
    Feast feast = null!;

    protected override float HostAt => 0.2f;
    protected override string Task => Voices.Scroller_task;

    protected override GameBaseController PutGame(SceneObject game)
    {
        var runner = Friends[0];
        runner.Add<PaintedShadow>(s => s.Order = 2);
        runner.Add<SnowSpray>();
        PutShots(share: 0.58f, at: 0.28f);
        world = Put("World").Add<ScrollerGameBackground>(w =>
        {
            w.BackgroundElements = BirchWood.Put(this, Eye);
            w.DestinationOriginals = [WoodFolk.Strawberry(runner), Sledge.Template];
            (w.ObstacleOriginals, w.PrizesOriginals) = (WoodFolk.Sleepers(runner), [new(WoodFolk.Berry)]);
            (w.ObstaclesSpawnRangeMin, w.ObstaclesSpawnRangeMax, w.PrizesSpawnRangeMin, w.PrizesSpawnRangeMax) = (5, 8, 1.1f, 2);
            (w.ObstaclesSpawnPoint, w.PrizesSpawnPoint, w.destinationPlace) = (Put("Ahead", new Vector3(Ahead, 0, 0)), Put("BerriesAhead", new Vector3(Ahead, 0.45f, 0)), Put("End", new Vector3(runner.Position.X + 0.5f, 0, 0)));
            // The first berries lie on the way as soon as he sets off; the camera doesn't see them yet.
            (w.spawnPauseRange, w.obstaclesRemoveRange) = (0, Ahead + 1);
        });
        game.Add<GameIntroSkipper>();
        feast = Put("Feast").Add<Feast>();
        Put("Music").AddMusic(Sounds.FirstSnow);
        return game.Add<ScrollerGameController>(g =>
        {
            (g.background, g.progressBar, g.CharacterCollider) = (world, Hud.Score(Pictures.Rowan), runner.Add<ScrollerGameCharacterCollider>());
            (g.HintPlace, g.FallStarsEffect) = (Put("Hint", new Vector3(runner.Position.X + 1.9f, 0.7f, 0)), DizzyStars.Put(runner));
            (g.Tune, g.Beard) = (Put("Tune").Add<NoteTune>(t => t.Song = Song), runner.Add<SnowBeard>());
        });
    }

    protected override void Write(CommandGraph table, Role zimble) => table
        // Whoever taps at once sees him run while he still speaks.
        .On(StartGame, () => [zimble.SayToTheEnd(Voices.Scroller_task)])
        .On(StartGame3, () => [new If(static _ => !CharactersService.SomebodySpeaks, zimble.SayToTheEnd(Voices.Scroller_go))])
        .On(SayHelp, () => [zimble.Say(Voices.Scroller_help)])
        .On(Complete, () =>
        [
            For(strawberry: true, zimble.Say(Voices.Scroller_berry), TakeBerry(), Act.Wait(1.8f), Act.Call(FaceTheChild), Act.Wait(0.4f), zimble.Feel(EmotionTypeEnum.Joy), zimble.Say(Voices.Scroller_hat)),
            For(strawberry: false, Chase(zimble))
        ])
        .On(CharacterGameCommand.Timeout, () =>
        [
            For(strawberry: true, Act.Call(FaceTheChild), zimble.Say(Voices.Scroller_munch), Act.Call(() => feast.Begin(world.GetDestination()!)), Act.Wait(1.4f),
                zimble.Say(Voices.Scroller_share), Act.Wait(0.6f)),
            For(strawberry: false, Chase(zimble))
        ]);

    /// <summary>Steps for one of the two ends.</summary>
    While For(bool strawberry, params GraphNode[] steps) => new(new Ask(_ => world.GetDestination().Alive()?.Get<Sledge>() is null == strawberry), new InTurn(steps));

    static Role Zuri => Role.Of(CharacterNamesEnum.Zuri);

    CharacterTaskScrollerGameTakeItem TakeBerry() => new(Param.Named<SceneObject?>(ScrollerGameController.Target)) { characterTransform = Role.Of(Host) };

    void FaceTheChild() => Friends[0].TurnTo(new(0, 155, 0), 0.4f);

    /// <summary>The sledge slides off with Zuri, and he runs after it.</summary>
    GraphNode[] Chase(Role zimble) => [Zuri.Say(Voices.Scroller_seat), Act.Call(SlideOff), Zuri.Say(Voices.Scroller_brake), zimble.Say(Voices.Scroller_wait)];

    void SlideOff()
    {
        Show(CameraType.ZoomOutScene);
        world.GetDestination()!.Get<Sledge>()!.Slide();
        var runner = Friends[0];
        world.After(1.6f, () =>
        {
            _ = new ActionScrollerRun(runner.Get<CharacterAnimationController>()!);
            runner.MoveX(runner.Position.X + 8, 4).Ease(Ease.Linear);
        });
    }
}
