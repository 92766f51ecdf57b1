/*
 * Tests four static helpers around the server connection: `OwnServer.Has` picks the addresses that
 * may get the token, `WebAddress.Secure` turns http into https, `Secrets.Mask` blanks secrets in
 * text, and `ServerService.KillUserIfProdWasSwitched` drops a stored user.
 */
using Game.Flow.Server;

namespace Game.Tests.Flow.Server;

public class AddressTests : GameTest
{
    protected override bool SeeksTrouble => true;

    /// <summary>Only these addresses hear who the child is.</summary>
    [Theory]
    [InlineData("https://api.wuzo.example/two/v1/user", true)]
    [InlineData("https://API.wuzo.example:443/two", true)]
    [InlineData("https://api.wuzo.example/twofold/v1/user", false)]
    [InlineData("https://api.wuzo.example/two/../other", false)]
    [InlineData("https://api.wuzo.example:8443/two/v1/user", false)]
    [InlineData("https://api.wuzo.example.thief.example/two/v1/user", false)]
    [InlineData("https://api.wuzo.example@thief.example/two/v1/user", false)]
    [InlineData("http://api.wuzo.example/two/v1/user", false)]
    [InlineData("https://start.wuzo.example/init", true)]
    [InlineData("https://start.wuzo.example/init?to=thief", false)]
    [InlineData("https://start.wuzo.example/initial", false)]
    [InlineData("https://start.wuzo.example/v1/user", false)]
    [InlineData("init", false)]
    [InlineData("", false)]
    public void The_token_goes_only_home(string address, bool own)
    {
        // The start server is set with http, yet only its https form passes, and only for exactly
        // `init` without a query. Under the user's server whole path segments must match:
        // /two/v1/user passes, /twofold/v1/user doesn't.
        CommonSettings.Instance.ServerUrlCustom.Value = "http://start.wuzo.example/";
        UserSettings.Instance.ServerUrl.Value = "https://api.wuzo.example/two/";
        Assert.Equal(own, OwnServer.Has(address));
        UserSettings.Instance.ServerUrl.Value = "";
        // With the user's server cleared, only the start server's address still passes.
        Assert.Equal(own && address.Contains("start"), OwnServer.Has(address));
    }

    /// <summary>
    /// The whole host must be the loopback address or localhost, not merely begin like it. A port
    /// that is written out, such as 8080, stays.
    /// </summary>
    [Theory]
    [InlineData("http://api.wuzo.example/a?b=1", "https://api.wuzo.example/a?b=1")]
    [InlineData("http://api.wuzo.example:8080/a", "https://api.wuzo.example:8080/a")]
    [InlineData("http://127.0.0.1:8090/a", "http://127.0.0.1:8090/a")]
    [InlineData("http://localhost/a", "http://localhost/a")]
    [InlineData("http://127.0.0.1.thief.example/a", "https://127.0.0.1.thief.example/a")]
    public void Plain_http_is_only_for_this_machine(string address, string spoken) => Assert.Equal(spoken, WebAddress.Secure(address));

    /// <summary>
    /// The mask must find the true end of a value: an escaped quote inside it doesn't end it, and a
    /// torn text is masked to its last character.
    /// </summary>
    [Theory]
    [InlineData("""{"data":{"token":"s3cret","name":"Anna"}}""", """{"data":{"token":***,"name":"Anna"}}""")]
    [InlineData("""{"password" : "s3\"cret","a":1}""", """{"password" : ***,"a":1}""")]
    [InlineData("""{"data":"{\"authToken\":\"s3cret\",\"a\":1}"}""", """{"data":"{\"authToken\":***,\"a\":1}"}""")]
    [InlineData("""{"token":"s3cre""", """{"token":***""")]
    [InlineData("""{"token":53,"a":1}""", """{"token":***,"a":1}""")]
    [InlineData("https://a.example/b?token=s3cret&c=1", "https://a.example/b?token=***&c=1")]
    public void Secrets_come_into_no_log(string text, string shown) => Assert.Equal(shown, Secrets.Mask(text));

    [Fact]
    public void No_text_holds_the_game()
    {
        // A search that began afresh at each backslash would take about 200,000² / 2, or 20
        // billion, steps and break the limit of 1000 ms.
        var text = new string('\\', 200_000);
        var began = Environment.TickCount64;
        Assert.Equal(text, Secrets.Mask(text));
        Assert.InRange(Environment.TickCount64 - began, 0, 1000);
    }

    /// <summary>
    /// The user goes when the stored address and the build disagree: on the production host in a
    /// Dev build, or elsewhere in a Prod build. With no address stored there is nothing to disagree
    /// with.
    /// </summary>
    [Theory]
    [InlineData("", "https://api.wuzo.example", ServerType.Dev, true)]
    [InlineData("api.wuzo.example", "", ServerType.Prod, true)]
    [InlineData("api.wuzo.example", "https://api.wuzo.example", ServerType.Prod, true)]
    [InlineData("api.wuzo.example", "https://api.wuzo.example", ServerType.Dev, false)]
    [InlineData("api.wuzo.example", "http://127.0.0.1:8090/api", ServerType.Prod, false)]
    public void A_user_is_forgotten_only_when_the_kind_of_server_has_changed(string productionHost, string address, ServerType type, bool stays)
    {
        (BuildParams.Instance.ProductionHost, BuildParams.Instance.ServerType) = (productionHost, type);
        (UserSettings.Instance.ServerUrl.Value, UserSettings.Instance.Name.Value) = (address, "Anna");
        ServerService.KillUserIfProdWasSwitched();
        Assert.Equal(stays ? (address, "Anna") : ("", ""), (UserSettings.Instance.ServerUrl.Value, UserSettings.Instance.Name.Value));
    }
}
