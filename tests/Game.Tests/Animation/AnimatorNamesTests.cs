using Game.Characters.Walls;

namespace Game.Tests.Animation;

/// <summary>Corners of the rules that pick a clip or a side by an angle.</summary>
public sealed class AnimatorNamesTests
{
    [Theory]
    [InlineData(30, "RotateX"), InlineData(30.5f, "Rotate30"), InlineData(90, "RotateX"), InlineData(91, "Rotate90"), InlineData(0, "RotateX")]
    [InlineData(-1, "Rotate-X"), InlineData(-30, "RotateX"), InlineData(-45, "Rotate-30"), InlineData(-90, "RotateX"), InlineData(-100, "Rotate-90")]
    public void Each_angle_has_its_turn(float angle, string clip) => Assert.Equal(clip, AnimatorNames.GetRotateAnimationClipNameByAngle(angle));

    [Theory]
    [InlineData(0, false, "SitDownLeftRotate90"), InlineData(-1, false, "SitDownLeftRotate-90"), InlineData(45, true, "SitDownRightRotate90"), InlineData(-45, true, "SitDownRightRotate-90")]
    public void Also_on_the_bench(float angle, bool right, string clip) => Assert.Equal(clip, AnimatorNames.GetRotateSittingClipNameByAngle(angle, right));

    [Theory]
    [InlineData(270, -90, FrustumSide.Right), InlineData(-270, 90, FrustumSide.Left), InlineData(540, 180, FrustumSide.Top), InlineData(-540, -180, FrustumSide.Top), InlineData(360, 0, FrustumSide.Bottom)]
    [InlineData(45, 45, FrustumSide.Bottom), InlineData(46, 46, FrustumSide.Left), InlineData(135, 135, FrustumSide.Top), InlineData(-135, -135, FrustumSide.Top)]
    public void Angles_are_sides_of_the_screen(float angle, float tidy, FrustumSide side)
    {
        Assert.Equal(tidy, FrustumHelper.ConvertAngle(angle));
        Assert.Equal(side, FrustumHelper.GetFrustumSideFromAngle(tidy));
    }
}
