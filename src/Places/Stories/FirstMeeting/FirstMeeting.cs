using Game.Characters.Faces;
using Game.Characters.Friends;
using Game.Parents;
using Game.Script.Tasks;
using Places.Playground;

namespace Places.Stories.FirstMeeting;

/// <summary>Zimble is shy. He hides as two yellow flowers, and in the end dares to show himself and his ball.</summary>
public sealed class FirstMeeting : StoryScene
{
    SceneObject bush = null!, behindBush = null!, middle = null!, farAway = null!, overThere = null!, lands = null!, ball = null!;
    BestBall toy = null!;
    RaisedHand palm = null!;
    ShySun sun = null!;
    Butterfly butterfly = null!;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Stories/FirstMeeting"];

    protected override void PutSet()
    {
        sun = Dawn.PutLight(this, Eye);
        Dawn.Put(Put("Meadow"));
        Put("Birds").AddNoise(Sounds.GarageMorningBirds, 0.2f);
        Peekaboo.Put(Put("Edges of the picture"));
        (bush = Put("Bush")).Position = Spot(0.27f) + new Vector3(0, 0, 0.35f);
        FlowerBush.Put(bush);
        // A blue one is seen before the pink tree, and on a yellow bulb.
        butterfly = Put("Butterfly").Add<Butterfly>(b => b.Number = 2);

        (behindBush = Put("Behind the bush")).Position = bush.Position + new Vector3(0, 0, 0.55f);
        (middle = Put("Middle")).Position = Spot(0.54f);
        (farAway = Put("Far away")).Position = Spot(1) with { Z = -1 };
        (lands = Put("Landing place")).Position = Spot(0.86f) + new Vector3(0, 0.13f, -0.2f);
        (overThere = Put("Up")).Position = middle.Position + new Vector3(0, 0.3f, 0);
        behindBush.Angles = middle.Angles = new(0, 180, 0);
        // Only his feelers may look out of the bush, and the ball lies between them.
        PutFriend(CharacterNamesEnum.Zimble, -0.25f).HideHat();
        // A finger must not make him stand up while he peeks in, or the child would soon see an empty meadow.
        Cast.Seat(Friends[0], true);
        palm = Put("Palm").Add<RaisedHand>(h => h.Friend = Friends[0]);
        (ball = Put("Best ball")).Active = false;
        toy = BestBall.Put(ball, Friends[0]);
    }

    protected override void Tell()
    {
        Act("Somebody peeks in", () =>
        [
            Unless(() => Visible(Friends[0]), new InTurn(Pause(2), Zimble.Peek())), Zimble.Say(Voices.FirstMeeting_psst), Zimble.Say(Voices.FirstMeeting_shy)
        ]);
        Ask("The first finger", Zimble, InteractType.Tap,
            wish: () => [new While(new Ask(_ => !Visible(Friends[0])), Zimble.Peek()), Zimble.Say(Voices.FirstMeeting_touch)],
            each: () => [Zimble.Say(Voices.FirstMeeting_eek), Zimble.Hide()],
            otherwise: () => [Zimble.Say(Voices.FirstMeeting_seek), Zimble.Hide()]);

        Act("Two yellow flowers", () =>
        [
            Near(bush, middle), Pause(0.8f), Then(() => Cast.Seat(Friends[0], false)), Zimble.Stand(behindBush), Then(() => FlowerBush.Hide(bush, somebody: true)), Then(Rustle),
            Pause(1), Zimble.Say(Voices.FirstMeeting_notHere), Pause(0.7f), Zimble.Say(Voices.FirstMeeting_flowers)
        ]);
        Ask("Tickle the flowers", bush, InteractType.Tap, times: 2,
            wish: () => [Zimble.Say(Voices.FirstMeeting_tickle)],
            each: () => [OneAfterTheOther(Zimble.Say(Voices.FirstMeeting_laughs, GestureTypeEnum.GigleTwoHands), ButterflyComes())],
            otherwise: () => [ButterflyComes()]);
        Act("A flower sneezes", () =>
        [
            Together(Zimble.Gesture(GestureTypeEnum.Apchoe), new InTurn(Pause(0.9f), Then(Sneeze))), Near(Zimble), Zimble.Jump(middle), Zimble.TurnToChild(),
            Zimble.Say(Voices.FirstMeeting_hello, GestureTypeEnum.Hello), Then(() => sun.Courage = 0.3f), Zimble.Say(Voices.FirstMeeting_name, GestureTypeEnum.CallForAction), Pause(2),
            Zimble.SayChildsName(), Zimble.Say(Voices.FirstMeeting_beautiful, GestureTypeEnum.JoyJump)
        ]);

        Act("The very best ball", () =>
        [
            Far(), Then(FindBall), Zimble.Take(ball), Near(Zimble), Zimble.Run(middle), Zimble.TurnToChild(), Zimble.Say(Voices.FirstMeeting_look), Zimble.Say(Voices.FirstMeeting_kick),
            Zimble.Turn(farAway), Zimble.PutDown(), Then(toy.Hold), Zimble.Kick(), Zimble.Does(new CharacterTaskJump(overThere, JumpTypeEnum.Forward, landAfterJumping: false)),
            Zimble.Does(new CharacterTaskFallSimple { BaseTimeout = 3 }), Zimble.Stand(middle), Zimble.Say(Voices.FirstMeeting_missed)
        ]);
        Act("Too far", () =>
        [
            Far(), Zimble.Turn(farAway), Zimble.Kick(), FliesFar(), Pause(0.6f), Zimble.Feel(EmotionTypeEnum.Shock), Zimble.Say(Voices.FirstMeeting_tooFar)
        ]);
        Ask("Throw it back", ball, InteractType.Drag, towards: Friends[0],
            wish: () => [Then(() => toy.Offer(true)), Zimble.Say(Voices.FirstMeeting_throw, GestureTypeEnum.CallForAction)],
            each: () => [LandsOnHead()],
            otherwise: () => [Zimble.Say(Voices.FirstMeeting_runs), Zimble.Take(ball), Zimble.Run(middle), Zimble.TurnToChild(), Zimble.PutDown(), Pause(0.4f), LandsOnHead()]);

        Act("Where is it?", () =>
        [
            Near(Zimble), Zimble.Say(Voices.FirstMeeting_where), Zimble.Gesture(GestureTypeEnum.LookingAround), Zimble.Say(Voices.FirstMeeting_notThere, GestureTypeEnum.DontKnow)
        ]);
        Ask("It is on your head!", ball, InteractType.Tap,
            wish: () => [Zimble.Say(Voices.FirstMeeting_show)],
            each: () => [ComesDown()],
            otherwise: () => [Zimble.Say(Voices.FirstMeeting_itches, GestureTypeEnum.Scratching), ComesDown()]);
        Act("Once more", () => [Then(() => sun.Courage = 0.6f), Zimble.Turn(farAway), Zimble.PutDown(), Far(), Zimble.Kick(), FliesFar(), Zimble.TurnToChild()]);
        Ask("Throw it again", ball, InteractType.Drag, towards: Friends[0],
            wish: () => [Then(() => toy.Offer(true)), Zimble.Say(Voices.FirstMeeting_again, GestureTypeEnum.CallForAction)],
            each: () => [Then(() => toy.Offer(false)), Zimble.Catch(ball), Zimble.Say(Voices.FirstMeeting_caught)],
            otherwise: () => [Zimble.Say(Voices.FirstMeeting_runs), Zimble.Take(ball), Zimble.Run(middle)]);

        Act("Both hands free", () => [Near(Zimble), Zimble.Turn(farAway), Zimble.PutDown()]);
        Ask("Give me five", palm.Object, InteractType.Tap,
            wish: () => [Zimble.TurnToChild(), Then(() => palm.Show(true)), Zimble.Say(Voices.FirstMeeting_five)],
            each: () => [Then(Clap), Zimble.Gesture(GestureTypeEnum.HighFiveSpecial)],
            otherwise: () => [Then(Clap), Zimble.Gesture(GestureTypeEnum.HighFiveSpecial)]);
        Act("Friends", () =>
        [
            Zimble.Say(Voices.FirstMeeting_friends, GestureTypeEnum.JoyJumpWithClap), Far(), Then(() => sun.Courage = 1), Pause(1.5f), Zimble.Point(sun.Object), Zimble.Say(Voices.FirstMeeting_sun),
            // Shortly before bedtime nobody else comes.
            new If(static _ => DayLimitService.TooLateToBegin, Zimble.Gesture(GestureTypeEnum.WavingHand), otherwise: Zimble.Say(Voices.FirstMeeting_come, GestureTypeEnum.WavingHand)), Zimble.Leave()
        ]);
        Act("The ball is still there", () => [Pause(0.8f), Zimble.Run(middle), Zimble.TurnToChild(), Zimble.Say(Voices.FirstMeeting_forgot), Zimble.Take(ball), Zimble.Leave()]);
    }

    bool Visible(SceneObject friend) => Eye.ToView(friend.Position).X is > 0 and < 1;

    GraphNode ButterflyComes() => new InTurn(Then(() => butterfly.Seat = Friends[0].Find("Bulb")), Pause(1.5f), Zimble.Say(Voices.FirstMeeting_butterfly));

    /// <summary>However clumsy the throw was, the ball ends between his feelers.</summary>
    GraphNode LandsOnHead() => new InTurn(
        Then(() => toy.Offer(false)), new ParabolaFlyTask(ball, toy.Head, speed: 3, maxHeight: 0.7f, setKinematicOnEnd: false), Then(() => toy.Ride(true)));

    GraphNode ComesDown() => new InTurn(Then(() => toy.Ride(false)), Zimble.Catch(ball), Zimble.Say(Voices.FirstMeeting_onHead));

    /// <summary>It lies behind the bush, unless the child has already thrown it elsewhere.</summary>
    void FindBall()
    {
        if (ball.Active) return;
        ball.Position = behindBush.Position + new Vector3(0, 0.13f, -0.1f);
        ball.Active = true;
    }

    GraphNode FliesFar() => new InTurn(Then(toy.Hit), new ParabolaFlyTask(ball, lands, speed: 3.2f, maxHeight: 0.7f, setKinematicOnEnd: false), Then(toy.Bounce));

    void Rustle()
    {
        bush.Get<Springy>()!.Poke();
        bush.PlayOnce(Sounds.Rustle);
    }

    void Sneeze()
    {
        butterfly.Seat = null;
        FlowerBush.Hide(bush, somebody: false);
        Rustle();
        bush.GetBelow<ParticleSource>()!.Emit(40);
        bush.PlayOnce(Sounds.Sneeze);
    }

    void Clap()
    {
        ball.PlayOnce(Sounds.Clap_1);
        palm.Show(false);
        Recipes.Firework(palm.Object.Position + new Vector3(0, 0, -0.15f), Color.Of("#FFD84D"), 0.12f);
    }
}
