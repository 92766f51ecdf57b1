using Game.Characters.Looks;

namespace Places.Games.Vehicles.Railroad;

/// <summary>
/// The friends around the table. They follow the little train with their eyes, and say what they think of it, one after the other.
/// </summary>
sealed class Giants : Component
{
    /// <summary>A tired arm, a dizzy head: so many seconds pass before somebody says the like again.</summary>
    const float Rarely = 24;
    /// <summary>Between two who speak.</summary>
    const float Pause = 0.4f;
    /// <summary>So long Red follows a fast train before he is dizzy.</summary>
    const float Rounds = 14;
    /// <summary>So near the steam reaches Zimble's nose, and so many seconds later he can sneeze again.</summary>
    const float NoseReach = 2.6f, Again = 6;

    readonly Queue<(Playmate Who, string Line)> lines = [];
    readonly Dictionary<string, double> said = [];
    readonly Dictionary<Playmate, int> turns = [];
    Speaker noise = null!;
    float silence, fast;
    double sneezed = -Rarely;
    bool inTunnel, underNose;

    public Playmate Zimble { get; set; } = null!;
    public Playmate Zuri { get; set; } = null!;
    public Playmate Vavo { get; set; } = null!;
    public Playmate Red { get; set; } = null!;
    /// <summary>He sits on them.</summary>
    public SceneObject Books { get; set; } = null!;
    public TunnelArm Tunnel { get; set; } = null!;
    public RailroadLocomotive Engine { get; set; } = null!;

    /// <summary>What a giant sneezes out is a storm for the train.</summary>
    public Signal Sneezed { get; set; } = new();

    public bool Talking => lines.Count > 0 || silence < Pause;

    public override void OnStart()
    {
        noise = Object.Add<Speaker>();
        foreach (var friend in new[] { Zimble, Zuri, Vavo, Red }) friend.Watches = () => Finger(friend) ?? Engine.Object.Position;
        Vavo.Object.Add<Poked>(p => p.By = () => Next(Vavo, Voices.Railroad_tunnel, Voices.Railroad_tickles, Voices.Railroad_arm));
        Red.Object.Add<Poked>(p => p.By = () => Next(Red, Voices.Railroad_faster, Voices.Railroad_dizzy));
        Zimble.Object.Add<Poked>(p => p.By = () => Next(Zimble, Voices.Railroad_quiet, Voices.Railroad_giants));
        Zuri.Object.Add<Poked>(p => p.By = () => Next(Zuri, Voices.Railroad_mountain, Voices.Railroad_salty));
        Books.Add<Poked>(p => p.By = () => Red.Do("Hop"));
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
        if (!Talking && !HasJustSaid(line)) Say(who, line);
    }

    public bool HasJustSaid(string line) => said.TryGetValue(line, out var before) && Clock.Now - before < Rarely;

    public void Next(Playmate who, params string[] words)
    {
        if (Talking) return;
        var turn = turns[who] = turns.GetValueOrDefault(who, -1) + 1;
        Say(who, words[turn % words.Length]);
    }

    public override void OnFrame()
    {
        silence = Zimble.Speaks || Zuri.Speaks || Vavo.Speaks || Red.Speaks ? 0 : silence + Clock.Delta;
        if (silence > Pause && lines.TryDequeue(out var next))
        {
            silence = 0;
            said[next.Line] = Clock.Now;
            next.Who.Say(next.Line);
        }
        WatchNose();
        WatchTunnel();
        WatchRounds();
    }

    bool UnderNose => Vector3.Distance(Engine.Object.Position, Zimble.Object.Position with { Y = 0 }) < NoseReach;

    /// <summary>He had better not have said that.</summary>
    void WatchNose()
    {
        if (UnderNose && !underNose && Clock.Now - sneezed > Rarely * 2) SayNowAndThen(Zimble, Voices.Railroad_nose);
        underNose = UnderNose;
    }

    /// <summary>When the train whistles under Zimble's nose, the steam tickles him.</summary>
    public void SmellSteam()
    {
        if (Clock.Now - sneezed < Again || !UnderNose) return;
        sneezed = Clock.Now;
        Zimble.Hush();
        Zimble.Do("Sneeze");
        After(0.72f, () =>
        {
            noise.PlayOnce(Media.Find<Sound>(Sounds.Sneeze));
            var puff = Bursts.Puff.Create(Object);
            puff.Position = Vector3.Lerp(Zimble.Object.Find(Bone.Head)!.Position, Engine.Object.Position, 0.6f);
            Sneezed.Send();
        });
        After(1.8f, () => Say(Zimble, Voices.Railroad_sneeze));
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
