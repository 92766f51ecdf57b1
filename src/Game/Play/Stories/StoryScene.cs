using Game.Application.Start;
using Game.Script.Tasks;
using Game.Script;

namespace Game.Play.Stories;

/// <summary>
/// A small story that needs the child. It has two halves: what there is to see, back to front, and what happens, in order.
/// <code>
/// public sealed class WhoFollowsVavo : StoryScene
/// {
///     protected override void PutSet()
///     {
///         Outdoors.Land(Put("Meadow"));
///         PutFriend(CharacterNamesEnum.Vavo, 0.5f);
///         bush.Answers(Sounds.Leaves);
///     }
///
///     protected override void Tell()
///     {
///         Act("Who is there?", () => [Near(Vavo), Vavo.Say(Voices.WhoFollowsVavo_who), Vavo.Once(ActionOnceTypeEnum.VavoCatchingTale)]);
///         Ask("Pull him out", Vavo, InteractType.Drag, times: 2,
///             wish: () => [Zuri.Say(Voices.WhoFollowsVavo_pull)], each: () => [Vavo.Show(AnimatedEmotionTypeEnum.Laugh)], otherwise: () => [Vavo.JumpOut(hill)]);
///     }
/// }
/// </code>
/// It ends in any case, also when nobody touches anything.
/// </summary>
public abstract class StoryScene : FriendsScene
{
    readonly List<Func<GraphState>> course = [];
    /// <summary>For the last state of a part that is told again: where the part begins, and when it is enough.</summary>
    readonly Dictionary<int, (int First, Func<bool> Enough)> again = [];
    SilenceClock[] silences = [];
    AskState? asking;
    StageCamera film = null!;

    protected static Role Zimble { get; } = Role.Of(CharacterNamesEnum.Zimble);
    protected static Role Zuri { get; } = Role.Of(CharacterNamesEnum.Zuri);
    protected static Role Vavo { get; } = Role.Of(CharacterNamesEnum.Vavo);
    protected static Role Red { get; } = Role.Of(CharacterNamesEnum.Red);

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Sets"];

    protected abstract void PutSet();
    protected abstract void Tell();

    public sealed override void Build()
    {
        var alone = PutStage();
        PutSet();
        var manners = Put("Manners");
        manners.Add<AttentiveListeners>(l => l.Friends = Friends);
        manners.Add<StageManners>(m => m.Friends = Friends);
        film = Put("Film").Add<StageCamera>(f => (f.Eye, f.Distance, f.Friends) = (Eye, Depth, Friends));
        EmptyTapController.Put(this);
        // First he says again what he wants, then a hand shows it, and in the end somebody helps himself.
        var first = Silence(again: false).After(7, () => asking?.Repeat()).After(5, () => asking?.Show()).After(11, () => asking?.GiveUp());
        silences = [first, Silence(again: true).After(2, () => asking?.ShowHand()).After(6, () => asking?.GiveUp())];
        Tell();
        // While the story waits for the child's hand, there is time to tell that it will soon be bedtime.
        TellsBedtime.Put(this, Friends.FirstOrDefault(friend => friend.Name == Zimble.Name) ?? Friends[0], isBusy: () => asking is not { Waits: true });
        PutScript(new(Course));
        if (alone) Put("Start").Add<StartsAlone>();
    }

    SilenceClock Silence(bool again) => Put("Silence").Add<SilenceClock>(s => s.Counts = () => asking is { Waits: true } && asking.Again == again);

    void BreakSilence()
    {
        foreach (var silence in silences) silence.Restart();
    }

    /// <summary>Something happens. When the child touches a friend meanwhile, it begins anew.</summary>
    protected void Act(string name, Func<GraphNode[]> steps) =>
        course.Add(() => new WaitAvailableState { Name = name, Actions = new InTurn(Politely(steps())) { GoesOn = true } });

    /// <summary>The story needs the child's hand, and waits for it a while.</summary>
    /// <param name="target">A friend or a thing.</param>
    /// <param name="times">So many touches are needed.</param>
    /// <param name="wish">How the child is asked.</param>
    /// <param name="each">What happens at each touch.</param>
    /// <param name="otherwise">What a friend does when the child doesn't want to. The touches that are still missing are then forgotten.</param>
    /// <param name="to">Where it has to be dragged.</param>
    /// <param name="towards">To whom it shall be thrown. However clumsy the throw is, it counts: let it arrive in <paramref name="each"/>.</param>
    /// <param name="again">He has been asked for the same before. So a hand shows it soon, and soon a friend does it.</param>
    protected void Ask(
        string name, Thing target, InteractType how, Func<GraphNode[]> wish, Func<GraphNode[]> otherwise, Func<GraphNode[]>? each = null, int times = 1, SceneObject? to = null,
        SceneObject? towards = null, bool again = false) =>
        course.Add(() => new AskState(target, how, times, to, Politely(wish()), Politely(each?.Invoke() ?? []), Politely(otherwise()))
        {
            Name = name, Towards = towards, Again = again, Touched = BreakSilence,
            Began = (state, thing) =>
            {
                BreakSilence();
                (asking, film.Touched, film.Roomy) = (state, thing, how != InteractType.Tap);
            },
            Left = () => (asking, film.Touched, film.Roomy) = (null, null, false)
        });

    /// <summary>Tells a part again and again: <c>Until(() => tree.IsFull, () => Ask("One more apple", ...))</c></summary>
    protected void Until(Func<bool> enough, Action part)
    {
        var first = course.Count;
        part();
        again[course.Count - 1] = (first, enough);
    }

    /// <summary>A small game, as a task that ends when it has been played.</summary>
    /// <param name="with">What the child touches in it. As long as he does, nobody helps.</param>
    /// <param name="wish">How he is asked. He can begin at once.</param>
    /// <param name="otherwise">How the friends finish it when he doesn't want to.</param>
    protected void Play(string name, IReadOnlyList<SceneObject> with, Func<GraphNode[]> wish, Func<GraphNode> game, Func<GraphNode[]> otherwise) =>
        course.Add(() => new PlayState(with, wish(), game(), otherwise()) { Name = name });

    /// <summary>The picture comes near to these and goes along with them, until the next <see cref="Near"/> or <see cref="Far"/>: <c>Near(Zuri, Vavo)</c></summary>
    protected GraphTask Near(params Thing[] whom) => Engine.Graphs.Act.Call(task => film.Show(whom.Select(one => one.OrNull(task)).OfType<SceneObject>()));
    /// <summary>The whole stage is in the picture, as at the beginning. Before a film, before somebody peeks in, and when there is much to see.</summary>
    protected GraphTask Far() => Near();
    protected static GraphTask Pause(float seconds) => Engine.Graphs.Act.Wait(seconds);
    /// <summary>Changes something in the set.</summary>
    protected static GraphTask Then(Action change) => Engine.Graphs.Act.Call(change);
    /// <summary>The first step at the first touch, the second one at the next, and so on.</summary>
    protected static GraphNode OneAfterTheOther(params GraphNode[] steps) => new NextOf([.. steps.Select(static step => new InTurn(Politely(step)) { GoesOn = true })]);

    /// <summary>Nobody begins to speak while another friend still does, or protests.</summary>
    static GraphNode[] Politely(params GraphNode[] steps) => [.. steps.SelectMany(CommandGraph.AfterTheOthers)];

    /// <summary>Does it only if that isn't so already, as when an act begins anew.</summary>
    protected static GraphNode Unless(Func<bool> already, GraphNode step) => new If(_ => !already(), step);

    protected static GraphNode Together(params GraphNode[] steps) => new AtOnce(steps);

    protected SceneObject FriendOf(Role who) => Friends.First(friend => friend.Name == who.Name);

    /// <summary>A place to go to, by its share of the picture's width and its distance behind the friends' line.</summary>
    protected SceneObject Mark(string name, float at, float z)
    {
        var mark = Put(name);
        mark.Position = FriendsSpot(at) with { Z = z };
        return mark;
    }

    /// <summary>Goes there, unless he is there already, and looks at the child. Who was carried off may be anywhere.</summary>
    protected GraphNode Home(Role who, SceneObject place) => new InTurn(Unless(() => Vector3.Distance(FriendOf(who).Position, place.Position) < 0.1f, who.Walk(place)), who.TurnToChild());

    GraphNode Course()
    {
        var machine = new StateMachine();
        var last = machine.State("Opening", new InitSceneTask());
        var states = course.Select(make => machine.Add(make())).ToArray();
        for (var i = 0; i < states.Length; i++)
        {
            last.To(states[i]);
            last = states[i];
            var state = last;
            if (again.TryGetValue(i, out var part)) state.To(states[part.First], _ => !state.Running && !part.Enough());
        }
        last.To(machine.State("End", new ExitScenarioSceneTask(success: true)));
        return machine;
    }

    sealed class NextOf(params GraphNode[] steps) : GraphList(steps)
    {
        int next;

        protected override void Begin() => Continue();

        protected override void Continue()
        {
            var run = ThisRun;
            var status = TickChild(Children[next % Children.Count]);
            if (!StillIn(run) || status == GraphStatus.Running) return;
            // Only now: an answer that a touch has interrupted is given again.
            next++;
            EndRun(run, true);
        }
    }
}
