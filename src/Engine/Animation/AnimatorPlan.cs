namespace Engine.Animation;

/// <summary>
/// What an animator can do: layers, their states, and the ways between them. Written once as a table and shared by many animators:
/// <code>
/// static readonly AnimatorPlan Card = new AnimatorPlan("Card")
///     .Flags("IsOpen").Triggers("Jump")
///     .State("Closed", Back)         .To("Open", "IsOpen")
///     .State("Open", Front)          .To("Closed", "!IsOpen")
///     .State("Jumping", Hop)         .Enter("Jump").To("Closed");
/// </code>
/// Each row speaks of the state it begins with. The first state of a layer is its entry. When several ways are open, a state's own ways by
/// trigger come first, then the layer's <see cref="Enter"/> ways, then the rest, each in the order they are written. A mistake in the table is logged when the plan is first used,
/// and the rest works.
/// </summary>
public sealed class AnimatorPlan(string name)
{
    readonly List<Parameter> _parameters = [];
    readonly Dictionary<string, int> _places = new(StringComparer.Ordinal);
    readonly List<PlanLayer> _layers = [];
    readonly List<string> _problems = [];
    readonly Dictionary<string, Clip> _clips = new(StringComparer.Ordinal);
    bool _sealed, _reported;

    public string Name { get; } = name;
    internal IReadOnlyList<Parameter> Parameters => _parameters;
    /// <summary>For tests and tools that try everything.</summary>
    public IEnumerable<string> TriggerNames => _parameters.Where(p => p.Kind == ParameterKind.Trigger).Select(p => p.Name);
    internal IReadOnlyList<PlanLayer> Layers { get { Seal(); return _layers; } }

    /// <summary>
    /// States that are chosen by triggers of the same names, and move nothing themselves: they say which shot of a <see cref="ShotSet"/>
    /// on the same object the camera takes. The first one is the entry.
    /// </summary>
    public static AnimatorPlan Choice(string name, params ReadOnlySpan<string> states)
    {
        var plan = new AnimatorPlan(name).Triggers(states);
        foreach (var state in states) plan.State(state).Enter(state);
        return plan;
    }

    /// <summary>For things that do no more than answer: each clip plays by the trigger of its name, and then the thing rests. Loops go on until the next trigger; "Stop" ends them.</summary>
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

    /// <summary>Set by <see cref="Animator.Fire"/>, and stays set until one transition uses it up.</summary>
    public AnimatorPlan Triggers(params ReadOnlySpan<string> names) => Add(ParameterKind.Trigger, names);
    public AnimatorPlan Flags(params ReadOnlySpan<string> names) => Add(ParameterKind.Flag, names);
    /// <summary>Whole numbers.</summary>
    public AnimatorPlan Counts(params ReadOnlySpan<string> names) => Add(ParameterKind.Count, names);
    public AnimatorPlan Numbers(params ReadOnlySpan<string> names) => Add(ParameterKind.Number, names);
    /// <summary>A number that does not begin at 0: speeds mostly begin at 1.</summary>
    public AnimatorPlan Number(string name, float start) => Add(ParameterKind.Number, [name], start);

    /// <summary>
    /// A new layer; what it moves lies over the layers before it. A layer without a name of its own comes by itself with the first state.
    /// </summary>
    /// <param name="adds">Its motions are added to what lies below instead of hiding it: breathing, trembling.</param>
    /// <param name="only">Moves only these objects and what hangs on them; "-Name" takes one out again.</param>
    public AnimatorPlan Layer(string name, float weight = 1, bool adds = false, params string[] only)
    {
        _layers.Add(new(name, weight, adds, only));
        return this;
    }

    /// <summary>
    /// The layer moves all of the body while the first layer is in one of these states: who stands waves with his hips too, who walks only with his arm.
    /// </summary>
    public AnimatorPlan WholeWhile(params ReadOnlySpan<string> states)
    {
        foreach (var state in states) _layers[^1].WholeWhile.Add(state);
        return this;
    }

    /// <summary>A state without a motion: things stand as they were built, and the layers below show through.</summary>
    public AnimatorPlan State(string name) => Add(new PlanState(name));

    public AnimatorPlan State(string name, Clip? clip)
    {
        // A static clip that is written below the plan is still null here.
        if (clip is null) Complain($"{name} has no clip");
        return Add(new PlanState(name) { Clip = clip });
    }

    public AnimatorPlan State(string name, Blend blend) => Add(new PlanState(name) { Blend = blend });

    /// <summary>Leads here from any state of the layer. Into itself it leads only by a trigger, and then the clip begins anew, unless <paramref name="again"/> is false.</summary>
    public AnimatorPlan Enter(string when, float blend = 0.15f, bool again = true)
    {
        var state = Current;
        Last.Enters.Add(new(state.Name, Read(when, $"entering {state.Name}"), -1, blend, again, fromAny: true));
        return this;
    }

    /// <summary>
    /// Leads on to another state. Without a condition: when the clip has ended.
    /// </summary>
    /// <param name="after">Only when the clip has played this share of itself, 0 to 1; a loop asks again in each pass.</param>
    /// <param name="blend">Seconds in which the one motion melts into the other; the state itself changes at once.</param>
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

    /// <summary>The state's speed follows a number; 0 holds it still.</summary>
    public AnimatorPlan Speed(string number)
    {
        if ((Current.SpeedBy = IndexOf(number)) < 0) Complain($"{Current.Name}: its speed \"{number}\" is no parameter");
        return this;
    }

    /// <summary>What is wrong in the table.</summary>
    public IReadOnlyList<string> Problems { get { Seal(); return _problems; } }

    /// <summary>The plan's own clip of that name, wherever it is used.</summary>
    public Clip? Clip(string name)
    {
        Seal();
        return _clips.GetValueOrDefault(name);
    }

    internal IEnumerable<Clip> Clips { get { Seal(); return _clips.Values; } }

    internal int IndexOf(string parameter) => _places.GetValueOrDefault(parameter, -1);
    internal void Complain(string problem) => _problems.Add($"{Name}: {problem}");

    /// <summary>Once, however many animators there are.</summary>
    internal void Report(SceneObject user)
    {
        if (_reported) return;
        _reported = true;
        foreach (var problem in Problems) Log.Error($"{user.Path}: {problem}");
    }

    PlanLayer Last
    {
        get
        {
            if (_layers.Count == 0) Layer("Base");
            return _layers[^1];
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
            if (!_places.TryAdd(name, _parameters.Count)) Complain($"has the parameter {name} twice");
            else _parameters.Add(new(name, kind, start));
        }
        return this;
    }

    /// <summary>Ways may lead to states that are written further down, so their goals are looked up when the table is whole.</summary>
    void Seal()
    {
        if (_sealed) return;
        _sealed = true;
        foreach (var layer in _layers)
        {
            if (layer.States.Count == 0) layer.Add(new("Empty"));
            foreach (var way in layer.Enters) way.Goal = layer.Find(way.To);
            foreach (var state in layer.WholeWhile)
                if (_layers[0].Find(state) is null) Complain($"{layer.Name}: {state} is no state of {_layers[0].Name}");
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
        if (_clips.TryAdd(clip.Name, clip)) foreach (var problem in clip.Problems) Complain($"{clip.Name}: {problem}");
        else if (_clips[clip.Name] != clip) Complain($"has two clips named {clip.Name}");
    }

    public override string ToString() => Name;
}
