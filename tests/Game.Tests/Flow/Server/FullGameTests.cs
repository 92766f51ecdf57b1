using Game.Application.Start;
using Game.Characters.Dirt;
using Game.Flow.Server;
using Game.Flow.Server.Commands;
using Game.Parents;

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
            UntilAt(TinyRoad.First);
            Leave(TinyRoad.Next);
            Leave(TinyRoad.Places[2]);
        }));
        Assert.Equal(["init", "session", "transition", "transition", "transition"], Asked);
        Assert.True(AppServiceSession.IsNewUserInThisSession);
        var user = Assert.Single(Server.Users.All);
        Assert.Equal((user.Id, user.Uid, user.Token), (UserManager.user!.id, UserSettings.Instance.Uid.Value, UserSettings.Instance.AuthToken.Value));
        var last = Server.Heard.Last(q => q.Path.EndsWith("transition")).Body;
        Assert.Equal(TinyRoad.Next, last["fromModuleName"]!.GetValue<string>());
        Assert.Contains("\"common\":{\"time\":", last["data"]!.GetValue<string>());

        var before = Asked.Length;
        Start(full: true);
        UntilAt(TinyRoad.First);
        Assert.Equal(["session", "transition"], Asked[before..]);
        Assert.False(AppServiceSession.IsNewUserInThisSession);
        Assert.Single(Server.Users.All);
    }

    [Fact]
    public void The_server_only_names_an_exercise_and_tells_after_it_what_follows()
    {
        TinyRoad.Replace("EduGame");
        Start(full: true);
        UntilAt(TinyRoad.First);
        Director.DoTransition(new() { moduleType = ModuleType.EduGame, moduleName = "sameDifferent.check" }, null, false);
        UntilAt("EduGame");
        var block = Director.CurrentBlock!;
        Assert.Equal((2, ModuleType.Video), (block.eduGameModel!.rounds!.Count, block.onComplete!.transition!.moduleType));
        _ = new ServerCommandUpdateGameEndWindows(new() { id = block.id, moduleType = block.moduleType, moduleName = block.moduleName }, null, null, null);
        // The child doesn't wait for the answer: where he is now, nothing changes.
        var next = Director.CurrentBlock = new() { onComplete = new() };
        Until(() => block.onComplete.transition!.moduleName == "sameDifferent.educational.1");
        Assert.Null(next.onComplete!.transition);
        Assert.Equal([ResultWindowType.GameFinish, null], block.endActions!.Select(action => action.window?.name));
        Assert.Equal("sameDifferent.educational.1", block.endActions![^1].transition!.moduleName);
    }

    [Fact]
    public void An_exercise_that_is_left_by_the_back_button_is_reported_once()
    {
        Start(full: true);
        UntilAt(TinyRoad.First);
        Director.DoTransition(new() { moduleType = ModuleType.EduGame, moduleName = "sameDifferent.check" }, null, false);
        UntilAt("EduGame");
        for (var press = 0; press < 2; press++) ServiceLocator.Resolve<BackButtonService>()!.BackBtnClicked();
        Until(() => Asked.Contains("block/result"));
        Steps(60);
        Assert.Single(Asked, "block/result");
    }

    [Fact]
    public void However_many_hear_that_the_session_is_over_one_new_is_opened()
    {
        Start(full: true);
        UntilAt(TinyRoad.First);
        var before = Asked.Length;
        Server.Users.LoseSessions();
        for (var i = 0; i < 3; i++) Statistics.SendEvent(StatEvent.SelectCar);
        Until(() => Asked.Skip(before).Contains("transition"));
        UntilAt(TinyRoad.First);
        // The renewal itself, and the start that follows it.
        Assert.Equal(["session", "session", "transition"], Asked[before..]);
        Assert.Equal([null, Server.Users.All.Single().Token], Server.Heard.Where(q => q.Path.EndsWith("session")).TakeLast(2).Select(q => q.Token));

        // Somebody who asked with the old token hears of it only now.
        var token = UserSettings.Instance.AuthToken;
        var valid = token.Value;
        token.Value = "old";
        Statistics.SendEvent(StatEvent.SelectCar);
        token.Value = valid;
        var answers = TimesLogged("400107");
        Until(() => TimesLogged("400107") > answers);
        Steps(60);
        Assert.Equal((3, valid), (Asked.Length - before, token.Value));
    }

    [Fact]
    public void After_a_new_session_our_friend_can_be_washed_again()
    {
        Start(full: true);
        UntilAt(TinyRoad.First);
        var (dirt, before) = (ServiceLocator.Resolve<DirtService>()!, Asked.Length);
        Server.Users.LoseSessions();
        dirt.Clean(null);
        Until(() => Asked.Skip(before).Contains("transition"));
        UntilAt(TinyRoad.First);
        dirt.SetDirtStage(3, sendToServer: false);
        dirt.Clean(null);
        Assert.Equal(0, UserSettings.Instance.DirtStage.Value);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Without_the_server_the_world_waits_and_goes_on_when_it_is_back(bool sessionEndsMeanwhile)
    {
        Start(full: true);
        UntilAt(TinyRoad.First);
        Server.GoAway();
        Until(() => Window!.Message.Length > 0, otherwise: "Nobody notices");
        Assert.Equal((0, true), (Clock.Scale, Covered));
        Steps(600);
        Assert.Equal(0, Clock.Scale);

        if (sessionEndsMeanwhile) Server.Users.LoseSessions();
        Server.ComeBack();
        Until(() => Clock.Scale == 1);
        UntilAt(TinyRoad.First);
        Assert.Equal("", Window!.Message);
        Director.ExitCurrentBlock(null);
        UntilAt(TinyRoad.Next);
    }

    [Fact]
    public void What_parents_change_during_an_outage_holds_after_it()
    {
        Start(full: true);
        UntilAt(TinyRoad.First);
        Server.GoAway();
        UserChanges.Make(new Dictionary<string, object?> { ["name"] = "Masha", ["sessionTimeLimit"] = 900, ["unavailableTimeLimit"] = 3600 });
        Until(() => Window!.Message.Length > 0, otherwise: "Nobody notices");
        Server.ComeBack();
        Until(() => Clock.Scale == 1);
        UntilAt(TinyRoad.First);
        Steps(900);
        var record = Server.Users.All.Single().Record;
        Assert.Equal(("Masha", 900), (record["name"]!.GetValue<string>(), record["sessionTimeLimit"]!.GetValue<int>()));
        Assert.Equal(("Masha", 900, 3600), (UserSettings.Instance.Name.Value, UserSettings.Instance.SessionTimeLimit.Value, UserSettings.Instance.UnavailableTimeLimit.Value));
    }

    [Theory]
    [InlineData("new")]
    [InlineData("known")]
    [InlineData("known, but the session is over")]
    public void Without_a_network_the_start_waits_for_it(string user)
    {
        if (user != "new")
        {
            Start(full: true);
            UntilAt(TinyRoad.First);
        }
        if (user.Contains("over")) Server.Users.LoseSessions();
        CommonSettings.Instance.ForceOffline.Value = true;
        var before = Asked.Length;
        Start(full: true);
        Until(() => Window?.Message.Length > 0, otherwise: "Nobody is told");
        Steps(900);
        Assert.Equal((true, before), (Covered, Asked.Length));

        CommonSettings.Instance.ForceOffline.Value = false;
        UntilAt(TinyRoad.First);
        Assert.Equal((1, "", 1), (Clock.Scale, Window!.Message, Server.Users.All.Count));
    }

    /// <summary>An old question fails while the new session is already being opened.</summary>
    [Fact]
    public void An_outage_that_begins_during_a_new_start_ends_with_it()
    {
        Start(full: true);
        UntilAt(TinyRoad.First);
        ServiceLocator.Resolve<AppService>()!.StartApp(false);
        Director.GoOfflineMode();
        Assert.Equal(0, Clock.Scale);
        Until(() => Clock.Scale == 1);
        UntilAt(TinyRoad.First);
    }

    /// <summary>Their parents have set it so: no child gets round it by switching the network off.</summary>
    [Theory]
    [InlineData("during their sleep")]
    [InlineData("before their bedtime")]
    [InlineData("at the start")]
    public void Friends_who_must_sleep_do_so_after_an_outage(string begins)
    {
        Start(full: true);
        UntilAt(TinyRoad.First);
        Until(ServerKnowsTheLimits);
        if (begins == "before their bedtime") LoseServer();
        ServiceLocator.Resolve<DayLimitService>()!.UpdateUnavailableTime((int)App.WallClock().ToUnixTimeSeconds() + 3600);
        if (begins != "before their bedtime")
        {
            Until(ServerKnowsTheLimits);
            Leave("SleepAndWakeup");
        }
        var before = Scenes.Opened[^1];
        if (begins == "during their sleep") LoseServer();
        if (begins == "at the start")
        {
            CommonSettings.Instance.ForceOffline.Value = true;
            Start(full: true);
            Until(() => Window?.Message.Length > 0);
            CommonSettings.Instance.ForceOffline.Value = false;
        }
        Server.ComeBack();
        Until(() => Clock.Scale == 1);
        UntilAt("SleepAndWakeup");
        Steps(300);
        UntilAt("SleepAndWakeup");
        // Those who sleep already sleep on.
        Assert.Equal(begins == "during their sleep", Scenes.Opened[^1] == before);

        static bool ServerKnowsTheLimits() => !UserSettings.Instance.UserDirty.Value;
        void LoseServer()
        {
            Server.GoAway();
            Until(() => Window!.Message.Length > 0);
        }
    }
}
