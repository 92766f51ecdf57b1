/*
 * Shapes a friend who is nearly one ball: the hips' ball and the head's overlap, and limbs and
 * leaves grow out of them. The base class reads Frame for the joints and Face for the sizes of
 * eyes and mouth, and hands Form a Clay in Bake and another one when it looks for the thick parts.
 * Form must therefore give the same flesh at each call.
 */
namespace Game.Characters.Looks;

/// <summary>Small, round and red, with a cap of leaves; hardly more than a head.</summary>
public sealed class Red : FriendLook
{
    static readonly Color Berry = Color.Of("#F2484F"), Deep = Color.Of("#C92B45"), Leaf = Color.Of("#6CC04A"), Stem = Color.Of("#4E9A3B");

    /// <summary>
    /// Chest has to stay above Hips, since the belly's swelling divides by their distance plus
    /// 0.05, here 0.14. The tail gets no flesh in Form, but its four steps still place the four
    /// tail bones.
    /// </summary>
    public override Frame Frame { get; } = new()
    {
        Hips = 0.17f, Spine = 0.21f, Chest = 0.26f, Neck = 0.30f, Head = 0.32f,
        Eye = new(-0.083f, 0.025f, 0.155f), Ear = new(-0.06f, 0.205f, -0.02f), EarTip = new(-0.09f, 0.0f, 0),
        Shoulder = new(0.2f, 0.28f), UpperArm = 0.075f, LowerArm = 0.07f, Hand = 0.095f,
        LegApart = 0.085f, Thigh = 0.14f, Shin = 0.095f, Foot = 0.05f,
        Tail = [new(0, 0, -0.18f), new(0, 0.01f, -0.01f), new(0, 0.01f, -0.01f), new(0, 0.01f, -0.01f)],
    };

    public override FacePlan Face { get; } = new()
    {
        Eye = new() { Radii = new(0.08f, 0.092f, 0.08f), Yaw = 10, Iris = 0.74f }, Iris = Color.Of("#7BC95B"), IrisDeep = Color.Of("#2E7A45"),
        Mouth = new(0, -0.1f, 0.215f), MouthScale = 0.062f, Brow = Color.Of("#8E1B34"), Line = Color.Of("#6E1530"), Cheek = new(-0.158f, -0.065f), Blush = Color.Of("#FFB0A0"),
    };

    protected override void Form(Clay clay)
    {
        var skin = clay.Flesh(Berry, 0.08f);
        skin.Ball(Bone.Hips, new(0, 0.07f, 0), new(0.205f, 0.155f, 0.185f));
        skin.Ball(Bone.Head, new(0, 0.0f, 0), new(0.235f, 0.205f, 0.215f));
        Eyes(clay, Berry);

        var limb = clay.Flesh(Berry, 0.035f).Twice;
        limb.Chain((Bone.UpperArmLeft, 0.033f), (Bone.LowerArmLeft, 0.029f), (Bone.HandLeft, 0.028f));
        limb.Chain((Bone.ThighLeft, 0.046f), (Bone.ShinLeft, 0.04f), (Bone.FootLeft, 0.038f));
        // The sole ends just above the ground: 0.05 for the ankle, less 0.006, less the radius of
        // 0.042, leaves 0.002.
        limb.Ball(Bone.FootLeft, new(0, -0.006f, 0.028f), new(0.052f, 0.042f, 0.072f));
        Paws.Add(clay, Berry, Frame.Hand);

        // The leaves lie on the crown like a cap that is a little too big.
        var leaf = clay.Flesh(Leaf, 0.012f).Crisp;
        leaf.Ball(Bone.Head, new(0, 0.2f, -0.005f), new(0.085f, 0.03f, 0.085f));
        // Angle 0 points to his right and 90 to the front, so 198 and -18 mirror each other, as do
        // 235 and 305.
        foreach (var (bone, angle, length) in new[] { (Bone.EarLeft, 198f, 1f), (Bone.EarRight, -18f, 1f), (Bone.Head, 90f, 0.9f), (Bone.Head, 235f, 0.95f), (Bone.Head, 305f, 0.95f) })
        {
            var (sin, cos) = MathF.SinCos(angle * Calc.ToRadians);
            var way = new Vector3(cos, 0, sin);
            // The ear bones stand beside the crown, so their offset is taken away again: the left
            // one is at x -0.06, and 0 - (-0.06) = 0.06 leads back to the middle.
            var middle = Frame.Ear with { X = 0, Z = -0.005f } - (bone == Bone.Head ? Vector3.Zero : Frame.Ear * new Vector3(bone == Bone.EarLeft ? 1 : -1, 1, 1));
            if (bone != Bone.Head) middle.Z = 0;
            leaf.Bow(bone, middle + way * 0.03f, middle + way * 0.12f * length + new Vector3(0, 0.035f, 0), middle + way * 0.2f * length + new Vector3(0, -0.03f, 0), 0.045f, 0.017f);
        }
        clay.Flesh(Stem, 0.015f).Crisp.Bow(Bone.Head, new(0, 0.2f, -0.005f), new(0, 0.27f, -0.01f), new(0.03f, 0.3f, 0), 0.02f, 0.016f);

        clay.Fine().Ball(Bone.Head, new(0, 0.23f, 0), new(0.3f, 0.12f, 0.3f));

        clay.Patch(Deep).Twice.Ball(Bone.FootLeft, new(0, -0.03f, 0.04f), new(0.1f, 0.06f, 0.12f));
    }
}
