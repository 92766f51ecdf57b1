using Game.Core.Start;
using Game.Flow.Server;

namespace Game.Tests.Flow.Server;

/// <summary>The server chooses what is played.</summary>
public class FullGameTests : ConnectedTest
{
    static void Leave(string to)
    {
        Director.ExitCurrentBlock(null);
        UntilAt(to);
    }

    [Fact]
    public void A_new_child_is_registered_plays_what_the_server_chooses_and_is_known_the_next_time()
    {
        Assert.Empty(Lines(() =>
        {
            Start(full: true);
            UntilAt("DoorHill");
            Leave("BalloonMeadow");
            Leave("DoorHill");
        }));
        Assert.Equal(["init", "session", "transition", "transition", "transition"], Asked);
        Assert.True(AppServiceSession.IsNewUserInThisSession);
        var user = Assert.Single(Server.Users.All);
        Assert.Equal((user.Id, user.Uid, user.Token), (UserManager.user!.id, UserSettings.Instance.Uid.Value, UserSettings.Instance.AuthToken.Value));
        var last = Server.Heard.Last(q => q.Path.EndsWith("transition")).Body;
        Assert.Equal("BalloonMeadow", last["fromModuleName"]!.GetValue<string>());
        Assert.Contains("\"common\":{\"time\":", last["data"]!.GetValue<string>());

        var before = Asked.Length;
        Start(full: true);
        UntilAt("DoorHill");
        Assert.Equal(["session", "transition"], Asked[before..]);
        Assert.False(AppServiceSession.IsNewUserInThisSession);
        Assert.Single(Server.Users.All);
    }

    [Fact]
    public void However_many_hear_that_the_session_is_over_one_new_is_opened()
    {
        Start(full: true);
        UntilAt("DoorHill");
        var before = Asked.Length;
        Server.Users.LoseSessions();
        for (var i = 0; i < 3; i++) Statistics.SendEvent(StatEvent.SelectCar);
        Until(() => Asked.Skip(before).Contains("transition"));
        UntilAt("DoorHill");
        // The renewal itself, and the start that follows it.
        Assert.Equal(["session", "session", "transition"], Asked[before..]);
        Assert.Equal([null, Server.Users.All.Single().Token], Server.Heard.Where(q => q.Path.EndsWith("session")).TakeLast(2).Select(q => q.Token));
    }

    [Fact]
    public void Without_the_server_the_world_waits_and_goes_on_when_it_is_back()
    {
        Start(full: true);
        UntilAt("DoorHill");
        Server.GoAway();
        Until(() => Window!.Message.Length > 0, "Nobody notices");
        Assert.Equal((0, true), (Clock.Scale, Covered));
        Steps(600);
        Assert.Equal(0, Clock.Scale);

        Server.ComeBack();
        Until(() => Clock.Scale == 1);
        UntilAt("DoorHill");
        Assert.Equal("", Window!.Message);
        Director.ExitCurrentBlock(null);
        UntilAt("BalloonMeadow");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Without_a_network_the_start_waits_for_it(bool knownUser)
    {
        if (knownUser)
        {
            Start(full: true);
            UntilAt("DoorHill");
        }
        CommonSettings.Instance.ForceOffline.Value = true;
        var before = Asked.Length;
        Start(full: true);
        Until(() => Window?.Message.Length > 0, "Nobody is told");
        Steps(900);
        Assert.Equal((true, before), (Covered, Asked.Length));

        CommonSettings.Instance.ForceOffline.Value = false;
        UntilAt("DoorHill");
        Assert.Equal((1, "", 1), (Clock.Scale, Window!.Message, Server.Users.All.Count));
    }
}
