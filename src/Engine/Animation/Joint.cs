namespace Engine.Animation;

/// <summary>One thing that an animator moves: how it was built, where the clips want it, and where it is shown.</summary>
sealed class Joint(SceneObject thing)
{
    public readonly SceneObject Thing = thing;
    readonly ITinted? _tinted = thing.Get<ITinted>();
    readonly IAmount? _amount = thing.Get<IAmount>();

    // How it was built.
    public Vector3 Place = thing.LocalPosition, Scale = thing.LocalScale;
    public Quaternion Turn = thing.LocalTurn;
    public Vector4 Tint = (thing.Get<ITinted>()?.Tint ?? Color.White).Vector;

    /// <summary>The way from the next joint back to this one.</summary>
    public readonly Vector3 Length = -Calc.Normal(thing.Children is [{ LocalPosition: var next }, ..] && next != default ? next : thing.LocalPosition);

    /// <summary>Set when the game decides where the thing is, and the clips only shake it.</summary>
    public Jolt? Jolt;

    /// <summary>A bit for each number that a clip of the plan moves here. Everything else belongs to others.</summary>
    public uint Moves;
    /// <summary>A bit for each layer that may move it.</summary>
    public uint Allowed = uint.MaxValue;
    /// <summary>The layers that move it in this frame, and those that did so in the last one.</summary>
    public uint Layers, LayersBefore;

    public Parts Sample;
    public uint Sampled;
    public Stance Goal = Stance.Rest;

    Stance _lastGoal = Stance.Rest, _shown = Stance.Rest, _before = Stance.Rest;
    float _lastSeconds = 1;
    Melt _place, _turn, _scale, _tint, _rest;
    // The speed of a new motion is known only after its second picture.
    int _pictures;

    public void Cut() => _place = _turn = _scale = _tint = _rest = default;

    /// <summary>Starts the change to a new motion from the place and the speed that are shown now.</summary>
    public void Begin(float melting, float seconds)
    {
        if (melting <= 0) { Cut(); return; }
        var (now, old) = (_shown, _before);
        var placeSpeed = (now.Place - old.Place) / _lastSeconds;
        var scaleSpeed = (now.Scale - old.Scale) / _lastSeconds;
        var turnSpeed = Turns.ToVector(now.Turn * Quaternion.Inverse(old.Turn)) / _lastSeconds;
        // Measured from where the thing would be by now if nothing had changed.
        _place.Begin(now.Place + placeSpeed * seconds - Goal.Place, placeSpeed, melting);
        _scale.Begin(now.Scale + scaleSpeed * seconds - Goal.Scale, scaleSpeed, melting);
        _turn.Begin(Turns.ToVector(Turns.OfVector(turnSpeed * seconds) * now.Turn * Quaternion.Inverse(Goal.Turn)), turnSpeed, melting);
        var tint = now.Tint - Goal.Tint;
        _tint.Begin(new(tint.X, tint.Y, tint.Z), default, melting);
        _rest.Begin(new(tint.W, now.Amount - Goal.Amount, 0), default, melting);
        _pictures = 0;
    }

    /// <summary>Moves the thing to where the clips want it, or nearer to it while one motion still changes into another.</summary>
    public void Show(float seconds, float stature)
    {
        var next = Goal;
        if (_place.Active || _turn.Active || _scale.Active || _tint.Active || _rest.Active) Soften(ref next, seconds);
        (_before, _shown, _lastGoal) = (_shown, next, Goal);
        if (seconds > 0) _lastSeconds = seconds;
        Write(next, stature);
    }

    void Soften(ref Stance next, float seconds)
    {
        if (_pictures++ == 0) seconds = 0;
        else if (_pictures == 2 && seconds > 0)
        {
            _place.GoalMoves((Goal.Place - _lastGoal.Place) / seconds);
            _scale.GoalMoves((Goal.Scale - _lastGoal.Scale) / seconds);
            _turn.GoalMoves(Turns.ToVector(Goal.Turn * Quaternion.Inverse(_lastGoal.Turn)) / seconds);
        }
        next.Place += _place.Next(seconds);
        next.Scale += _scale.Next(seconds);
        next.Turn = Turns.OfVector(_turn.Next(seconds)) * next.Turn;
        var rest = _rest.Next(seconds);
        next.Tint += new Vector4(_tint.Next(seconds), rest.X);
        next.Amount += rest.Y;
    }

    void Write(in Stance next, float stature)
    {
        if (Jolt is not null)
        {
            (Jolt.Shift, Jolt.Angles, Jolt.Stretch) = (next.Place * stature, Turns.AnglesOf(next.Turn), next.Scale);
            Jolt.Show(Thing);
        }
        else
        {
            if ((Moves & Parts.Place) != 0) Thing.LocalPosition = Place + next.Place * stature;
            if ((Moves & Parts.Turn) != 0) Thing.LocalTurn = Turn * next.Turn;
            if ((Moves & Parts.Scale) != 0) Thing.LocalScale = Scale * next.Scale;
        }
        if ((Moves & Parts.Shown) != 0) Thing.Active = next.Shown;
        if ((Moves & Parts.Amount) != 0 && _amount.Alive() is { } amount) amount.Amount = next.Amount;
        if ((Moves & Parts.Tint) == 0 || _tinted.Alive() is not { } tinted) return;
        var tint = Vector4.Clamp(Tint * next.Tint, Vector4.Zero, Vector4.One);
        tinted.Tint = new(tint.X, tint.Y, tint.Z, tint.W);
    }

    /// <summary>Puts the thing back to how it was built. From now on others may move it.</summary>
    public void Return()
    {
        if (Moves != 0) Write(Stance.Rest, 0);
        Jolt?.Leave();
        Moves = 0;
    }
}
