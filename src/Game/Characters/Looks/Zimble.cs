namespace Game.Characters.Looks;

/// <summary>Apricot, with a cream belly, two feelers with yellow bulbs and a short tail.</summary>
public sealed class Zimble : FriendLook
{
    static readonly Color Apricot = Color.Of("#FF9A3E"), Deep = Color.Of("#F2762E"), Cream = Color.Of("#FFE9C4"), Bulb = Color.Of("#FFD23F");

    public override Frame Frame { get; } = new()
    {
        Hips = 0.23f, Spine = 0.30f, Chest = 0.38f, Neck = 0.47f, Head = 0.52f,
        Eye = new(-0.095f, 0.135f, 0.155f), Ear = new(-0.075f, 0.335f, 0), EarTip = new(-0.06f, 0.12f, 0),
        Shoulder = new(0.105f, 0.425f), UpperArm = 0.10f, LowerArm = 0.095f, Hand = 0.085f,
        LegApart = 0.085f, Thigh = 0.2f, Shin = 0.12f, Foot = 0.05f,
        Tail = [new(0, -0.01f, -0.13f), new(0, 0.02f, -0.05f), new(0, 0.03f, -0.04f), new(0, 0.03f, -0.02f)],
    };

    public override FacePlan Face { get; } = new()
    {
        Eye = new() { Radii = new(0.088f, 0.1f, 0.085f), Yaw = 12 }, Iris = Color.Of("#3FA7E0"), IrisDeep = Color.Of("#1F4FA0"),
        Mouth = new(0, 0.005f, 0.2f), MouthScale = 0.075f, Brow = Color.Of("#8A3B16"), Line = Color.Of("#6B2A12"), Cheek = new(-0.17f, 0.04f),
    };

    protected override void Form(Clay clay)
    {
        var skin = clay.Flesh(Apricot, 0.07f);
        skin.Ball(Bone.Hips, new(0, 0.01f, 0), new(0.155f, 0.13f, 0.14f));
        skin.Ball(Bone.Spine, new(0, 0, 0.005f), new(0.145f, 0.14f, 0.13f));
        skin.Ball(Bone.Chest, new(0, 0.01f, 0), new(0.115f, 0.11f, 0.1f));

        // A head like a peach: broad cheeks, a round crown.
        skin.Ball(Bone.Head, new(0, 0.15f, 0), new(0.235f, 0.2f, 0.2f));
        skin.Twice.Ball(Bone.Head, new(-0.12f, 0.06f, 0.04f), new(0.12f, 0.1f, 0.12f));
        clay.Flesh(Apricot, 0.03f).Twice.Ball(Bone.Head, Frame.Eye, Face.Eye.Radii);

        var limb = clay.Flesh(Apricot, 0.04f).Twice;
        limb.Limb(Bone.UpperArmLeft, Bone.LowerArmLeft, 0.042f, 0.037f);
        limb.Limb(Bone.LowerArmLeft, Bone.HandLeft, 0.037f, 0.036f);
        limb.Limb(Bone.ThighLeft, Bone.ShinLeft, 0.07f, 0.058f);
        limb.Limb(Bone.ShinLeft, Bone.FootLeft, 0.058f, 0.05f);
        limb.Ball(Bone.FootLeft, new(0, -0.005f, 0.03f), new(0.06f, 0.045f, 0.085f));

        Paws.Add(clay, Apricot, Frame);

        var feeler = clay.Flesh(Deep, 0.03f).Twice;
        feeler.Limb(Bone.EarLeft, new(0, -0.03f, 0), Frame.EarTip * 0.6f, 0.022f, 0.016f);
        feeler.Limb(Bone.EarTipLeft, -Frame.EarTip * 0.4f, new(-0.02f, 0.03f, 0), 0.016f, 0.015f);
        clay.Flesh(Bulb, 0.012f).Twice.Ball(Bone.EarTipLeft, new(-0.03f, 0.06f, 0), new(0.042f));

        var tail = clay.Flesh(Deep, 0.04f);
        tail.Limb(Bone.Tail1, Bone.Tail2, 0.05f, 0.045f);
        tail.Limb(Bone.Tail2, Bone.Tail3, 0.045f, 0.04f);
        tail.Limb(Bone.Tail3, Bone.Tail4, 0.04f, 0.035f);

        clay.Patch(Cream).Ball(Bone.Spine, new(0, 0, 0.12f), new(0.105f, 0.125f, 0.1f));
        clay.Patch(Deep).Twice.Ball(Bone.FootLeft, new(0, -0.02f, 0.05f), new(0.1f, 0.06f, 0.1f));
    }
}
