namespace Engine.Animation;

/// <summary>The clips of the state that plays now, with the share of each.</summary>
sealed class StatePlay(Animator owner)
{
    PlanState? state;
    float[] shares = [];

    public readonly List<Clip> Clips = [];
    public ReadOnlySpan<float> Shares => shares.AsSpan(0, Clips.Count);
    /// <summary>Seconds that the clip takes once. In a blend it is the mixture of all lengths, so that the steps of the clips stay together.</summary>
    public float Length { get; private set; }
    public bool Loop { get; private set; }
    /// <summary>Only the strongest clip of a blend raises events, so that a foot lands only once.</summary>
    public IReadOnlyList<(float At, ClipEvent Event)> Events { get; private set; } = [];

    public void Take(PlanState state)
    {
        this.state = state;
        Clips.Clear();
        if (state.Clip is { } clip) Clips.Add(owner.InPlaceOf(clip));
        if (state.Blend is { } blend) foreach (var (_, part) in blend.Clips) Clips.Add(owner.InPlaceOf(part));
        if (shares.Length < Clips.Count) shares = new float[Clips.Count];
        shares.AsSpan().Clear();
        if (Clips.Count > 0) shares[0] = 1;
        Weigh();
    }

    public void Weigh()
    {
        if (state?.Blend is { } blend) blend.Weigh(new(owner.Number(blend.X), blend.Y is null ? 0 : owner.Number(blend.Y)), shares);
        (Length, Loop, Events) = (0, false, []);
        var most = 0f;
        for (var i = 0; i < Clips.Count; i++)
        {
            Length += Clips[i].Length * shares[i];
            if (shares[i] <= most) continue;
            (most, Loop, Events) = (shares[i], Clips[i].Loop, Clips[i].Events);
        }
    }
}
