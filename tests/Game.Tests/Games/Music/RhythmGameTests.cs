using Game.Audio.Rhythm;
using Game.Effects;
using Places.Games.Music.RhythmGame;

namespace Game.Tests.Games.Music;

/// <summary>The leaps from turtle to turtle.</summary>
public sealed class RhythmGameTests : BlockGameTest
{
    readonly RhythmGameController game;
    readonly RhythmGameTerrain sea;
    readonly RhythmService clock;
    readonly RhythmGameOutputParameters record;

    public RhythmGameTests()
    {
        game = Begin<RhythmGameController>("RhythmGame", """{ "track": 0, "difficulty": 10 }""");
        (sea, clock, record) = (game.Object.Get<RhythmGameTerrain>()!, ServiceLocator.Resolve<RhythmService>()!, (RhythmGameOutputParameters)game.GetOutputParameters());
        // The first touch ends the greeting.
        Steps(70);
        Press(960);
        Until(() => !game.IsWaiting && clock.GetTime() > 0, 12);
    }

    static void Press(float x)
    {
        Hands.Script.Press(Spot.Of(x, 500));
        Steps(3);
    }

    static void Release()
    {
        Hands.Script.Release();
        Steps(3);
    }

    [Fact]
    public void He_lands_on_every_mark_of_the_tune_also_after_stalls_and_pauses_and_stays_on_the_last_island()
    {
        sea.SetSafeZone(1000);
        List<(string Mark, float Late)> landings = [];
        HashSet<string> leaps = [];
        sea.OnJumpDownComplete += row => landings.Add((clock.musicMarkers[row.Marker].name, clock.GetTime() - clock.musicMarkers[row.Marker].position));
        for (var i = 1; i < 60 * 100 && !record.success; i++)
        {
            // Long frames while he is in the air.
            World.Step(clock.musicMarkers.Exists(mark => MathF.Abs(mark.position - clock.GetTime()) < 0.35f) || i % 100 > 0 ? 1 / 60f : 0.3f);
            leaps.Add(game.Host!.Object.Get<CharacterAnimationController>()!.Animator.State());
            if (i % 1000 > 0) continue;
            // The child's parents look something up.
            clock.Pause(withSound: false);
            Steps(100);
            clock.Resume();
        }
        Assert.Equal(clock.musicMarkers.Count(mark => mark.name == "Fall"), landings.Count);
        Assert.All(landings, landing => Assert.InRange(landing.Late, -0.001f, 2 / 60f));
        Assert.Equal((true, 0, landings.Count), (record.success, record.falls, record.platformGoodHits + record.platformNormalHits));
        Assert.Equal(sea.StartPosition.Position.Y, game.Host!.Object.Position.Y, 0.01f);
        // Over the widest gaps he turns somersaults.
        Assert.Contains(leaps, static leap => leap.StartsWith("RhythmSaltoStart", StringComparison.Ordinal));
    }

    [Fact]
    public void A_star_sends_the_number_by_which_it_counts_to_the_points()
    {
        game.superMultiplier = 2;
        game.CollectPrize(Turtle.Star(3, 1).Create().Get<RhythmGamePrize>()!);
        var number = Scenes.All<EffectInnerImage>().Single();
        Steps(50);
        Assert.Equal(2, number.GetNumber());
        Assert.InRange(Vector3.Distance(Camera.Main!.ToScreen(number.Object.Position) with { Z = 0 }, game.ScoreNumberImage.Object.Position), 0, 2);
    }

    [Fact]
    public void After_a_long_silence_he_cheers_at_the_next_landing()
    {
        // While the tune rests he doesn't leap.
        clock.Pause(withSound: false);
        Steps(60 * 45);
        game.JumpSuccessfull(super: false, alternative: false);
        Assert.True(game.Host!.Object.Get<CharacterAnimationController>()!.IsAboutToSpeak);
    }

    [Fact]
    public void He_catches_a_star_through_which_he_flies()
    {
        sea.SetSafeZone(1000);
        RhythmGameRow? row = null;
        Until(() => (row = sea.Rows.Find(static row => row is { AirRow: true })) is not null, 30);
        var star = row!.Cubes.Single();
        star.Position = star.Position with { X = game.Host!.Object.Position.X };
        Until(() => row.Object.Position.Z < sea.StartPosition.Position.Z - 1, 10);
        Assert.Null(star.Alive());
    }

    [Fact]
    public void Who_misses_an_island_comes_back_and_the_tune_waits_for_a_finger()
    {
        Release();
        Press(100);
        Until(() => record.falls > 0, 40);
        Assert.False(clock.IsPlaying);
        Release();
        Until(() => game.Paused, 10);
        Assert.Equal((true, false, 1), (game.PauseScreen.Active, clock.IsPlaying, record.pausesCount));
        // He stands on the island that he has missed.
        Assert.Equal(sea.GetCurrentCubeSpawnpoint().X, game.Host!.Object.Position.X, 0.01f);
        var at = clock.GetTime();
        Steps(200);
        // One on the parents' page doesn't lead him.
        var page = PutPage();
        Press(960);
        Release();
        Assert.Equal(at, clock.GetTime());
        page.Destroy();
        Press(960);
        Assert.Equal((false, true), (game.PauseScreen.Active, clock.IsPlaying));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whatever_displaces_him_he_leaps_on(bool whileHeFalls)
    {
        if (whileHeFalls)
        {
            Release();
            Press(100);
            Until(() => game.IsFalling, 40);
        }
        Steps(20);
        _ = new ActionJump(game.Host!.Object.Get<CharacterAnimationController>()!, game.Host!.Object.Position);
        sea.SetSafeZone(1000);
        var hits = record.platformGoodHits + record.platformNormalHits;
        Until(() => record.platformGoodHits + record.platformNormalHits > hits + 1, 20);
    }
}
