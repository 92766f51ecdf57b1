using Game.Characters.PointsOfInterest;

namespace Game.Tests.Playground;

/// <summary>The friends' games on the stage, with a child who joins in.</summary>
public sealed class PlaygroundGamesTests : GameTest
{
    static List<CharacterBehaviorController> Friends => ServiceLocator.Resolve<CharactersService>()!.GetAllCharacters();

    static void Open()
    {
        OpenScene("Playground");
        Steps(30);
        Tap("Games");
    }

    static void Tap(string button, int frames = 40)
    {
        Hands.Script.Tap(Scenes.Find(button)!);
        Steps(frames);
    }

    static void AssertAllAtRest()
    {
        Assert.All(Friends, f => Assert.Equal((CharacterStateEnum.Available, (SceneObject?)null, true), (f.State, f.Object.Parent, f.Object.Get<Collider>()!.Enabled)));
        Assert.All(Friends, f => Assert.Null(f.Object.Get<CharacterAnimationController>()!.CarryingItem));
    }

    [Fact]
    public void A_ball_goes_round_although_the_child_snatches_it() => Assert.Empty(Lines(() =>
    {
        Open();
        Tap("Ball", 60 * 8);
        var ball = Scenes.Find("PlayBall")!;
        var holders = new HashSet<CharacterBehaviorController>();
        for (var i = 0; i < 60 * 60; i++)
        {
            Steps(1);
            if (Friends.Find(f => ball.IsBelow(f.Object)) is { } holder) holders.Add(holder);
            // From the air, and from the floor.
            if (i is 300 or 900) Hands.Script.Drag(ball, Spot.Of(600, 500), 0.4f);
        }
        Assert.Equal(4, holders.Count);
        Assert.InRange(ball.Position.Y, 0.05f, 0.2f);
        AssertAllAtRest();
    }));

    [Fact]
    public void Who_is_pulled_along_gets_out_when_nobody_pulls_any_more() => Assert.Empty(Lines(() =>
    {
        Open();
        Tap("Wagon", 60 * 4);
        var wagon = Scenes.Find("Wagon")!;
        var guest = Friends.Find(f => f.Object.IsBelow(wagon))!;
        var from = guest.Object.Position.X;
        Hands.Script.Drag(wagon, Spot.Of(500, 300), 1);
        Steps(90);
        Assert.InRange(guest.Object.Position.X, -1.4f, from - 0.8f);
        Steps(60 * 14);
        Assert.False(wagon.Active);
        AssertAllAtRest();
    }));

    /// <summary>By another button or by a poke.</summary>
    [Theory]
    [InlineData("Drum", "Wagon"), InlineData("Cushion", "Turn"), InlineData("Clap", "Zimble"), InlineData("Ring", "Bell"), InlineData("Ball", "Zuri")]
    public void Who_is_called_away_from_a_game_stands_on_the_floor_with_his_face_to_the_child(string game, string by)
    {
        Open();
        Tap(game, 60 * 6);
        Tap(by, 60 * 45);
        AssertAllAtRest();
        Assert.All(Friends, f => Assert.InRange(Calc.AngleBetween(f.Object.Angles.Y, 180), -60, 60));
        Assert.All(Friends, f => Assert.InRange(f.Object.Position.Y, -0.05f, 0.05f));
        Assert.False(Scenes.Find("Drum", sleeping: true)!.Active);
    }

    [Fact]
    public void Free_time_ends_with_the_night_and_with_the_next_task() => Assert.Empty(Lines(() =>
    {
        Open();
        Tap("FreeTime", 60 * 20);
        Assert.Equal(3, Friends.Count(f => f.Object.Get<CharacterPOIAgent>()!.Roams));
        Tap("Night", 60 * 4);
        Assert.All(Friends, f => Assert.Equal(BaseCharacterAnimationState.Sleep, f.Object.Get<CharacterAnimationController>()!.BaseAnimationState));
        Assert.All(Friends, f => Assert.InRange(f.Object.Position.Y, -0.05f, 0.05f));
        Tap("Night", 60 * 12);
        Assert.Equal(3, Friends.Count(f => f.Object.Get<CharacterPOIAgent>()!.Roams));
        Tap("Walk", 60 * 12);
        Assert.DoesNotContain(Friends, f => f.Object.Get<CharacterPOIAgent>()!.Roams);
        Assert.False(Scenes.Find("Drum", sleeping: true)!.Active);
        AssertAllAtRest();
    }));
}
