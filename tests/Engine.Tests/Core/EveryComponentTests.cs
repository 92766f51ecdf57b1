/*
 * Puts the engine's public component types, found by reflection, through switching off and on,
 * cloning, removal and destruction, and checks that nothing is logged and no static collection
 * still holds them. In the first test Do hands an action to a Hand, whose hook or routine runs it
 * in the middle of a frame; Lines gathers what is logged meanwhile, and Holder then searches the
 * engine's static fields. World.Clear comes before each type, since the world is shared and
 * leftovers would be blamed on the next one.
 */
using System.Collections;
using System.Reflection;

namespace Engine.Tests.Core;

/// <summary>Finds all components of the engine by itself, so a new one needs no line here.</summary>
public class EveryComponentTests : WorldTest
{
    static readonly Type[] All = [.. typeof(World).Assembly.GetTypes().Where(t => t.IsSubclassOf(typeof(Component)) && !t.IsAbstract && t.IsPublic && !t.ContainsGenericParameters)];

    public static TheoryData<string> Phases => ["step", "frame", "late", "routine", "now"];

    /// <summary>Switches its neighbours off and on, clones and destroys them during a phase of the frame.</summary>
    sealed class Hand : Component
    {
        public string Phase { get; set; } = "";
        public Action Act { get; set; } = () => { };
        public override void OnStep() => Here("step");
        public override void OnFrame() => Here("frame");
        public override void OnLateFrame() => Here("late");
        /// <summary>
        /// Runs the act on each matching call, so over two steps an act of the step phase can run
        /// twice and must bear it.
        /// </summary>
        public void Here(string phase) { if (phase == Phase) Act(); }
        public IEnumerator<Wait> Later() { yield return Wait.Frame; Here("routine"); }
    }

    [Theory, MemberData(nameof(Phases))]
    public void Each_can_be_switched_off_cloned_and_destroyed_in_every_phase_and_leaves_nothing_behind(string phase)
    {
        var wrong = new List<string>();
        foreach (var type in All)
        {
            World.Clear();
            Component? part = null;
            SceneObject? copy = null;
            void Do(Action act)
            {
                // Here the act runs between frames; the step after it lets a put-off destruction
                // finish.
                if (phase == "now") { act(); World.Step(); return; }
                var hand = new SceneObject("hand").Add<Hand>(h => (h.Phase, h.Act) = (phase, act));
                hand.StartRoutine(hand.Later());
                Steps(2);
                // A hand left alive would repeat its act during the later steps.
                hand.Object.DestroyNow();
            }
            var lines = Lines(() =>
            {
                var canvas = new SceneObject("canvas");
                // A Canvas is tested as a root of its own, while other types from Engine.Interface
                // hang under a canvas.
                if (type != typeof(Canvas)) canvas.Add<Canvas>();
                var thing = new SceneObject("thing", type.Namespace == "Engine.Interface" && type != typeof(Canvas) ? canvas : null);
                part = thing.Add(type);
                Steps(3);
                Do(() => part.Enabled = false);
                Do(() => part.Enabled = true);
                Do(() => thing.Active = false);
                Do(() => thing.Active = true);
                Do(() => copy = thing.Clone());
                Steps(2);
                Do(() => thing.Remove(part));
                Do(() => copy!.Destroy());
                // The act can come twice, and after the first time thing equals null.
                Do(() => { if (thing != null) thing.DestroyNow(); });
                canvas.DestroyNow();
                Steps(2);
            });
            wrong.AddRange(lines.Select(line => $"{type.Name}: {line}"));
            if (Holder(part!) is { } holder) wrong.Add($"{type.Name} is still held by {holder}");
            if (Holder(copy!) is { } other) wrong.Add($"A copy of {type.Name} is still held by {other}");
        }
        Assert.True(wrong.Count == 0, string.Join("\n", wrong));
    }

    [Fact]
    public void Each_leaves_once_when_it_is_destroyed_and_its_parent_is_switched_off_in_the_same_frame()
    {
        foreach (var type in All)
        {
            World.Clear();
            var room = new SceneObject("room");
            room.Add<Canvas>();
            var going = new SceneObject("going", room).Add(type);
            var staying = new SceneObject("staying").Add(type);
            Steps(3);
            // A living component may well stand in a static collection, so staying is compared
            // with its own earlier state. If going left twice and took a neighbour's entry with
            // it, this would show.
            var before = Holder(staying);
            going.Object.Destroy();
            room.Active = false;
            Steps(2);
            Assert.Equal((type, null, before), (type, Holder(going), Holder(staying)));
        }
    }

    /// <summary>The static collection in the engine that still holds a thing or a part of it.</summary>
    static string? Holder(Living thing)
    {
        foreach (var type in typeof(World).Assembly.GetTypes().Where(t => !t.ContainsGenericParameters && !t.IsEnum))
            foreach (var field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
                if (field.FieldType != typeof(string) && typeof(IEnumerable).IsAssignableFrom(field.FieldType) && field.GetValue(null) is IEnumerable row)
                    foreach (var item in row)
                        if (Is(item) || item is DictionaryEntry entry && (Is(entry.Key) || Is(entry.Value))) return $"{type.Name}.{field.Name}";
        return null;

        // A destroyed thing equals null under ==, so only references can tell it apart here. A
        // sibling component counts as well, because it leads to the same object.
        bool Is(object? item) => ReferenceEquals(item, thing) || item is Component part && (ReferenceEquals(part.Object, thing) || thing is Component own && ReferenceEquals(part.Object, own.Object));
    }
}
