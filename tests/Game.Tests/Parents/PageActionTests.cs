using Game.Flow.Server;
using Game.Parents;
using Game.Tests.Flow;
using Game.Tests.Flow.Server;

namespace Game.Tests.Parents;

/// <summary>Everything that a page can ask for, and what it hears in return. "[]" stands for the whole message in an error.</summary>
public class PageActionTests : ConnectedTest
{
    const string Page = "http://localhost/";

    // The clock on the wall stands still: some answers tell the time.
    public PageActionTests()
    {
        var now = App.WallClock();
        App.WallClock = () => now;
    }

    static readonly (string Actions, string[] Answers)[] Table =
    [
        // An answer without a function to hear it goes nowhere.
        ("""{"action":"getActivityTime"}""", []),
        ("""{"action":"getActivityTime","callback":"awake"}""", ["""awake({"status":1,"data":0});"""]),
        ("""{"action":"GETLOCALUSER","callback":"user"}""", ["user({});"]),
        ("""{"action":"10","errorCallback":"oh"}""", ["oh('action=getLocalUser, no callBack');"]),
        ("""{"action":"statistics","statEvent":"ParentTab","callback":"a"},{"action":"statisticsPrivate","callback":"a","errorCallback":"oh"}""", ["a();", "oh('action=statistics, statEvent is null');"]),
        ("""{"action":"loggedIn","callback":"a"}""", ["a();", "logged in"]),
        ("""{"action":"logout","callback":"a"},{"action":"showRateApp"},{"action":"goToSettings"},{"action":"showPushRequest","callback":"a"}""", []),
        ("""{"action":"openAppStore","callback":"a"}""", ["a();"]),
        ("""{"action":"getSRStatus","callback":"a"}""", ["""a({"status":1,"data":{"value":"None"}});"""]),
        ("""{"action":"showSRRequest","callback":"a"}""", ["""a({"status":1,"data":{"value":false}});"""]),
        ("""{"action":"scanQRCode","callback":"a"}""", ["hidden", "a(\"exit\");", "shown"]),
        ("""{"action":"link","url":"https://example.com/","callback":"a"}""", ["a();"]),
        ("""{"action":"link","callback":"a","errorCallback":"oh"}""", ["oh('OpenLinkExternal, no url');"]),
        ("""{"action":"link","url":"file:///usr/bin/env","callback":"a","errorCallback":"oh"}""", ["oh('OpenLinkExternal, this can\\'t be shown');"]),
        ("""{"action":"getAuthToken","url":"me","callback":"a"}""", ["""a("{\'Authorization\':{\'Value\':\'TOKEN\'},\'serverUrl\':\'SERVERapi/v1/me\'}");"""]),
        ("""{"action":"sayMyName","actionParams":{"name":"Masha"},"callback":"a"}""", ["a();"]),
        ("""{"action":"sayMyName","actionParams":{"name":"Маша"},"callback":"a"}""", ["a();"]),
        ("""{"action":"sayMyName","actionParams":{"name":"Rumpelstilzchen"},"callback":"a","errorCallback":"oh"}""", ["oh();"]),
        ("""{"action":"sayMyName","actionParams":{"name":""},"errorCallback":"oh"}""", ["oh('name=undefined, []');"]),
        ("""{"action":"dance","errorCallback":"oh"}""", ["oh('action=undefined, []');"]),
        ("""{"action":"dance"}""", []),

        // Answers of the server come in its order, each to its own function.
        ("""{"action":"sendRequest","url":"user/token","callback":"a"},{"action":"getActivityTime","callback":"b"}""", ["""b({"status":1,"data":0});""", """a({"status":1,"data":{"token":NUMBER}});"""]),
        ("""{"action":"sendRequest","url":"device/parent","actionParams":{"isParent":true},"callback":"a"}""", ["""a({"status":1,"data":{}});"""]),
        ("""{"action":"sendRequest","url":"no/such","callback":"refused","errorCallback":"oh"}""", ["""refused({"status":0,"code":404,"message":"unknown command no/such"});"""]),
        ("""{"action":"sendRequest","url":"SERVERapi/v1/user/token","external":true,"callback":"a"}""", ["""a({"status":1,"data":{"token":NUMBER}});"""]),
        ("""{"action":"sendRequest","url":"SERVERapi.evil/v1/user/token","external":true,"errorCallback":"oh"}""", ["oh('action=sendRequest, this is no address of ours');"]),
        ("""{"action":"sendRequest","errorCallback":"oh"}""", ["oh('action=sendRequest, no url');"]),
        .. new[] { "../../files", "a//b", "a\\\\b", "http:x", "%2e%2e/x" }.Select(url => ($"{{\"action\":\"sendRequest\",\"url\":\"{url}\",\"errorCallback\":\"oh\"}}", new[] { "oh('action=sendRequest, this is no address of ours');" })),
        ("""{"action":"login","actionParams":{},"errorCallback":"oh"}""", ["oh('action=login, wrong actionParams');"]),

        ("""{"action":"updateRelatedVideos","actionParams":{"current":false}},{"action":"CLOSE","callback":"done"},{"action":"onboardingComplete","callback":"too"}""", ["done();", "too();", "closed", """exit {"UpdateRelatedVideos":true}"""]),
        ("""{"action":"updateRelatedVideos","actionParams":{"current":true}},{"action":"close","actionParams":{"transition":{"toModuleName":"42"}}}""",
            ["closed", """exit {"UpdateRelatedVideos":true,"UpdateCurrentVideo":true,"Transition":{"toModuleName":"42","toBlockId":null}}"""]),
    ];

    [Fact]
    public void Each_wish_of_a_page_is_answered()
    {
        using var view = new PageView();
        Server.OffersPackage = false;
        Start(full: false);
        UntilAt(TinyRoad.First);
        Until(() => UserManager.user is not null);
        Steps(60);
        var pages = ServiceLocator.Resolve<HtmlViewService>()!;
        pages.OnLoggedIn += () => view.Told.Add("logged in");
        pages.OnExit += left => view.Told.Add($"exit {Json.Write(left)}");
        UserSettings.Instance.StartSessionTime.Value = (int)App.WallClock().ToUnixTimeSeconds();
        foreach (var (actions, answers) in Table)
        {
            pages.DisplayPopup("a text", null);
            view.Told.Clear();
            var message = actions.Replace("SERVER", Server.Address);
            view.Ask(message);
            Until(() => view.Told.Count >= answers.Length, otherwise: $"{actions}: only {string.Join(' ', view.Told)}");
            Steps(5);
            Assert.Equal(answers.Select(a => a.Replace("SERVER", Server.Address).Replace("TOKEN", UserSettings.Instance.AuthToken.Value)),
                view.Told.Select(t => Plain(t.Replace(Escaped($"{{\"actions\":[{message}]}}"), ""))));
        }
    }

    static string Escaped(string text) => text.Replace("\"", "\\\"");
    static string Plain(string told) => System.Text.RegularExpressions.Regex.Replace(told, """(?<="token":)\d+""", "NUMBER");

    [Fact]
    public void Only_a_page_of_ours_gets_the_token()
    {
        using var view = new PageView();
        Start(full: false);
        UntilAt(TinyRoad.First);
        var pages = ServiceLocator.Resolve<HtmlViewService>()!;
        pages.DisplayPopupFromUrl(ServiceLocator.Resolve<DownloadService>()!.CurrentHtmlFile(), new() { ["a"] = 1, ["b"] = "x y", ["c"] = true });
        Assert.EndsWith("index.html?a=1&b=x+y&c=True", view.Address);
        view.Ask("""{"action":"getAuthToken","callback":"a","errorCallback":"oh"}""");
        view.Address = "https://example.com/";
        view.Ask("""{"action":"getAuthToken","callback":"a","errorCallback":"oh"}""");
        Assert.Equal(["a(", "oh"], view.Told.Select(t => t[..2]));
    }

    [Fact]
    public void A_page_that_cannot_be_read_or_shown_says_so()
    {
        using var view = new PageView();
        var pages = new HtmlViewService();
        var errors = new List<string>();
        pages.OnErrorLoading += errors.Add;
        pages.DisplayPopup("<b>%name%</b>", new() { ["name"] = "<Tom>" });
        view.Posted.Send(new Dictionary<string, string> { ["json"] = "no JSON" });
        view.Posted.Send(new Dictionary<string, string> { ["other"] = "" });
        view.Failed.Send((404, "gone"));
        Assert.Equal(["<b>&lt;Tom&gt;</b>", "errCode[404] error:[gone]"], view.Told.Concat(errors));
    }
}
