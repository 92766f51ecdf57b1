/*
 * Opens a session with the server, at the start of the app or at a login; both constructors add
 * the device's description and send through the same method. ParseResponse needs a readable user
 * before it does anything else. Then it compares and stores the token, reads the notification and
 * the link to the pages' archive, and hands the user to Statistics and UserManager.
 */
using Game.Audio.Listening;
using Game.Flow.Models;

namespace Game.Flow.Server.Commands;

/// <summary>
/// How the answer's token compares with the stored one: none was stored, it is the same or none was
/// given, or another was stored.
/// </summary>
public enum LoginType { NewUser, SameUser, SwitchUser }

/// <summary>Tells who is here and on what device; the answer is the user's record, his token, and what the start needs to know.</summary>
public sealed class ServerCommandSession : ServerCommandBase
{
    public User? user { get; private set; }
    public LoginType loginType { get; private set; }
    public string? token { get; private set; }
    public Dictionary<string, object?>? notification { get; private set; }
    /// <summary>A page that parents should see before the game begins.</summary>
    public string? notificationHtml { get; private set; }
    /// <summary>The state behind that page.</summary>
    public string? notificationScene { get; private set; }
    public FileLink? htmlZipPath { get; private set; }

    /// <summary>At the start of the app.</summary>
    public ServerCommandSession(Action<ServerCommandBase>? onComplete, Action<ServerCommandBase>? onFail, int timeout = 7, int calls = 3, float callDelay = 3,
        bool withDebugNotification = false, int callBackId = 0, bool openFromLink = false) : base(onComplete, onFail, timeout, calls, callDelay, callBackId)
    {
        var info = new Dictionary<string, object?>();
        // The key is there only when it is true; otherwise info goes out empty.
        if (openFromLink) info["deepLink"] = true;
        Send(new()
        {
            ["device"] = Devices(), ["deepLinkData"] = new Dictionary<string, object?>(), ["devInnerBuild"] = BuildParams.Instance.ProdStats ? 0 : 1,
            ["withDebugNotification"] = withDebugNotification, ["productId"] = SatelliteProductId.ProductId, ["info"] = info, ["baseBlock"] = "Intro",
        });
    }

    /// <summary>For a login, with what the page says of the user.</summary>
    public ServerCommandSession(Action<ServerCommandBase>? onComplete, Action<ServerCommandBase>? onFail, Dictionary<string, object?>? requestParams, int callBackId = 0, bool noAuth = false)
        : base(onComplete, onFail, 7, 3, 3, callBackId, noAuth)
    {
        if (requestParams is null) Log.Info("ServerCommandSession: requestParams is null, init by default value");
        // A copy, so the caller's dictionary stays as it was. The two keys set here replace any of
        // the same name that the page has sent.
        var body = new Dictionary<string, object?>(requestParams ?? []) { ["device"] = Devices(), ["deepLinkData"] = new Dictionary<string, object?>() };
        Log.Info("ServerCommandSession: device param was added");
        Log.Info("ServerCommandSession: deepLinkData param was added");
        Send(body);
    }

    void Send(Dictionary<string, object?> body) => SendRequestCommand("session", Json.Write(body));

    public static Dictionary<string, object?> Devices()
    {
        // The time zone is the offset from UTC in seconds, so two hours ahead gives 7200. Without
        // a speech service the state is sent as None.
        var device = new Dictionary<string, object?>
        {
            ["uid"] = UserManager.Uid(),
            ["appVersion"] = BuildParams.Instance.AppVersion, ["bundleVersion"] = BuildParams.Instance.AppVersion, ["bundleId"] = SatelliteProductId.ProductId,
            ["osType"] = Machine.Platform, ["osVersion"] = Machine.System, ["model"] = Machine.Model, ["vendor"] = Machine.Model,
            ["locale"] = ServerCommandInit.Locale, ["region"] = Machine.Region,
            ["screenWidth"] = Screen.Width, ["screenHeight"] = Screen.Height,
            ["timeZone"] = App.WallClock().Offset.TotalSeconds,
            ["speechRecognize"] = (ServiceLocator.Resolve<SpeechRecognizerService>()?.State ?? SpeechRecognizerState.None).ToString(),
        };
        // While there is no push token the key is left out, not sent empty.
        if (UserSettings.Instance.PushToken.Value is { Length: > 0 } push) device["pushToken"] = push;
        return device;
    }

    public override bool ParseResponse()
    {
        // This must stay first: an answer without a usable user then leaves the stored token and
        // the held user untouched.
        if (ConfigDeserializer.DeserializeUser(DataDict!.GetValueOrDefault("user")) is not { } known) return false;
        user = known;
        // The token is stored before the event and the user's update below, so whatever they set
        // off finds the new one in the settings.
        ProcessToken(DataDict!.GetValueOrDefault("token") as string);
        ProcessNotification();
        if (DataDict!.GetValueOrDefault("resources") is Dictionary<string, object?> resources && resources.GetValueOrDefault("htmlZipPath") is string link) htmlZipPath = new(link);
        // The user is set before the event is sent, so that the event can be counted as his.
        Statistics.SetUser(user);
        Statistics.SendEvent(StatEvent.Session);
        UserManager.UpdateUserFromServer(user, true);
        return true;
    }

    /// <summary>
    /// With nothing stored, a given "a" means NewUser; with "a" stored, a given "b" means
    /// SwitchUser and "a" again SameUser. An empty or missing token also counts as SameUser, but
    /// then the token property stays null and the settings keep what they have.
    /// </summary>
    void ProcessToken(string? given)
    {
        loginType = LoginType.SameUser;
        if (string.IsNullOrEmpty(given)) return;
        token = given;
        var stored = UserSettings.Instance.AuthToken.Value;
        if (stored == given) return;
        // Has to be decided before the next line overwrites the setting; stored still holds the
        // old token.
        loginType = stored.Length == 0 ? LoginType.NewUser : LoginType.SwitchUser;
        UserSettings.Instance.AuthToken.Value = given;
    }

    void ProcessNotification()
    {
        notification = DataDict!.GetValueOrDefault("notification") as Dictionary<string, object?>;
        // Empty text counts as no page and leaves notificationHtml null. The page may name the
        // screen's size: on a screen 1080 wide, "width=%deviceWidth%" becomes "width=1080".
        if (notification?.GetValueOrDefault("html") is string { Length: > 0 } html)
            notificationHtml = html.Replace("%deviceWidth%", DefaultConverter.ToString(Screen.Width)).Replace("%deviceHeight%", DefaultConverter.ToString(Screen.Height));
        // Read also when there is no page, so a scene alone doesn't mean that there is something
        // to show.
        notificationScene = notification?.GetValueOrDefault("scene") as string;
    }
}
