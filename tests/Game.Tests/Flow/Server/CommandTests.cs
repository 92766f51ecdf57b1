/*
 * Tests server commands against a running `GameServer` while the game itself runs. `Begin` brings
 * the small game to its first place; a test then spoils answers or shuts the server, creates
 * commands, whose constructors already set the request going, and steps the world with `Until` or
 * `Steps`. Outcomes are checked through the callbacks, the shared settings and services, and what
 * the server heard, in `Asked` and `Server.Heard`.
 */
using Game.Flow.Server;
using Game.Flow.Server.Commands;
using LocalServer;

namespace Game.Tests.Flow.Server;

public class CommandTests : ConnectedTest
{
    /// <summary>The small game, quiet: only the test speaks with the server.</summary>
    void Begin()
    {
        Server.OffersPackage = false;
        Start(full: false);
        UntilAt(TinyRoad.First);
        Until(() => UserManager.user is not null);
        // The start's own requests must be over, because tests count paths in `Asked` from the
        // beginning.
        Steps(60);
    }

    [Theory]
    [InlineData(Trouble.Status500, 2, "HTTP 500")]
    [InlineData(Trouble.Torn, 2, "")]
    [InlineData(Trouble.Foreign, 2, "response is not a dict")]
    [InlineData(Trouble.Silent, 2, "Request timeout")]
    // Whoever carries a token isn't led on to another address.
    [InlineData(Trouble.Moved, 2, "HTTP 307")]
    // A refusal is final.
    [InlineData(Trouble.Refused, 1, "CODESTATUS0{")]
    public void What_goes_wrong_is_tried_again_as_often_as_stated_and_told_once(Trouble trouble, int attempts, string error)
    {
        Begin();
        // Nine bad answers are more than the two calls allowed, so no attempt can succeed.
        Server.Spoil(trouble, 9, "user/token");
        var told = new List<string>();
        var begun = Clock.RealNow;
        _ = new ServerCommandUserToken(_ => told.Add("done"), c => told.Add(c.Error!), timeout: 1, calls: 2, callDelay: 3);
        Until(() => told.Count > 0, seconds: 600);
        // Leaves time for a second callback or a further attempt, which the checks below would
        // catch.
        Steps(300);
        Assert.StartsWith(error, Assert.Single(told));
        Assert.Equal(attempts, Asked.Count(path => path == "user/token"));
        Assert.DoesNotContain("elsewhere", Asked);
        // Between two attempts lies `callDelay`, here 3; a refusal has one attempt and no wait.
        if (attempts > 1) Assert.True(Clock.RealNow - begun > 3);
    }

    [Fact]
    public void A_tester_gets_all_blocks_by_their_numbers()
    {
        Begin();
        Dictionary<string, object?>? blocks = null;
        _ = new ServerCommandBlockList(c => blocks = ((ServerCommandBlockList)c).blockList, null);
        Until(() => blocks is not null);
        Assert.Equal("VideoScene", blocks!["900"]);
    }

    [Fact]
    public void One_good_answer_in_time_is_enough_and_who_is_stopped_stays_silent()
    {
        Begin();
        // Two bad answers against `calls: 3`: the third attempt brings the token.
        Server.Spoil(Trouble.Status500, 2, "user/token");
        var told = new List<string>();
        _ = new ServerCommandUserToken(c => told.Add($"token {((ServerCommandUserToken)c).userToken > 0}"), _ => told.Add("failed"), calls: 3, callDelay: 1);
        Until(() => told.Count > 0);
        Assert.Equal(["token True"], told);

        // One command is stopped at once, the next after 30 frames without a server. Neither may
        // call back, so `told` keeps its one entry.
        new ServerCommandUserToken(_ => told.Add("done"), _ => told.Add("failed")).StopRequest();
        Server.GoAway();
        var waits = new ServerCommandUserToken(_ => told.Add("done"), _ => told.Add("failed"), callDelay: 2);
        Steps(30);
        waits.StopRequest();
        Steps(600);
        Assert.Single(told);
    }

    [Fact]
    public void Of_two_quick_changes_of_a_hat_only_the_last_is_answered()
    {
        Begin();
        var (data, told) = (ServiceLocator.Resolve<CharactersDataService>()!, 0);
        data.OnDataUpdatedFromServer += () => told++;
        // Crown stays local, while Cap and the empty hat are both sent. Only one of these two may
        // raise the event, and the hat must be off at the end.
        foreach (var hat in new[] { "Crown", "Cap", "" }) data.AddClothes(CharacterNamesEnum.Zimble, CharacterClothes.Hat, hat, sendToServer: hat != "Crown");
        Until(() => told > 0);
        Steps(60);
        Assert.Equal(1, told);
        Assert.Null(data.GetCharacterClothesByType(CharacterNamesEnum.Zimble, CharacterClothes.Hat));
        // Without a server he keeps the hat that the child chose.
        Server.GoAway();
        data.AddClothes(CharacterNamesEnum.Zimble, CharacterClothes.Hat, "Crown", sendToServer: true);
        Steps(600);
        Assert.Equal((1, "Crown"), (told, data.GetCharacterClothesByType(CharacterNamesEnum.Zimble, CharacterClothes.Hat)));
    }

    [Fact]
    public void A_new_hat_tells_how_dirty_he_is_now()
    {
        Begin();
        var data = ServiceLocator.Resolve<CharactersDataService>()!;
        // The 0 matters: it must stand in the request and not be left out as a default, or
        // `GetValue` would have nothing to read.
        foreach (var dirt in new[] { 4, 0 })
        {
            UserSettings.Instance.DirtStage.Value = dirt;
            var asked = Asked.Length;
            data.AddClothes(CharacterNamesEnum.Zimble, CharacterClothes.Hat, "Crown", sendToServer: true);
            Until(() => Asked.Length > asked);
            Assert.Equal(dirt, Server.Heard.Last(q => q.Path.EndsWith("characters")).Body["characters"]!["Zimble"]!["dirt"]!.GetValue<int>());
        }
    }

    /// <summary>Who waits for a new session is told when there is none, and the next question tries again.</summary>
    [Fact]
    public void A_session_that_cannot_be_renewed_holds_nobody_for_ever()
    {
        Begin();
        var told = new List<string>();
        ServerCommandUserToken Question() => new(_ => told.Add("done"), _ => told.Add("failed"));
        Server.Users.LoseSessions();
        // The bad answers outlast the first renewal, so both waiting questions fail. The next
        // question must set off a renewal again, seen as two more `session` requests.
        Server.Spoil(Trouble.Status500, 3, "session");
        (_, _) = (Question(), Question());
        Until(() => told.Count == 2);
        Assert.Equal(["failed", "failed"], told);

        var before = Asked.Count(path => path == "session");
        _ = Question();
        Until(() => Asked.Count(path => path == "session") == before + 2);
        Until(() => UserSettings.Instance.AuthToken.Value == Server.Users.All.Single().Token);
        Steps(60);
        _ = Question();
        Until(() => told.Count == 3);
        Assert.Equal("done", told[^1]);
    }

    [Fact]
    public void A_stranger_learns_nothing_of_the_user()
    {
        Begin();
        using var stranger = new GameServer(App.MediaFolder);
        var failed = false;
        _ = new ServerCommandCustom($"{stranger.Address}api/v1/log", true, new() { ["a"] = 1 }, null, _ => failed = true);
        Until(() => failed);
        // The stranger's address is none of those that `Start` has set, so the request must go
        // without user id and token. `Single` also demands that it came just once.
        Assert.Equal((null, null), (stranger.Heard.Single().Uid, stranger.Heard.Single().Token));
    }

    [Fact]
    public void Limits_that_were_changed_here_stay_until_the_server_has_them()
    {
        Begin();
        var user = UserSettings.Instance;
        (user.SessionTimeLimit.Value, user.UserDirty.Value) = (600, true);
        // The server hasn't heard of the 600 yet, and the dirty flag keeps its answer from
        // replacing it. Once a question has carried the 600 the flag falls, and a later answer
        // leaves the limit as it is.
        Ask(done => new ServerCommandUser(done, null));
        Assert.Equal((600, true), (user.SessionTimeLimit.Value, user.UserDirty.Value));
        Ask(done => new ServerCommandUser(done, null, sessionTimeLimit: 600));
        Assert.Equal((600, false), (user.SessionTimeLimit.Value, user.UserDirty.Value));
        Ask(done => new ServerCommandUser(done, null));
        Assert.Equal((600, false), (user.SessionTimeLimit.Value, user.UserDirty.Value));
    }

    /// <summary>Parents log in with the account of the whole family.</summary>
    [Fact]
    public void What_was_changed_for_one_user_does_not_concern_another()
    {
        Begin();
        UserChanges.Make(new Dictionary<string, object?> { ["name"] = "Masha", ["sessionTimeLimit"] = 600 });
        // The different id makes this another user, so the waiting name and the limit of 600 are
        // dropped instead of being laid over the 900.
        UserManager.UpdateUserFromServer(new() { id = UserSettings.Instance.id.Value + 1, name = "Petya", sessionTimeLimit = 900 }, true);
        Assert.Equal(("Petya", 900, false), (UserSettings.Instance.Name.Value, UserSettings.Instance.SessionTimeLimit.Value, UserChanges.Waiting));
    }

    [Fact]
    public void Play_times_are_told_once_and_what_was_played_meanwhile_remains()
    {
        Begin();
        foreach (var timer in TimersService.All) timer.Seconds = 0;
        ServerCommandUser.timersSentCounters = 0;
        TimersService.HouseDeltaTime.Seconds = 40;
        Ask(done =>
        {
            var command = new ServerCommandUser(done, null);
            // The command took its 40 seconds when it was created. These 2 come while it is under
            // way, and the answer must take off only what was sent: 42 - 40 = 2.
            TimersService.HouseDeltaTime.Seconds += 2;
            return command;
        });
        Assert.Equal(2, TimersService.HouseDeltaTime.Seconds);
        Assert.Equal(40, Server.Users.All.Single().PlayTimes["houseDeltaTime"]);
    }

    /// <summary>
    /// Callers pass null for the failure callback, so `done` is set only by success.
    /// </summary>
    static void Ask(Func<Action<ServerCommandBase>, ServerCommandBase> command)
    {
        var done = false;
        command(_ => done = true);
        Until(() => done);
    }
}
