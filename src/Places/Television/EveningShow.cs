using Game.Characters.Faces;
using Game.Script.Tasks;
using Game.Ui.Menu;
using Game.Video;

namespace Places.Television;

/// <summary>
/// What the friends do beside the television: one plan with four ways to rest. Whatever comes up stands on the blackboard: "timeEventNodeName" is the branch that shall
/// run, "endingShow" sends the television away, and "moment" is what has just happened in the film.
/// </summary>
sealed class EveningShow
{
    static readonly Role Zimble = Role.Of(CharacterNamesEnum.Zimble), Vavo = Role.Of(CharacterNamesEnum.Vavo);

    const string Node = "timeEventNodeName", Idle = "currentIdleNodeName", Ending = "endingShow", Reply = "sayReplyId";
    public const string Moment = "moment";
    /// <summary>Seconds that Vavo needs for his way round.</summary>
    const float Round = 16;

    public required FilmMoments Moments { get; init; }
    public required WalkingSet Set { get; init; }
    /// <summary>Where each of them stands when nothing is the matter.</summary>
    public required SceneObject ZimblesPlace { get; init; }
    public required SceneObject VavosPlace { get; init; }
    /// <summary>To where their bodies turn, so that the child sees their faces.</summary>
    public required SceneObject Audience { get; init; }
    /// <summary>From where Zimble pushes the set away.</summary>
    public required SceneObject PushesFrom { get; init; }
    /// <summary>Where he stands behind the menu and shows what is in it.</summary>
    public required SceneObject Counter { get; init; }
    // Vavo's way round behind the set.
    public required SceneObject Behind { get; init; }
    public required SceneObject PeeksOut { get; init; }
    public required SceneObject Together { get; init; }

    SceneObject Screen => Set.Screen;

    /// <summary>What stands on the blackboard in the beginning.</summary>
    public static void Begin(Blackboard board)
    {
        foreach (var name in new[] { Ending, "showVideoPlayer", "showVavo" }) board.Set(name, false);
        foreach (var name in new[] { "endingActionType", Moment }) board.Set(name, "");
        foreach (var name in new[] { Idle, Node }) board.Set(name, "idle");
        board.Set(Reply, 0);
    }

    // ---- four ways to rest ----

    public GraphPlan Attraction => Plan(VideoSceneTreeType.Attraction);
    public GraphPlan Engaged => Plan(VideoSceneTreeType.Engaged);
    public GraphPlan Waiting => Plan(VideoSceneTreeType.Menu);
    public GraphPlan EngagedWithVavo => Plan(VideoSceneTreeType.EngagedWithVavo);

    GraphNode Rest(VideoSceneTreeType way) => Steps(way switch
    {
        VideoSceneTreeType.Attraction => CallsTheChild(), VideoSceneTreeType.Engaged => WatchesAlone(), VideoSceneTreeType.Menu => WaitsByTheMenu(), _ => WatchTogether()
    });

    GraphNode[] CallsTheChild() =>
    [
        Home(Zimble, ZimblesPlace), Zimble.TurnToChild(),
        new OneOf(Zimble.Wave(), Zimble.Gesture(GestureTypeEnum.CallForAction), Zimble.Point(Screen), Zimble.Gesture(GestureTypeEnum.JoyJump), Zimble.Gesture(GestureTypeEnum.KnockScreen)), Act.Wait(2)
    ];

    GraphNode[] WatchesAlone() => [Watch(Zimble, ZimblesPlace), new OneOf(Fidgets(Zimble)), Watch(Zimble, ZimblesPlace), Act.Wait(3)];

    /// <summary>When a film was chosen, they watch it.</summary>
    GraphNode[] WaitsByTheMenu() =>
    [
        new If(static _ => ServiceLocator.Resolve<VideoViewMediator>()?.IsVisible() == true, Steps(WatchTogether()),
            otherwise: Steps(Home(Zimble, ZimblesPlace), Zimble.TurnToChild(),
                new OneOf(Zimble.Gesture(GestureTypeEnum.HandsToSides), Zimble.Gesture(GestureTypeEnum.Trampling), Zimble.Gesture(GestureTypeEnum.LookingAround), Zimble.Gesture(GestureTypeEnum.Scratching)), Act.Wait(3)))
    ];

    /// <summary>When nothing much happens in the film, Vavo may come round behind the set, or peek out from behind it.</summary>
    GraphNode[] WatchTogether() =>
    [
        new AtOnce(Watch(Zimble, ZimblesPlace), VavoWatches()), Act.Wait(3),
        new If(_ => Moments.Calm > Round && World.Luck.Likely(0.5f), new OneOf(ComesRound(), Peeks()), otherwise: new OneOf([.. Fidgets(Zimble), .. Fidgets(Vavo)]))
    ];

    /// <summary>His head follows the film; his body stays open to the child.</summary>
    GraphNode Watch(Role who, SceneObject place) => Steps(Home(who, place), who.Turn(Audience), who.LookAt(Screen));

    /// <summary>His eyes leave the film, too.</summary>
    static GraphNode FacesChild() => Steps(Zimble.Does(static (who, done) => new CharacterCommandLookAt(who, null, done)), Zimble.TurnToChild());

    static GraphNode Home(Role who, SceneObject place) => new If(b => Vector3.Distance(b.Get<SceneObject>(who.Name)!.Position, place.Position) > 0.2f, who.Walk(place));

    /// <summary>From the other side he goes back behind the set, not through the picture.</summary>
    GraphNode VavoWatches() => Steps(ComesDown(), new If(b => b.Get<SceneObject>(Vavo.Name)!.Position.X < Screen.Position.X, Steps(Vavo.Walk(PeeksOut), Vavo.Walk(Behind))), Watch(Vavo, VavosPlace));

    GraphNode[] Fidgets(Role who) =>
    [
        who.Point(Screen), who.Gesture(GestureTypeEnum.HeadSideways), who.Gesture(GestureTypeEnum.FistsClenched), who.Gesture(GestureTypeEnum.StrokingBelly), who.Nod(),
        Steps(who.TurnToChild(), who.Show(AnimatedEmotionTypeEnum.Wink))
    ];

    /// <summary>He vanishes behind the set, looks out on the other side, and nudges Zimble.</summary>
    GraphNode ComesRound() => Steps(
        Vavo.Walk(Behind), Vavo.Walk(PeeksOut), Vavo.TurnToChild(), Vavo.Wave(), Vavo.Walk(Together), Vavo.Turn(Zimble), Vavo.Does(new CharacterTargetedGestureTask(TargetedGestureTypeEnum.PushScreen)),
        Zimble.Turn(Vavo), new AtOnce(Zimble.Laugh(), Vavo.Laugh()));

    /// <summary>He vanishes behind the set, and his face comes out beside the picture, somewhere at its left or right edge.</summary>
    GraphNode Peeks() => Steps(Vavo.Walk(Behind), Vavo.Peek(), Zimble.LookAt(Vavo), Act.Wait(2.5f), ComesDown());

    /// <summary>Where he peeks there is no floor for his feet, so he goes on from behind the set.</summary>
    GraphNode ComesDown() => new If(OffTheGround, Steps(Vavo.Hide(), Vavo.Stand(Behind)));

    static bool OffTheGround(Blackboard board) => board.Get<SceneObject>(Vavo.Name)!.Position is { Y: > 0.1f } or { X: < -100 };

    static InTurn Steps(params GraphNode[] steps) => new(steps) { GoesOn = true };

    // ---- what interrupts them ----

    GraphPlan Plan(VideoSceneTreeType way) => new(() => Tree(way));

    GraphNode Tree(VideoSceneTreeType own)
    {
        var show = new StateMachine();
        var begins = show.State("begin", new InitSceneTask { interactCharacters = false, fadeIn = false });
        // After a while the block may name another way.
        var idle = show.State("idle", new Again(Enum.GetValues<VideoSceneTreeType>()[1..].Aggregate(Rest(own), (otherwise, way) => new If(b => b.Get<string>(Idle) == $"{way}", Rest(way), otherwise))));
        var ending = show.State("ending", ComesDown(), new ExitFullscreen(), new If(static b => !LeadsToMenu(b), Steps(StopFilm(), FacesChild())), Answer(), new If(LeadsToMenu, Pushes(), otherwise: Zimble.Wave()), IsInterrupted());
        show.FromAnywhere(ending, new Ask(static b => b.Get<bool>(Ending)));
        begins.To(idle);
        ending.To(idle, static b => !b.Get<bool>(Ending));

        Event("startUpMenu", Zimble.Stand(Counter), new SwitchOffFullScreenOnVideoScene(), Answer(), IsInterrupted());
        Event("sayReply", FacesChild());
        Event("dance", FacesChild(), Zimble.Dance());
        Event("lookAtTV", Zimble.LookAt(Screen), Zimble.Feel(EmotionTypeEnum.Interest), Act.Wait(3));
        Event("pointAtTV", FacesChild(), Zimble.Point(Screen));
        Event("slidePreview", FacesChild(), Zimble.Does(new CharacterTaskSlideVideoPreview()));
        Go(show.State("goHome", FacesChild(), Answer(), Zimble.Wave(), new ExitSessionBlockTask { exitDataHolder = ServiceLocator.Resolve<VideoSceneBehavior>()?.Object }), static b => Named(b) == "goHome");
        // Whatever else a block may ask for: nobody stays deaf because of it.
        var known = show.States.Select(state => state.Name).ToHashSet();
        Go(show.State("other", FacesChild(), Zimble.Wave(), Answer(), Over()), b => Named(b) is var name && name != b.Get<string>(Idle) && !known.Contains(name));

        React("laugh", new OneOf(Both(who => who.Laugh()), Both(who => who.Gesture(GestureTypeEnum.LaughLoud)), Both(who => who.Gesture(GestureTypeEnum.GigleTwoHands))));
        React("gasp", Both(who => new AtOnce(who.Feel(EmotionTypeEnum.Surprise, 2), who.Gesture(GestureTypeEnum.HeadRetraction))));
        React("hide", Both(who => who.Gesture(GestureTypeEnum.Facepalm)));
        React("yawn", Both(who => who.Gesture(GestureTypeEnum.Yawn)));
        return show;

        void Event(string name, params GraphNode[] steps) => Go(show.State(name, [.. steps, Answer(), Over()]), b => Named(b) == name && name != b.Get<string>(Idle));
        void React(string moment, GraphNode how) => Go(show.State(moment, Act.Set(Moment, ""), how), b => Named(b) == b.Get<string>(Idle) && b.Get<string>(Moment) == moment);
        void Go(GraphState to, Func<Blackboard, bool> when)
        {
            show.FromAnywhere(to, new Ask(b => !b.Get<bool>(Ending) && when(b)));
            to.To(idle);
        }
    }

    static bool LeadsToMenu(Blackboard board) => board.Get<string>("endingActionType") == "Menu";

    /// <summary>Whoever speaks in the film may finish, and nobody begins another sentence. When parents have just been there, the film comes back first, or it would go on by itself.</summary>
    static GraphNode StopFilm() => Steps(
        Act.WaitUntil(static () => !Cartoon.SomebodySpeaks && Evening is not { FilmComesBack: true }), Act.Call(static () => Evening?.PauseVideo(true)));

    static VideoSceneController? Evening => ServiceLocator.Resolve<VideoSceneController>();

    /// <summary>While he is on his way no other film begins: he would push it away.</summary>
    GraphNode Pushes() => Steps(
        Act.Call(static () => Evening?.EnableAllInputs(false)),
        new If(_ => !Set.IsAway, Steps(new AtOnce(StopFilm(), Zimble.Walk(PushesFrom)), Zimble.Turn(Screen), Zimble.Does(new CharacterTaskPushScreenAway()))), Zimble.Walk(Counter), Zimble.TurnToChild());

    /// <summary>Vavo may still be on his way round. As soon as the menu has closed again Zimble makes room for the set.</summary>
    GraphNode IsInterrupted() => new AtOnce(
        Zimble.Does(new CharacterTaskInterrupted()),
        Steps(Act.WaitUntil(static () => Menu), Act.WaitUntil(static () => !Menu), Zimble.Run(ZimblesPlace), Zimble.Turn(Audience)),
        Steps(Home(Vavo, VavosPlace), Vavo.Turn(Audience)));

    static bool Menu => ServiceLocator.Resolve<MenuSceneController>() is { IsActive: true };

    static string Named(Blackboard board) => board.Get<string>(Node) ?? "";
    static GraphTask Over() => Act.Call(static task => task.Board.Set(Node, task.Board.Get<string>(Idle)));
    /// <summary>He says once what the block asks him to say.</summary>
    static GraphNode Answer() => new If(static b => b.Get<int>(Reply) != 0, Steps(Zimble.Does(new CharacterTaskComplexGameCommand(CommandTypeInt: Param.Named<int>(Reply))), Act.Set(Reply, 0)));
    static GraphNode Both(Func<Role, GraphNode> what) => new AtOnce(what(Zimble), new If(static b => b.Get<bool>("showVavo") && !OffTheGround(b), what(Vavo)));
}
