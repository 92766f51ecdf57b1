using Game.Parents;
using Game.Play;
using Game.Script.Tasks;

namespace Game.Script;

/// <summary>
/// What friends say and do: a table with a row for each command that a game sends. The steps of a row run one after the other, then the game gets its answer.
/// A step that fails, such as a line without a clip, doesn't stop the others. <see cref="StandardRows"/> has a row for every command, so a game writes only its own:
/// <code>
/// table.On(CharacterGameCommand.StartGame, () => [vavo.Say(Voices.Game_EatMe_Vavo_hungry, GestureTypeEnum.StrokingBelly)])
///      .On(CharacterGameCommand.RightReaction, () => [vavo.Gesture(GestureTypeEnum.JoyJump)])
///      .Needs(CharacterGameCommand.RightReaction);
/// </code>
/// It serves every <see cref="IGraphCallback"/>, whose object stands on the blackboard.
/// </summary>
public sealed class CommandGraph
{
    /// <summary>The names that a graph with commands has on its blackboard.</summary>
    public const string ExternalCommand = "externalCommand", CallbackObject = "IGraphCallbackTr";

    sealed class Row(string command, Func<GraphNode[]> steps, bool answers)
    {
        public string Command => command;
        public Func<GraphNode[]> Steps => steps;
        public bool Answers => answers;
        public bool Needed { get; set; }
        public bool IsTheGame { get; set; }
        public bool Often { get; set; }
        public string? Next { get; set; }
        public Action<Blackboard>? Again { get; set; }
    }

    readonly Dictionary<string, Row> rows = new(StringComparer.Ordinal);
    readonly List<(Func<Blackboard, bool> Met, string Command)> beginnings = [];

    /// <summary>Runs once, before the first row. It tells the scene which friends play in it.</summary>
    public Func<GraphTask>? Opening { get; init; }

    public GraphPlan Plan => new(Make);

    /// <summary>
    /// Writes a row, in place of the one that stood there. What was said about the command still holds (<see cref="Needs(string)"/>, <see cref="Often"/>, <see cref="Then"/>,
    /// <see cref="When"/>); what belongs to the old steps goes with them (<see cref="Meanwhile"/>, <see cref="IsTheGame"/>).
    /// </summary>
    /// <param name="steps">Called for each graph that uses this table.</param>
    public CommandGraph On(CharacterGameCommand command, Func<GraphNode[]> steps) => On($"{command}", steps);
    public CommandGraph On(string command, Func<GraphNode[]> steps) => Put(new(command, steps, answers: true));

    /// <summary>
    /// A row of help in words, as in a <see cref="Reminder"/>. It looks like <see cref="On(CharacterGameCommand, Func{GraphNode[]})"/>, but may leave out every step: what a game can't
    /// do without stands in a row of its own. When it is called for again before it is over, it goes on.
    /// </summary>
    public CommandGraph Help(CharacterGameCommand command, Func<GraphNode[]> steps) => On(command, () => [Reminder.Of(steps())]).Meanwhile(command, static _ => { });

    /// <summary>A row that only passes the time. It never answers, and a touch doesn't begin it anew.</summary>
    public CommandGraph Pastime(CharacterGameCommand command, Func<GraphNode[]> steps) => Put(new($"{command}", steps, answers: false));

    CommandGraph Put(Row row)
    {
        if (Find(row.Command) is { } old) (row.Needed, row.Often, row.Next) = (old.Needed, old.Often, old.Next);
        rows[row.Command] = row;
        return this;
    }

    /// <summary>Marks commands that the game must have an answer to. Less important commands don't interrupt them.</summary>
    public CommandGraph Needs(params ReadOnlySpan<CharacterGameCommand> commands)
    {
        foreach (var command in commands) Needs($"{command}");
        return this;
    }

    public CommandGraph Needs(string command)
    {
        rows[command].Needed = true;
        return this;
    }

    /// <summary>
    /// Marks commands that a child may cause again and again, such as mistakes. What friends say in their rows is a remark: nobody repeats it while the child still has it in his ear,
    /// and it is heard to its end unless they have something new to say.
    /// </summary>
    public CommandGraph Often(params ReadOnlySpan<CharacterGameCommand> commands)
    {
        foreach (var command in commands) rows[$"{command}"].Often = true;
        return this;
    }

    /// <summary>Marks a row in which the friends play all of the game. It is never left out: it waits until the child has let go of them.</summary>
    public CommandGraph IsTheGame(CharacterGameCommand command)
    {
        rows[$"{command}"].IsTheGame = true;
        return this;
    }

    /// <summary>The row begins by itself, once, as soon as the condition is true. Use it to end a game that has no end of its own.</summary>
    public CommandGraph When(Func<Blackboard, bool> met, CharacterGameCommand command)
    {
        beginnings.Add((met, $"{command}"));
        return this;
    }

    /// <summary>After the first row the second one follows, unless the game has sent another command.</summary>
    public CommandGraph Then(CharacterGameCommand command, CharacterGameCommand next)
    {
        rows[$"{command}"].Next = $"{next}";
        return this;
    }

    /// <summary>When the command comes again while its row runs, only this happens, and the row goes on. Without it the row begins anew.</summary>
    public CommandGraph Meanwhile(CharacterGameCommand command, Action<Blackboard> again)
    {
        rows[$"{command}"].Again = again;
        return this;
    }

    /// <summary>All commands that get an answer.</summary>
    public IEnumerable<string> Commands => rows.Values.Where(row => row.Answers).Select(row => row.Command);

    public bool IsNeeded(string? command) => Find(command) is { Needed: true };
    public bool LeadsOn(string? command) => Find(command) is { Next: not null };
    public Action<Blackboard>? AgainFor(string? command) => Find(command)?.Again;

    Row? Find(string? command) => command is not null && rows.TryGetValue(command, out var row) ? row : null;

    GraphNode Make()
    {
        var machine = new StateMachine();
        var start = machine.State("start");
        // Each command leads through the start again.
        var opened = false;
        if (Opening is not null) start.Actions.Add(new If(_ => !opened, new InTurn(Act.Call(() => opened = true), Opening())));
        var patience = new Patience();
        var states = rows.Values.ToDictionary(row => row.Command, row => machine.Add(State(row, patience)));
        foreach (var (command, state) in states)
        {
            start.To(state, new CheckExternalCommandTask { command = command });
            if (rows[command].Next is { } next) state.To(states[next]);
        }
        // An unknown command is answered too, so that no game waits for ever.
        var unknown = machine.State("unknown", Act.Call(t => Log.Warning($"{t.Agent.Path}: no row for the command \"{t.Board.Get<string>(ExternalCommand)}\"")), new GraphCallbackTask());
        start.To(unknown, board => board.Has(ExternalCommand) && board.Get<string>(ExternalCommand) is { Length: > 0 } name && !rows.ContainsKey(name));
        foreach (var (met, command) in beginnings)
        {
            var begun = false;
            machine.FromAnywhere(states[command], new Ask(board => !begun && (begun = met(board))));
        }
        return machine;
    }

    static GraphState State(Row row, Patience patience)
    {
        var steps = new InTurn([.. row.Steps().SelectMany(AfterTheOthers)]) { GoesOn = true };
        if (row.Often)
        {
            foreach (var line in steps.Below<ISpokenLine>()) line.Manner = LineManner.Remark;
            // Who is still saying it, and so was left out, finishes first.
            steps.Add(Role.LetAllFinish());
        }
        if (!row.Answers) return new GraphState { Name = row.Command, Actions = steps };
        return new CommandState(steps, row.IsTheGame ? new() { Endless = true } : patience) { Name = row.Command };
    }

    /// <summary>
    /// Another friend may still be finishing what he has said in the row before. Only his own next line cuts him off, but never his good night. And nobody begins while the
    /// curtain closes, or below the parents' page.
    /// </summary>
    internal static IEnumerable<GraphNode> AfterTheOthers(GraphNode step)
    {
        if (step.Below<CharacterTask>().FirstOrDefault(static task => task is ISpokenStep) is { } line)
            yield return Act.WaitUntil(() => !CharactersService.SomebodySpeaksBut(IsThere(line.characterTransform) ? line.characterTransform.Value : null)
                && !Bedtime.IsGoodNight && ServiceLocator.Resolve<Director>() is not { Leaving: true }
                && ServiceLocator.Resolve<ParentControlService>() is not { IsActive: true });
        yield return step;

        // Who speaks only in an ending that isn't played may be missing.
        static bool IsThere(Param<SceneObject?> friend) => friend is not { Name: { } name, Board: { } board } || board.Has(name);
    }

    /// <summary>
    /// The friends do nothing for a game while the child carries one of them about. When that lasts, their row is left out: only its calls are
    /// made, because a game may need them, then it gets its answer and goes on.
    /// </summary>
    sealed class Patience
    {
        /// <summary>Seconds that the first row waits, and each one after it.</summary>
        const float Long = 10, Short = 1;

        float waited;

        public bool Endless { get; init; }
        public bool IsOver => waited > Long && !Endless;
        public void Begin(bool carried) => waited = carried ? MathF.Min(waited, Long - Short) : 0;
        public void Wait() => waited += Clock.Delta;
    }

    /// <summary>A row can begin without a command, so it writes its name down for the answer at its end.</summary>
    sealed class CommandState : WaitAvailableState
    {
        readonly Patience patience;

        public CommandState(GraphNode steps, Patience patience)
        {
            this.patience = patience;
            Actions = new InTurn(new If(_ => patience.IsOver, Act.Call(steps.LeaveOut), otherwise: steps), new GraphCallbackTask()) { GoesOn = true };
        }

        // Most rows are short. A long greeting must end, too, or the game never begins.
        protected override int TouchesThatCount => 3;

        public override void OnEnter()
        {
            Board.Set(ExternalCommand, Name);
            (Board.Has(CallbackObject) ? Board.Get<SceneObject>(CallbackObject)?.Get<IGraphCallback>() : null)?.OnCommandBegin(Name);
            patience.Begin(SomebodyIsCarried);
            base.OnEnter();
        }

        protected override void Waiting()
        {
            patience.Wait();
            if (patience.IsOver) BeginAnyway();
        }

        /// <summary>Nothing is stopped here, because the hint hand of the game is one of these steps and must stay.</summary>
        protected override void StopParagraphs() { }
    }
}
