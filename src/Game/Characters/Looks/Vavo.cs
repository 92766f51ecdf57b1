/*
 * Models a heavy trunk and a broad muzzle, with a curved tail and a row of plates that runs from
 * the crown down to it. Frame and Face hold the measures, made once for each instance, and Form
 * turns them into clay, from the large masses to the patches of colour. Eye sockets and nostrils
 * are cut only when crown and muzzle are there. Each part is measured from its own bone, so it
 * goes along when a joint in Frame is moved.
 */
namespace Game.Characters.Looks;

/// <summary>Big and sea-green, with yellow plates down his back and a long tail that he likes to chase.</summary>
public sealed class Vavo : FriendLook
{
    static readonly Color Sea = Color.Of("#35BFA0"), Deep = Color.Of("#1E9C8E"), Belly = Color.Of("#D8EFB0"), Yellow = Color.Of("#FFCB3D");

    /// <summary>
    /// The steps of the tail add up from the hips at (0, 0.34, 0): Tail1 stands at (0.03, 0.28,
    /// -0.2) and Tail4 at (0.53, 0.34, -0.34), so the tail sweeps round to his right.
    /// </summary>
    public override Frame Frame { get; } = new()
    {
        Hips = 0.34f, Spine = 0.46f, Chest = 0.60f, Neck = 0.74f, Head = 0.82f,
        Eye = new(-0.098f, 0.2f, 0.112f), Ear = new(-0.125f, 0.345f, -0.03f), EarTip = new(-0.03f, 0.045f, -0.005f),
        Shoulder = new(0.185f, 0.66f), UpperArm = 0.14f, LowerArm = 0.13f, Hand = 0.16f,
        LegApart = 0.135f, Thigh = 0.27f, Shin = 0.165f, Foot = 0.075f,
        Tail = [new(0.03f, -0.06f, -0.2f), new(0.16f, -0.06f, -0.14f), new(0.2f, 0.02f, -0.04f), new(0.14f, 0.1f, 0.04f)],
    };

    /// <summary>
    /// Cheek.X must be negative, on the left side, because the base class takes -Cheek.X as a
    /// width. For the mouth's part it gets max(0.19 + 0.055, 0.1 * 1.5) = 0.245.
    /// </summary>
    public override FacePlan Face { get; } = new()
    {
        Eye = new() { Radii = new(0.088f, 0.1f, 0.09f), Yaw = 8, Iris = 0.68f }, Iris = Color.Of("#9A6BE8"), IrisDeep = Color.Of("#4B2A94"),
        Mouth = new(0, 0.015f, 0.28f), MouthScale = 0.1f, Brow = Color.Of("#11665F"), Line = Color.Of("#0E4B4A"), Cheek = new(-0.19f, 0.055f), CheekRadius = 0.055f, Blush = Color.Of("#7FE8B8"),
    };

    protected override void Form(Clay clay)
    {
        var skin = clay.Flesh(Sea, 0.1f);
        skin.Ball(Bone.Hips, new(0, 0, 0), new(0.25f, 0.2f, 0.225f));
        skin.Ball(Bone.Spine, new(0, 0, 0.02f), new(0.24f, 0.22f, 0.225f));
        skin.Ball(Bone.Chest, new(0, 0, 0), new(0.19f, 0.18f, 0.17f));

        // A small crown over a broad, soft muzzle.
        skin.Ball(Bone.Head, new(0, 0.185f, -0.01f), new(0.215f, 0.212f, 0.195f));
        // The muzzle's front lies at z 0.1 + 0.175 = 0.275, just behind the mouth's 0.28; if one
        // moves, the other has to follow.
        clay.Flesh(Sea, 0.07f).Ball(Bone.Head, new(0, 0.025f, 0.1f), new(0.205f, 0.1f, 0.175f));
        Eyes(clay, Sea);
        clay.Cut(0.015f).Twice.Ball(Bone.Head, new(-0.042f, 0.095f, 0.262f), new(0.014f, 0.01f, 0.014f));

        var limb = clay.Flesh(Sea, 0.06f).Twice;
        limb.Chain((Bone.UpperArmLeft, 0.068f), (Bone.LowerArmLeft, 0.056f), (Bone.HandLeft, 0.05f));
        limb.Chain((Bone.ThighLeft, 0.11f), (Bone.ShinLeft, 0.088f), (Bone.FootLeft, 0.075f));
        limb.Ball(Bone.FootLeft, new(0, -0.012f, 0.045f), new(0.092f, 0.062f, 0.125f));
        Paws.Add(clay, Sea, Frame.Hand);
        clay.Fine().Twice.Ball(Bone.EarLeft, new(-0.01f, 0.05f, 0), new(0.06f, 0.07f, 0.05f));
        clay.Flesh(Yellow, 0.02f).Twice.Crisp.Bow(Bone.EarLeft, new(0.01f, -0.015f, 0), new(-0.025f, 0.03f, 0), new(-0.025f, 0.085f, 0), 0.036f, 0.017f);

        clay.Flesh(Sea, 0.1f).Chain((Bone.Tail1, 0.13f), (Bone.Tail2, 0.1f), (Bone.Tail3, 0.07f), (Bone.Tail4, 0.045f));
        // Begins with 0.045, the radius with which the chain ends on Tail4, so that the tip goes
        // on without a step.
        clay.Flesh(Sea, 0.01f).Limb(Bone.Tail4, Vector3.Zero, new(0.05f, 0.08f, 0.03f), 0.045f, 0.028f);

        var plate = clay.Flesh(Yellow, 0.015f).Crisp;
        // The lean tips a plate about X: at -15 on the crown it is nearly upright, at -85 on the
        // spine nearly level. Its centre lies close to the skin, so that its foot is sunk in: the
        // spine's ball ends at z 0.02 - 0.225 = -0.205, and the plate there sits at -0.235.
        foreach (var (bone, at, lean, size) in new[]
        {
            (Bone.Head, new Vector3(0, 0.39f, -0.05f), -15f, 0.8f), (Bone.Head, new(0, 0.31f, -0.165f), -55f, 0.95f),
            (Bone.Neck, new(0, 0.05f, -0.165f), -75f, 1f), (Bone.Chest, new(0, 0.03f, -0.185f), -80f, 1.2f), (Bone.Spine, new(0, 0.03f, -0.235f), -85f, 1.25f),
            (Bone.Hips, new(0.005f, 0.03f, -0.245f), -75f, 1.1f), (Bone.Tail1, new(0.07f, 0.12f, -0.08f), -25f, 0.95f), (Bone.Tail2, new(0.07f, 0.1f, -0.03f), -8f, 0.8f), (Bone.Tail3, new(0.05f, 0.08f, 0.02f), 0, 0.62f),
        })
            plate.Ball(bone, at, new Vector3(0.026f, 0.078f, 0.062f) * size, new(lean, 0, 0));

        clay.Patch(Belly).Ball(Bone.Spine, new(0, 0.005f, 0.2f), new(0.175f, 0.225f, 0.18f));
        var deep = clay.Patch(Deep);
        deep.Twice.Ball(Bone.FootLeft, new(0, -0.045f, 0.06f), new(0.15f, 0.07f, 0.16f));
        foreach (var (at, size) in new[] { (new Vector3(-0.19f, 0.06f, -0.08f), 0.04f), (new(-0.23f, -0.04f, -0.03f), 0.03f), (new(-0.15f, 0.14f, -0.1f), 0.025f) })
            deep.Twice.Ball(Bone.Spine, at, new(size));
    }
}
