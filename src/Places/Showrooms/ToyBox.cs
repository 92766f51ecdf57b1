/*
 * Builds a box, a lid and a ball with eyes from simple meshes, and lets an animator move them. The
 * plan is a ring of four states: Shut and Open loop until the trigger comes, while Opening and
 * Closing lead on without one. The poses address the pieces by name, so "Lid" and "Toy" in the
 * strings must match the objects that OnWake creates.
 */
namespace Places.Showrooms;

/// <summary>A box with something inside that wants to get out. A touch opens and closes it.</summary>
public sealed class ToyBox : Component, IClick
{
    /// <summary>
    /// Nearly all keys are one of these two poses plus small differences, so a change here moves
    /// the whole animation.
    /// </summary>
    static readonly Pose Up = "Lid x-112, Toy up.3 size1.25", Shut = "Toy size.8";

    /// <summary>
    /// Neighbouring clips meet in the same pose: Opening starts with Shut and ends with Up, Closing
    /// goes the other way. Keep that, or the pieces jump when the state changes. The rattle rests
    /// until 1.6, shakes in steps of 0.07, is shut again at 2.01 and rests until 2.8.
    /// </summary>
    static readonly AnimatorPlan Plan = new AnimatorPlan("ToyBox")
        .Triggers("Touch")
        .State("Shut", new Clip("Rattle", 2.8f, loop: true)
            .Key(0, Shut).Key(1.6f, Shut)
            .Keys(1.66f, 0.07f, Shut + "Lid x-9, Self up.012 z2", Shut + "Self z-2", Shut + "Lid x-13, Self up.018 z-2", Shut + "Self z1.5", Shut + "Lid x-5", Shut))
            .To("Opening", "Touch")
        .State("Opening", new Clip("Open", 1.1f)
            .Key(0, Shut)
            .Key(0.14f, Shut + "Self squash.14, Lid x3")
            .Key(0.3f, Up + "Lid x-18, Toy up.16 squash-.4, Self squash-.07", Ease.QuadIn)
            .Key(0.5f, Up + "Toy up-.1 squash.2, Self squash.03", Ease.QuadOut)
            .Key(0.7f, Up + "Lid x10, Toy up.04 squash-.1")
            .Key(1.1f, Up)
            .Event(0.25f, "Open"))
            .To("Open")
        .State("Open", new Clip("Bob", 1.5f, loop: true).Key(0, Up).Key(0.75f, Up + "Toy up.045 z10").Wave("Toy z9, Lid x2"))
            .To("Closing", "Touch")
        .State("Closing", new Clip("Close", 0.8f)
            .Key(0, Up)
            .Key(0.12f, Up + "Toy up.04 squash-.12, Lid x-6")
            .Key(0.3f, Shut + "Lid x-70", Ease.QuadIn)
            .Key(0.42f, Shut + "Self squash.1", Ease.QuadIn)
            .Key(0.52f, Shut + "Lid x-14, Self squash-.04")
            .Key(0.62f, Shut)
            .Key(0.8f, Shut))
            .To("Shut");

    Animator moves = null!;

    public override void OnWake()
    {
        Piece("Box", Object, new(0, 0.13f, 0), Forms.Box(new(0.4f, 0.26f, 0.32f), 0.04f), "#5BB8F5");
        // A little taller and deeper than the box, so that its faces stand out and don't lie in
        // the same plane.
        Piece("Band", Object, new(0, 0.13f, 0), Forms.Box(new(0.09f, 0.27f, 0.335f), 0.03f), "#FFD23F");
        // This object is the hinge at the back edge. The visible top is shifted by -0.15 to lie
        // over the middle, so turning the lid swings it open and doesn't spin it on the spot.
        var lid = new SceneObject("Lid", Object) { LocalPosition = new(0, 0.27f, 0.15f) };
        Piece("Top", lid, new(0, 0.02f, -0.15f), Forms.Box(new(0.44f, 0.08f, 0.36f), 0.035f), "#3F8FE0");
        var toy = new SceneObject("Toy", Object) { LocalPosition = new(0, 0.12f, 0) };
        Piece("Ball", toy, new(0, 0, 0), Forms.Ball(0.095f), "#F2545B");
        // Negative z is the front, away from the hinge. The pupils reach to -0.113 and the eyes to
        // -0.106, so the pupils stay visible.
        foreach (var side in new[] { -1, 1 })
        {
            Piece("Eye", toy, new(0.035f * side, 0.025f, -0.08f), Forms.Ball(0.026f), "#FFFFFF");
            Piece("Pupil", toy, new(0.035f * side, 0.025f, -0.1f), Forms.Ball(0.013f), "#2B1B3D");
        }
        Object.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, 0.2f, 0), new(0.46f, 0.4f, 0.36f)));
        moves = Object.Add<Animator>(a => a.Plan = Plan);
    }

    /// <summary>
    /// Doesn't need to know whether the box is open: the present state decides where the trigger
    /// leads.
    /// </summary>
    public void OnClicked(Touch touch) => moves.Fire("Touch");

    static void Piece(string name, SceneObject under, Vector3 place, Mesh mesh, string color) =>
        new SceneObject(name, under) { LocalPosition = place }.Add<Model>(m => { m.Mesh = mesh; m.Material = new() { Color = Color.Of(color), Ink = 2 }; });
}
