namespace Stage;

/// <summary>How well a child's hand does what he wants.</summary>
/// <param name="Late">Seconds until he has seen something.</param>
/// <param name="Speed">Pixels a second.</param>
/// <param name="Beside">Pixels by which he usually misses a place.</param>
/// <param name="Off">Most seconds by which he misses a moment that he has seen coming.</param>
/// <param name="Dreams">Every so-and-so-many-th time he looks elsewhere for a while; 0 is never.</param>
/// <param name="OnlyTaps">Taps what he should drag, and anything else, until he has seen the game's hint hand drag it.</param>
/// <param name="Clings">For the first minutes he can't let go of the friends. In between, and afterwards, he does what the hint hand shows.</param>
/// <param name="Restless">Touches a friend, or whatever is there, every few seconds, and lets go of a third of what he drags too early.</param>
sealed record SmallHand(float Late, float Speed, float Beside, float Off, int Dreams, bool OnlyTaps = false, bool Clings = false, bool Restless = false)
{
    /// <summary>Four years old, three years old, one who knows only taps, one who loves the friends, one who never keeps still, and one for <c>--wrong</c>, who errs on purpose and not by his hand.</summary>
    static readonly Dictionary<string, SmallHand> All = new()
    {
        ["slow"] = new(0.7f, 700, 50, 0.25f, 10),
        ["dreamy"] = new(1.1f, 450, 90, 0.35f, 4),
        ["taps"] = new(0.7f, 700, 20, 0.25f, 0, OnlyTaps: true),
        ["clings"] = new(0.7f, 700, 20, 0.25f, 0, Clings: true),
        ["restless"] = new(1.1f, 450, 90, 0.35f, 4, Restless: true),
        ["sure"] = new(0.3f, 1000, 0, 0, 0),
    };

    public static SmallHand Named(string name) => All.GetValueOrDefault(name) ?? throw new StageTrouble($"--clumsy wants one of these: {string.Join(", ", All.Keys)}");
}
