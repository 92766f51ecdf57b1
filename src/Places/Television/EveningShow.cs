using Game.Characters.Faces;
using Game.Script.Tasks;

namespace Places.Television;

/// <summary>
/// What the friends do beside the television: one plan with four ways to rest. Whatever comes up stands on the blackboard: "timeEventNodeName" is the branch that shall
/// run, "endingShow" sends the television away, and "moment" is what has just happened in the film.
/// </summary>
sealed class EveningShow(SceneObject screen, SceneObject pushes, SceneObject behind, SceneObject together)
{
    static readonly Role Zimble = Role.Of(CharacterNamesEnum.Zimble), Vavo = Role.Of(CharacterNamesEnum.Vavo);

    const string Node = "timeEventNodeName", Idle = "currentIdleNodeName", Ending = "endingShow", Reply = "sayReplyId";
    public const string Moment = "moment";

    /// <summary>Where each of them stands when nothing is the matter.</summary>
    public required SceneObject ZimblesPlace { get; init; }
    public required SceneObject VavosPlace { get; init; }
    /// <summary>To where their bodies turn, so that the child sees their faces.</summary>
    public required SceneObject Audience { get; init; }

    // ---- four ways to rest ----

    /// <summary>He calls the child.</summary>
    public GraphPlan Attraction => Plan("Attraction", () =>
    [
        Zimble.TurnToChild(), new OneOf(Zimble.Wave(), Zimble.Gesture(GestureTypeEnum.CallForAction), Zimble.Point(screen), Zimble.Gesture(GestureTypeEnum.JoyJump), Zimble.Gesture(GestureTypeEnum.KnockScreen)),
        Act.Wait(3)
    ]);

    /// <summary>He watches alone.</summary>
    public GraphPlan Engaged => Plan("Engaged", () => [Watch(Zimble), new OneOf(Fidgets(Zimble)), Act.Wait(4)]);

    /// <summary>He waits beside the set.</summary>
    public GraphPlan Waiting => Plan("Menu", () =>
    [
        Zimble.TurnToChild(), new OneOf(Zimble.Gesture(GestureTypeEnum.HandsToSides), Zimble.Gesture(GestureTypeEnum.Trampling), Zimble.Gesture(GestureTypeEnum.LookingAround), Zimble.Gesture(GestureTypeEnum.Scratching)),
        Act.Wait(4)
    ]);

    /// <summary>They watch together, and one of them comes round behind the set.</summary>
    public GraphPlan EngagedWithVavo => Plan("EngagedWithVavo", () =>
    [
        new AtOnce(Watch(Zimble), Watch(Vavo)), new OneOf([.. Fidgets(Zimble), .. Fidgets(Vavo), Nudge(), Peek()]), Act.Wait(4)
    ]);

    /// <summary>The head follows the film; the body stays open to the child.</summary>
    GraphNode Watch(Role who) => new InTurn(who.Turn(Audience), who.LookAt(screen)) { GoesOn = true };

    GraphNode[] Fidgets(Role who) =>
    [
        who.Point(screen), who.Gesture(GestureTypeEnum.HeadSideways), who.Gesture(GestureTypeEnum.FistsClenched), who.Gesture(GestureTypeEnum.StrokingBelly), who.Nod(),
        new InTurn(who.TurnToChild(), who.Show(AnimatedEmotionTypeEnum.Wink)) { GoesOn = true }
    ];

    GraphNode Nudge() => new InTurn(Vavo.Walk(together), Vavo.Turn(Zimble), Vavo.Does(new CharacterTargetedGestureTask(TargetedGestureTypeEnum.PushScreen)),
        new AtOnce(Zimble.Laugh(), Vavo.Laugh()), Vavo.Walk(VavosPlace)) { GoesOn = true };

    GraphNode Peek() => new InTurn(Vavo.Walk(behind), Vavo.TurnToChild(), Vavo.Wave(), Vavo.Walk(VavosPlace)) { GoesOn = true };

    // ---- what interrupts them ----

    GraphPlan Plan(string name, Func<GraphNode[]> rest) => new(() => Tree(rest)) { Name = name };

    GraphNode Tree(Func<GraphNode[]> rest)
    {
        var show = new StateMachine();
        var begins = show.State("begin", new InitSceneTask { interactCharacters = false, fadeIn = false });
        var idle = show.State("idle", new Again(new InTurn(rest()) { GoesOn = true }));
        var ending = show.State("ending", Answer(), Menu(Zimble.Walk(pushes), Zimble.Turn(screen), Zimble.Does(new CharacterTaskPushScreenAway())), Goodbye(), Zimble.Does(new CharacterTaskInterrupted()));
        show.FromAnywhere(ending, new Ask(static b => b.Get<bool>(Ending)));
        begins.To(idle);
        ending.To(idle, static b => !b.Get<bool>(Ending));

        Event("startUpMenu", new SwitchOffFullScreenOnVideoScene(), Zimble.Does(new CharacterTaskInterrupted()));
        Event("sayReply", Zimble.TurnToChild(), Answer());
        Event("dance", Zimble.TurnToChild(), Zimble.Dance());
        Event("lookAtTV", Zimble.LookAt(screen), Zimble.Feel(EmotionTypeEnum.Interest), Act.Wait(3));
        Event("pointAtTV", Zimble.TurnToChild(), Zimble.Point(screen));
        Event("slidePreview", Zimble.TurnToChild(), Zimble.Does(new CharacterTaskSlideVideoPreview()));
        // Whatever else a block may ask for: nobody stays deaf because of it.
        var known = show.States.Select(state => state.Name).ToHashSet();
        Go(show.State("other", Zimble.TurnToChild(), Zimble.Wave(), Over()), b => Named(b) is var name && name != b.Get<string>(Idle) && !known.Contains(name));

        React("laugh", new OneOf(Both(who => who.Laugh()), Both(who => who.Gesture(GestureTypeEnum.LaughLoud)), Both(who => who.Gesture(GestureTypeEnum.GigleTwoHands))));
        React("gasp", Both(who => new AtOnce(who.Feel(EmotionTypeEnum.Surprise, 2), who.Gesture(GestureTypeEnum.HeadRetraction))));
        React("hide", Both(who => who.Gesture(GestureTypeEnum.Facepalm)));
        return show;

        void Event(string name, params GraphNode[] steps) => Go(show.State(name, [.. steps, Over()]), b => Named(b) == name && name != b.Get<string>(Idle));
        void React(string moment, GraphNode how) => Go(show.State(moment, Act.Set(Moment, ""), how), b => Named(b) == b.Get<string>(Idle) && b.Get<string>(Moment) == moment);
        void Go(GraphState to, Func<Blackboard, bool> when)
        {
            show.FromAnywhere(to, new Ask(b => !b.Get<bool>(Ending) && when(b)));
            to.To(idle);
        }
    }

    static string Named(Blackboard board) => board.Get<string>(Node) ?? "";
    static GraphTask Over() => Act.Call(static task => task.Board.Set(Node, task.Board.Get<string>(Idle)));
    static GraphNode Answer() => new While(new Ask(static b => b.Get<int>(Reply) != 0), Zimble.Does(new CharacterTaskComplexGameCommand(CommandTypeInt: Param.Named<int>(Reply))));
    static GraphNode Menu(params GraphNode[] steps) => new While(new Ask(static b => b.Get<string>("endingActionType") == "Menu"), new InTurn(steps) { GoesOn = true });
    static GraphNode Goodbye() => new While(new Ask(static b => b.Get<string>("endingActionType") != "Menu"), new InTurn(Zimble.TurnToChild(), Zimble.Wave()) { GoesOn = true });
    static GraphNode Both(Func<Role, GraphNode> what) => new AtOnce(what(Zimble), new While(new Ask(static b => b.Get<bool>("showVavo")), what(Vavo)));
}
