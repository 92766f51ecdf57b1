using Game.Script;
using Places.Games.Arcade.FlyHeroGame;
using Places.Games.Arcade.FlyHeroGame.Air;
using Places.Games.Arcade.FlyHeroGame.Flight;

namespace Game.Tests.Games.Arcade;

/// <summary>The rules of the flight: who holds flies, what counts, and how it ends.</summary>
public sealed class FlyHeroGameTests : BlockGameTest
{
    static CharacterAnimationController Hero(FlyHeroGameController game) => game.GetCharacter().Get<CharacterAnimationController>()!;
    static bool Flies(FlyHeroGameController game) => Hero(game).HasActiveAction<ActionFlyHeroGameDrag>();
    static bool HasLineAround(FlyHeroGameController game) => Hero(game).Object.Get<Outline>()!.Tint.A > 0;
    static FlyHeroGameOutputParameters Record(FlyHeroGameController game) => (FlyHeroGameOutputParameters)game.GetOutputParameters();

    /// <summary>Ends the greeting, so that it counts down.</summary>
    static FlyHeroGameController Ready(string? data = null, string scene = "FlyHeroGame")
    {
        var game = Begin<FlyHeroGameController>(scene, data);
        Until(() => game.currentCommand == nameof(CharacterGameCommand.StartGame), 5);
        game.OnCommandFinish(nameof(CharacterGameCommand.StartGame));
        return game;
    }

    /// <summary>Puts a thing right before him.</summary>
    static SceneObject Meet(FlyHeroGameController game, string kind)
    {
        var template = SkyPieces.Read($"{kind} 0 0", BathFolk.Kinds)[0];
        var thing = template.Create();
        thing.Position = game.GetCharacter().Position + new Vector3(0, 0.6f, 0);
        Steps(2);
        return thing;
    }

    [Fact]
    public void Who_holds_when_the_countdown_or_a_fall_ends_flies_and_who_does_not_hovers()
    {
        var game = Ready();
        Steps(60);
        Hands.Script.Press(Spot.Of(1500, 400));
        Steps(60);
        Assert.False(Flies(game));
        Steps(70);
        Assert.True(Flies(game));
        var from = game.GetCharacter().Position.X;
        Steps(60);
        Assert.InRange(game.GetCharacter().Position.X - from, 1.5f, 3);
        Assert.True(HasLineAround(game));

        Meet(game, "balloon");
        Assert.Equal(1, Record(game).mistakes);
        Hands.Script.Release();
        Steps(90);
        Assert.True(Hero(game).HasActiveAction<ActionFlyHeroGameIdle>());
        Assert.False(HasLineAround(game));
        Meet(game, "balloon");
        Hands.Script.Press(Spot.Of(1500, 400));
        Steps(20);
        Assert.False(Flies(game));
        Steps(70);
        Assert.True(Flies(game));
    }

    /// <summary>Small hands often rest at the lower edge.</summary>
    [Fact]
    public void Led_down_to_the_ground_he_runs_as_fast_as_he_flies()
    {
        var game = Ready();
        Steps(190);
        Hands.Script.Press(Spot.Of(1500, 60));
        Steps(90);
        var from = game.GetCharacter().Position.X;
        Steps(60);
        Assert.Equal(game.FlySpeed.X, game.GetCharacter().Position.X - from, 0.1f);
        Assert.Equal(0, Hero(game).Animator.Number(AnimatorNames.FlyHeroY));
        // His feet are on the foam.
        Assert.Equal(0.55f, game.GetCharacter().Position.Y, 0.05f);
    }

    [Fact]
    public void Who_only_taps_hears_that_he_shall_hold()
    {
        var game = Ready();
        Steps(190);
        void Tap()
        {
            Hands.Script.Tap(Spot.Of(1500, 500));
            Steps(60);
        }
        for (var i = 0; i < 14 && !Hero(game).HasJustSaid(Voices.Game_FlyHero_Zimble_nazhmi_na_knopku); i++)
        {
            // The hand that he has seen stays, too.
            var shown = Hint.Way.Count > 1;
            Tap();
            Assert.True(!shown || Hint.Way.Count > 1);
        }
        // The next tap doesn't cut him off.
        Tap();
        Assert.Equal((true, true), (Hero(game).HasJustSaid(Voices.Game_FlyHero_Zimble_nazhmi_na_knopku), game.GetCharacter().Get<CharacterPivot>()!.AudioSource!.Playing));
    }

    [Fact]
    public void The_next_press_doesnt_cut_off_his_cheer()
    {
        var game = Ready();
        Steps(190);
        Meet(game, "big");
        var voice = game.GetCharacter().Get<CharacterPivot>()!.AudioSource!;
        Until(() => voice.Playing, 1);
        Hands.Script.Press(Spot.Of(1500, 400));
        Steps(12);
        Assert.Equal((true, true), (Flies(game), voice.Playing));
    }

    [Fact]
    public void In_a_scene_where_the_child_takes_him_by_the_hand_he_falls_when_it_lets_go()
    {
        var game = Ready();
        Steps(190);
        Hands.Script.Press(Spot.Of(1500, 400));
        Steps(10);
        Hands.Script.Release();
        game.OnCharacterInput(InputType.MouseUp, null!);
        Steps(20);
        Assert.True(Hero(game).HasActiveAction<ActionFallCharacter>());
        Hands.Script.Press(Spot.Of(1500, 400));
        Steps(10);
        Assert.True(Flies(game));
    }

    [Fact]
    public void If_the_time_runs_out_during_a_fall_the_end_comes_once_after_it()
    {
        var game = Ready("""{ "timeout": 10 }""");
        Until(() => game.GetCharacterParameters() is not null && Record(game).time > 0 && game.Wanted.Way is not null, 10);
        Steps(10 * 60 - 30);
        Meet(game, "balloon");
        Steps(30);
        Assert.NotEqual(nameof(CharacterGameCommand.Complete), game.currentCommand);
        var ends = 0;
        Log.Written += Count;
        Steps(240);
        Log.Written -= Count;
        Assert.Equal(1, ends);

        void Count(LogLevel level, string text) => ends += text == "SendCommand Complete" ? 1 : 0;
    }

    [Theory]
    [InlineData("""{ "jetpack": "purple" }""", "jetpack", "purple")]
    [InlineData("""{ "jetpack": "green" }""", "jetpack", "red")]
    [InlineData("""{ "gravity": -5 }""", "", null)]
    public void The_block_gives_him_a_jetpack_and_the_world_its_weight(string data, string bonus, string? color)
    {
        var game = Begin<FlyHeroGameController>("FlyHeroGame", data);
        game.CalculateExitOutputParameters();
        Assert.Equal((bonus, color), (Record(game).bonus, game.flyEffectSetter!.currentEffect?.Object.Name));
        Assert.Equal(data.Contains("gravity") ? -5 : BodyWorld.EarthGravity.Y, BodyWorld.Gravity.Y);
        var closing = Scenes.Close("FlyHeroGame");
        while (!closing.Done) World.Step();
        Assert.Equal(BodyWorld.EarthGravity, BodyWorld.Gravity);
    }

    [Theory]
    [InlineData("FlyHeroGame")]
    [InlineData("FlyHeroGameBonus")]
    public void Some_stars_drift_as_fast_as_the_block_says(string scene)
    {
        var sky = Begin<FlyHeroGameController>(scene, """{ "prizesSpeed": 3 }""").background;
        for (var x = 0; x < 300; x++) sky.Move(new(1, 0, 0));
        var drifting = sky.LevelsRight.SelectMany(piece => piece.prizePatrols).ToList();
        Assert.NotEmpty(drifting);
        Assert.All(drifting, star => Assert.Equal(3, star.speed));
    }

    [Theory]
    [InlineData("{}", 0, 0)]
    [InlineData("{}", 1, 3)]
    [InlineData("""{ "starScore1": 1, "starScore2": 2, "starScore3": 4 }""", 3, 2)]
    [InlineData("""{ "starScore1": 10 }""", 3, 3)]
    public void Stars_come_by_the_score(string data, int prizes, int stars)
    {
        var game = Ready(data);
        for (var i = 0; i < prizes; i++) Meet(game, "star");
        Assert.Equal((prizes, stars), (Record(game).scores, game.CountCurrentStars()));
    }

    [Fact]
    public void The_teapot_leaves_its_saucer_until_the_end_and_only_bumps_into_sheep()
    {
        var game = Ready("""{ "timeout": 10 }""", "FlyHeroGameBonus");
        var saucer = game.transport!.Object.Find("Saucer")!;
        Steps(200);
        Assert.False(saucer.Active);
        var sheep = SkyPieces.Read("sheep 0 0", NightFolk.Kinds)[0].Create().GetBelow<SleepySheep>()!.Object;
        sheep.Position = game.transport.Object.Position + new Vector3(0.9f, 0, 0);
        Hands.Script.Press(Spot.Of(1700, 500));
        Steps(60);
        game.CalculateExitOutputParameters();
        Assert.Equal((0, "rocket", BodyKind.Dynamic), (Record(game).mistakes, Record(game).bonus, sheep.Get<Body>()!.Kind));
        Until(() => saucer.Active, 12);
    }
}
