using Game.Audio;
using Game.Audio.Rhythm;
using Game.Characters.Faces;
using Game.Script.Tasks;

namespace Places.Stories.SecretParty;

/// <summary>The friends prepare a party in the evening and send the child for this and that. For whom is it? Vavo nearly tells.</summary>
public sealed class SecretParty : StoryScene
{
    /// <summary>The parts of the tune to which they dance. It is the frogs' own. The last one comes home, and ends the party.</summary>
    static readonly string[] DanceTune = ["FrogBeat.part1", "FrogBeat.part2", "FrogBeat.partWin"];

    /// <summary>Red passes before the others.</summary>
    const float Front = -0.4f;

    static readonly (CharacterNamesEnum Who, string Hat)[] Hats =
        [(CharacterNamesEnum.Zimble, "PartyHat"), (CharacterNamesEnum.Zuri, "FlowerWreath"), (CharacterNamesEnum.Vavo, "FishBowl"), (CharacterNamesEnum.Red, "Crown")];

    Lanterns lanterns = null!;
    PaperLamp lamp = null!;
    Preparations busy = null!;
    BigChair chair = null!;
    TallCake cake = null!;
    PartyFrog frog = null!;
    DancingFriends ball = null!;
    Decorations decorations = null!;
    SceneObject table = null!, plate = null!, servedCake = null!, film = null!, chairGoal = null!, outside = null!, redStops = null!;
    SceneObject zimblesPlace = null!, zurisPlace = null!, vavosPlace = null!, besideChair = null!, redsPlace = null!, vavosTail = null!;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Stories/SecretParty"];

    protected override void PutSet()
    {
        var light = Terrace.PutLight(this);
        Terrace.Put(Put("Terrace"));
        PutDecorations();
        PutTable();
        PutFriends();
        light.Object.Add<SceneLightService>(l => l.characterNightRenders = [.. Friends.Select(f => f.Get<CharacterNightRender>()!)]);
        PutPresents();
        frog = Put("Frog").Add<PartyFrog>();
        (frog.Object.Position, frog.Object.Angles) = (Eye.FromView(new(0.41f, 0.5f, 4.35f)) with { Y = PartyFrog.Middle }, new(0, 10, 0));
        PutMusicians();
        film = Put("Fireworks");
        Fireworks.Put(film, Eye, table.Position);
    }

    /// <summary>The frog hops with the tune.</summary>
    void PutMusicians()
    {
        var clock = Put("Clock").Add<RhythmService>(c => c.audioSourceInstance = new("Music", static () =>
        {
            var music = new SceneObject("Music");
            music.Add<Speaker>(s => (s.Group, s.Volume) = (MusicService.Group, 0.6f));
            return music;
        }));
        Put("Musicians").Add<RhythmCompoundTrackScenarioService>(m =>
        {
            m.rhythmService = clock;
            m.MusicMarker += _ => frog.Hop(sings: false);
        });
    }

    void PutDecorations()
    {
        const float flags = 1.7f, strings = 2;
        (decorations = Put("Decorations").Add<Decorations>()).Object.Add<Speaker>();
        (decorations.Object.Position, decorations.Object.Active) = (new(0, 0, flags), false);
        var sleeper = Put("Sleeping lantern").Add<InteractableObject>();
        lanterns = Put("Lanterns").Add<Lanterns>(l => (l.Sleeper, l.Width) = (sleeper, Eye.HeightAt(Depth + strings) * Screen.Width / Screen.Height));
        lanterns.Object.Position = new(0, 0, strings);
        lamp = Put("Lamp").Add<PaperLamp>();
        lamp.Object.Position = new(0.14f, 1.78f, 1.2f);
    }

    void PutTable()
    {
        table = Terrace.Table(Put("Table"));
        table.Position = new(0.14f, 0, 1.05f);
        (plate = Put("Plate", table)).LocalPosition = new(0, 0.42f, 0);
        (servedCake = Put("Served cake", plate)).LocalPosition = new(0, 0.25f, 0);
        servedCake.Add<BoxShape>(b => b.Size = new(0.7f, 0.6f, 0.5f));
    }

    void PutFriends()
    {
        // At first they put their heads together, and the child sees three backs.
        PutFriend(CharacterNamesEnum.Zuri, 0.34f).Angles = new(0, 40, 0);
        PutFriend(CharacterNamesEnum.Zimble, 0.5f).Angles = default;
        PutFriend(CharacterNamesEnum.Vavo, 0.68f).Angles = new(0, -40, 0);
        PutFriend(CharacterNamesEnum.Red, 1.3f);
        (zimblesPlace, zurisPlace) = (Mark("Zimble's place", 0.09f, 0), Mark("Zuri's place", 0.245f, 0.15f));
        (vavosPlace, redsPlace, vavosTail) = (Mark("Vavo's place", 0.715f, 0.2f), Mark("Red's place", 0.92f, -0.1f), Mark("Vavo's tail", 0.6f, -0.2f));
        (outside, redStops) = (Mark("Outside", 1.2f, Front), Mark("Red stops", 0.855f, Front));
        // On a narrow screen, too, what he carries is inside the picture, and doesn't hide Vavo.
        redStops.Position = redStops.Position with { X = MathF.Min(redStops.Position.X, Spot(1).X - 0.5f) };
        besideChair = Put("Beside the chair");
        besideChair.Position = vavosPlace.Position with { X = MathF.Min(vavosPlace.Position.X, redStops.Position.X - 0.8f) };
        ball = Put("Ball").Add<DancingFriends>(d => d.Friends = Friends);

        var flowers = Put("Flowers", Eye.FromView(new(0.17f, 0.5f, Depth + 1.35f)) with { Y = 0 });
        Terrace.Flowers(flowers);
        var points = Put("Preparations");
        points.Active = false;
        busy = points.Add<Preparations>();
        busy.Add(flowers, flowers.Position + new Vector3(0.42f, 0, -0.45f), GestureTypeEnum.Sniff, GestureTypeEnum.Sneeze);
        busy.Add(table, new(0.62f, 0, 0.45f), GestureTypeEnum.StrokingBelly, GestureTypeEnum.LookingAround);
        busy.Add(lamp.Object, new(-0.35f, 0, 0.35f), GestureTypeEnum.WagFinger, GestureTypeEnum.HandBreeding);
    }

    /// <summary>What Red will carry. Until then it lies out of sight.</summary>
    void PutPresents()
    {
        chair = Put("Chair").Add<BigChair>(c => c.Place = new(-0.56f, 0, 0.95f));
        cake = Put("Cake").Add<TallCake>(c => c.Plate = plate);
        chair.Object.Position = cake.Object.Position = new(0, -5, 0);
        // The child holds the chair as far away as Red is. From there it covers its place.
        var (eye, place) = (Eye.Object.Position, chair.Place + new Vector3(0, BigChair.Middle, 0));
        chairGoal = Put("Chair's place");
        chairGoal.Position = Vector3.Lerp(eye, place, (Front - eye.Z) / (place.Z - eye.Z));
    }

    /// <summary>The child may have carried them anywhere.</summary>
    GraphNode AllHome() => AllHome(vavosPlace);
    GraphNode AllHome(SceneObject vavos) => Together(Home(Zimble, zimblesPlace), Home(Zuri, zurisPlace), Home(Vavo, vavos));
    GraphNode All(Func<Role, GraphNode> does) => Together(does(Zimble), does(Zuri), does(Vavo), does(Red));

    protected override void Tell()
    {
        Act("They whisper", () =>
        [
            Pause(1), Zuri.Say(Voices.SecretParty_plan, GestureTypeEnum.HandNearMouthR), Zimble.Turn(Eye.Object), Zimble.Feel(EmotionTypeEnum.Shock), Zimble.Say(Voices.SecretParty_seen),
            Together(Zuri.Turn(Eye.Object), Vavo.Turn(Eye.Object)), Vavo.Say(Voices.SecretParty_nothing, GestureTypeEnum.HandsToSides),
            Then(() => busy.Begin(FriendOf(Zimble), FriendOf(Zuri), FriendOf(Vavo))), Pause(2.5f), Then(() => busy.End(FriendOf(Zimble))), Home(Zimble, zimblesPlace),
            Zimble.Say(Voices.SecretParty_secret, GestureTypeEnum.CallForAction)
        ]);
        Ask("Wake the lanterns", lanterns.Sleeper.Object, InteractType.Tap, times: Lanterns.Count,
            wish: () => [Then(() => lanterns.Evening = true), Then(() => busy.Begin(FriendOf(Zuri), FriendOf(Vavo))), Zimble.Say(Voices.SecretParty_lanterns)],
            each: () => [Pause(0.4f)],
            otherwise: () =>
            [
                Then(() => busy.End(FriendOf(Zuri), FriendOf(Vavo))), Zuri.Turn(Eye.Object), Zuri.Say(Voices.SecretParty_magic, GestureTypeEnum.CastSpell), Then(lanterns.WakeAll), Pause(1)
            ]);

        Act("For whom?", () =>
        [
            Then(() => busy.End(FriendOf(Zuri), FriendOf(Vavo))), Zimble.Say(Voices.SecretParty_awake), AllHome(), Vavo.Say(Voices.SecretParty_knows),
            Zuri.Feel(EmotionTypeEnum.Shock, 2), Zuri.Say(Voices.SecretParty_frog, GestureTypeEnum.WavingHands), Then(frog.DressUp), Pause(1), Vavo.Say(Voices.SecretParty_really)
        ]);
        Act("A chair walks in", () =>
        [
            AllHome(besideChair), Red.Stand(outside), Then(() => chair.Object.Get<Load>()!.Ride(FriendOf(Red))),
            Together(Red.Walk(redStops), new InTurn(Pause(1), Role.LetAllFinish(), Zimble.Say(Voices.SecretParty_walks, GestureTypeEnum.PointFingerLeftFar))),
            Red.Turn(Eye.Object), Red.Say(Voices.SecretParty_under)
        ]);
        Ask("Take the chair off him", chair.Object, InteractType.Drag, to: chairGoal,
            wish: () => [Home(Red, redStops), Then(() => chair.Offered = true), Red.Say(Voices.SecretParty_chair)],
            each: () => [Then(chair.Settle), Red.Say(Voices.SecretParty_phew, GestureTypeEnum.DustOff)],
            otherwise: () => [Red.Say(Voices.SecretParty_flies), Then(chair.Settle), Red.Hop()]);

        Act("A cake walks in", () =>
        [
            AllHome(), Red.Say(Voices.SecretParty_strong, GestureTypeEnum.HandsToSides), Red.Run(outside), Then(() => cake.Object.Get<Load>()!.Ride(FriendOf(Red))),
            Together(Red.Walk(redStops), new InTurn(Pause(1), Role.LetAllFinish(), Zuri.Say(Voices.SecretParty_tower, GestureTypeEnum.LookingSurprised))), Red.Turn(Eye.Object)
        ]);
        Ask("Help the cake onto the table", cake.Object, InteractType.Tap, times: 3,
            wish: () => [Home(Red, redStops), Red.Say(Voices.SecretParty_cake)], each: () => [Then(cake.Hop), Pause(0.8f)],
            otherwise: () => [Red.Say(Voices.SecretParty_jump), Then(cake.HopAll), Pause(1.6f)]);
        Act("Upside down", () =>
        [
            AllHome(), Zuri.LookAt(plate), Pause(0.6f), Zuri.Say(Voices.SecretParty_upside, GestureTypeEnum.Scratching),
            Together(Vavo.Say(Voices.SecretParty_tastes, GestureTypeEnum.StrokingBigBelly), Home(Red, redsPlace))
        ]);

        Ask("Lamp off", lamp.Object, InteractType.Tap,
            wish: () => [Then(() => lamp.Awaited = true), Zimble.Say(Voices.SecretParty_off)],
            each: () => [Then(() => Dark(true))], otherwise: () => [Zimble.Gesture(GestureTypeEnum.SnapFingersRight), Then(() => Dark(true))]);
        Act("In the dark", () =>
        [
            Pause(1), Red.Walk(vavosTail), Vavo.Say(Voices.SecretParty_tail, GestureTypeEnum.WavingHands), Together(Red.Say(Voices.SecretParty_cushion), Home(Red, redsPlace))
        ]);
        Ask("Lamp on", lamp.Object, InteractType.Tap,
            wish: () => [Then(() => lamp.Awaited = true), Zuri.Say(Voices.SecretParty_on)],
            each: () => [Then(() => Dark(false))], otherwise: () => [Then(() => Dark(false))]);

        Act("Surprise!", () =>
        [
            AllHome(), Together(Zimble.Say(Voices.SecretParty_surpriseZimble, GestureTypeEnum.JoyJump), Zuri.Say(Voices.SecretParty_surpriseZuri, GestureTypeEnum.JoyJump),
                Vavo.Say(Voices.SecretParty_surpriseVavo, GestureTypeEnum.JoyJump), Red.Say(Voices.SecretParty_surpriseRed, GestureTypeEnum.JoyJump)),
            Zimble.Say(Voices.SecretParty_whose), Zimble.SayChildsName(Case.Rod), Zimble.Say(Voices.SecretParty_you, GestureTypeEnum.Hugs)
        ]);
        Act("Fireworks", () =>
        [
            Then(cake.Light), All(who => who.Feel(EmotionTypeEnum.Joy, 20)),
            Together(new TimelineTask(film), new InTurn(
                All(who => who.Gesture(GestureTypeEnum.JoyJumpWithClap)), Zimble.Gesture(GestureTypeEnum.WavingHands),
                Vavo.Say(Voices.SecretParty_seat, GestureTypeEnum.PointFingerRightFar)))
        ]);
        Act("And the frog?", () =>
        [
            Vavo.Say(Voices.SecretParty_notFrog), Then(() => frog.Look(glad: false)), Pause(0.8f), Zuri.Say(Voices.SecretParty_invited), Then(frog.DressUp)
        ]);
        Ask("Blow out the candles", servedCake, InteractType.Tap, times: 3,
            wish: () => [Zimble.Say(Voices.SecretParty_wish)], each: () => [OneAfterTheOther(Blow(Zimble), Blow(Vavo), Blow(Red))],
            otherwise: () => [Blow(Zimble), Blow(Vavo), Blow(Red)]);
        Ask("Dance", frog.Object, InteractType.Tap, times: 3,
            wish: () => [Unless(() => ball.Dancing, new InTurn(Tune(DanceTune, again: true), Then(() => ball.Dancing = true))), Zuri.Say(Voices.SecretParty_dance)],
            each: () => [OneAfterTheOther(All(who => who.Dance()), All(who => who.Gesture(GestureTypeEnum.DanceRotate)), new InTurn(Tune(DanceTune[^1..]), All(who => who.Gesture(GestureTypeEnum.JoyJumpWithClap))))],
            otherwise: () => [Then(frog.Sing), All(who => who.Dance()), Tune(DanceTune[^1..])]);
        Act("Good night", () =>
        [
            Then(() => ball.Dancing = false), Zimble.Say(Voices.SecretParty_best, GestureTypeEnum.Hugs), Red.Say(Voices.SecretParty_again), Then(() => frog.Hop()), Then(Fireworks.Confetti),
            All(who => who.Wave())
        ]);
    }

    GraphNode Blow(Role who) => new InTurn(who.Gesture(GestureTypeEnum.AirKiss, waits: false), Pause(0.5f), Then(cake.Blow), Pause(0.4f));

    /// <summary>In the dark they put on their hats, and nobody sees it.</summary>
    void Dark(bool dark)
    {
        ServiceLocator.Resolve<MusicService>()?.Pause = true;
        if (dark) foreach (var (who, hat) in Hats) FriendOf(Role.Of(who)).Get<CharacterCustomization>()!.Change(CustomizationGroup.Head, hat);
        else
        {
            decorations.Show();
            decorations.Object.PlayOnce(Sounds.Win);
            Fireworks.Confetti();
        }
        lamp.Switch(!dark);
    }

    static PlayRhythmTask Tune(string[] parts, bool again = false) => new() { tracks = [.. parts.Select(RhythmGamePresetMelody.Load).OfType<RhythmGamePresetMelody>()], loop = again };
}
