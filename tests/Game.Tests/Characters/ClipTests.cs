/*
 * Collects clips and animator plans by reflection from the static fields of the assembly that
 * holds Moving, then checks their data without playing them. All does the collecting for the
 * tests, so a new clip in that namespace is covered as soon as a static field holds it.
 */
using System.Reflection;
using Game.Characters.Clips;
using Game.Characters.Looks;

namespace Game.Tests.Characters;

/// <summary>A clip with a misspelt bone still plays, and somebody's arm hangs still: so all of them are read here.</summary>
public sealed class ClipTests
{
    /// <summary>
    /// Besides the bones a clip may name these targets; "Step" for example gives "StepLeft" and
    /// "StepRight". The comparison is by exact case.
    /// </summary>
    static readonly HashSet<string> Known =
    [
        .. Bone.All.Select(b => b.Name), "Self", "Travel",
        .. new[] { "Step", "Reach", "Face", "Aim" }.SelectMany(g => new[] { g + "Left", g + "Right" }),
    ];

    [Fact]
    public void All_clips_of_the_friends_can_be_read_and_move_bones_that_there_are()
    {
        var clips = All<Clip>(t => t.Namespace == typeof(Moving).Namespace);
        // Without this the checks below would pass on an empty list.
        Assert.NotEmpty(clips);
        Assert.Empty(clips.SelectMany(c => c.Problems.Concat(c.Things.Where(t => !Known.Contains(t))).Select(p => $"{c}: {p}")));
        Assert.Empty(clips.GroupBy(c => c.Name).Where(g => g.Count() > 1).Select(g => g.Key));
    }

    /// <summary>
    /// Events with other names than Feel and Mouth pass unchecked.
    /// </summary>
    [Fact]
    public void Faces_know_what_clips_ask_of_them() => Assert.Empty(All<Clip>(t => t.Namespace == typeof(Moving).Namespace).SelectMany(c => c.Events.Select(e => e.Event)
        .Where(e => e.Name == "Feel" && !Enum.TryParse<Emotion>(e.Text, out _) || e.Name == "Mouth" && !Enum.TryParse<MouthShape>(e.Text, out _)).Select(e => $"{c}: {e.Text}")));

    /// <summary>A state that nothing leads out of is a game that waits for ever.</summary>
    [Fact]
    public void Every_plan_in_the_game_is_sound() => Assert.Empty(All<AnimatorPlan>(_ => true).SelectMany(p => p.Check()));

    /// <summary>
    /// The field type must be exactly T, so a field declared with a base type is not found. Open
    /// generic types are skipped because their static fields have no value to read.
    /// </summary>
    static List<T> All<T>(Func<Type, bool> where) =>
    [
        .. typeof(Moving).Assembly.GetTypes().Where(t => !t.ContainsGenericParameters && where(t))
            .SelectMany(t => t.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            .Where(f => f.FieldType == typeof(T)).Select(f => (T)f.GetValue(null)!),
    ];
}
