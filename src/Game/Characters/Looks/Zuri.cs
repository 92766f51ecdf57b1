/*
 * Gives a slender body large flat ears, pointed cheeks and a tail that swells towards its end, and
 * then colours it. Form lays down the flesh first and the patches last, as these only tint what is
 * there. Dress adds what the clay does not hold: a nose with its own material, and two more balls
 * for the Bulk that Create has made. Where two pieces of flesh meet at a joint, they share one
 * radius there, and a change to one must be made to the other.
 */
namespace Game.Characters.Looks;

/// <summary>A lavender fox with white cheeks, big ears and a bushy tail that is half as big as she is.</summary>
public sealed class Zuri : FriendLook
{
    static readonly Color Lavender = Color.Of("#B292F5"), Deep = Color.Of("#7B55CF"), White = Color.Of("#FFF4FA"), Pink = Color.Of("#FFA9CB"), Plum = Color.Of("#3B2355");

    /// <summary>
    /// The tail climbs behind her: its steps add up to (0.24, 0.505, -0.21) for Tail4, which is
    /// higher than the head's joint at 0.475.
    /// </summary>
    public override Frame Frame { get; } = new()
    {
        Hips = 0.235f, Spine = 0.295f, Chest = 0.36f, Neck = 0.435f, Head = 0.475f,
        Eye = new(-0.088f, 0.135f, 0.115f), Ear = new(-0.13f, 0.27f, -0.02f), EarTip = new(-0.045f, 0.13f, -0.01f),
        Shoulder = new(0.08f, 0.385f), UpperArm = 0.085f, LowerArm = 0.085f, Hand = 0.1f,
        LegApart = 0.065f, Thigh = 0.205f, Shin = 0.13f, Foot = 0.055f,
        Tail = [new(0.02f, -0.01f, -0.1f), new(0.09f, 0.03f, -0.1f), new(0.1f, 0.11f, -0.03f), new(0.03f, 0.14f, 0.02f)],
    };

    public override FacePlan Face { get; } = new()
    {
        Eye = new() { Radii = new(0.078f, 0.093f, 0.08f), Yaw = 12, Iris = 0.74f, Lashes = 1 }, Iris = Color.Of("#FFC04D"), IrisDeep = Color.Of("#C65A1E"),
        Mouth = new(0, 0.012f, 0.2f), MouthScale = 0.056f, Brow = Color.Of("#5C3AA8"), Line = Color.Of("#432463"), Cheek = new(-0.165f, 0.055f), Blush = Color.Of("#FF7FA8"),
    };

    protected override void Form(Clay clay)
    {
        var skin = clay.Flesh(Lavender, 0.06f);
        skin.Ball(Bone.Hips, new(0, 0, 0), new(0.115f, 0.1f, 0.11f));
        skin.Ball(Bone.Spine, new(0, 0, 0.005f), new(0.1f, 0.11f, 0.1f));
        skin.Ball(Bone.Chest, new(0, 0, 0), new(0.085f, 0.095f, 0.08f));

        skin.Ball(Bone.Head, new(0, 0.145f, 0), new(0.21f, 0.18f, 0.18f));
        // The fur of the cheeks ends in a soft point.
        skin.Twice.Limb(Bone.Head, new(-0.12f, 0.07f, 0.02f), new(-0.235f, 0.03f, -0.01f), 0.09f, 0.018f);
        clay.Flesh(Lavender, 0.05f).Ball(Bone.Head, new(0, 0.035f, 0.14f), new(0.085f, 0.064f, 0.09f));
        Eyes(clay, Lavender);

        var ear = clay.Flesh(Lavender, 0.04f).Twice;
        ear.Limb(Bone.EarLeft, new(0.02f, -0.04f, 0), Frame.EarTip, 0.095f, 0.052f, 0.4f);
        // Takes over the radius 0.052 and the 0.4 of the limb that ends at this joint, so that the
        // ear keeps its outline while its tip bends.
        clay.Flesh(Lavender, 0.012f).Twice.Limb(Bone.EarTipLeft, Vector3.Zero, new(-0.024f, 0.085f, -0.004f), 0.052f, 0.019f, 0.4f);
        clay.Fine().Twice.Limb(Bone.EarLeft, Frame.EarTip * 0.25f, Frame.EarTip * 1.6f, 0.11f, 0.08f);

        var limb = clay.Flesh(Lavender, 0.04f).Twice;
        limb.Chain((Bone.UpperArmLeft, 0.035f), (Bone.LowerArmLeft, 0.031f), (Bone.HandLeft, 0.03f));
        limb.Chain((Bone.ThighLeft, 0.058f), (Bone.ShinLeft, 0.046f), (Bone.FootLeft, 0.042f));
        limb.Ball(Bone.FootLeft, new(0, -0.008f, 0.028f), new(0.051f, 0.043f, 0.075f));
        Paws.Add(clay, Lavender, Frame.Hand);

        clay.Flesh(Lavender, 0.05f).Chain((Bone.Tail1, 0.035f), (Bone.Tail2, 0.08f), (Bone.Tail3, 0.105f), (Bone.Tail4, 0.078f));
        // Goes on from the chain's last radius, 0.078, and narrows to 0.014, which gives the brush
        // its point.
        clay.Flesh(Lavender, 0.02f).Bow(Bone.Tail4, Vector3.Zero, new(-0.005f, 0.07f, 0.015f), new(-0.055f, 0.125f, 0.02f), 0.078f, 0.014f);

        var white = clay.Patch(White);
        white.Ball(Bone.Spine, new(0, 0.015f, 0.1f), new(0.07f, 0.11f, 0.08f));
        // The left patch reaches to about x 0.02, past the middle, so the two whites meet and
        // leave no lavender stripe between them.
        white.Twice.Ball(Bone.Head, new(-0.13f, 0.015f, 0.1f), new(0.155f, 0.085f, 0.15f), new(0, 0, 14));
        white.Ball(Bone.Head, new(0, 0.02f, 0.2f), new(0.075f, 0.062f, 0.12f));
        clay.Patch(White, "Tail").Ball(Bone.Tail4, new(-0.02f, 0.1f, 0.01f), new(0.11f, 0.1f, 0.12f));
        clay.Patch(Pink).Twice.Limb(Bone.EarLeft, new(-0.004f, 0.092f, 0.06f), Frame.EarTip * 1.3f + new Vector3(0, 0, 0.045f), 0.06f, 0.036f);
        var deep = clay.Patch(Deep).Twice;
        // These numbers do not follow Frame.Hand. With a hand of 0.1 the ball runs from 0.025
        // before the wrist to 0.145 beyond it, and the fingers end at about 0.12; a longer hand
        // needs a larger ball.
        deep.Ball(Bone.HandLeft, Paws.Along * 0.06f, new(0.085f));
        deep.Ball(Bone.FootLeft, new(0, -0.03f, 0.03f), new(0.1f, 0.065f, 0.12f));
        deep.Ball(Bone.EarTipLeft, new(-0.03f, 0.095f, -0.02f), new(0.07f, 0.055f, 0.06f));
    }

    /// <summary>
    /// Relies on being called at the end of Create: the bones must be in the scene for Find, and
    /// the Bulk must be there for Get. The two cheek balls reach x 0.2 + 0.05 = 0.25, about as far
    /// as the points of the fur, while the head's own ball ends at 0.21.
    /// </summary>
    protected override void Dress(SceneObject friend)
    {
        Put(friend, Bone.Head, "Nose", Forms.Ball(0.027f), new(0, 0.072f, 0.222f), new() { Color = Plum, Gloss = 0.9f, Ink = 0 }).LocalScale = new(1.2f, 0.9f, 0.9f);
        // She sleeps on her cheek, not with the cheek in the floor.
        foreach (var side in new[] { -1, 1 }) friend.Get<Bulk>()!.Ball(friend.Find(Bone.Head)!, new(0.2f * side, 0.042f, 0), new(0.05f));
    }
}
