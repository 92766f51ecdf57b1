namespace Engine.Animation;

/// <summary>One thing that an animator moves: how it was built, where the clips want it, and where it is shown.</summary>
sealed class Joint(SceneObject thing)
{
    public readonly SceneObject Thing = thing;
    readonly ITinted? tinted = thing.Get<ITinted>();
    readonly IAmount? amount = thing.Get<IAmount>();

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

    Stance lastGoal = Stance.Rest, shown = Stance.Rest, before = Stance.Rest;
    float lastSeconds = 1;
    Melt place, turn, scale, tint, rest;
    // The speed of a new motion is known only after its second picture.
    int pictures;

    public void Cut() => place = turn = scale = tint = rest = default;

    /// <summary>Starts the change to a new motion from the place and the speed that are shown now.</summary>
    public void Begin(float melting, float seconds)
    {
        if (melting <= 0) { Cut(); return; }
        var (now, old) = (shown, before);
        var placeSpeed = (now.Place - old.Place) / lastSeconds;
        var scaleSpeed = (now.Scale - old.Scale) / lastSeconds;
        var turnSpeed = Turns.ToVector(now.Turn * Quaternion.Inverse(old.Turn)) / lastSeconds;
        // Measured from where the thing would be by now if nothing had changed.
        place.Begin(now.Place + placeSpeed * seconds - Goal.Place, placeSpeed, melting);
        scale.Begin(now.Scale + scaleSpeed * seconds - Goal.Scale, scaleSpeed, melting);
        turn.Begin(Turns.ToVector(Turns.OfVector(turnSpeed * seconds) * now.Turn * Quaternion.Inverse(Goal.Turn)), turnSpeed, melting);
        var tint = now.Tint - Goal.Tint;
        this.tint.Begin(new(tint.X, tint.Y, tint.Z), default, melting);
        rest.Begin(new(tint.W, now.Amount - Goal.Amount, 0), default, melting);
        pictures = 0;
    }

    /// <summary>Moves the thing to where the clips want it, or nearer to it while one motion still changes into another.</summary>
    public void Show(float seconds, float stature)
    {
        var next = Goal;
        if (place.Active || turn.Active || scale.Active || tint.Active || rest.Active) Soften(ref next, seconds);
        (before, shown, lastGoal) = (shown, next, Goal);
        if (seconds > 0) lastSeconds = seconds;
        Write(next, stature);
    }

    void Soften(ref Stance next, float seconds)
    {
        if (pictures++ == 0) seconds = 0;
        else if (pictures == 2 && seconds > 0)
        {
            place.GoalMoves((Goal.Place - lastGoal.Place) / seconds);
            scale.GoalMoves((Goal.Scale - lastGoal.Scale) / seconds);
            turn.GoalMoves(Turns.ToVector(Goal.Turn * Quaternion.Inverse(lastGoal.Turn)) / seconds);
        }
        next.Place += place.Next(seconds);
        next.Scale += scale.Next(seconds);
        next.Turn = Turns.OfVector(turn.Next(seconds)) * next.Turn;
        var rest = this.rest.Next(seconds);
        next.Tint += new Vector4(tint.Next(seconds), rest.X);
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
        if ((Moves & Parts.Amount) != 0 && this.amount.Alive() is { } amount) amount.Amount = next.Amount;
        if ((Moves & Parts.Tint) == 0 || this.tinted.Alive() is not { } tinted) return;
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
