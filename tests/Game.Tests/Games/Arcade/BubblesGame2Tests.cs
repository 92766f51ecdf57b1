using Game.Script;
using Places.Games.Arcade.BubblesGame2;

namespace Game.Tests.Games.Arcade;

/// <summary>The lavender field, in which fingers are bees.</summary>
public sealed class BubblesGame2Tests : GameTest
{
    readonly BubblesGame2Controller game;

    static int Bees => Scenes.All<ParticleSource>().Count(source => source.Object.Name.StartsWith("Bee", StringComparison.Ordinal) && source.Object.Active);

    public BubblesGame2Tests()
    {
        OpenScene("BubblesGame2");
        game = Scenes.Opened[0].Find("Game")!.Get<BubblesGame2Controller>()!;
        Steps(30);
    }

    [Fact]
    public void Each_finger_carries_a_bee_and_when_it_leaves_she_stays_a_while()
    {
        for (var i = 0; i < 4; i++) Hands.Script.With(i).Press(Spot.Of(300 + 300 * i, 600)).Wait(1 + i).Release();
        Steps(45);
        Assert.Equal((4, 4), (game.Fingers, Bees));
        Steps(60);
        Assert.Equal(3, Bees);
        Steps(240);
        Assert.Equal((0, 0, 4), (game.Fingers, Bees, Scenes.All<Bee>().Count(bee => bee.Object.Name == "Free")));
        Steps(60 * 20);
        Assert.DoesNotContain(Scenes.All<Bee>(), bee => bee.Object.Name == "Free");
    }

    [Fact]
    public void The_friends_pass_the_time_and_call_the_child_now_and_then()
    {
        var heard = new HashSet<string>();
        var board = game.fsmOwner.Object.Get<Blackboard>()!;
        for (var i = 0; i < 100 * 60; i++)
        {
            World.Step();
            heard.Add(board.Get<string>(CommandGraph.ExternalCommand)!);
        }
        Assert.Contains("SayHelp", heard);
        Assert.True(heard.Count(name => name.StartsWith("Idle", StringComparison.Ordinal)) > 1);
    }

    [Fact]
    public void Who_flies_tells_of_it_also_to_a_child_who_taps_all_the_time()
    {
        var zuri = Scenes.Opened[0].Find("Zuri")!;
        Until(() => game.HasBegun, 30);
        for (var i = 0; i < 12; i++)
        {
            Hands.Script.Tap(zuri);
            Steps(40);
        }
        Assert.True(zuri.Get<CharacterAnimationController>()!.HasJustSaid(Voices.Bubbles_flyingZuri));
    }

    [Fact]
    public void Nobody_tells_of_a_flight_while_another_friend_flies()
    {
        var vavo = Scenes.Opened[0].Find("Vavo")!;
        Until(() => game.HasBegun, 30);
        Hands.Script.Tap(vavo);
        Until(() => Scenes.All<BigBubble>().Single().Flies, 2);
        // Now the next bubble would come by itself.
        game.SendCommand("Idle1");
        Steps(60 * 2);
        foreach (var (who, line) in new[] { ("Zimble", Voices.Bubbles_flyingZimble), ("Zuri", Voices.Bubbles_flyingZuri), ("Red", Voices.Bubbles_flying) })
            Assert.False(Scenes.Opened[0].Find(who)!.Get<CharacterAnimationController>()!.HasJustSaid(line), who);
    }

    [Fact]
    public void Whoever_has_fallen_asleep_sleeps_on()
    {
        var vavo = Scenes.Opened[0].Find("Vavo")!;
        var (head, moves) = (vavo.Get<CharacterPivot>()!.Head!, vavo.Get<CharacterAnimationController>()!.Animator);
        Until(() => moves.Flag(AnimatorNames.IsSleeping), 240);
        Steps(60 * 6);
        var lies = head.Position.Y;
        for (var i = 0; i < 60 * 70; i++)
        {
            World.Step();
            Assert.InRange(head.Position.Y, 0, lies + 0.3f);
        }
    }

    [Fact]
    public void When_all_sleep_the_way_home_is_shown_also_to_a_child_who_taps_all_the_time()
    {
        Until(() => game.HasBegun, 30);
        game.Late = static () => true;
        bool Shown()
        {
            if (Clock.Frame % 60 == 0) Hands.Script.Tap(Scenes.Opened[0].Find("Vavo")!);
            return Hint.Way.Count > 0;
        }
        Until(Shown, 90);
    }

    [Fact]
    public void Whoever_is_touched_flies_off_and_falls_when_his_bubble_is_touched()
    {
        while (!game.HasBegun) World.Step();
        var (bubble, red) = (Scenes.All<BigBubble>()[0], Scenes.Opened[0].Find("Red")!);
        var home = red.Position;
        void Touch()
        {
            var spot = game.camera.ToView(red.Position + new Vector3(0, 0.3f, 0));
            Hands.Script.Tap(Spot.Of(spot.X * Screen.Width, spot.Y * Screen.Height));
        }
        Touch();
        Steps(150);
        Assert.Equal((true, red), (bubble.Flies, bubble.Passenger));
        Assert.True(red.Position.Y > home.Y + 0.5f);
        Touch();
        Steps(35);
        Assert.True(red.Position.Y < home.Y + 0.1f);
        Steps(120);
        Assert.False(bubble.Flies);
        Assert.True(Vector3.Distance(home, red.Position) < 0.01f);
    }
}
