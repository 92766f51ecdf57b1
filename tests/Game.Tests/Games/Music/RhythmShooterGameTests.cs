using Game.Audio.Rhythm;
using Places.Games.Music.RhythmShooterGame;

namespace Game.Tests.Games.Music;

/// <summary>Mice, a cake and cheese that flies to the tune.</summary>
public sealed class RhythmShooterGameTests : BlockGameTest
{
    RhythmShooterGameController game = null!;
    RhythmService clock = null!;

    RhythmShooterGameOutputParameters Record => (RhythmShooterGameOutputParameters)game.GetOutputParameters();

    void Start(string data)
    {
        game = Begin<RhythmShooterGameController>("RhythmShooterGame", data);
        clock = ServiceLocator.Resolve<RhythmService>()!;
        // The first touch ends the greeting.
        Steps(70);
        Hands.Script.Tap(Spot.Of(960, 300));
        Until(() => clock.IsPlaying, 10);
    }

    [Fact]
    public void On_each_mark_of_the_tune_a_piece_of_cheese_flies_also_after_a_long_frame()
    {
        Start("""{ "enemySpeed": 0.05 }""");
        var (marks, shots, seen) = (0, 0, new HashSet<SceneObject>());
        clock.MusicMarker += mark =>
        {
            marks++;
            // The last mark of a part begins the next one.
            if (mark.Name != "End" && Clock.Delta < 0.1f) Assert.InRange(clock.GetTime() - clock.musicMarkers[mark.Index].position, 0, 2 / 60f);
        };
        for (var i = 1; i < 60 * 25; i++)
        {
            World.Step(i % 200 == 0 ? 0.3f : 1 / 60f);
            shots += Scenes.Opened[0].Objects.Count(cheese => cheese.Name == "Cheese" && seen.Add(cheese));
            Assert.Equal(marks, shots);
        }
        Assert.InRange(shots, 15, 40);
    }

    /// <summary>Nobody aims, and the mice are quick. Two of them may come at once, and the tune may end just then: a try ends once.</summary>
    [Fact]
    public void After_three_lost_tries_the_game_ends_without_a_star()
    {
        Start("""{ "enemySpeed": 3, "partsPerMouse": 4 }""");
        var (lost, before) = (0, false);
        Until(() =>
        {
            var now = clock.melody!.Name.Contains("partLose");
            if (now && !before) lost++;
            before = now;
            return game.HasLost && game.currentCommand == "FinishGame";
        }, 150);
        Assert.Equal((3, 0, 12 - game.cakeControl.GetCakeLooseCount()), (lost, game.CountCurrentStars(), Record.piecesLeft));
        // He is comforted, and the record still counts as a whole game.
        Until(() => Record.Lost, 20);
        Assert.True(Record.success);
    }

    [Fact]
    public void A_mouse_takes_the_slices_that_are_nearest_to_it_and_stars_count_what_is_left()
    {
        Start("""{ "enemySpeed": 0.05 }""");
        var cake = game.cakeControl;
        var nearest = cake.cakeParts.OrderBy(part => Vector3.Distance(part.Position, new(5, 0, 0))).Take(2).ToList();
        Assert.Equal(3, game.CountCurrentStars());
        Assert.True(cake.GetCakePart(new(5, 0, 0)));
        Assert.All(nearest, part => Assert.False(part.Active));
        Assert.Equal((10, 2, 2), (cake.GetCakePartsLeft(), cake.GetCakeLooseCount(), game.CountCurrentStars()));
        cake.GetCakePart(default);
        cake.GetCakePart(default);
        // With two stars the next level opens.
        Assert.Equal((6, 1, 2), (Record.piecesLeft, game.CountCurrentStars(), Record.starsTargetForNext));
    }

    [Fact]
    public void Who_has_got_cheese_plays_along_and_all_of_them_hop_on_the_same_beat()
    {
        Start("""{ "enemySpeed": 0.05 }""");
        for (var i = 1; i <= 10; i++) game.Fed.Send(i);
        Steps(60 * 3);
        var band = Scenes.All<BandMouse>().Select(mouse => mouse.Object).ToList();
        Assert.Equal(MidnightKitchen.Seats, band.Count);
        var heights = new HashSet<float>();
        for (var i = 0; i < 60; i++)
        {
            World.Step();
            heights.Add(MathF.Round(band[0].Position.Y, 2));
            Assert.All(band, mouse => Assert.Equal(band[0].Position.Y, mouse.Position.Y, 0.001f));
        }
        Assert.True(heights.Count > 5);
    }

    [Fact]
    public void No_guest_hides_a_mouse_that_comes()
    {
        Start("""{ "enemySpeed": 0.2, "spawnDelay": 1 }""");
        for (var i = 1; i <= MidnightKitchen.Seats; i++) game.Fed.Send(i);
        Steps(60 * 3);
        static Vector2 Seen(Component mouse) => Camera.Main!.ToScreen(mouse.Object.Position + new Vector3(0, 0.3f, 0)).Flat();
        var band = Scenes.All<BandMouse>().ToList();
        for (var i = 0; i < 60 * 12; i++)
        {
            World.Step();
            foreach (var mouse in Scenes.All<RhythmShooterGameEnemy>().Where(mouse => mouse is { Enabled: true, IsFull: false }))
                Assert.All(band, guest => Assert.True(Vector2.Distance(Seen(guest), Seen(mouse)) > 80));
        }
    }
}
