using Game.Characters.Faces;
using Game.Characters.PointsOfInterest;
using Game.Play;
using Game.Script.Tasks;
using Places.House.Furniture;

namespace Places.House;

/// <summary>What the friends do at home when nobody asks them for anything, and what happens at the doors.</summary>
sealed class Pastimes(SceneObject all, ElbowRoom room)
{
    static readonly Role Actor = new(POIController.Actor);
    public static Vector3 BesideFrontDoor { get; } = new(1.9f, 0, -0.6f);

    const POICharacterNamesEnum Zimble = POICharacterNamesEnum.Zimble, Zuri = POICharacterNamesEnum.Zuri, Vavo = POICharacterNamesEnum.Vavo, All = Zimble | Zuri | Vavo;

    static GraphTask GoTo(Vector3 place) => Actor.Does((who, done) => new CharacterCommandMove(who, place, MoveType.Walk, done));
    static GraphTask TurnTo(Vector3 place) => Actor.Does((who, done) => new CharacterCommandRotateTo(who, place, done));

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
    public void Put(HouseTVController television, BedController bed, SceneObject chair, Func<string, SceneObject> small)
    {
        var (tin, mirror, flower, player, cushion, kettle) =
            (small("Biscuits"), small("Mirror"), small("Flower"), small("Record player"), small("Cushion"), small("Kettle"));

        Point("Race", Zimble, Before(television.Object, -0.6f, -1.5f), () => [TurnTo(television.Object.Position), Race(television)], tidy: () => { if (television.On) television.Init(1); });
        Point("Biscuit thief", Zimble, Before(tin, 0.05f, -1.15f), () =>
        [
            Actor.Gesture(GestureTypeEnum.LookingAround), TurnTo(tin.Position), Use(tin, 1), Actor.Gesture(GestureTypeEnum.TakeFromAbove), TakeBiscuit(), Actor.TurnToChild(),
            Actor.Gesture(GestureTypeEnum.EatApple), Actor.Show(AnimatedEmotionTypeEnum.Chew), Actor.Gesture(GestureTypeEnum.DontKnow)
        ]);
        Point("Faces", Zuri, Before(mirror, 0, -0.95f), () =>
        [
            TurnTo(mirror.Position), Actor.Feel(EmotionTypeEnum.Contempt, 1.5f), Act.Wait(1.5f), Actor.Feel(EmotionTypeEnum.Shock, 1.5f), Use(mirror), Act.Wait(1.5f), Actor.TurnToChild(),
            Actor.Feel(EmotionTypeEnum.Rage, 1.5f), Act.Wait(1.5f), Actor.Show(AnimatedEmotionTypeEnum.Wink), Actor.Gesture(GestureTypeEnum.Curtsy)
        ]);
        // She sings until it grows.
        Point("Song", Zuri, BesideFrontDoor, () =>
        [
            TurnTo(flower.Position), Sing(Sounds.Cry_Zuri_Humming_1), Actor.Gesture(GestureTypeEnum.ZuriTalkInteruption2), Use(flower), Sing(Sounds.Cry_Zuri_Humming_2),
            Actor.Gesture(GestureTypeEnum.ZuriTalkInteruption4), Use(flower),
            Act.Call(() => flower.ScaleTo(1.3f, 0.8f).Ease(Ease.ElasticOut)), Actor.Gesture(GestureTypeEnum.JoyJumpWithClap), Act.Call(() => flower.ScaleTo(1, 6)), Actor.TurnToChild()
        ], tidy: () => flower.ScaleTo(1, 1));
        Vector3 beforeBed = Before(bed.Object, 0, -1.9f), onBed = Before(bed.Object, 0, -0.72f) with { Y = Pieces.BedTop };
        Point("Trampoline", Vavo, beforeBed, () =>
        [
            TurnTo(bed.Object.Position), Use(bed.Object, 2), Act.Wait(0.7f), JumpTo(onBed), Bounce(), Actor.TurnToChild(), Actor.Feel(EmotionTypeEnum.Joy, 6),
            JumpTo(onBed, JumpTypeEnum.InPlace), Bounce(), JumpTo(onBed, JumpTypeEnum.InPlace), Bounce(), JumpTo(onBed, JumpTypeEnum.InPlace), Bounce(), JumpTo(beforeBed), TurnTo(bed.Object.Position), Use(bed.Object, 1),
            Actor.TurnToChild(), Actor.Gesture(GestureTypeEnum.Yawn)
        ], calm: friend =>
        {
            if (friend.Object.Position.Y > Pieces.BedTop / 2) _ = new ActionJump(friend, beforeBed, jumpType: JumpTypeEnum.Forward);
            else _ = new CharacterActionIdle(friend, BaseIdleTypeEnum.None, null, null, setKinematicImmediately: true);
        }, tidy: () => bed.After(1, () => bed.Init(1)));
        Point("Tail", Vavo, new(0.1f, 0, -0.7f), () => [Actor.TurnToChild(), Actor.Once(ActionOnceTypeEnum.VavoCatchingTale), Actor.Does(new CharacterTaskComplexGesture(ComplexGestureTypeEnum.DizzyWithYawnEnding))]);
        Point("Tiny cup", Vavo, Before(kettle, 0.3f, -0.7f), () =>
        [
            TurnTo(kettle.Position), Use(kettle, 1), Actor.Gesture(GestureTypeEnum.TakeFromAbove), Actor.TurnToChild(), Actor.Gesture(GestureTypeEnum.ShowSmall), Actor.Gesture(GestureTypeEnum.EatApple),
            Actor.Gesture(GestureTypeEnum.StrokingBigBelly)
        ]);
        Point("Window", All, new(-0.92f, 0, 0.2f), () => [TurnTo(new(-0.92f, 0, 9)), Actor.Gesture(GestureTypeEnum.WavingHand), Actor.TurnToChild(), Actor.Feel(EmotionTypeEnum.Joy, 2)]);
        // He lies down on the floor, with his head on the cushion.
        Point("Nap", All, cushion.Position with { Y = 0 } + new Vector3(-0.42f, 0, 0), () =>
            [Actor.TurnToChild(), Actor.Gesture(GestureTypeEnum.Yawn), Actor.FallAsleep(), Use(cushion), Act.Wait(4), Act.Steps(UntilLight), Actor.WakeUp(), Actor.TurnToChild()],
            p => (p.CanStartInDarkness, p.CancelInDarkness) = (true, false));

        // In the dark there is nothing else to do, and nobody sees who passes by.
        foreach (var (who, x, z) in new[] { (Zimble, -0.2f, -0.8f), (Zuri, 0.75f, -0.9f), (Vavo, 1.6f, -0.4f) })
            Point($"Night {who}", who, new(x, 0, z), () => [Actor.TurnToChild(), Actor.FallAsleep(), Act.Steps(UntilLight), Actor.WakeUp(), Actor.TurnToChild()],
                p => (p.CanStartInDarkness, p.CancelInDarkness, p.Weight, p.HasRoomFor) = (true, false, 0.01f, static _ => IsDark));

        Together("Dance", [Mark(new(-0.45f, 0, -0.8f)), Mark(new(0.55f, 0, -0.85f))], () =>
            [Use(player), new AtOnce(First.Once(ActionOnceTypeEnum.Dancing), Second.Once(ActionOnceTypeEnum.Dancing)), new AtOnce(First.Gesture(GestureTypeEnum.DanceRotate), Second.Gesture(GestureTypeEnum.DanceRotate))]);
        // Behind the chair there is no room for anybody. But who shuts his eyes can't be seen.
        var hiding = new SceneObject("Hiding place", chair) { LocalPosition = new(0.33f, 0, 0.4f) };
        Together("Hide and seek", [Mark(new(0.4f, 0, -0.85f)), hiding], () =>
        [
            new AtOnce(new InTurn(First.Gesture(GestureTypeEnum.Facepalm), First.Gesture(GestureTypeEnum.LookingAround)), Second.Gesture(GestureTypeEnum.GigleTwoHandsClosedEyes)),
            new AtOnce(new InTurn(First.Gesture(GestureTypeEnum.DontKnow), First.Point(Second)), Second.Gesture(GestureTypeEnum.GigleTwoHandsClosedEyes)), new AtOnce(First.Laugh(), Second.Laugh())
        ]);
        Together("Tea", [Mark(new(-0.55f, 0, -0.9f)), Mark(new(0.3f, 0, -1)), Mark(new(1.15f, 0, -0.9f))], () =>
        [
            Use(kettle, 1), new AtOnce(First.SitDown(), Second.SitDown(), Third.SitDown()), new AtOnce(First.TurnInSeat(Second), Third.TurnInSeat(Second)),
            new AtOnce(First.Gesture(GestureTypeEnum.EatApple), Second.Gesture(GestureTypeEnum.EatApple), Third.Gesture(GestureTypeEnum.EatApple)), Act.Wait(1),
            new AtOnce(First.TurnInSeat(Camera.Main!.Object), Third.TurnInSeat(Camera.Main!.Object)), new AtOnce(First.Laugh(), Second.Laugh(), Third.Laugh()), new AtOnce(First.StandUp(), Second.StandUp(), Third.StandUp())
        ]);

        GraphTask Sing(string song) => Act.Call(() => flower.PlayOnce(song));
        GraphTask Bounce() => Act.Call(() =>
        {
            bed.Object.PlayOnce(Sounds.Boing_1);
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

    public static bool IsDark => ServiceLocator.Resolve<SceneLightService>() is { IsLightOn: false };

    static IEnumerator<Wait> UntilLight()
    {
        do yield return Wait.Seconds(1); while (IsDark);
    }

    static readonly Role First = new($"{POIController.Actor}1"), Second = new($"{POIController.Actor}2"), Third = new($"{POIController.Actor}3");

    SceneObject Mark(Vector3 place) => new("Mark", all) { Position = place };

    void Together(string name, SceneObject[] marks, Func<GraphNode[]> steps)
    {
        var point = new SceneObject($"{name} point", all);
        point.Add<GraphOwner>(g => g.Plan = VisitPlan.Of(steps));
        point.Add<Gathering>(p =>
        {
            (p.POI_name, p.EnabledCharacters, p.Weight) = (name, All, 0.3f);
            (p.Friends, p.HasRoomFor) = (room.Friends, _ => p.IsDue && room.IsFreeFor(p));
            p.StartPoints = [.. marks];
        });
    }

    /// <param name="place">He goes there first.</param>
    POIController Point(string name, POICharacterNamesEnum who, Vector3 place, Func<GraphNode[]> steps, Action<POIController>? settings = null, Action<CharacterAnimationController>? calm = null, Action? tidy = null)
    {
        var point = new SceneObject($"{name} point", all) { Position = place };
        // A door may be tapped while he hangs on another finger.
        point.Add<GraphOwner>(g => g.Plan = VisitPlan.Of(() => [Actor.Does(new CharacterTaskWaitAvailiable()), Actor.StandUp(), Actor.WakeUp(), GoTo(place), .. steps()], calm, tidy));
        return point.Add<POIController>(p =>
        {
            (p.POI_name, p.EnabledCharacters, p.HasRoomFor) = (name, who, visitor => room.IsFree(visitor, place));
            settings?.Invoke(p);
        });
    }

    static GraphTask Open(OpenWindowController? curtain) => Act.Call(() => { if (curtain is { Open: false }) curtain.Init(2); });

    /// <summary>He calls the child outside, as a host does: beside the open curtain he turns round and beckons.</summary>
    /// <param name="hand">Called when he stands there and speaks.</param>
    public POIController Invitation(SceneObject door, OpenWindowController curtain, Action hand) => Point("Invitation", All, BesideFrontDoor, () =>
    [
        Open(curtain), Actor.TurnToChild(), Act.Call(hand),
        new AtOnce(Actor.Gesture(GestureTypeEnum.CallForAction), Actor.SayOneOf(Voices.Menu_Outdoors_Tap, Voices.Common_GameNext_Zimble_ya_znayu_eshe_odnu, Voices.Emotion_Excitement_Zimble_pobezhali_pobezhali)),
        Actor.Point(door),
        Actor.Gesture(GestureTypeEnum.CallForAction), Actor.Gesture(GestureTypeEnum.WavingHand), Actor.Gesture(GestureTypeEnum.CallForAction)
    ], p => p.Weight = 0);

    /// <summary>He goes to the door, opens it, and the child goes along.</summary>
    /// <param name="room">The scene behind it; none is outdoors.</param>
    /// <param name="curtain">Hangs before the door.</param>
    public POIController Way(Prop door, string? room, string? param = null, OpenWindowController? curtain = null)
    {
        var place = door.Object.Position + new Vector3(0, 0, -0.75f);
        return Point(door.Object.Name, All, place, () =>
        [
            Open(curtain), TurnTo(door.Object.Position), Act.Call(() => door.Init(door is OpenCabinetController ? 0 : 1)), Act.Wait(0.6f),
            // In the middle of the good night nobody leaves the room.
            room is null ? Act.Call(GoOutside) : new If(static _ => !Bedtime.IsGoodNight, new TaskChangeScene { sceneName = room, param = param })
        ], p => (p.Weight, p.CancelInDarkness) = (0, false));
    }

    static void GoOutside() => Bedtime.OrBegin(static () => ServiceLocator.Resolve<Director>()?.ExitCurrentBlock(new() { success = true }));
}
