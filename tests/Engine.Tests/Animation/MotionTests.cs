/*
 * Checks how clips move, tint and switch the parts of an object, alone, blended and in layers. The
 * constructor builds a root with four parts and an animator with the shared Plan; tests then fire
 * triggers, run frames and read the parts. Poses are offsets from the built state, so expected
 * values start from the root at x 5 and each part at (1, 1, 1). Frames last 1/60 second unless a
 * test says otherwise, so 60 of them play a clip of one second.
 */
namespace Engine.Tests.Animation;

/// <summary>What clips do to things.</summary>
public sealed class MotionTests : WorldTest
{
    /// <summary>
    /// Hang has no keys and leaves things as they were built. Arm* means both arms, Self the
    /// animator's own object, and Travel moves that object on.
    /// </summary>
    static readonly Clip
        Hang = new("Hang", 1, loop: true),
        Lift = new Clip("Lift", 1).Key(0, Pose.Rest).Key(1, "Arm* z90, Box up1, Lid off"),
        Hop = new Clip("Hop", 1).Key(0, Pose.Rest).Key(0.5f, "Self up1").Key(1, Pose.Rest),
        Go = new Clip("Go", 1, loop: true).Key(0, Pose.Rest).Key(1, "Travel ahead2", Ease.Linear),
        Breath = new Clip("Breath", 1, loop: true).Key(0, "ArmLeft z10");

    /// <summary>
    /// Hang is the start. Breath always adds 10 degrees to the left arm. The layer Nothing replaces
    /// instead of adding and is limited to ArmLeft, though its clip names both arms.
    /// </summary>
    static readonly AnimatorPlan Plan = new AnimatorPlan("Box")
        .Triggers("Lift", "Hop", "Go", "Fall")
        .State("Hang", Hang)
        .State("Lift", Lift).Enter("Lift", blend: 0)
        .State("Hop", Hop).Enter("Hop").To("Hang")
        .State("Go", Go).Enter("Go", blend: 0)
        .State("Fall", Hang).Enter("Fall", blend: 0.3f)
        .Layer("Breath", adds: true).State("Breathing", Breath)
        .Layer("Nothing", weight: 1, adds: false, "ArmLeft").State("Lift", new Clip("Other", 1, loop: true).Key(0, "Arm* x50")).Speed(0);

    readonly Animator box;

    public MotionTests()
    {
        var root = new SceneObject("Root") { Position = new(5, 0, 0) };
        foreach (var name in new[] { "ArmLeft", "ArmRight", "Box", "Lid" }) _ = new SceneObject(name, root) { LocalPosition = new(1, 1, 1) };
        box = root.Add<Animator>(a => a.Plan = Plan);
        // With its full weight this layer would hide what the other clips do to the left arm. Only
        // the test for layers turns it on.
        box.Weigh("Nothing", 0);
    }

    SceneObject Part(string name) => box.Object.Find(name)!;

    [Fact]
    public void Poses_are_offsets_from_how_a_thing_was_built_and_grow_with_the_body()
    {
        box.Stature = 2;
        box.Fire("Lift");
        Steps(2, 1);
        // The box was built at height 1 and goes up by 1, doubled by the stature: 1 + 1 * 2 = 3.
        Assert.Equal(new Vector3(1, 3, 1), Part("Box").LocalPosition);
        Assert.Equal(90, Part("ArmRight").LocalAngles.Z, 0.01f);
        // The left arm turns the other way, to -90 or 270, and the layer Breath adds its 10.
        Assert.Equal(270 + 10, Part("ArmLeft").LocalAngles.Z, 0.01f);
        Assert.False(Part("Lid").Active);
    }

    [Fact]
    public void A_layer_moves_only_what_it_may()
    {
        box.Weigh("Nothing", 1);
        Steps(1);
        Assert.Equal((50, 0), (MathF.Round(Part("ArmLeft").LocalAngles.X), MathF.Round(Part("ArmRight").LocalAngles.X)));
    }

    [Fact]
    public void One_motion_changes_into_the_next_without_a_jump()
    {
        box.Fire("Lift");
        Steps(30);
        // Lift is half done here, with the arm near 45 degrees. Fall shows the built pose, to
        // which the arm must return within the blend of 0.3 seconds, about 18 of the 40 frames.
        box.Fire("Fall");
        var last = Part("ArmRight").LocalAngles.Z;
        var highest = last;
        for (var i = 0; i < 40; i++)
        {
            Steps(1);
            var now = Part("ArmRight").LocalAngles.Z;
            // Angles are read from 0 to 360. Without this a small swing below zero, like 359 after
            // 1, would look like a jump.
            if (now > 180) now -= 360;
            Assert.InRange(MathF.Abs(now - last), 0, 8);
            (last, highest) = (now, MathF.Max(now, highest));
        }
        Assert.InRange(last, -0.5f, 0.5f);
        // The arm was on its way up, so it swings a little farther.
        Assert.InRange(highest, 46, 65);
    }

    [Fact]
    public void Clips_shake_the_animators_object_without_changing_its_place_for_games()
    {
        box.Fire("Hop");
        // Half a second, the top of the hop. Matrix contains the offset of the clip.
        Steps(30);
        Assert.InRange(box.Object.Matrix.Translation.Y, 0.9f, 1.1f);
        box.Object.Add<Pusher>();
        Steps(60);
        Assert.Equal(0, box.Object.Matrix.Translation.Y, 1e-4f);
        Assert.Equal(5 + 60 * 0.01f, box.Object.Position.X, 1e-4f);
    }

    /// <summary>
    /// Reads and writes Position while the hop is still running. If Position contained the hop, it
    /// would be written back as a real move, and the height wouldn't return to 0.
    /// </summary>
    sealed class Pusher : Component
    {
        public override void OnFrame() => Object.Position += new Vector3(0.01f, 0, 0);
    }

    [Fact]
    public void Clips_move_their_object_unless_a_handler_does()
    {
        // Turned so that ahead is the world's x. In 150 frames the clip runs 2.5 rounds of 2 units
        // each, from 5 to 10.
        box.Object.LocalAngles = new(0, 90, 0);
        box.Fire("Go");
        Steps(150);
        Assert.Equal(5 + 2 * 2.5f, box.Object.Position.X, 0.01f);
        var way = Vector3.Zero;
        // From now on the handler gets the movement and the object stays at 10. Way is given in
        // the object's own axes, so the 2 units are in z, not x.
        box.RootMoved = move => way += move.Way;
        Steps(60);
        Assert.Equal(10, box.Object.Position.X, 0.01f);
        Assert.Equal(2, way.Z, 0.01f);
    }

    /// <summary>
    /// Halfway to Side gives 20 of its 40 degrees, and 5 counts like 1 because no clip lies beyond.
    /// At (1, 1) Side and Up share equally; Up has no keys, so 20 remains.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 0)]
    [InlineData(0.5f, 0, 20, 0)]
    [InlineData(5, 0, 40, 0)]
    [InlineData(0, -1, 0, 60)]
    [InlineData(1, 1, 20, 0)]
    public void Clips_mix_by_two_numbers(float x, float y, float lean, float nod)
    {
        var pulled = new Blend("X", "Y", (0, 0, Hang), (1, 0, new Clip("Side", 2, loop: true).Key(0, "Box z40")), (0, -1, new Clip("Down", 1, loop: true).Key(0, "Box x60")), (0, 1, new("Up", 1, loop: true)));
        box.Plan = new AnimatorPlan("Pulled").Numbers("X", "Y").State("Pulled", pulled);
        box.Set("X", x);
        box.Set("Y", y);
        Steps(2);
        Assert.Equal((lean, nod), (MathF.Round(Part("Box").LocalAngles.Z), MathF.Round(Part("Box").LocalAngles.X)));
    }

    [Fact]
    public void With_another_plan_things_stand_as_they_were_built()
    {
        box.Fire("Lift");
        Steps(60);
        // The new plan says nothing about Box or Lid, so both must be put back, including the lid
        // that Lift switched off.
        box.Plan = new AnimatorPlan("Other").State("Hop", Hop);
        Steps(1);
        Assert.Equal(new Vector3(1, 1, 1), Part("Box").LocalPosition);
        Assert.True(Part("Lid").Active);
        // Now the game moves the box. When the clips come back, they start from the place that it has then.
        Part("Box").LocalPosition = new(4, 0, 0);
        box.Plan = Plan;
        Steps(1);
        Assert.Equal(new Vector3(4, 0, 0), Part("Box").LocalPosition);
    }

    [Fact]
    public void Colours_and_strengths_fade_with_the_clip()
    {
        var sprite = Part("Box").Add<Sprite>(s => s.Tint = new(1, 0.5f, 1));
        var limb = Part("Box").Add<Limb>();
        box.Plan = new AnimatorPlan("Fade").State("Fade", new Clip("Fade", 1).Key(0, Pose.Rest).Key(1, "Box alpha0 tint#FF8000 amount.5"));
        // Half of the clip, so alpha is halfway from 1 to 0 and the amount halfway to 0.5. The
        // next two frames pass the end, where the last key holds.
        Steps(2, 0.25f);
        Assert.Equal((0.5f, 0.25f), (sprite.Tint.A, limb.Amount));
        Steps(2, 0.5f);
        Assert.Equal((0, 0, 0.5f), (sprite.Tint.A, sprite.Tint.B, limb.Amount));
    }

    [Fact]
    public void A_clone_made_during_a_motion_knows_how_it_was_built()
    {
        box.Fire("Lift");
        Steps(60);
        var copy = box.Object.Clone();
        // The copy starts in Hang, not in Lift. It must know the built pose, as the values at the
        // time of cloning are those of the raised box and arms.
        Steps(1);
        Assert.Equal(new Vector3(1, 1, 1), copy.Find("Box")!.LocalPosition);
        Assert.Equal(0, copy.Find("ArmRight")!.LocalAngles.Z, 0.01f);
    }

    [Fact]
    public void A_playing_animator_allocates_nothing()
    {
        box.Fire("Go");
        // Lets the start of the motion pass before measuring. The second measurement, with the
        // animator off, is what the rest of the world needs, so the two must be equal.
        Steps(60);
        var playing = Allocated(600);
        box.Enabled = false;
        Steps(60);
        Assert.Equal(Allocated(600), playing);
    }
}
