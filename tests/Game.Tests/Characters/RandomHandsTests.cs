/*
 * Plays random gestures in the Playground scene and checks that the friends recover from them.
 * Each round has three parts: gestures from Play until the clock has moved on by 40, a quiet time
 * of 60 * 15 steps, and a look at each friend's state, drag flag and footing. What is wrong is
 * gathered as text and asserted at the end, so a failure shows all five rounds. The seed feeds the
 * one Chance that makes the choices.
 */
using Game.Characters.PointsOfInterest;

namespace Game.Tests.Characters;

/// <summary>Random touches of all kinds: soon after the last one all friends are available again.</summary>
public sealed class RandomHandsTests : GameTest
{
    static void Play(Chance chance, IReadOnlyList<CharacterBehaviorController> friends)
    {
        Spot Friend()
        {
            var (friend, height) = (chance.Of(friends), chance.Float(0.1f, 0.7f));
            // Friend and height are drawn once, but the pixel comes from a function, so the spot
            // can follow a friend who moves.
            return Spot.Of(() => Camera.Main!.ToScreen(friend.Object.Position + new Vector3(0, height, 0)));
        }
        Spot Anywhere() => Spot.Of(chance.Float(0, Screen.Width), chance.Float(0, Screen.Height));
        var hands = Hands.Script;
        switch (chance.Int(0, 9))
        {
            case < 2: hands.Tap(Friend(), chance.Float(0.02f, 0.4f)); break;
            case 2: hands.Drag(Friend(), Anywhere(), chance.Float(0.05f, 1.5f)); break;
            case 3: hands.Drag(Friend(), Friend(), chance.Float(0.2f, 1)); break;
            // Ends with Cancel instead of Release, so a touch that breaks off is among the things
            // to recover from.
            case 4: hands.Press(Friend()).Move(Anywhere(), 0.6f).Wait(chance.Float(0, 2)).Cancel(); break;
            case 5:
                var belly = Friend();
                hands.Press(belly);
                // Rubs 60 pixels down and back up. The spot is kept in a variable because another
                // call of Friend could draw somebody else.
                for (var i = chance.Int(1, 6); i > 0; i--) hands.Move(Spot.Of(() => belly.Pixel - new Vector3(0, 60, 0)), 0.1f).Move(belly, 0.1f);
                hands.Release();
                break;
            case 6: for (var finger = 0; finger < 3; finger++) Hands.Script.With(finger).Drag(Friend(), Anywhere(), chance.Float(0.1f, 0.8f)); break;
            case 7: hands.Tap(Anywhere()); break;
            default: hands.Tap(chance.Of(Pointers.Reachable())); break;
        }
    }

    /// <summary>Friends who peek in, jump on the drum or sit in the car don't count, because they are in the air on purpose.</summary>
    static bool Floats(CharacterBehaviorController friend) =>
        !StandsOnSomething(friend.Object) && friend.Object.Parent is null && friend.Object.Get<CharacterPOIAgent>()!.Visited is null
        && friend.Object.Get<CharacterAnimationController>()!.BaseAnimationState == BaseCharacterAnimationState.Idle;

    /// <summary>The drum and the cushion count as floor.</summary>
    static bool StandsOnSomething(SceneObject friend)
    {
        var below = new Hit[8];
        // Starts 0.1 above his feet, so that a floor level with them lies in the ray's way.
        var count = Picking.RayAll(new(friend.Position + new Vector3(0, 0.1f, 0), -Vector3.UnitY), below);
        // Friends are left out, so neither his own collider nor another friend holds him up. With
        // feet at 0.5 over a floor at 0 he stands on nothing.
        return below.Take(count).Any(h => !h.Collider.Trigger && h.Object.Get<CharacterBehaviorController>() is null && MathF.Abs(h.Point.Y - friend.Position.Y) < 0.1f);
    }

    [Theory]
    [InlineData(1), InlineData(2)]
    public void Fifteen_seconds_after_the_last_touch_all_are_free(int seed)
    {
        OpenScene("Playground");
        Steps(30);
        var friends = ServiceLocator.Resolve<CharactersService>()!.GetAllCharacters();
        var (chance, wrong) = (new Chance((ulong)seed), new List<string>());
        for (var round = 1; round <= 5; round++)
        {
            for (var end = Clock.Now + 40; Clock.Now < end;)
            {
                Play(chance, friends);
                // Steps once before it asks, then until the script has ended, so that two gestures
                // don't overlap.
                do Steps(1); while (HandScript.Busy);
                Steps(chance.Int(0, 60));
            }
            Steps(60 * 15);
            foreach (var friend in friends)
            {
                var runner = friend.Object.Get<CharacterAnimationController>()!;
                var shared = friend.Object.Get<ActiveObjectInputHandlersController>()!.GetSharedObject();
                if (friend.State != CharacterStateEnum.Available || shared.IsDragging || Floats(friend))
                    wrong.Add($"{round}: {friend.Object.Name} {friend.State} {runner.BaseAnimationState} {runner.GetActionInChannel(BodyChanelEnum.Base)?.GetType().Name} at {friend.Object.Position}, {(shared.IsDragging ? "dragged" : "")}");
            }
        }
        // A fall towards a screen edge turns gravity, so it must point straight down again by now.
        Assert.Equal(-1, Calc.Normal(BodyWorld.Gravity).Y);
        Assert.True(wrong.Count == 0, string.Join("\n", wrong));
    }
}
