using Game.Effects;

namespace Game.Tests.Effects;

public sealed class ScreenWidthTests : GameTest
{
    [Theory]
    [InlineData(4 / 3f, 1.0025f)]
    [InlineData(16 / 9f, 1.3347f)]
    [InlineData(21 / 9f, 1.71f)]
    public void The_wider_the_screen_the_more_room_there_is(float longToShort, float room)
    {
        Screen.Shape(ScreenTurn.Landscape, longToShort);
        try { Assert.Equal(room, ScreenWidthUtility.GetXPosMultiplier(), 0.001f); }
        finally { Screen.Shape(ScreenTurn.Landscape); }
    }
}
