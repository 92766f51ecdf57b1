namespace Places.Games.Vehicles.Railroad;

/// <summary>
/// The friends around the table. They follow the little train with their eyes, and say what they think of it, one after the other.
/// </summary>
sealed class Giants : Component
{
    /// <summary>A tired arm, a dizzy head: so many seconds pass before somebody says the like again.</summary>
    const float Rarely = 24;
    /// <summary>So long Red follows a fast train before he is dizzy.</summary>
    const float Rounds = 14;

    readonly Queue<(Playmate Who, string Line)> lines = [];
    readonly Dictionary<string, double> said = [];
    readonly Dictionary<Playmate, int> turns = [];
    float silence, fast;
    bool inTunnel;

    public Playmate Zimble { get; set; } = null!;
    public Playmate Zuri { get; set; } = null!;
    public Playmate Vavo { get; set; } = null!;
    public Playmate Red { get; set; } = null!;
    public TunnelArm Tunnel { get; set; } = null!;
    public RailroadLocomotive Engine { get; set; } = null!;

    public bool Speak => lines.Count > 0 || silence < 0.4f;

    public override void OnStart()
    {
        foreach (var friend in new[] { Zimble, Zuri, Vavo, Red }) friend.Watches = () => Finger(friend) ?? Engine.Object.Position;
        Vavo.Object.Add<Poked>(p => p.By = () => Next(Vavo, Voices.Railroad_tunnel, Voices.Railroad_tickles, Voices.Railroad_arm));
        Red.Object.Add<Poked>(p => p.By = () => Next(Red, Voices.Railroad_faster, Voices.Railroad_dizzy));
        After(1, () => Say(Zimble, Voices.Railroad_giants));
    }

    static Vector3? Finger(Playmate friend)
    {
        if (Camera.Main is not { } eye) return null;
        foreach (var finger in Hands.Fingers)
            if (finger.Down) return eye.ToWorld(finger.Position with { Z = Vector3.Distance(friend.Object.Position, eye.Object.Position) - 3 });
        return null;
    }

    /// <summary>He says it as soon as nobody else speaks.</summary>
    public void Say(Playmate who, string line)
    {
        if (lines.Count < 2) lines.Enqueue((who, line));
    }

    /// <summary>Something to laugh at, but not each time.</summary>
    public void SayNowAndThen(Playmate who, string line)
    {
        if (Speak || said.TryGetValue(line, out var before) && Clock.Now - before < Rarely) return;
        Say(who, line);
    }

    public void Next(Playmate who, params string[] words)
    {
        if (Speak) return;
        var turn = turns[who] = turns.GetValueOrDefault(who, -1) + 1;
        Say(who, words[turn % words.Length]);
    }

    public override void OnFrame()
    {
        silence = Zimble.Speaks || Zuri.Speaks || Vavo.Speaks || Red.Speaks ? 0 : silence + Clock.Delta;
        if (silence > 0.4f && lines.TryDequeue(out var next))
        {
            silence = 0;
            said[next.Line] = Clock.Now;
            next.Who.Say(next.Line);
        }
        WatchTunnel();
        WatchRounds();
    }

    void WatchTunnel()
    {
        var inside = Vector2.Distance(new(Engine.Object.Position.X, Engine.Object.Position.Z), new(Tunnel.Over.X, Tunnel.Over.Z)) < 0.45f;
        if (inside && !inTunnel)
        {
            Tunnel.Twitch();
            Vavo.Giggle();
            if (World.Looks.Likely(0.5f)) SayNowAndThen(Vavo, World.Looks.Of([Voices.Railroad_tickles, Voices.Railroad_arm, Voices.Railroad_tunnel]));
        }
        inTunnel = inside;
    }

    void WatchRounds()
    {
        fast = MathF.Abs(Engine.Speed) > 1.2f ? fast + Clock.Delta : MathF.Max(0, fast - Clock.Delta * 0.3f);
        if (fast < Rounds) return;
        fast = -Rarely;
        Say(Red, Voices.Railroad_dizzy);
        Red.Object.PunchTurn(new(0, 0, 26), 3);
    }
}

/// <summary>Tells when a finger touches a friend, who also answers by himself.</summary>
sealed class Poked : Component, IPress
{
    public Action By { get; set; } = static () => { };

    public void OnPress(Touch touch) => By();
    public void OnRelease(Touch touch) { }
}
