using Game.Characters.Faces;
using Game.Characters.PointsOfInterest;
using Game.Script.Tasks;
using Places.House.Furniture;

namespace Places.House;

/// <summary>What the friends do at home when nobody asks them for anything, and what happens at the doors.</summary>
sealed class Pastimes(SceneObject all)
{
    static readonly Role Actor = new(POIController.Actor);

    const POICharacterNamesEnum Zimble = POICharacterNamesEnum.Zimble, Zuri = POICharacterNamesEnum.Zuri, Vavo = POICharacterNamesEnum.Vavo, All = Zimble | Zuri | Vavo;

    static GraphTask GoTo(Vector3 place) => Actor.Does((who, done) => new CharacterCommandMove(who, Beside(who, place), MoveType.Walk, done));
    static GraphTask TurnTo(Vector3 place) => Actor.Does((who, done) => new CharacterCommandRotateTo(who, place, done));

    /// <summary>If another friend still stands there, he takes the place at his side.</summary>
    static Vector3 Beside(CharacterBehaviorController who, Vector3 place)
    {
        const float room = 0.5f;
        foreach (var other in ServiceLocator.Resolve<CharactersService>()?.GetAllCharacters() ?? [])
            if (other != who && other.Object.Position is var there && Vector3.Distance(there, place) < room) return place with { X = there.X + (who.Object.Position.X < there.X ? -room : room) };
        return place;
    }

    static GraphTask Use(SceneObject piece, int how = 0) => Act.Call(() => piece.Get<INodeActivated>()!.Init(how));
    static GraphTask JumpTo(Vector3 place, JumpTypeEnum way = JumpTypeEnum.Forward) => Actor.Does((who, done) => new CharacterCommandJump(who, place, done, way));
    static Vector3 Before(SceneObject piece, float x = 0, float z = -0.6f) => piece.Position with { Y = 0 } + new Vector3(x, 0, z);

    /// <summary>He has it in his right hand until it is eaten.</summary>
    static GraphTask TakeBiscuit() => Act.Call(task =>
    {
        if (task.Board.Get<SceneObject>(POIController.Actor)?.Get<CharacterPivot>()?.RightHand is not { } hand) return;
        var biscuit = new SceneObject("Biscuit", hand);
        biscuit.Show("Dough", Forms.Ball(0.07f, 20), default, "#E3A85E", ink: 2).LocalScale = new(1, 1, 0.4f);
        biscuit.ScaleTo(0.4f, 3).Then(() => biscuit.Destroy());
    });

    /// <param name="small">Finds a piece of furniture by its name.</param>
    public void Put(HouseTVController television, BedController bed, Func<string, SceneObject> small)
    {
        var (tin, mirror, flower, player, cushion, kettle, curtain) =
            (small("Biscuits"), small("Mirror"), small("Flower"), small("Record player"), small("Cushion"), small("Kettle"), small("Curtain"));

        Point("Race", Zimble, () => [GoTo(Before(television.Object, -0.6f, -1.5f)), TurnTo(television.Object.Position), Race(television)]);
        Point("Biscuit thief", Zimble, () =>
        [
            GoTo(Before(tin, 0.08f, -0.7f)), Actor.Gesture(GestureTypeEnum.LookingAround), TurnTo(tin.Position), Use(tin, 1), Actor.Gesture(GestureTypeEnum.TakeFromAbove), TakeBiscuit(), Actor.TurnToChild(),
            Actor.Gesture(GestureTypeEnum.EatApple), Actor.Show(AnimatedEmotionTypeEnum.Chew), Actor.Gesture(GestureTypeEnum.DontKnow)
        ]);
        Point("Faces", Zuri, () =>
        [
            GoTo(Before(mirror, 0, -0.95f)), TurnTo(mirror.Position), Actor.Feel(EmotionTypeEnum.Contempt, 1.5f), Act.Wait(1.5f), Actor.Feel(EmotionTypeEnum.Shock, 1.5f), Use(mirror), Act.Wait(1.5f), Actor.TurnToChild(),
            Actor.Feel(EmotionTypeEnum.Rage, 1.5f), Act.Wait(1.5f), Actor.Show(AnimatedEmotionTypeEnum.Wink), Actor.Gesture(GestureTypeEnum.Curtsy)
        ]);
        // She sings until it grows.
        Point("Song", Zuri, () =>
        [
            GoTo(Before(flower, -0.55f, 0.1f)), TurnTo(flower.Position), Sing(Sounds.Cry_Zuri_Humming_1), Actor.Gesture(GestureTypeEnum.ZuriTalkInteruption2), Use(flower), Sing(Sounds.Cry_Zuri_Humming_2),
            Actor.Gesture(GestureTypeEnum.ZuriTalkInteruption4), Use(flower),
            Act.Call(() => flower.ScaleTo(1.3f, 0.8f).Ease(Ease.ElasticOut)), Actor.Gesture(GestureTypeEnum.JoyJumpWithClap), Act.Call(() => flower.ScaleTo(1, 6)), Actor.TurnToChild()
        ]);
        Vector3 beforeBed = Before(bed.Object, 0, -1.9f), onBed = Before(bed.Object, 0, -0.72f) with { Y = Pieces.BedTop };
        Point("Trampoline", Vavo, () =>
        [
            GoTo(beforeBed), TurnTo(bed.Object.Position), Use(bed.Object, 2), Act.Wait(0.7f), JumpTo(onBed), Bounce(), Actor.TurnToChild(), Actor.Feel(EmotionTypeEnum.Joy, 6),
            JumpTo(onBed, JumpTypeEnum.InPlace), Bounce(), JumpTo(onBed, JumpTypeEnum.InPlace), Bounce(), JumpTo(onBed, JumpTypeEnum.InPlace), Bounce(), JumpTo(beforeBed), TurnTo(bed.Object.Position), Use(bed.Object, 1),
            Actor.TurnToChild(), Actor.Gesture(GestureTypeEnum.Yawn)
        ], calm: friend =>
        {
            if (friend.Object.Position.Y > Pieces.BedTop / 2) _ = new ActionJump(friend, beforeBed, jumpType: JumpTypeEnum.Forward);
            else _ = new CharacterActionIdle(friend, BaseIdleTypeEnum.None, null, null, setKinematicImmediately: true);
        });
        Point("Tail", Vavo, () => [GoTo(new(0.2f, 0, -0.7f)), Actor.Once(ActionOnceTypeEnum.VavoCatchingTale), Actor.Gesture(GestureTypeEnum.Dizzy), Actor.TurnToChild()]);
        Point("Tiny cup", Vavo, () =>
        [
            GoTo(Before(kettle, 0.3f, -0.7f)), TurnTo(kettle.Position), Use(kettle, 1), Actor.Gesture(GestureTypeEnum.TakeFromAbove), Actor.TurnToChild(), Actor.Gesture(GestureTypeEnum.ShowSmall), Actor.Gesture(GestureTypeEnum.EatApple),
            Actor.Gesture(GestureTypeEnum.StrokingBigBelly)
        ]);
        Point("Window", All, () => [GoTo(new(-0.92f, 0, 0.2f)), TurnTo(new(-0.92f, 0, 9)), Actor.Gesture(GestureTypeEnum.WavingHand), Actor.TurnToChild(), Actor.Feel(EmotionTypeEnum.Joy, 2)]);
        Point("Nap", All, () =>
        [
            GoTo(Before(cushion, 0, -0.5f)), Actor.TurnToChild(), Actor.Gesture(GestureTypeEnum.Yawn), JumpTo(cushion.Position + new Vector3(0, 0.18f, -0.05f)), Use(cushion), Actor.TurnToChild(),
            Actor.FallAsleep(), Act.Wait(6), Act.Steps(UntilLight), Actor.WakeUp(),
            // The next one wants to sleep there, too.
            JumpTo(Before(cushion, 0.1f, -0.5f))
        ], p => (p.CanStartInDarkness, p.CancelInDarkness) = (true, false));

        // In the dark there is nothing else to do.
        foreach (var (who, x, z) in new[] { (Zimble, -0.45f, -0.8f), (Zuri, 0.6f, -0.9f), (Vavo, 1.7f, -0.85f) })
            Point($"Night {who}", who, () => [GoTo(new(x, 0, z)), Actor.TurnToChild(), Actor.FallAsleep(), Act.Steps(UntilLight), Actor.WakeUp()], p => (p.CanStartInDarkness, p.CancelInDarkness, p.Weight) = (true, false, 0.01f));

        Together<GroupPOIController>("Dance", [new(-2.65f, 0, -0.8f), new(-1.9f, 0, -0.85f)], () =>
            [Use(player), new AtOnce(First.Once(ActionOnceTypeEnum.Dancing), Second.Once(ActionOnceTypeEnum.Dancing)), new AtOnce(First.Gesture(GestureTypeEnum.DanceRotate), Second.Gesture(GestureTypeEnum.DanceRotate))], p => p.ActorsCount = 2);
        Together<GroupPOIController>("Hide and seek", [new(0.7f, 0, -0.85f), new(2.75f, 0, 0.8f)], () =>
        [
            // Whoever seeks counts with his hands before his eyes. The other one hides behind the curtain, under which his legs can be seen.
            Use(curtain, 1), First.Gesture(GestureTypeEnum.Facepalm), First.Gesture(GestureTypeEnum.LookingAround), First.Does((who, done) => new CharacterCommandMove(who, new(1.95f, 0, -0.6f), MoveType.Walk, done)),
            First.Point(Second), Use(curtain, 2), new AtOnce(First.Laugh(), Second.Laugh())
        ], p => p.ActorsCount = 2);
        Together<GroupPOIController>("Tea", [new(-0.5f, 0, -0.9f), new(0.3f, 0, -1), new(1.1f, 0, -0.9f)], () =>
        [
            Use(kettle, 1), new AtOnce(First.SitDown(), Second.SitDown(), Third.SitDown()),
            new AtOnce(First.Gesture(GestureTypeEnum.EatApple), Second.Gesture(GestureTypeEnum.EatApple), Third.Gesture(GestureTypeEnum.EatApple)), Act.Wait(1), new AtOnce(First.Laugh(), Second.Laugh(), Third.Laugh()), new AtOnce(First.StandUp(), Second.StandUp(), Third.StandUp())
        ], p => p.ActorsCount = 3);

        GraphTask Sing(string song) => Act.Call(() => flower.Get<Speaker>()!.PlayOnce(Media.Find<Sound>(song)));
        GraphTask Bounce() => Act.Call(() =>
        {
            bed.Object.Get<Speaker>()!.PlayOnce(Media.Find<Sound>(Sounds.Boing_1));
            var soft = bed.Object.Find("Bed/Soft")!;
            soft.ScaleTo(new Vector3(1, 0.5f, 1), 0.08f).Then(() => soft.ScaleTo(Vector3.One, 0.5f).Ease(Ease.ElasticOut));
        });
    }

    /// <summary>He drives along. When the child switches the race off under his nose, he switches it on again, twice; then he laughs.</summary>
    static StateMachine Race(HouseTVController television)
    {
        var (race, again) = (new StateMachine(), 0);
        var start = race.State("Start", Act.Call(() => { again = 0; SwitchOn(); }));
        var watch = race.State("Watch", Actor.Feel(EmotionTypeEnum.Excitation, 8), Actor.Gesture(GestureTypeEnum.CallForAction), Actor.Once(ActionOnceTypeEnum.BouncingAndWavingLeft), Actor.Gesture(GestureTypeEnum.HandsToSides),
            Actor.Gesture(GestureTypeEnum.WavingHands));
        var off = race.State("Off", Actor.Feel(EmotionTypeEnum.Surprise, 2), Actor.TurnToChild(), Actor.Gesture(GestureTypeEnum.DontKnow), TurnTo(television.Object.Position), Actor.Gesture(GestureTypeEnum.TakeFromAbove),
            Act.Call(() => { again++; SwitchOn(); }));
        var laugh = race.State("Laugh", Actor.TurnToChild(), Actor.Laugh());
        var end = race.State("End", Use(television.Object, 1), Actor.TurnToChild());
        start.To(watch);
        watch.To(laugh, _ => !television.On && again == 2).To(off, _ => !television.On).To(end);
        off.To(watch);
        laugh.EndsAll = end.EndsAll = true;
        return race;

        void SwitchOn()
        {
            if (!television.On) television.Init(2);
        }
    }

    static IEnumerator<Wait> UntilLight()
    {
        do yield return Wait.Seconds(1); while (ServiceLocator.Resolve<SceneLightService>() is { IsLightOn: false });
    }

    static readonly Role First = new($"{POIController.Actor}1"), Second = new($"{POIController.Actor}2"), Third = new($"{POIController.Actor}3");

    void Together<T>(string name, Vector3[] places, Func<GraphNode[]> steps, Action<T> settings) where T : GatheringPOIController, new()
    {
        var point = new SceneObject($"{name} point", all);
        point.Add<GraphOwner>(g => g.Plan = VisitPlan.Of(steps));
        point.Add<T>(p =>
        {
            (p.POI_name, p.EnabledCharacters, p.Weight) = (name, All, 0.5f);
            p.StartPoints = [.. places.Select(place => new SceneObject("Mark", point) { Position = place })];
            settings(p);
        });
    }

    POIController Point(string name, POICharacterNamesEnum who, Func<GraphNode[]> steps, Action<POIController>? settings = null, Action<CharacterAnimationController>? calm = null)
    {
        var point = new SceneObject($"{name} point", all);
        point.Add<GraphOwner>(g => g.Plan = VisitPlan.Of(steps, calm));
        return point.Add<POIController>(p =>
        {
            (p.POI_name, p.EnabledCharacters) = (name, who);
            settings?.Invoke(p);
        });
    }

    /// <summary>He goes to the door, opens it, and the child goes along.</summary>
    /// <param name="room">The scene behind it; none is outdoors.</param>
    public POIController Way(Prop door, string? room, string? param = null)
    {
        var place = door.Object.Position + new Vector3(0, 0, -0.75f);
        return Point(door.Object.Name, All, () =>
        [
            Actor.StandUp(), Actor.WakeUp(), GoTo(place), TurnTo(door.Object.Position), Act.Call(() => door.Init(door is OpenCabinetController ? 0 : 1)), Act.Wait(0.6f),
            room is null ? Act.Call(static () => ServiceLocator.Resolve<Director>()?.ExitCurrentBlock(new() { success = true })) : new TaskChangeScene { sceneName = room, param = param }
        ], p => (p.Weight, p.CancelInDarkness) = (0, false));
    }
}
