using System.Reflection;
using Game.Characters.Clips;

namespace Game.Characters.Friends;

/// <summary>
/// Finds the clip for each state of the friends' animator: the clip with the state's name, else a similar one, else a plain pose of the right length.
/// So an action that waits for the end of a state never waits for ever.
/// </summary>
static class Motions
{
    /// <summary>All clips, grouped by the class in which they are written.</summary>
    public static readonly IReadOnlyList<(string Name, IReadOnlyList<Clip> Clips)> Families =
    [
        .. typeof(Ways).Assembly.GetTypes().Where(t => t.Namespace == typeof(Ways).Namespace).OrderBy(t => t.Name, StringComparer.Ordinal)
            .Select(t => (t.Name, (IReadOnlyList<Clip>)[.. t.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
                .Where(f => f.FieldType == typeof(Clip)).Select(f => (Clip)f.GetValue(null)!)]))
            .Where(f => f.Item2.Count > 0)
    ];

    // These are copies, because events for the actions are added to them below. The original may also play while a friend passes the time, and must
    // not send such events. Of two clips with the same name the first one is taken; a test reports the mistake.
    static readonly Dictionary<string, Clip> Made = Families.SelectMany(f => f.Clips).DistinctBy(c => c.Name)
        .ToDictionary(c => c.Name, c => c.Last(c.Name, c.Length), StringComparer.Ordinal);

    static readonly List<string> Wanted = [];

    /// <summary>States that have no clip of their own yet, with the clip that they play instead.</summary>
    public static IReadOnlyList<string> StandIns => Wanted;

    public static Clip? Find(string name) => Made.GetValueOrDefault(name);

    /// <param name="like">The name of a similar clip, for a state without its own.</param>
    /// <param name="moments">Events that actions wait for, each at a share of the length.</param>
    public static Clip Of(string name, string like = "", float seconds = 0, bool loop = false, params ReadOnlySpan<(float Share, string Event)> moments)
    {
        if (Made.TryGetValue(name, out var own))
        {
            // Actions wait for these events, so a clip that lacks them gets them here.
            foreach (var (share, moment) in moments) if (own.Events.All(e => e.Event.Name != moment)) own.Event(share * own.Length, moment);
            return own;
        }
        var model = Made.GetValueOrDefault(like);
        Wanted.Add(model is null ? name : $"{name} (like {like})");
        var clip = model is null ? new Clip(name, seconds > 0 ? seconds : 1, loop).Key(0, Stances.Stand) : model.Last(name, seconds > 0 ? seconds : model.Length);
        foreach (var (share, moment) in moments) clip.Event(share * clip.Length, moment);
        // The cries of the similar clip are left out: a hop in a game that borrows the clip of a fall must not scream.
        return Made[name] = clip.Without(nameof(CharacterAnimationController.AnimatorReplic)).Without(nameof(CharacterAnimationController.AnimatorReplicSingleLinear));
    }

    /// <summary>Finds the clip of a gesture and adds the event that the arms begin to return, so that scripts can go on before they hang down again.</summary>
    public static Clip Gesture(string name, string like = "", float seconds = 0)
    {
        var clip = Of(name, like, seconds);
        return clip.Events.Any(e => e.Event.Name == AnimatorNames.GestureCompleteMessage) ? clip : clip.Event(clip.ReturnsAt, AnimatorNames.GestureCompleteMessage);
    }
}

/// <summary>Shortcuts for the tables of the friends' plan.</summary>
static class FriendRows
{
    /// <summary>Adds a state that plays the clip with the same name.</summary>
    public static AnimatorPlan Do(this AnimatorPlan plan, string state, string like = "", float seconds = 0, bool loop = false, params ReadOnlySpan<(float Share, string Event)> moments) =>
        plan.State(state, Motions.Of(state, like, seconds, loop, moments));

    /// <summary>Adds a state that repeats its clip until a transition leads on.</summary>
    public static AnimatorPlan Keep(this AnimatorPlan plan, string state, string like = "", float seconds = 0) => plan.Do(state, like, seconds, loop: true);
}
