namespace Game.Characters.Looks;

/// <summary>Hands as children draw them: a soft palm, three round fingers that curl together, and a thumb that points forward and to the body.</summary>
static class Paws
{
    public static readonly Vector3 Along = Vector3.Normalize(new(-1, -1, 0));
    /// <summary>From the little finger to the thumb.</summary>
    public static readonly Vector3 ToThumb = Vector3.Normalize(new(0.55f, -0.55f, 0.62f));
    public static readonly Vector3 Palm = Vector3.Cross(Along, ToThumb);

    public static void Add(Clay clay, Color color, float size)
    {
        clay.Flesh(color, 0.03f).Twice.Limb(Bone.HandLeft, Along * size * 0.18f, Along * size * 0.42f, size * 0.34f, size * 0.36f);
        var finger = clay.Flesh(color, 0.012f).Twice;
        for (var i = -1; i <= 1; i++)
        {
            var root = ToThumb * (i * size * 0.27f) - Along * size * 0.1f;
            var tip = ToThumb * (i * size * 0.36f) + Along * size * (i == 0 ? 0.48f : 0.38f);
            finger.Limb(Bone.FingersLeft, root, tip, size * 0.17f, size * 0.165f);
        }
        clay.Fine().Twice.Ball(Bone.HandLeft, Along * size * 0.55f, new(size * 0.85f));
        finger.Limb(Bone.ThumbLeft, Vector3.Zero, (ToThumb * 0.34f + Along * 0.2f) * size, size * 0.17f, size * 0.15f);
    }
}
