namespace Game.Tests.Stories;

public sealed class PaintBallsTests : GameTest
{
    [Fact]
    public void The_hand_at_the_balls_comes_again_for_a_child_who_has_played_with_Zuri_meanwhile()
    {
        OpenScene("PaintBalls");
        Until(() => Hint.Way.Count > 0, 20);
        Hands.Script.Tap(Scenes.Find("Zuri")!);
        Until(() => Hint.Way.Count == 0, 2);
        Until(() => Hint.Way.Count > 0, 20);
    }
}
