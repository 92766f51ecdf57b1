using Game.Edu.Kit;

namespace Game.Tests.Edu.Kit;

public sealed class ReactionTests : GameTest
{
    static readonly Vector3 Home = new(3, 2, 1);

    [Theory]
    [InlineData(typeof(EduSingleAnimation_bump), 1)]
    [InlineData(typeof(EduSingleAnimation_shake), 1)]
    [InlineData(typeof(EduSingleAnimation_shakeAndOutline), 1)]
    [InlineData(typeof(EduSingleAnimation_scaleToOne), 1)]
    [InlineData(typeof(EduSingleAnimation_scaleToZero), 0)]
    [InlineData(typeof(EduSingleAnimation_animals_scaleToZero), 0)]
    [InlineData(typeof(EduSingleAnimation_outlineAndScaleToZero), 0)]
    [InlineData(typeof(EduHideAnimation_rotate), 1)]
    public void A_toy_stands_straight_in_its_place_however_often_it_reacts(Type kind, float size)
    {
        var toy = new SceneObject("Toy") { Position = Home };
        var reaction = (EduSingleAnimation)toy.Add(kind);
        for (var i = 0; i < 3; i++)
        {
            reaction.StartAnim();
            Steps(10);
        }
        Steps(180);
        Assert.Equal((Home, Quaternion.Identity, size), (toy.Position, toy.Turn, toy.LocalScale.X));
    }

    [Fact]
    public void A_toy_flies_home_before_the_others_and_slips_between_them_at_the_end()
    {
        var toy = new SceneObject("Toy") { Position = new(-5, 0, -4) };
        toy.Add<EduSingleAnimation_returnToStartPos>(r => (r.startPosition, r.moveByZAtTheEnd) = (Home, true)).StartAnim();
        Steps(29);
        Assert.Equal(-4, toy.Position.Z);
        Steps(12);
        Assert.Equal(Home, toy.Position);
    }

    [Fact]
    public void A_place_glows_until_something_has_come()
    {
        var picture = new SceneObject("Place").Add<Sprite>();
        var place = picture.Object.Add<EduCollisionIndication_flashing>();
        place.Init(picture, 0.25f, 0.15f, 0.5f, Color.Of("#FF0000"));
        place.StartIndication();
        var (least, most) = (1f, 0f);
        for (var i = 0; i < 130; i++)
        {
            Steps(1);
            (least, most) = (MathF.Min(least, picture.Tint.A), MathF.Max(most, picture.Tint.A));
        }
        Assert.Equal((0.15f, 0.5f, 0), (MathF.Round(least, 2), MathF.Round(most, 2), picture.Tint.G));
        // A flash in between changes nothing about that.
        place.BumpIndicate();
        Steps(40);
        Assert.InRange(picture.Tint.A, 0.15f, 0.5f);
        place.BumpIndicate();
        place.StopIndication();
        Steps(60);
        Assert.Equal(Color.White with { A = 0.25f }, picture.Tint);
    }
}
