/*
 * Builds the points that friends visit in the house. Each point is a scene object under the given
 * parent, with a graph plan of steps and a controller that says who may come and on what terms.
 * Put makes the visits around the furniture, for one friend or a group, and Way makes one for a
 * door; both leave the building to Point and Together. The steps name roles such as Actor or First
 * instead of a certain friend, so one plan serves whoever comes.
 */
using Game.Characters.Commands.Moving;
using Game.Characters.Faces;
using Game.Characters.PointsOfInterest;
using Game.Flow.Tasks;
using Game.Graph;
using Game.Graph.Tasks;
using Game.House.Furniture;

namespace Game.House;

/// <summary>What the friends do at home when nobody asks them for anything, and what happens at the doors.</summary>
sealed class Pastimes(SceneObject all)
{
    /// <summary>
    /// Known by a key, not by a friend's name, which lets points for All share one list of steps.
    /// </summary>
    static readonly Role Actor = new(POIController.Actor);

    /// <summary>
    /// The values are joined as flags, so All admits each of the three.
    /// </summary>
    const POICharacterNamesEnum Zimble = POICharacterNamesEnum.Zimble, Zuri = POICharacterNamesEnum.Zuri, Vavo = POICharacterNamesEnum.Vavo, All = Zimble | Zuri | Vavo;

    /// <summary>
    /// The command receives done, so the step lasts until the friend has arrived. The same holds
    /// for the turn below.
    /// </summary>
    static GraphTask GoTo(Vector3 place) => Actor.Does((who, done) => new CharacterCommandMove(who, place, MoveType.Walk, done));
    static GraphTask TurnTo(Vector3 place) => Actor.Does((who, done) => new CharacterCommandRotateTo(who, place, done));

    /// <summary>
    /// The piece is asked when the step runs, not when the plan is made, and must have an
    /// INodeActivated, or the step throws. What the number does is up to the piece.
    /// </summary>
    static GraphTask Use(SceneObject piece, int how = 0) => Act.Call(() => piece.Get<INodeActivated>()!.Init(how));
    static GraphTask JumpTo(Vector3 place, JumpTypeEnum way = JumpTypeEnum.Forward) => Actor.Does((who, done) => new CharacterCommandJump(who, place, done, way));
    /// <summary>
    /// The height is dropped so that he walks on the floor even if the piece stands on a shelf. A
    /// piece at (1, 0.8, 2) with x = -0.1 and z = -0.7 gives (0.9, 0, 1.3).
    /// </summary>
    static Vector3 Before(SceneObject piece, float x = 0, float z = -0.6f) => piece.Position with { Y = 0 } + new Vector3(x, 0, z);

    /// <param name="small">Finds a piece of furniture by its name.</param>
    public void Put(HouseTVController television, BedController bed, Func<string, SceneObject> small)
    {
        // The steps below capture these objects, so the pieces must exist before Put is called.
        var (tin, mirror, flower, player, cushion, kettle) = (small("Biscuits"), small("Mirror"), small("Flower"), small("Record player"), small("Cushion"), small("Kettle"));

        // He drives along. When the child switches the race off, he switches it on again.
        Point("Race", Zimble, () =>
        [
            GoTo(Before(television.Object, -0.5f, -0.75f)), TurnTo(television.Object.Position), Use(television.Object, 2), Actor.Feel(EmotionTypeEnum.Excitation, 5), Actor.Gesture(GestureTypeEnum.FistsClenched),
            On(television), Actor.Once(ActionOnceTypeEnum.BouncingAndWavingLeft), On(television), Actor.Gesture(GestureTypeEnum.HandsToSides), Actor.Show(AnimatedEmotionTypeEnum.Laugh), Use(television.Object, 1), Actor.TurnToChild()
        ]);
        Point("Biscuit thief", Zimble, () =>
        [
            GoTo(Before(tin, -0.1f, -0.7f)), Actor.Gesture(GestureTypeEnum.LookingAround), TurnTo(tin.Position), Use(tin, 1), Actor.Gesture(GestureTypeEnum.TakeFromAbove), Actor.TurnToChild(),
            Actor.Show(AnimatedEmotionTypeEnum.Chew), Actor.Gesture(GestureTypeEnum.DontKnow)
        ]);
        // Each feeling lasts 1.5, and so does the wait after it. Change both together, or a face
        // is cut short or lingers into the next one.
        Point("Faces", Zuri, () =>
        [
            GoTo(Before(mirror, 0, -0.95f)), TurnTo(mirror.Position), Actor.Feel(EmotionTypeEnum.Contempt, 1.5f), Act.Wait(1.5f), Actor.Feel(EmotionTypeEnum.Shock, 1.5f), Use(mirror), Act.Wait(1.5f), Actor.TurnToChild(),
            Actor.Feel(EmotionTypeEnum.Rage, 1.5f), Act.Wait(1.5f), Actor.Show(AnimatedEmotionTypeEnum.Wink), Actor.Gesture(GestureTypeEnum.Curtsy)
        ]);
        // She sings until it grows.
        Point("Song", Zuri, () =>
        [
            GoTo(Before(flower, -0.55f, 0.1f)), TurnTo(flower.Position), Actor.Gesture(GestureTypeEnum.ZuriTalkInteruption2), Use(flower), Actor.Gesture(GestureTypeEnum.ZuriTalkInteruption4), Use(flower),
            Act.Call(() => flower.ScaleTo(1.3f, 0.8f).Ease(Ease.ElasticOut)), Actor.Gesture(GestureTypeEnum.JoyJumpWithClap), Act.Call(() => flower.ScaleTo(1, 6)), Actor.TurnToChild()
        ]);
        Point("Trampoline", Vavo, () =>
        [
            GoTo(Before(bed.Object, 0, -1.9f)), TurnTo(bed.Object.Position), Use(bed.Object, 2), Act.Wait(0.7f), Actor.Once(ActionOnceTypeEnum.Jump), Actor.Once(ActionOnceTypeEnum.FastJumpInPlace), Actor.Feel(EmotionTypeEnum.Joy, 3),
            Actor.Once(ActionOnceTypeEnum.Jump), Actor.Gesture(GestureTypeEnum.Yawn), Use(bed.Object, 1), Actor.TurnToChild()
        ]);
        Point("Tail", Vavo, () => [GoTo(new(0.2f, 0, -0.7f)), Actor.Once(ActionOnceTypeEnum.VavoCatchingTale), Actor.Gesture(GestureTypeEnum.Dizzy), Actor.TurnToChild()]);
        Point("Tiny cup", Vavo, () =>
        [
            GoTo(Before(kettle, 0.55f, -0.6f)), TurnTo(kettle.Position), Use(kettle, 1), Actor.Gesture(GestureTypeEnum.TakeFromAbove), Actor.TurnToChild(), Actor.Gesture(GestureTypeEnum.ShowSmall), Actor.Show(AnimatedEmotionTypeEnum.Chew),
            Actor.Gesture(GestureTypeEnum.StrokingBigBelly)
        ]);
        // He turns to a point with the same X as his place but far deeper in, so he looks straight
        // ahead.
        Point("Window", All, () => [GoTo(new(-0.92f, 0, 0.2f)), TurnTo(new(-0.92f, 0, 9)), Actor.Gesture(GestureTypeEnum.WavingHand), Actor.TurnToChild(), Actor.Feel(EmotionTypeEnum.Joy, 2)]);
        // This visit may also begin in the dark and isn't cancelled by it. SitStart needs the
        // SitEnd at the close, or he would leave the point still sitting.
        Point("Nap", All, () =>
        [
            GoTo(Before(cushion, 0.4f, 0)), Use(cushion), Actor.Does((who, done) => new CharacterCommandSitStart(who, done)), Actor.Gesture(GestureTypeEnum.Yawn), Act.Wait(5), Actor.Does((who, done) => new CharacterCommandSitEnd(who, done))
        ], p => (p.CanStartInDarkness, p.CancelInDarkness) = (true, false));

        // In the dark there is nothing else to do.
        foreach (var (who, x, z) in new[] { (Zimble, -0.45f, -0.8f), (Zuri, 0.6f, -0.9f), (Vavo, 1.7f, -0.85f) })
            Point($"Night {who}", who, () => [GoTo(new(x, 0, z)), Actor.TurnToChild(), Actor.FallAsleep(), Act.Steps(UntilLight), Actor.WakeUp()], p => (p.CanStartInDarkness, p.CancelInDarkness, p.Weight) = (true, false, 0.01f));

        // The number of places, the roles in the steps and ActorsCount must agree: here two marks,
        // First and Second, and 2.
        Together<GroupPOIController>("Dance", [new(-2.3f, 0, -0.75f), new(-1.6f, 0, -0.8f)], () =>
            [Use(player), new AtOnce(First.Once(ActionOnceTypeEnum.Dancing), Second.Once(ActionOnceTypeEnum.Dancing)), new AtOnce(First.Gesture(GestureTypeEnum.DanceRotate), Second.Gesture(GestureTypeEnum.DanceRotate))], p => p.ActorsCount = 2);
        Together<GroupPOIController>("Hide and seek", [new(-1.3f, 0, -0.9f), new(2.35f, 0, 0.75f)], () =>
        [
            // Whoever seeks counts with his hands before his eyes; the other one hides behind a chair that is too small.
            First.Gesture(GestureTypeEnum.Facepalm), Second.Gesture(GestureTypeEnum.Squat), First.Gesture(GestureTypeEnum.LookingAround), First.Does(new CharacterTaskPointAt(Second)), new AtOnce(First.Laugh(), Second.Laugh())
        ], p => p.ActorsCount = 2);
        // This needs all three friends, as Third has steps of his own. Each AtOnce groups what
        // they do together, so they sit down and stand up as one.
        Together<GroupPOIController>("Tea", [new(-0.5f, 0, -0.9f), new(0.3f, 0, -1), new(1.1f, 0, -0.9f)], () =>
        [
            Use(kettle, 1), new AtOnce(First.SitDown(), Second.SitDown(), Third.SitDown()), new AtOnce(First.Show(AnimatedEmotionTypeEnum.Chew), Second.Gesture(GestureTypeEnum.ShowSmall), Third.Laugh()), Act.Wait(1),
            new AtOnce(First.Laugh(), Second.Laugh(), Third.Show(AnimatedEmotionTypeEnum.Chew)), new AtOnce(First.StandUp(), Second.StandUp(), Third.StandUp())
        ], p => p.ActorsCount = 3);

        // The set is checked when the step runs, so a race that is still on isn't started anew. It
        // stands between the gestures because the child may switch the set off during each of
        // them.
        GraphTask On(HouseTVController set) => Act.Call(() => { if (!set.On) set.Init(2); });
    }

    static IEnumerator<Wait> UntilLight()
    {
        // Looks for the first time after one second, then once a second. It goes on only while
        // there is a light service that reports darkness; without the service he wakes after the
        // first second.
        do yield return Wait.Seconds(1); while (ServiceLocator.Resolve<SceneLightService>() is { IsLightOn: false });
    }

    /// <summary>
    /// The keys are the solo key with a number added, so the steps of a group must use these roles
    /// and not Actor.
    /// </summary>
    static readonly Role First = new($"{POIController.Actor}1"), Second = new($"{POIController.Actor}2"), Third = new($"{POIController.Actor}3");

    /// <summary>
    /// T chooses the kind of gathering. The settings are applied last and can therefore replace the
    /// name, the friends, the weight of 0.5 and the places set here.
    /// </summary>
    void Together<T>(string name, Vector3[] places, Func<GraphNode[]> steps, Action<T> settings) where T : GatheringPOIController, new()
    {
        var point = new SceneObject($"{name} point", all);
        point.Add<GraphOwner>(g => g.Plan = VisitPlan.Of(steps));
        point.Add<T>(p =>
        {
            (p.POI_name, p.EnabledCharacters, p.Weight) = (name, All, 0.5f);
            // Each place becomes an object of its own under the point. Position is set, not
            // LocalPosition, so the places are given in the coordinates of the world.
            p.StartPoints = [.. places.Select(place => new SceneObject("Mark", point) { Position = place })];
            settings(p);
        });
    }

    /// <summary>
    /// Without settings the controller keeps its own defaults for all but name and friends. The
    /// controller is returned so that Way can pass it on to its caller.
    /// </summary>
    POIController Point(string name, POICharacterNamesEnum who, Func<GraphNode[]> steps, Action<POIController>? settings = null)
    {
        var point = new SceneObject($"{name} point", all);
        point.Add<GraphOwner>(g => g.Plan = VisitPlan.Of(steps));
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
        // Unlike Before, this keeps the height of the door's object.
        var place = door.Object.Position + new Vector3(0, 0, -0.75f);
        // A cabinet is opened with 0, other props with 1. The wait of 0.6 lets the door be seen
        // moving before the scene changes. Without a room the current block is ended as a success,
        // and no scene is named.
        return Point(door.Object.Name, All, () =>
        [
            GoTo(place), TurnTo(door.Object.Position), Act.Call(() => door.Init(door is OpenCabinetController ? 0 : 1)), Act.Wait(0.6f),
            room is null ? Act.Call(static () => ServiceLocator.Resolve<Director>()?.ExitCurrentBlock(new() { success = true })) : new TaskChangeScene { sceneName = room, param = param }
        ], p => (p.Weight, p.CancelInDarkness) = (0, false));
    }
}
