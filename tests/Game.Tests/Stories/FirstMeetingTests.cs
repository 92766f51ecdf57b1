using Game.Input.Dragging;
using Places.Stories.FirstMeeting;

namespace Game.Tests.Stories;

public sealed class FirstMeetingTests : GameTest
{
    [Fact]
    public void Zimble_stays_where_he_peeks_in_when_he_is_touched_and_soon_goes_on()
    {
        OpenScene("FirstMeeting");
        var zimble = Scenes.Find("Zimble")!.Get<CharacterAnimationController>()!;
        bool Begins() => zimble.HasJustSaid(Voices.FirstMeeting_psst);
        Until(Begins);
        var place = zimble.Object.Position;
        Hands.Script.Tap(zimble.Object);
        Until(() => !Begins(), 1);
        Until(Begins, 3);
        Assert.Equal(place, zimble.Object.Position);
    }

    [Theory, InlineData(20, 30, 0.3f), InlineData(-900, 500, 0.2f), InlineData(300, -400, 0.1f)]
    public void However_clumsy_the_throw_is_the_ball_ends_between_his_feelers(float right, float up, float seconds)
    {
        OpenScene("FirstMeeting");
        var ball = Scenes.Find("Best ball", sleeping: true)!;
        Until(() => ball.Get<DraggableBallController>()!.IsActive, 180);
        Steps(60);

        var from = Camera.Main!.ToScreen(ball.Position);
        Hands.Script.Drag(Spot.Of(from.X, from.Y), Spot.Of(from.X + right, from.Y + up), seconds);
        Steps(60 * 3);
        Assert.True(Vector3.Distance(ball.Position, ball.Get<BestBall>()!.Head.Position) < 0.1f, $"{ball.Position}");
    }
}
