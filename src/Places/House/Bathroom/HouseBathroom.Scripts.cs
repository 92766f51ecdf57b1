using Game.Parents;
using Game.Script.Hints;
using Game.Script.Tasks;

namespace Places.House.Bathroom;

// What Zimble says and does. The rows have the names of the states that the controllers send.
public sealed partial class HouseBathroom
{
    static Role Zimble { get; } = Role.Of(CharacterNamesEnum.Zimble);

    /// <summary>Seconds under the water from one song to the next, long enough to snort in between.</summary>
    const float SongEvery = 7;

    string song = "";
    /// <summary>Since the last wash the child has heard what else there is to play.</summary>
    bool offered;
    /// <summary>The duck has had her swim. Before she asks again, it is the wand's turn.</summary>
    bool swam;
    bool ringShown;

    /// <summary>What is seen of the soap.</summary>
    SceneObject Bar => soap.Object.Find("Look")!;

    CommandGraph RoomRows() => new CommandGraph { Opening = () => new InitSceneTask { fadeIn = false } }
        .On($"{BathroomGameState.Prepare}", () => [Zimble.TurnToChild(), Zimble.Say(Voices.Bathroom_hello, GestureTypeEnum.Hello)])
        .On($"{BathroomGameState.PrepareShort}", () => [.. OutOfTub(), Zimble.TurnToChild(), Act.Steps(Rest)])
        .On($"{BathroomGameState.DuckAnounce}", () =>
            [new If(_ => !swam, new InTurn(Zimble.Point(duck), Zimble.Say(Voices.Bathroom_duck), new HandTask(duck, new(0, 0.1f, 0), 5)) { GoesOn = true })])
        .On($"{BathroomGameState.BubblesAnnounce}", () => [Act.Call(() => (swam, offered) = (false, true)), Zimble.Say(Voices.Bathroom_wand, GestureTypeEnum.CallForAction), new HandTask(WaveWand, 6)])
        .On($"{BathroomGameState.StandDirty}", () =>
        [
            CallOrChat
            (
                new OneOf(Zimble.Say(Voices.Bathroom_mud, GestureTypeEnum.Scratching), Zimble.Say(Voices.Bathroom_puddle, GestureTypeEnum.DontKnow)),
                Zimble.Point(tub), Reminder.Of(Zimble.Say(Voices.Bathroom_wash)), new HandTask(tub, new(0, 0.24f, -0.4f), 7)
            )
        ])
        .On($"{BathroomGameState.StandClean}", () =>
        [
            CallOrChat
            (
                // He doesn't ask to be washed while the hand leads home.
                new If(_ => offered, Zimble.SayOneOf(Voices.Bathroom_clean, Voices.Bathroom_what), otherwise: Zimble.SayOneOf(Voices.Bathroom_clean, Voices.Bathroom_again, Voices.Bathroom_what)),
                Act.Wait(3),
                // Whoever only does what the hand shows would stay for ever.
                new If(_ => offered, new HandTask(static () => new HintCommandWayHome(0), 15), otherwise: Act.Wait(2))
            )
        ])
        .On($"{BathroomGameState.CantPlay}", () => [Zimble.ShakeHead()])
        .On($"{BathroomGameState.Washing}", () => [new Again(Act.Wait(60))])
        .On($"{BathroomGameState.DuckPlaying}", () =>
        [
            Act.Call(() => (duck.Active, Bar.Active, swam) = (false, false, true)), Look(AtWater, 19, down: 24), .. CallToWater(right: true),
            new Again(new InTurn([Resting(), .. CallToWater(right: false), Resting(), .. CallToWater(right: true)]))
        ])
        .On($"{BathroomGameState.BubblesPlaying}", () =>
        [
            new While(new Ask(board => board.Get<bool>("IsPlayingBubbles")), new Again(new InTurn(Act.Wait(2.5f), new InitActivatedObjectTask(visit.BubblesGameController.Object), Act.Wait(3.5f)))),
            Role.LetAllFinish()
        ])
        .On($"{BathroomGameState.Ending}", () => [.. OutOfTub(), Zimble.Say(Voices.Bathroom_later, GestureTypeEnum.DontKnow)])
        .On($"{BathroomGameState.Ending2}", () =>
        [
            Act.Call(() => Bar.Active = true), Look(Overview, Wide), .. OutOfTub(),
            new If(_ => visit.EndsWithWash, Zimble.Gesture(GestureTypeEnum.WavingHand),
                otherwise: new If(_ => visit.HasWashedEnough, GoHome(),
                    // Another wash would end in the middle.
                    otherwise: new AtOnce(Zimble.Gesture(GestureTypeEnum.JoyJumpWithClap), new If(static _ => !DayLimitService.TooLateToOffer, Cheer()))))
        ])
        .On($"{BathroomGameState.Exit}", () => []);

    /// <summary>
    /// Whoever only watches is called again once. Later he mostly hears what else Zimble has to say, and has more and more peace. Shortly before bedtime nobody is called: a wash would end
    /// in the middle.
    /// </summary>
    GraphNode CallOrChat(params GraphNode[] call) => new InTurn(
        // He may be telling that it is late.
        Role.LetAllFinish(),
        new If(_ => !DayLimitService.TooLateToOffer && (visit.Unanswered < 2 || visit.Unanswered % 3 == 0), new InTurn(call) { GoesOn = true }, otherwise: Zimble.SayAnyInTime("AtHome"))) { GoesOn = true };

    IEnumerator<Wait> Rest()
    {
        yield return Wait.Seconds(Math.Min(2 + visit.Unanswered * 3, 20));
    }

    CommandGraph WashingRows() => new CommandGraph()
        .On($"{CleaningGameState.Soaping}", () =>
        [
            Act.Call(() =>
            {
                duck.Active = wand.Active = bottle.Active = false;
                ShowRing(true);
                Bar.Active = true;
                offered = false;
                Bathes(true);
            }),
            new InitActivatedObjectTask(soap.waterCircles, 1),
            Zimble.Jump(seat), Act.Call(water.Splash), Look(AtTub, Close), Zimble.TurnToChild(), Zimble.SitDown(), Zimble.Gesture(GestureTypeEnum.Splatter), Zimble.Say(Voices.Bathroom_soap, GestureTypeEnum.CallForAction), .. Use(soap)
        ])
        .On($"{CleaningGameState.SoapingComplete}", () =>
        [
            Act.Call(GrowWig), Zimble.Say(Voices.Bathroom_curls, GestureTypeEnum.HandBreeding),
            new AtOnce(Zimble.Gesture(GestureTypeEnum.Sneeze), Zimble.Say(Voices.Bathroom_sneeze), new InTurn(Act.Wait(0.9f), Act.Call(() => sneeze.Play()))),
            Zimble.Say(Voices.Bathroom_bubbles, GestureTypeEnum.GigleTwoHands)
        ])
        .On($"{CleaningGameState.Washing}", () =>
            [Act.Call(() => ShowLumps(true)), Zimble.Say(Voices.Bathroom_shower, GestureTypeEnum.CallForAction), new AtOnce(new InTurn([.. Use(shower)]), Act.Steps(Rinse), Act.Steps(Sing)), new InitActivatedObjectTask(zimble, 1)])
        .On($"{CleaningGameState.JumpingOut}", () =>
        [
            Act.Call(() => ShowLumps(Bar.Active = false)), Act.Call(water.GetMuddy), Zimble.Say(Voices.Bathroom_cocoa, GestureTypeEnum.LookingSurprised), Act.Call(water.Drain), Zimble.Say(Voices.Bathroom_bye, GestureTypeEnum.WavingHand),
            Look(AtMat, Close), .. OutOfTub(),
            Act.Call(() =>
            {
                Bathes(true);
                water.Fill();
            })
        ])
        .On($"{CleaningGameState.Toweling}", () => [Zimble.Say(Voices.Bathroom_towel, GestureTypeEnum.Fear), .. Use(towel)])
        .On($"{CleaningGameState.Ending}", () =>
        [
            Zimble.Gesture(GestureTypeEnum.LookAtHandLeft, waits: false), Zimble.Say(Voices.Bathroom_hands),
            Act.Call(() => gleam.Play()),
            Zimble.Say(Voices.Bathroom_shine, GestureTypeEnum.JoyJumpWithClap)
        ])
        .On($"{CleaningGameState.Exit}", () =>
        [
            new InitActivatedObjectTask(soap.Object), new InitActivatedObjectTask(shower.Object), new InitActivatedObjectTask(towel.Object),
            new InitActivatedObjectTask(soap.waterCircles),
            Act.Call(() =>
            {
                ShowRing(false);
                wig.Active = false;
                Bar.Active = true;
                ShowLumps(false);
                soap.TakeFoamAway();
                water.Fill();
            }),
            Look(Overview, Wide)
        ]);

    /// <summary>Out of the bottle and through the air, where there is room for bubbles.</summary>
    DragHintMultiplePointsCommand WaveWand() => new(1, [wand.Position, .. new Vector3[] { new(0.75f, 1.2f, -0.5f), new(0, 1.05f, -0.5f), new(0.7f, 1.25f, -0.5f), new(0, 1.05f, -0.5f) }]);

    /// <summary>Where the child taps the water, there the duck swims.</summary>
    IEnumerable<GraphNode> CallToWater(bool right) =>
        [Reminder.Of(Zimble.Say(Voices.Bathroom_water)), new HandTask(duckGame.Water.Object, new(right ? 0.3f : -0.3f, 0, 0), 4)];

    /// <summary>A game with the wand may last a second, so he doesn't ask for another one each time.</summary>
    static GraphNode Cheer() => Zimble.SayOneOf(Voices.Bathroom_fun, Voices.Emotion_Joy_Zimble_klassno, Voices.Emotion_Joy_Zimble_uhuu, Voices.Emotion_Joy_Zimble_kak_ya_rad);

    /// <summary>The row's answer is then that the visit is over.</summary>
    static GraphNode GoHome() => new InTurn(
        Zimble.Say(Voices.Bathroom_clean, GestureTypeEnum.JoyJumpWithClap), Zimble.Say(Voices.Emotion_Excitement_Zimble_pobezhali_pobezhali, GestureTypeEnum.WavingHand),
        Act.Set(CommandGraph.ExternalCommand, $"{BathroomGameState.Exit}")) { GoesOn = true };

    GraphNode Resting() => Act.WaitUntil(() => duckGame.Still > 8);

    /// <summary>The child works with it until it has done its part, and Zimble finishes what he is saying.</summary>
    IEnumerable<GraphNode> Use(CleaningTool tool) =>
    [
        new InitActivatedObjectTask(tool.Object, 1), Act.WaitUntil(() => tool.GetProgress() >= 1), new InitActivatedObjectTask(tool.Object), new InitActivatedObjectTask(ring, 1),
        // What he begins just now is heard a frame later.
        Act.Wait(0.1f), Role.LetAllFinish()
    ];

    /// <summary>After a wash that was broken off he still sits there.</summary>
    IEnumerable<GraphNode> OutOfTub()
    {
        var inTub = false;
        yield return Zimble.StandUp();
        yield return Act.Call(() => inTub = Vector3.Distance(zimble.Position, mat.Position) > 0.15f);
        yield return new While(new Ask(_ => inTub), new InTurn(Zimble.Jump(mat), Zimble.TurnToChild()) { GoesOn = true });
        yield return Act.Call(() => Bathes(false));
    }

    void ShowRing(bool on)
    {
        if (ringShown == on) return;
        ringShown = on;
        ringAppears.Init(on ? 1 : 0);
    }

    /// <summary>Until he is dry he is washed, not poked, and wears no hat.</summary>
    void Bathes(bool on)
    {
        zimble.Get<CharacterAnimationController>()!.BeTouchable(!on);
        zimble.HideHat(on);
    }

    /// <summary>Who is washed is seen from near, and the duck from above. The camera never turns sideways, so that fingers and tools agree about left and right.</summary>
    GraphTask Look(Vector3 from, float angle, float down = Down) => Act.Call(() =>
    {
        Eye.Object.StopMotion();
        Eye.Object.MoveTo(from, 1.4f).Ease(Ease.SineBoth);
        Eye.Object.Value(new Vector3(Eye.FieldOfView, Eye.Object.Angles.X, 0), new(angle, down, 0), 1.4f, now => (Eye.FieldOfView, Eye.Object.Angles) = (now.X, new(now.Y, 0, 0))).Ease(Ease.SineBoth);
    });

    void GrowWig()
    {
        (wig.Active, wig.LocalScale) = (true, default);
        wig.ScaleTo(1, 0.9f).Ease(Ease.BackOut);
    }

    /// <summary>They slide down him with the water.</summary>
    void ShowLumps(bool on)
    {
        foreach (var zone in shower.Colliders) zone.Object.Active = on;
    }

    /// <summary>The more water has run over him, the less foam there is. The curls hold out longest.</summary>
    IEnumerator<Wait> Rinse()
    {
        var foam = soap.soapClusters;
        for (var i = 0; i < foam.Count; i++)
        {
            while (shower.GetProgress() < 0.1f + 0.6f * i / foam.Count) yield return Wait.Frame;
            foam[i].Hide();
        }
        while (shower.GetProgress() < 0.8f) yield return Wait.Frame;
        wig.ScaleTo(0, 0.8f).Ease(Ease.BackIn).Then(() => wig.Active = false);
    }

    /// <summary>Everybody sings under the shower. He begins with the first drops, so that they fall while he sings of them.</summary>
    IEnumerator<Wait> Sing()
    {
        var friend = zimble.Get<CharacterBehaviorController>()!;
        for (var wet = SongEvery; shower.GetProgress() < 1; wet += shower.IsWatering ? Clock.Delta : 0)
        {
            if (wet >= SongEvery && shower.IsWatering && !friend.Object.Get<CharacterAnimationController>()!.HasActiveAction<ActionSpeak>())
            {
                wet = 0;
                _ = new CharacterCommandSpeak(friend, song = song == Voices.Bathroom_song ? Voices.Bathroom_song2 : Voices.Bathroom_song, showSubtitles: false);
            }
            yield return Wait.Frame;
        }
    }
}
