using System.Reflection;
using Game.Characters.Clips;

namespace Game.Characters.Friends;

/// <summary>
/// Gives each state of the friends' animator its clip: the one of the state's own name, if somebody has made it; else one that is like it; else a plain
/// pose of the right length, so that whoever waits for its end or its moments never waits for ever.
/// </summary>
static class Motions
{
    /// <summary>All clips that somebody has made, by the class in which they are written.</summary>
    public static readonly IReadOnlyList<(string Name, IReadOnlyList<Clip> Clips)> Families =
    [
        .. typeof(Ways).Assembly.GetTypes().Where(t => t.Namespace == typeof(Ways).Namespace).OrderBy(t => t.Name, StringComparer.Ordinal)
            .Select(t => (t.Name, (IReadOnlyList<Clip>)[.. t.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
                .Where(f => f.FieldType == typeof(Clip)).Select(f => (Clip)f.GetValue(null)!)]))
            .Where(f => f.Item2.Count > 0)
    ];

    // Copies, since moments for the actions are added below: the same clip may serve as a pastime, and then no action must hear of them.
    // Two clips of one name are a mistake that a test finds; here the first one plays, so that the friends go on moving.
    static readonly Dictionary<string, Clip> Made = Families.SelectMany(f => f.Clips).DistinctBy(c => c.Name)
        .ToDictionary(c => c.Name, c => c.Last(c.Name, c.Length), StringComparer.Ordinal);

    static readonly List<string> Wanted = [];

    /// <summary>States whose own clip is still to be made, with what they play until then.</summary>
    public static IReadOnlyList<string> StandIns => Wanted;

    public static Clip? Find(string name) => Made.GetValueOrDefault(name);

    /// <param name="like">A clip that will do.</param>
    /// <param name="moments">Events that actions wait for, each at a share of the length.</param>
    public static Clip Of(string name, string like = "", float seconds = 0, bool loop = false, params ReadOnlySpan<(float Share, string Event)> moments)
    {
        if (Made.TryGetValue(name, out var own))
        {
            // Actions wait for these moments, whoever makes the clip.
            foreach (var (share, moment) in moments) if (own.Events.All(e => e.Event.Name != moment)) own.Event(share * own.Length, moment);
            return own;
        }
        var model = Made.GetValueOrDefault(like);
        Wanted.Add(model is null ? name : $"{name} (like {like})");
        var clip = model is null ? new Clip(name, seconds > 0 ? seconds : 1, loop).Key(0, Stances.Stand) : model.Last(name, seconds > 0 ? seconds : model.Length);
        foreach (var (share, moment) in moments) clip.Event(share * clip.Length, moment);
        return Made[name] = clip;
    }

    /// <summary>A clip of the hands that also says when they begin to return, so that whoever waits for the gesture may go on.</summary>
    public static Clip Gesture(string name, string like = "", float seconds = 0)
    {
        var clip = Of(name, like, seconds);
        return clip.Events.Any(e => e.Event.Name == AnimatorNames.GestureCompleteMessage) ? clip : clip.Event(clip.ReturnsAt, AnimatorNames.GestureCompleteMessage);
    }
}

/// <summary>Rows of the friends' plan.</summary>
static class FriendRows
{
    /// <summary>A state that plays the clip of its name.</summary>
    public static AnimatorPlan Do(this AnimatorPlan plan, string state, string like = "", float seconds = 0, bool loop = false, params ReadOnlySpan<(float Share, string Event)> moments) =>
        plan.State(state, Motions.Of(state, like, seconds, loop, moments));

    /// <summary>Plays until something leads on.</summary>
    public static AnimatorPlan Keep(this AnimatorPlan plan, string state, string like = "", float seconds = 0) => plan.Do(state, like, seconds, loop: true);
}
