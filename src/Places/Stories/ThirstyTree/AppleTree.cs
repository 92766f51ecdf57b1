using Places.Garden.Props;

namespace Places.Stories.ThirstyTree;

/// <summary>A sprout with two leaves that becomes a tree full of apples. They fall when it is shaken.</summary>
public sealed class AppleTree : Component
{
    const float Whole = 0.78f, None = 0.01f;

    static readonly Vector3[] Places = [new(-0.5f, 1.08f, -0.3f), new(0.5f, 1.12f, -0.32f), new(0.05f, 1.3f, -0.48f), new(-0.24f, 1.66f, -0.36f), new(0.4f, 1.56f, -0.32f)];

    static readonly AnimatorPlan Grows = new AnimatorPlan("Apple tree").Counts("Stage").Triggers("Shake")
        .State("Nothing", new Clip("Nothing", 0.1f).Key(0, Look(None, None, None)))
        .State("Sprout", Stage(1, Look(None, None, None), Look(1, None, None))).Enter("Stage = 1")
        .State("Bush", Stage(2, Look(1, None, None), Look(None, 0.36f, None))).Enter("Stage = 2")
        .State("Young", Stage(3, Look(None, 0.36f, None), Look(None, 0.68f, None))).Enter("Stage = 3")
        .State("Tall", Stage(4, Look(None, 0.68f, None), Look(None, 1, 1))).Enter("Stage = 4")
        .Layer("Wind", adds: true).State("Still")
        .State("Shaken", new Clip("Shaken", 0.9f).Keys(0, 0.11f, Sway(0), Sway(7), Sway(-6), Sway(5), Sway(-4), Sway(2), Sway(-1), Sway(0))).Enter("Shake").To("Still");

    List<SceneObject> apples = [];
    int fallen;

    static Pose Look(float sprout, float tree, float apples) =>
        string.Join(", ", Size("Sprout", sprout), Size("Tree", tree), Size("Apple1", apples), Size("Apple2", apples), Size("Apple3", apples), Size("Apple4", apples), Size("Apple5", apples));

    /// <summary>A sprout is so small that it has to bend further.</summary>
    static Pose Sway(float angle) => FormattableString.Invariant($"Tree z{angle}, Sprout z{angle * 3}");

    /// <summary>Even the smallest thing has a line around it, so what isn't there yet is off.</summary>
    static string Size(string part, float size) => FormattableString.Invariant($"{part} size{size}{(size == None ? " off" : "")}");

    static Clip Stage(int stage, Pose from, Pose to) =>
        new Clip($"Grows {stage}", 1.1f).Key(0, from).Key(0.8f, to, Ease.BackOut).Key(1.1f, to).Event(1, nameof(TreeAnimationController.OnGrowTree), number: stage);

    /// <summary>Puts everything that belongs to it onto this object.</summary>
    public static AppleTree Plant(SceneObject ground)
    {
        var apples = new List<SceneObject>();
        ground.LocalScale = new(Whole);
        var sprout = new SceneObject("Sprout", ground);
        sprout.Show("Stem", Forms.Tube([new(0, -0.02f, 0), new(0.02f, 0.12f, 0), new(0, 0.24f, 0)], _ => 0.02f, 10), default, "#7CCB55", ink: 3);
        foreach (var side in new[] { -1, 1 })
        {
            var leaf = sprout.Show("Leaf", Forms.Ball(0.1f, 16), new(side * 0.1f, 0.27f, 0), "#8EDB62", ink: 4);
            (leaf.LocalScale, leaf.LocalAngles) = (new(1.2f, 0.35f, 0.7f), new(0, 0, side * 24));
        }
        var tree = new SceneObject("Tree", ground);
        new SceneObject("Wood", tree).Add<Model>(m => (m.Mesh, m.Material) = (RoundTree.Form("#B6EA72", "#6CC257", 0.9f), new() { Name = "Tree", Ink = 5, Gloss = 0.1f }));
        for (var i = 0; i < Places.Length; i++)
        {
            var apple = new SceneObject($"Apple{i + 1}", tree) { LocalPosition = Places[i] };
            Apple(apple);
            apples.Add(apple);
        }
        ground.Add<Animator>(a => a.Plan = Grows);
        ground.Add<ShakeTreeController>();
        ground.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger, b.Enabled) = (new(0, 1.1f, 0), new(1.5f, 2.2f, 0.6f), true, false));
        var touched = ground.Add<InteractableObject>();
        ground.Add<PlayerSimpleInteractableObject>(t =>
        {
            t.InteractableObject = touched;
            t.Activator = ground;
            (t.location, t.objName) = ("ThirstyTree", "Tree");
            t.timeout = 0.5f;
        });
        ground.Add<Shadow>(s => s.Size = new(1, 0.6f));
        var stars = Bursts.Stars.Create(ground);
        (stars.LocalPosition, stars.LocalScale, stars.Active) = (new(0, 1.2f, -0.6f), new(0.45f), false);
        ground.Add<TreeAnimationController>(t =>
        {
            (t.TreeGrowSmallSound, t.TreeGrowMediumSound, t.TreeGrowBigSound) = (Media.Find<Sound>(Sounds.Pop_1), Media.Find<Sound>(Sounds.Accordion_Up), Media.Find<Sound>(Sounds.Win));
            t.effectInstant = stars;
        });
        return ground.Add<AppleTree>(t => t.apples = apples);
    }

    public static void Apple(SceneObject apple)
    {
        apple.Show("Skin", Forms.Ball(0.11f, 22), default, "#F0404E", ink: 3).LocalScale = new(1, 0.92f, 1);
        apple.Show("Stalk", Forms.Cylinder(0.01f, 0.07f, 0.004f, 8), new(0, 0.12f, 0), "#7A4C33", ink: 1);
    }

    /// <summary>The next apple falls to there.</summary>
    public void Drop(Vector3 grass)
    {
        if (fallen == apples.Count) return;
        var hanging = apples[fallen++];
        var apple = new SceneObject("Fallen apple") { Position = hanging.Position, LocalScale = new(Whole) };
        // The tree's animator switches the apple itself on and off.
        foreach (var part in hanging.Children) part.Active = false;
        Apple(apple);
        var from = apple.Position;
        apple.Value(0, 1, 0.5f, way => apple.Position = Vector3.Lerp(from, grass, way * way)).Then(() =>
        {
            apple.Answers(Sounds.Knock_1);
            apple.PlayOnce(Sounds.Thud_1, 0.6f);
            apple.Value(0, 1, 0.35f, way => apple.Position = grass + new Vector3(way * 0.1f, 0.125f * Calc.Arc(way), 0));
        });
    }
}
