namespace Game.Characters.Looks;

/// <summary>Hands as children draw them: a soft palm, three round fingers that curl together, and a thumb.</summary>
static class Paws
{
    public static void Add(Clay clay, Color color, Frame frame, float thick = 1)
    {
        var size = frame.Hand;
        var down = Vector3.Normalize(new(-1, -1, 0));
        clay.Flesh(color, 0.02f).Twice.Ball(Bone.HandLeft, down * size * 0.32f, new Vector3(0.46f, 0.36f, 0.44f) * size * thick, new(0, 0, 45));
        var finger = clay.Flesh(color, 0.008f).Twice;
        for (var i = -1; i <= 1; i++)
        {
            var root = new Vector3(0, 0, i * size * 0.27f);
            finger.Limb(Bone.FingersLeft, root, root * 1.25f + down * size * (i == 0 ? 0.42f : 0.34f), size * 0.17f * thick, size * 0.155f * thick);
        }
        clay.Flesh(color, 0.012f).Twice.Limb(Bone.ThumbLeft, Vector3.Zero, new Vector3(0.05f, -0.1f, 0.42f) * size + down * size * 0.12f, size * 0.17f * thick, size * 0.15f * thick);
    }
}
