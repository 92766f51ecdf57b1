/*
 * Builds a small body under a large head, with feelers made in two ways. Form models the stalks
 * into the skinned body, and Dress hangs a separate ball with a material of its own on each tip.
 * Create bakes the mesh first and calls Dress last, when the bones can be found. Bulb and upper
 * stalk are both measured from the EarTip bones, so they stay together when these move.
 */
namespace Game.Characters.Looks;

/// <summary>Apricot, with a cream belly, two feelers with yellow bulbs and a short tail.</summary>
public sealed class Zimble : FriendLook
{
    static readonly Color Apricot = Color.Of("#FF9D42"), Deep = Color.Of("#F57A32"), Cream = Color.Of("#FFE0B4"), Bulb = Color.Of("#FFD23F");

    /// <summary>
    /// The ear joint stands at 0.50 + 0.335 = 0.835 and the crown ends at 0.50 + 0.165 + 0.2 =
    /// 0.865, so the feelers are rooted inside the head.
    /// </summary>
    public override Frame Frame { get; } = new()
    {
        Hips = 0.23f, Spine = 0.30f, Chest = 0.37f, Neck = 0.455f, Head = 0.50f,
        Eye = new(-0.093f, 0.150f, 0.130f), Ear = new(-0.07f, 0.335f, -0.01f), EarTip = new(-0.075f, 0.13f, 0),
        Shoulder = new(0.1f, 0.41f), UpperArm = 0.095f, LowerArm = 0.09f, Hand = 0.115f,
        LegApart = 0.082f, Thigh = 0.2f, Shin = 0.125f, Foot = 0.06f,
        Tail = [new(0, -0.01f, -0.12f), new(0, 0.02f, -0.05f), new(0, 0.03f, -0.035f), new(0, 0.035f, -0.015f)],
    };

    public override FacePlan Face { get; } = new()
    {
        Eye = new() { Radii = new(0.086f, 0.1f, 0.085f), Yaw = 9, Iris = 0.72f }, Iris = Color.Of("#48B4E8"), IrisDeep = Color.Of("#2358AE"),
        Mouth = new(0, 0.016f, 0.2f), MouthScale = 0.068f, Brow = Color.Of("#A8481A"), Line = Color.Of("#6B2A12"), Cheek = new(-0.175f, 0.055f),
    };

    protected override void Form(Clay clay)
    {
        var skin = clay.Flesh(Apricot, 0.07f);
        skin.Ball(Bone.Hips, new(0, 0, 0), new(0.15f, 0.12f, 0.135f));
        skin.Ball(Bone.Spine, new(0, 0, 0.008f), new(0.14f, 0.135f, 0.13f));
        skin.Ball(Bone.Chest, new(0, 0, 0), new(0.11f, 0.11f, 0.1f));

        // A head like a peach: full cheeks, a round crown, and the first idea of a muzzle.
        skin.Ball(Bone.Head, new(0, 0.165f, 0), new(0.235f, 0.2f, 0.195f));
        // The cheeks reach x 0.125 + 0.115 = 0.24, a little past the head's 0.235, and sit lower
        // than its middle, which makes the face widest below the eyes.
        skin.Twice.Ball(Bone.Head, new(-0.125f, 0.09f, 0.03f), new(0.115f, 0.095f, 0.12f));
        clay.Flesh(Apricot, 0.05f).Ball(Bone.Head, new(0, 0.045f, 0.13f), new(0.1f, 0.07f, 0.08f));
        Eyes(clay, Apricot);

        var limb = clay.Flesh(Apricot, 0.045f).Twice;
        limb.Chain((Bone.UpperArmLeft, 0.043f), (Bone.LowerArmLeft, 0.037f), (Bone.HandLeft, 0.034f));
        limb.Chain((Bone.ThighLeft, 0.07f), (Bone.ShinLeft, 0.058f), (Bone.FootLeft, 0.05f));
        limb.Ball(Bone.FootLeft, new(0, -0.008f, 0.032f), new(0.062f, 0.047f, 0.088f));
        Paws.Add(clay, Apricot, Frame.Hand);

        var feeler = clay.Flesh(Deep, 0.03f).Twice;
        // Ends at the EarTip joint with radius 0.018, where the next limb starts with the same
        // one, so the stalk shows neither gap nor step where it bends.
        feeler.Bow(Bone.EarLeft, new(0, -0.03f, 0), new(-0.005f, 0.07f, 0), Frame.EarTip, 0.024f, 0.018f);
        clay.Flesh(Deep, 0.006f).Twice.Limb(Bone.EarTipLeft, Vector3.Zero, new(-0.035f, 0.04f, 0), 0.018f, 0.017f);
        // Reaches to (-0.0975, 0.169, 0), close to the stalk's end at (-0.11, 0.17, 0), so that
        // the whole thin stalk lies within it.
        clay.Fine().Twice.Limb(Bone.EarLeft, new(0, 0.02f, 0), Frame.EarTip * 1.3f, 0.05f, 0.06f);
        clay.Flesh(Deep, 0.045f).Chain((Bone.Tail1, 0.052f), (Bone.Tail2, 0.046f), (Bone.Tail3, 0.042f), (Bone.Tail4, 0.036f));

        clay.Patch(Cream).Ball(Bone.Spine, new(0, -0.005f, 0.12f), new(0.1f, 0.125f, 0.1f));
        clay.Patch(Deep).Twice.Ball(Bone.FootLeft, new(0, -0.035f, 0.05f), new(0.12f, 0.06f, 0.12f));
    }

    protected override void Dress(SceneObject friend)
    {
        // Bulbs are scene objects and not clay, so both sides are written out, and side turns x
        // over: -0.046 on the left, 0.046 on the right.
        foreach (var (ear, side) in new[] { (Bone.EarTipLeft, -1), (Bone.EarTipRight, 1) })
            Put(friend, ear, "Bulb", Forms.Ball(0.042f), new(side * 0.046f, 0.07f, 0), new() { Color = Bulb, Gloss = 0.8f });
    }
}
