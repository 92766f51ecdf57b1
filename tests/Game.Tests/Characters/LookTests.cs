using Game.Characters.Looks;

namespace Game.Tests.Characters;

public sealed class LookTests : GameTest
{
    public static TheoryData<FriendLook> Cast => [new Zimble(), new Zuri(), new Vavo(), new Red()];

    [Theory, MemberData(nameof(Cast))]
    public void Friends_stand_on_the_ground_on_all_their_bones(FriendLook look)
    {
        var friend = look.Create();
        var body = friend.Get<SkinnedModel>()!;
        Assert.Equal(Bone.All.Select(b => b.Name), body.Bones.Select(b => b.Name));
        var box = body.Bounds;
        Assert.InRange(body.Mesh!.Bounds.Min.Y, -0.012f, 0.012f);
        Assert.InRange(box.Max.Y, 0.5f, 1.6f);
        // Skin, mouth and eyes; few enough for machines without a graphics card.
        Assert.Equal(3, body.Mesh.Parts.Length);
        Assert.InRange(body.Mesh.Parts.Sum(p => p.Length) / 3, 2000, 16000);
    }

    [Fact]
    public void Feelings_melt_into_each_other_and_let_go()
    {
        var face = new Zimble().Create().Get<Face>()!;
        face.Feel(Emotion.Surprise, seconds: 0.3f);
        Steps(1);
        Assert.InRange(face.Now.MouthOpen, 0.01f, 0.5f);
        Steps(60);
        Assert.Equal(0.85f, face.Now.MouthOpen, 2);
        face.Feel(Emotion.None);
        Steps(90);
        Assert.Equal(0, face.Now.MouthOpen, 2);
        face.Say(MouthShape.A);
        Steps(30);
        Assert.True(face.Now.MouthOpen > 0.7f);
    }

    [Fact]
    public void Eyes_follow_and_a_copy_has_a_face_of_its_own()
    {
        var friend = new Zuri().Create();
        var twin = friend.Clone();
        friend.Get<Face>()!.Target = () => friend.ToWorld(new(-2, 0.6f, 2));
        Steps(60);
        Assert.True(friend.Find(Bone.EyeLeft)!.Forward.X < -0.4f);
        Assert.Equal(0, twin.Find(Bone.EyeLeft)!.Forward.X, 2);
        Assert.Same(twin.Find(Bone.Head), twin.Get<SkinnedModel>()!.Bones[5]);
        Assert.NotSame(friend.Get<SkinnedModel>()!.Materials[2], twin.Get<SkinnedModel>()!.Materials[2]);
    }
}
