namespace Engine.Animation;

/// <summary>
/// What an animator can do: its layers, their states, and the transitions between them. It is written once as a table and shared by many animators:
/// <code>
/// static readonly AnimatorPlan Card = new AnimatorPlan("Card")
///     .Flags("IsOpen").Triggers("Jump")
///     .State("Closed", Back)         .To("Open", "IsOpen")
///     .State("Open", Front)          .To("Closed", "!IsOpen")
///     .State("Jumping", Hop)         .Enter("Jump").To("Closed");
/// </code>
/// Each row is about the state that it begins with. A layer starts in its first state. When several transitions are possible, those of the state
/// itself that need a trigger come first, then the layer's <see cref="Enter"/> transitions, then the rest, each in the order in which they are written.
/// A mistake in the table is logged when the plan is first used, and the rest of it works.
/// </summary>
public sealed class AnimatorPlan(string name)
{
    readonly List<Parameter> parameters = [];
    readonly Dictionary<string, int> places = new(StringComparer.Ordinal);
    readonly List<PlanLayer> layers = [];
    readonly List<string> problems = [];
    readonly Dictionary<string, Clip> clips = new(StringComparer.Ordinal);
    bool @sealed, reported;

    public string Name { get; } = name;
    internal IReadOnlyList<Parameter> Parameters => parameters;
    /// <summary>For tests and tools that try out everything.</summary>
    public IEnumerable<string> TriggerNames => parameters.Where(p => p.Kind == ParameterKind.Trigger).Select(p => p.Name);
    internal IReadOnlyList<PlanLayer> Layers { get { Seal(); return layers; } }

    /// <summary>
    /// A plan whose states are chosen by triggers of the same names and move nothing. They only say which shot of a <see cref="ShotSet"/>
    /// on the same object the camera takes. It starts with the first one.
    /// </summary>
    public static AnimatorPlan Choice(string name, params ReadOnlySpan<string> states)
    {
        var plan = new AnimatorPlan(name).Triggers(states);
        foreach (var state in states) plan.State(state).Enter(state);
        return plan;
    }

    /// <summary>
    /// A plan for things that only react: a trigger with the name of a clip plays that clip, then the thing rests again. A loop plays until the next trigger;
    /// "Stop" ends it.
    /// </summary>
    public static AnimatorPlan Answers(string name, params ReadOnlySpan<Clip> clips)
    {
        var plan = new AnimatorPlan(name).Triggers("Stop").State("Rest").Enter("Stop");
        foreach (var clip in clips)
        {
            plan.Triggers(clip.Name).State(clip.Name, clip).Enter(clip.Name, blend: 0.08f);
            if (!clip.Loop) plan.To("Rest");
        }
        return plan;
    }

    /// <summary>Flags that <see cref="Animator.Fire"/> sets and that one transition uses up.</summary>
    public AnimatorPlan Triggers(params ReadOnlySpan<string> names) => Add(ParameterKind.Trigger, names);
    public AnimatorPlan Flags(params ReadOnlySpan<string> names) => Add(ParameterKind.Flag, names);
    /// <summary>Whole numbers.</summary>
    public AnimatorPlan Counts(params ReadOnlySpan<string> names) => Add(ParameterKind.Count, names);
    public AnimatorPlan Numbers(params ReadOnlySpan<string> names) => Add(ParameterKind.Number, names);
    /// <summary>A number with a start value other than 0: a speed usually starts at 1.</summary>
    public AnimatorPlan Number(string name, float start) => Add(ParameterKind.Number, [name], start);

    /// <summary>
    /// Begins a new layer, which is laid over the layers before it. States that are written before any call of this go into a first layer without a name.
    /// </summary>
    /// <param name="adds">Adds its motions to the layers below instead of hiding them: breathing, trembling.</param>
    /// <param name="only">Moves only these objects and everything below them; "-Name" excludes one again.</param>
    public AnimatorPlan Layer(string name, float weight = 1, bool adds = false, params string[] only)
    {
        layers.Add(new(name, weight, adds, only));
        return this;
    }

    /// <summary>
    /// The layer moves the whole body while the first layer is in one of these states. So somebody who stands also waves with his hips, and somebody who walks
    /// waves only with his arm.
    /// </summary>
    public AnimatorPlan WholeWhile(params ReadOnlySpan<string> states)
    {
        foreach (var state in states) layers[^1].WholeWhile.Add(state);
        return this;
    }

    /// <summary>A state without a motion: things stay as they were built, and the layers below stay visible.</summary>
    public AnimatorPlan State(string name) => Add(new PlanState(name));

    public AnimatorPlan State(string name, Clip? clip)
    {
        // A static clip that is declared further down in the plan's class is still null here.
        if (clip is null) Complain($"{name} has no clip");
        return Add(new PlanState(name) { Clip = clip });
    }

    public AnimatorPlan State(string name, Blend blend) => Add(new PlanState(name) { Blend = blend });

    /// <summary>
    /// Adds a transition from any state of the layer to this one. A state that already plays starts again only by a trigger, and not at all when
    /// <paramref name="again"/> is false.
    /// </summary>
    public AnimatorPlan Enter(string when, float blend = 0.15f, bool again = true)
    {
        var state = Current;
        Last.Enters.Add(new(state.Name, Read(when, $"entering {state.Name}"), -1, blend, again, fromAny: true));
        return this;
    }

    /// <summary>
    /// Adds a transition to another state. Without a condition it happens when the clip has ended.
    /// </summary>
    /// <param name="after">The transition waits until this share of the clip was played, 0 to 1; a loop checks again each time it comes to that place.</param>
    /// <param name="blend">Seconds in which one motion changes into the other; the state itself changes at once.</param>
    public AnimatorPlan To(string state, string when = "", float blend = 0.15f, float? after = null)
    {
        Current.Ways.Add(new(state, Read(when, $"{Current.Name} to {state}"), after ?? (when == "" ? 1 : -1), blend));
        return this;
    }

    public AnimatorPlan Mark(params ReadOnlySpan<StateMark> marks)
    {
        foreach (var mark in marks) Current.Marks.Add(mark);
        return this;
    }

    public AnimatorPlan Mark<T>() where T : StateMark, new() => Mark(new T());

    public AnimatorPlan Speed(float factor)
    {
        Current.Speed = factor;
        return this;
    }

    /// <summary>The state plays at the speed that this number says; at 0 it stands still.</summary>
    public AnimatorPlan Speed(string number)
    {
        if ((Current.SpeedBy = IndexOf(number)) < 0) Complain($"{Current.Name}: its speed \"{number}\" is no parameter");
        return this;
    }

    /// <summary>The mistakes in the table.</summary>
    public IReadOnlyList<string> Problems { get { Seal(); return problems; } }

    /// <summary>The plan's clip with this name, in whichever state it is used.</summary>
    public Clip? Clip(string name)
    {
        Seal();
        return clips.GetValueOrDefault(name);
    }

    internal IEnumerable<Clip> Clips { get { Seal(); return clips.Values; } }

    internal int IndexOf(string parameter) => places.GetValueOrDefault(parameter, -1);
    internal void Complain(string problem) => problems.Add($"{Name}: {problem}");

    /// <summary>Logs the problems once, however many animators use the plan.</summary>
    internal void Report(SceneObject user)
    {
        if (reported) return;
        reported = true;
        foreach (var problem in Problems) Log.Error($"{user.Path}: {problem}");
    }

    PlanLayer Last
    {
        get
        {
            if (layers.Count == 0) Layer("Base");
            return layers[^1];
        }
    }

    PlanState Current
    {
        get
        {
            if (Last.States.Count > 0) return Last.States[^1];
            Complain("begins with a way before the first state");
            return Last.Add(new("Nameless"));
        }
    }

    Condition Read(string when, string where) => new(when, this, where);

    AnimatorPlan Add(PlanState state)
    {
        if (Last.Find(state.Name) is not null) Complain($"{Last.Name} has {state.Name} twice");
        Last.Add(state);
        return this;
    }

    AnimatorPlan Add(ParameterKind kind, ReadOnlySpan<string> names, float start = 0)
    {
        foreach (var name in names)
        {
            if (!places.TryAdd(name, parameters.Count)) Complain($"has the parameter {name} twice");
            else parameters.Add(new(name, kind, start));
        }
        return this;
    }

    /// <summary>A transition may lead to a state that is written further down, so the targets are looked up when the table is complete.</summary>
    void Seal()
    {
        if (@sealed) return;
        @sealed = true;
        foreach (var layer in layers)
        {
            if (layer.States.Count == 0) layer.Add(new("Empty"));
            foreach (var way in layer.Enters) way.Goal = layer.Find(way.To);
            foreach (var state in layer.WholeWhile)
                if (layers[0].Find(state) is null) Complain($"{layer.Name}: {state} is no state of {layers[0].Name}");
            foreach (var state in layer.States)
            {
                if (state.Clip is { } clip) Take(clip);
                foreach (var (_, part) in state.Blend?.Clips ?? []) Take(part);
                foreach (var way in state.Ways)
                    if ((way.Goal = layer.Find(way.To)) is null) Complain($"{layer.Name}, {state.Name}: leads to {way.To}, which is no state of the layer");
                if (state.Blend is not { } blend) continue;
                foreach (var number in new[] { blend.X, blend.Y })
                    if (number is not null && IndexOf(number) < 0) Complain($"{layer.Name}, {state.Name}: blends by {number}, which is no parameter");
            }
        }
    }

    void Take(Clip clip)
    {
        if (clips.TryAdd(clip.Name, clip)) foreach (var problem in clip.Problems) Complain($"{clip.Name}: {problem}");
        else if (clips[clip.Name] != clip) Complain($"has two clips named {clip.Name}");
    }

    public override string ToString() => Name;
}
