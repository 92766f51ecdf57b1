using Engine.Web;

namespace Engine.Tests.Web;

public class WebViewTests : WorldTest
{
    sealed class Parrot : WebPage
    {
        public override void OnWake() => Post($"here {Query["name"]} {((Box)Object.Placer!).Size}");
        public override void OnCalled(string function, IReadOnlyList<string> arguments) => Post($"{function}:{string.Join('|', arguments)}");
        public override void OnPlaced() => Post(View.Visible ? "seen" : "hidden");
    }

    readonly List<string> heard = [];
    readonly WebView view;

    public WebViewTests()
    {
        WebPages.List<Parrot>("parrot");
        view = new SceneObject("View").Add<WebView>();
        view.Posted += message => heard.Add(message["json"]);
        view.Failed += failure => heard.Add($"failed {failure.Code}");
        view.Closed += () => heard.Add("closed");
    }

    [Theory]
    [InlineData("/game/Pages/parrot_builtin/index.html?name=two+words%21", "here two words! <960, 540>")]
    [InlineData("http://parrot/?name=1", "here 1 <960, 540>")]
    [InlineData("http://parrot.org/?name=1", "failed 404")]
    [InlineData("https://example.org/index.html?name=1", "failed 404")]
    [InlineData("", "failed 404")]
    public void Only_our_own_pages_are_shown(string address, string wanted)
    {
        view.Frame = new(960, 0, 960, 540);
        view.Load(address);
        Assert.Empty(heard);
        Steps(4);
        Assert.Equal([wanted], heard);
    }

    [Theory]
    [InlineData("done();", "done:")]
    [InlineData("switchVideo('it\\'s (a), b', 12.5);", "switchVideo:it's (a), b|12.5")]
    [InlineData("answer({\"status\":1,\"data\":[1,\")\"]});", "answer:{\"status\":1,\"data\":[1,\")\"]}")]
    [InlineData("a(\"line\\nbreak \\\\ \", true)", "a:line\nbreak \\ |true")]
    public void Calls_arrive_with_their_arguments(string script, string wanted)
    {
        view.LoadText("", "http://parrot/?name=x");
        Steps(4);
        heard.Clear();
        view.Evaluate(script);
        Assert.Empty(heard);        // a page never answers inside the call
        Steps(1);
        Assert.Equal([wanted], heard);
    }

    [Fact]
    public void A_hidden_page_goes_on_and_a_closed_one_is_gone()
    {
        view.BackButton = true;
        view.Load("parrot/index.html?name=x");
        Steps(4);
        heard.Clear();
        view.Visible = false;
        view.Evaluate("still();");
        Hands.Script.Type(Key.Escape);
        Steps(12);
        view.Visible = true;
        Hands.Script.Type(Key.Escape);
        Steps(12);
        view.Evaluate("gone();");
        Steps(2);
        Assert.Equal(["hidden", "still:", "seen", "closed"], heard);
        Assert.Equal(("", 0), (view.Address, view.Object.Children.Count));
    }
}
