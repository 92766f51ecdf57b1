using Game.Audio;
using Game.Flow.Server;
using Game.Flow.Server.Commands;
using Game.Parents;
using Game.Ui;
using Game.Video;
using LocalServer;

namespace Game.Tests.Flow.Server;

/// <summary>The small game brings its blocks along: its child never notices how the server is.</summary>
public class SmallGameTests : ConnectedTest
{
    [Theory]
    [InlineData("there")]
    [InlineData("none")]
    [InlineData("dead")]
    [InlineData("dies")]
    [InlineData("forgets")]
    public void It_plays_the_same_whatever_the_server_does(string server)
    {
        if (server == "dead") Server.GoAway();
        CommonSettings.Instance.Language.Value = Language.Russian;
        Start(full: false, connected: server != "none");
        var begun = Clock.Now;
        UntilAt(TinyRoad.First);
        Assert.InRange(Clock.Now - begun, 0, 5);
        if (server is "there" or "dies" or "forgets") Until(() => Asked.Contains("session"));
        if (server == "dies") Server.GoAway();
        if (server == "forgets") Server.Users.Forget();

        foreach (var place in TinyRoad.Places.Skip(1))
        {
            Steps(120);
            Director.ExitCurrentBlock(null);
            UntilAt(place);
            Assert.Equal((1, ""), (Clock.Scale, Window!.Message));
        }
        // The server follows the family's choice, not the other way round.
        Assert.Equal("ru", LocalizationService.GetLocaleCode());
        if (server == "none") Assert.Empty(Server.Heard);
    }

    /// <summary>Parents have set it on another machine, and here nothing is known of it yet.</summary>
    [Fact]
    public void The_first_start_takes_over_the_limit_that_the_server_knows()
    {
        UserSettings.Instance.Uid.Value = "family";
        var record = Server.Users.Register("family").Record;
        (record["sessionTimeLimit"], record["unavailableTimeLimit"]) = (1800, 3600);
        Start(full: false);
        UntilAt(TinyRoad.First);
        Until(() => UserManager.user is not null && !UserSettings.Instance.UserDirty.Value);
        Steps(60);
        Assert.Equal((1800, 1800), (record["sessionTimeLimit"]!.GetValue<int>(), UserSettings.Instance.SessionTimeLimit.Value));
    }

    /// <summary>At bedtime the game asks the server something else, and the answer may know nothing of the change yet.</summary>
    [Fact]
    public void What_parents_change_during_an_outage_holds_at_bedtime()
    {
        Start(full: false);
        UntilAt(TinyRoad.First);
        Until(() => UserManager.user is not null);
        Server.GoAway();
        UserChanges.Make(new Dictionary<string, object?> { ["name"] = "Masha", ["sessionTimeLimit"] = 900, ["unavailableTimeLimit"] = 3600, ["unavailableTime"] = 1 });
        Server.ComeBack();
        ServiceLocator.Resolve<DayLimitService>()!.UpdateUnavailableTime(-1);
        var (user, record) = (UserSettings.Instance, Server.Users.All.Single().Record);
        var bedtime = user.UnavailableTime.Value;
        Until(() => !UserChanges.Waiting);
        Assert.Equal(("Masha", 900, 3600), (user.Name.Value, user.SessionTimeLimit.Value, user.UnavailableTimeLimit.Value));
        Assert.Equal(("Masha", bedtime, bedtime), (record["name"]!.GetValue<string>(), record["unavailableTime"]!.GetValue<int>(), user.UnavailableTime.Value));
    }

    /// <summary>The server answers with the old record, at the next start too, and may refuse the new one.</summary>
    [Theory]
    [InlineData(Trouble.Status500)]
    [InlineData(Trouble.Refused)]
    public void What_parents_have_changed_holds_also_when_the_server_does_not_take_it(Trouble trouble)
    {
        Start(full: false);
        UntilAt(TinyRoad.First);
        Until(() => UserManager.user is not null);
        Server.GoAway();
        UserChanges.Make(new Dictionary<string, object?> { ["name"] = "Masha", ["locale"] = "ru" });
        Server.ComeBack();
        Server.Spoil(trouble, 9, "user");
        var told = new List<string>();
        Start(full: false);
        Until(() => ServiceLocator.Resolve<LocalizationService>() is not null);
        ServiceLocator.Resolve<LocalizationService>()!.LanguageChanged += language => told.Add($"{language}");
        UntilAt(TinyRoad.First);
        Until(() => TimesLogged("STARTAPP Go online mode") > 1);
        Assert.Equal(("Masha", "ru"), (UserSettings.Instance.Name.Value, LocalizationService.GetLocaleCode()));
        Assert.Empty(told);
    }

    /// <summary>An exercise waits for the answer before it ends, and a wash before it lets the child go.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void Who_waits_for_an_answer_goes_on_when_the_session_has_ended_meanwhile(int attempts)
    {
        Start(full: false);
        UntilAt(TinyRoad.First);
        Until(() => UserManager.user is not null);
        Steps(60);
        Server.Users.LoseSessions();
        var told = new List<string>();
        void Ask() => _ = new ServerCommandUserToken(_ => told.Add("done"), _ => told.Add("failed"), calls: attempts);
        Ask();
        Until(() => told.Count > 0);
        Steps(300);
        // Another one had asked with the old token, too, and hears of it only now.
        var token = UserSettings.Instance.AuthToken;
        var valid = token.Value;
        token.Value = "old";
        Ask();
        token.Value = valid;
        Until(() => told.Count > 1);
        Steps(300);
        Assert.Equal(Enumerable.Repeat(attempts > 1 ? "done" : "failed", 2), told);
    }

    [Fact]
    public void Films_stay_on_the_shelf_when_the_server_dies()
    {
        Start(full: false);
        UntilAt(TinyRoad.First);
        Until(() => Asked.Contains("session"));
        Server.GoAway();
        string? first = null, found = null;
        _ = new ServerCommandVideos(null, 1, answer => first = ((ServerCommandVideos)answer).RelatedData!.videos![0].id, null);
        _ = new ServerCommandVideosSearch("hippo", 20, answer => found = ((ServerCommandVideosSearch)answer).RelatedData!.videos![0].id, null);
        Until(() => first is not null && found is not null, seconds: 2);
        Assert.Equal((FilmShelf.Instance.Films[0].Id, "HungryHippo"), (first, found));
    }

    /// <summary>The server counts on both reports.</summary>
    [Fact]
    public void A_film_in_the_result_window_is_completed_and_then_skipped()
    {
        Start(full: false);
        UntilAt(TinyRoad.First);
        Until(() => Asked.Contains("session"));
        Director.DebugInjectBlock(new()
        {
            endActions = [new() { type = ActionType.Window, window = new() { name = ResultWindowType.Video, videoId = "FrogChorus", onNextLevel = new() { type = ActionType.Transition } } }]
        });
        ServiceLocator.Resolve<GameResultService>()!.OnGameFinished(new() { success = true });
        var player = ServiceLocator.Resolve<VideoViewMediator>()!;
        Until(player.IsPlaying);
        // It waits for parents who look in.
        PauseGameService.PauseVideoByParent();
        Until(() => !player.IsPlaying());
        PauseGameService.ResumeVideoByParent();
        Until(player.IsPlaying);
        player.OnVideoPlayerEvent.Send((VideoPlayerEvent.VideoComplete, ""));
        string[] Reports() => [.. Server.Heard.Where(q => $"{q.Body["source"]}" == "RewardWindow").Select(q => $"{q.Body["type"]} {q.Body["id"]}")];
        Until(() => Reports().Length == 3);
        Assert.Equal(["started FrogChorus", "completed FrogChorus", "skipped FrogChorus"], Reports());
    }
}
