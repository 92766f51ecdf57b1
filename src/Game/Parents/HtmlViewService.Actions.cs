using Game.Audio;
using Game.Audio.Listening;
using Game.Flow.Server;
using Game.Flow.Server.Commands;

namespace Game.Parents;

/// <summary>What pages can ask for, and how they are answered: by calls of their own functions.</summary>
public sealed partial class HtmlViewService
{
    const string Refused = "CODESTATUS0";

    /// <param name="message">The page's whole message, for reports.</param>
    void Do(HtmlViewAction action, string message)
    {
        switch (action.Type)
        {
            case HttpActionType.close:
                if (action.actionParams?.GetValueOrDefault("transition") is Dictionary<string, object?> way) exitParam[HtmlExitParamEnum.Transition] = WayOf(way);
                Close(action);
                break;
            case HttpActionType.onboardingComplete: Close(action); break;
            case HttpActionType.link: OpenLinkExternal(action); break;
            case HttpActionType.sendRequest: SendRequest(action); break;
            case HttpActionType.login: Login(action); break;
            case HttpActionType.loggedIn:
                Answer(action);
                OnLoggedIn.Send();
                break;
            case HttpActionType.logout: break;
            case HttpActionType.statistics: SendStatistics(action, isPrivate: false); break;
            case HttpActionType.statisticsPrivate: SendStatistics(action, isPrivate: true); break;
            case HttpActionType.getLocalUser:
                if (string.IsNullOrEmpty(action.callback)) Fail(action, "action=getLocalUser, no callBack");
                else Answer(action, "{}");
                break;
            case HttpActionType.getActivityTime: Answer(action, Good(HtmlViewServiceProxy.GetActivityTime())); break;
            case HttpActionType.updateRelatedVideos:
                exitParam[HtmlExitParamEnum.UpdateRelatedVideos] = true;
                if (JSonParseUtility.TryGetBool(action.actionParams, "current", false)) exitParam[HtmlExitParamEnum.UpdateCurrentVideo] = true;
                break;
            case HttpActionType.showRateApp:
                Log.Info("RTUS HttpActionType.showRateApp");
                ServiceLocator.Resolve<RateUsService>()?.RateUs();
                break;
            case HttpActionType.showPushRequest:
                PushService.RequestPush(
                    (granted, id) => Answer(HtmlViewActionPool.PopAction(id), granted ? "1" : "0"),
                    (error, id) => Call(HtmlViewActionPool.PopAction(id)?.errorCallback, Quoted(error)),
                    HtmlViewActionPool.PushAction(action));
                break;
            case HttpActionType.showSRRequest:
                ServiceLocator.Resolve<SpeechRecognizerService>()?.RequestAuthorization(may => Answer(action, Good(Value(may))));
                break;
            case HttpActionType.getSRStatus:
                var state = ServiceLocator.Resolve<SpeechRecognizerService>()?.State ?? SpeechRecognizerState.None;
                Answer(action, Good(Value(state.ToString())));
                break;
            case HttpActionType.goToSettings: NativeAppSettingsUtility.OpenAppSettings(); break;
            case HttpActionType.scanQRCode:
                Hide();
                ServiceLocator.Resolve<ScanQRService>()?.Show((found, text) =>
                {
                    Answer(action, Quoted(found ? text ?? "" : "exit"));
                    Show();
                });
                break;
            case HttpActionType.getAuthToken: GetAuthToken(action); break;
            case HttpActionType.openAppStore:
                Answer(action);
                RateUsService.OpenStorePage();
                break;
            case HttpActionType.sayMyName: SayMyName(action, message); break;
            default:
                if (string.IsNullOrEmpty(action.errorCallback)) ErrorManager.ErrorWebView("action=undefined, errorCallback is null");
                else Fail(action, $"action=undefined, [{message}]");
                break;
        }
    }

    /// <summary>The page closes when all wishes of its message are done.</summary>
    void Close(HtmlViewAction action)
    {
        Answer(action);
        closing = true;
    }

    static Dictionary<string, object?> WayOf(Dictionary<string, object?> transition)
    {
        var way = new Dictionary<string, object?> { ["toModuleName"] = transition.GetValueOrDefault("toModuleName"), ["toBlockId"] = transition.GetValueOrDefault("toBlockId") };
        foreach (var optional in new[] { "toModuleType", "payload" })
            if (transition.TryGetValue(optional, out var value)) way[optional] = value;
        return way;
    }

    void OpenLinkExternal(HtmlViewAction action)
    {
        if (string.IsNullOrEmpty(action.url)) Fail(action, "OpenLinkExternal, no url");
        else if (Uri.TryCreate(action.url, UriKind.Absolute, out var page) && Machine.Show(page)) Answer(action);
        else Fail(action, "OpenLinkExternal, this can't be shown");
    }

    void SendStatistics(HtmlViewAction action, bool isPrivate)
    {
        if (string.IsNullOrEmpty(action.statEvent))
        {
            Fail(action, "action=statistics, statEvent is null");
            return;
        }
        var options = action.actionParams ?? [];
        options["zipHash"] = ServiceLocator.Resolve<DownloadService>()?.CurrentDataHash() ?? "";
        Statistics.SendEvent(action.statEvent, options, isPrivate);
        Answer(action);
    }

    // ---- questions to the server ----

    void SendRequest(HtmlViewAction action)
    {
        var (url, values) = (action.url ?? "", action.actionParams);
        if (url.Length == 0 || !(action.external ? OwnServer.Has(url) : IsPath(url)))
        {
            Fail(action, url.Length == 0 ? "action=sendRequest, no url" : "action=sendRequest, this is no address of ours");
            return;
        }
        if (url == "device/parent" && values?.GetValueOrDefault("isParent") is bool isParent) UserSettings.Instance.IsParent.Value = isParent;
        var id = HtmlViewActionPool.PushAction(action);
        if (url == "user")
        {
            var user = UserChanges.Make(values ?? []);
            if (ServerService.HasAddress) _ = UserChanges.Send(OnAnswer, OnRefusal, id);
            else HtmlViewServiceProxy.CoroutineHolder()?.WaitNextFrame(() => Answer(HtmlViewActionPool.PopAction(id), Good(new Dictionary<string, object?> { ["user"] = user })));
        }
        else _ = new ServerCommandCustom(url, action.external, values, OnAnswer, OnRefusal, id);
    }

    /// <summary>A plain path below our server's address, and no way out of it.</summary>
    static bool IsPath(string url) =>
        Uri.UnescapeDataString(url.Split('?')[0]) is var path && !path.Contains("..") && !path.Contains("//") && !path.StartsWith('/') && !path.Contains('\\') && !path.Contains(':');

    void Login(HtmlViewAction action)
    {
        if (action.actionParams is { Count: 0 }) Fail(action, "action=login, wrong actionParams");
        else _ = new ServerCommandSession(OnAnswer, OnRefusal, action.actionParams, HtmlViewActionPool.PushAction(action), noAuth: true);
    }

    void OnAnswer(ServerCommandBase command)
    {
        if (!IsOpen) return;
        Answer(HtmlViewActionPool.PopAction(command.CallBackId), command.RawResponse ?? "");
        if (command is ServerCommandSession session) OnLogin.Send(session);
    }

    /// <summary>A server that said no has still answered.</summary>
    void OnRefusal(ServerCommandBase command)
    {
        if (!IsOpen || HtmlViewActionPool.PopAction(command.CallBackId) is not { } action) return;
        var error = command.Error ?? "";
        if (error.StartsWith(Refused, StringComparison.Ordinal)) Answer(action, error[Refused.Length..]);
        else Fail(action, error);
    }

    /// <summary>Only a page that came with the game or from our server may speak for the user, and not one to which it has led on.</summary>
    void GetAuthToken(HtmlViewAction action)
    {
        var address = view!.Address.Split('?')[0];
        if (address != TextAddress && address != ServiceLocator.Resolve<DownloadService>()?.CurrentHtmlFile())
        {
            Fail(action, "action=getAuthToken, this is no page of ours");
            return;
        }
        var token = new Dictionary<string, object?>
        {
            ["Authorization"] = new Dictionary<string, object?> { ["Value"] = UserSettings.Instance.AuthToken.Value }, ["serverUrl"] = $"{UserSettings.Instance.ServerUrl.Value}/v1/{action.url}",
        };
        Answer(action, Quoted(Json.Write(token).Replace('"', '\'')));
    }

    // ---- the child's name ----

    void SayMyName(HtmlViewAction action, string message)
    {
        if (action.actionParams?.GetValueOrDefault("name") is not string { Length: > 0 } name)
        {
            Fail(action, $"name=undefined, [{message}]");
            return;
        }
        var names = ServiceLocator.Resolve<ChildNameService>();
        if (names is null) NoClip();
        else names.LoadNameBundle(name, LocalizationService.GetLocaleCode(), _ => { if (names.SayName(name)) Answer(action); else NoClip(); }, NoClip);

        void NoClip()
        {
            ErrorManager.ErrorWebView($"no clip for name, [{message}]");
            Call(action.errorCallback);
        }
    }

    // ---- answers ----

    void Answer(HtmlViewAction? action, string value = "") => Call(action?.callback, value);

    void Fail(HtmlViewAction action, string error)
    {
        ErrorManager.ErrorWebView(error);
        Call(action.errorCallback, $"'{Escaped(error)}'");
    }

    void Call(string? function, string value = "")
    {
        if (IsOpen && !string.IsNullOrEmpty(function)) view!.Evaluate($"{function}({value});");
    }

    /// <summary>As our server answers.</summary>
    static string Good(object? data) => Json.Write(new Dictionary<string, object?> { ["status"] = 1, ["data"] = data });
    static Dictionary<string, object?> Value(object? value) => new() { ["value"] = value };

    static string Quoted(string text) => $"\"{Escaped(text)}\"";

    static string Escaped(string text) => text.Replace("\\", "\\\\").Replace("\"", "\\\"").Replace("'", "\\'").Replace("\r", "\\r").Replace("\n", "\\n");
}
