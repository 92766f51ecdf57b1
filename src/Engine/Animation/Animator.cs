namespace Engine.Animation;

/// <summary>
/// Plays a plan on its object and on everything below it. Parameters steer it. A name that the plan doesn't know is ignored, so the same
/// call can go to all animators of a thing. After it was switched off and on again it starts from its entry states: flags and numbers keep
/// their values, triggers are forgotten.
/// </summary>
public sealed partial class Animator : Component
{
    LayerPlayer[] layers = [];
    Vector3 way, angles;
    bool cut = true;

    public AnimatorPlan? Plan
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            foreach (var layer in layers) layer.End();
            Values = value is null ? [] : [.. value.Parameters.Select(p => p.Start)];
            layers = value is null ? [] : [.. value.Layers.Select(l => new LayerPlayer(this, l))];
            Puppet.Unbind();
            if (On) value?.Report(Object);
        }
    }

    /// <summary>Clips that play instead of the plan's own of the same name.</summary>
    public ClipSet? Clips
    {
        get;
        set
        {
            field = value;
            Puppet.Unbind();
            foreach (var layer in layers) if (layer.State is { } state) layer.Play.Take(state);
        }
    }

    /// <summary>The speed of all layers together. At 0 the motion stands still, but transitions still happen when their conditions hold.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Keeps playing while the world's time stands still, for example for the buttons of a pause window.</summary>
    public bool RealTime { get; set; }

    /// <summary>How tall this body is, compared with the body that the clips were written for. Distances are multiplied by it, angles are not.</summary>
    public float Stature { get; set; } = 1;

    /// <summary>Called in every frame with the distance that the clips move the object. Without a handler the animator moves the object itself.</summary>
    [NotCloned] public Action<RootMove>? RootMoved { get; set; }

    /// <summary>The things that the clips move.</summary>
    public Puppet Puppet { get; } = new();

    /// <summary>Events that the clips raise. Components on the same object also get them through <see cref="IClipEvents"/>.</summary>
    public Signal<ClipEvent> Events { get; set; } = new();

    internal float[] Values { get; private set; } = [];

    /// <summary>Sets a trigger. It stays set until a transition uses it.</summary>
    public void Fire(string trigger) => Put(trigger, 1, ParameterKind.Trigger);
    public void Unfire(string trigger) => Put(trigger, 0, ParameterKind.Trigger);
    public void Set(string name, bool value) => Put(name, value ? 1 : 0, ParameterKind.Flag);
    public void Set(string name, float value) => Put(name, value, ParameterKind.Number);
    public void Set(string name, int value) => Put(name, value, ParameterKind.Count);

    /// <summary>The value of any parameter; a trigger that is set is 1.</summary>
    public float Number(string name) => Plan?.IndexOf(name) is { } at and >= 0 ? Values[at] : 0;
    public int Count(string name) => (int)MathF.Round(Number(name));
    public bool Flag(string name) => Number(name) != 0;

    void Put(string name, float value, ParameterKind kind)
    {
        if (Plan?.IndexOf(name) is not ({ } at and >= 0)) return;
        var own = Plan.Parameters[at].Kind;
        if (own == ParameterKind.Count) value = MathF.Round(value);
        // Whole numbers and other numbers may stand for each other; flags and triggers may not.
        if (own == kind || own >= ParameterKind.Count && kind >= ParameterKind.Count) Values[at] = value;
    }

    /// <summary>The name of the state that a layer is in. It changes as soon as a transition begins, and is empty before the first frame.</summary>
    public string State(int layer = 0) => Layer(layer)?.State?.Name ?? "";
    /// <summary>How often the clip of the current state has been played: 1 is once from begin to end.</summary>
    public float Passed(int layer = 0) => (float)(Layer(layer)?.Passed ?? 0);

    /// <summary>Jumps into a state and starts its clip at this share of its length. The state's marks are called inside this call.</summary>
    public void Play(string state, float at = 0, int layer = 0)
    {
        if (Layer(layer) is { } player && player.Plan.Find(state) is { } goal) player.Begin(goal, at, 0);
    }

    /// <summary>How strongly a layer shows, 0 to 1.</summary>
    public void Weigh(string layer, float weight)
    {
        foreach (var player in layers) if (player.Plan.Name == layer) player.Weight = Calc.Clamp01(weight);
    }

    /// <summary>The clip that this animator plays under the name, or null.</summary>
    public Clip? Clip(string name) => Clips?.Find(name) ?? Plan?.Clip(name);

    /// <summary>How many seconds the clip of a state takes on this animator; 0 when it never ends.</summary>
    internal float LengthOf(string state, int layer) => Layer(layer)?.Plan.Find(state)?.Clip is { } clip && InPlaceOf(clip) is { Loop: false } own ? own.Length : 0;

    internal Clip InPlaceOf(Clip clip) => Clips?.Find(clip.Name) ?? clip;

    LayerPlayer? Layer(int place) => place >= 0 && place < layers.Length ? layers[place] : null;

    internal float SpeedOf(PlanState state) => state.Speed * (state.SpeedBy < 0 ? 1 : Values[state.SpeedBy]);

    internal override void Attach()
    {
        cut = true;
        Plan?.Report(Object);
        AnimatorRunner.Live.Add(this);
    }

    internal override void Detach()
    {
        AnimatorRunner.Live.Remove(this);
        Puppet.Rest();
        foreach (var layer in layers) layer.Rewind();
        for (var i = 0; i < Values.Length; i++) if (Plan!.Parameters[i].Kind == ParameterKind.Trigger) Values[i] = 0;
    }

    internal void Advance()
    {
        var seconds = (RealTime ? Clock.RealDelta : Clock.Delta) * MathF.Max(0, Speed);
        (way, angles) = (default, default);
        foreach (var layer in layers)
        {
            layer.Run(seconds);
            if (layer.Plan.WholeWhile.Count == 0) continue;
            var whole = layers[0].State is { } first && layer.Plan.WholeWhile.Contains(first.Name);
            layer.Reach = Calc.MoveTowards(layer.Reach, whole ? 1 : 0, seconds * 5);
        }
        if (Plan is null || !On || Gone) return;
        Carry(seconds);
        if (!On || Gone) return;
        if (!Puppet.Bound) Puppet.Bind(Object, Plan.Clips.Select(InPlaceOf), layers);
        Puppet.Show(layers, seconds, Stature, cut);
        cut = false;
    }

    /// <summary>Adds the distance that the clips of a layer move the object between two moments of a state.</summary>
    internal void Travel(StatePlay play, double from, double to)
    {
        for (var i = 0; i < play.Clips.Count; i++)
        {
            if (!play.Clips[i].Travels || play.Shares[i] <= 0) continue;
            var (a, b) = (play.Clips[i].TravelAt(from), play.Clips[i].TravelAt(to));
            way += (b.Way - a.Way) * (play.Shares[i] * Stature);
            angles += (b.Angles - a.Angles) * play.Shares[i];
        }
    }

    void Carry(float seconds)
    {
        if (RootMoved is { } moved) moved(new(way, angles, seconds));
        else if (way != default || angles != default)
        {
            Object.LocalPosition += Object.LocalTurn.Apply(way);
            Object.LocalTurn *= Turns.Of(angles);
        }
    }
}
