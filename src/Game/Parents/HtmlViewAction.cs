namespace Game.Parents;

/// <summary>What a page can ask of the game.</summary>
public enum HttpActionType
{
    none, close, link, sendRequest, statistics, statisticsPrivate, login, loggedIn, logout, onboardingComplete, getLocalUser, getActivityTime, updateRelatedVideos,
    showRateApp = 17, showPushRequest, showSRRequest, goToSettings, getSRStatus, scanQRCode, getAuthToken, openAppStore, sayMyName,
}

/// <summary>What a page leaves behind when it closes: which videos to load anew, and where to go on.</summary>
public enum HtmlExitParamEnum { None, UpdateRelatedVideos, UpdateCurrentVideo, Transition }

/// <summary>A page's message.</summary>
public sealed class HtmlViewResponse
{
    public List<HtmlViewAction> actions = [];
}

/// <summary>One wish of a page.</summary>
public sealed class HtmlViewAction
{
    /// <summary>A name of <see cref="HttpActionType"/> in upper or lower case, or its number.</summary>
    public string? action;
    /// <summary>A link, a command of the server or an address.</summary>
    public string? url;
    public string? statEvent;
    /// <summary><see cref="url"/> is a whole address.</summary>
    public bool external;
    public Dictionary<string, object?>? actionParams;
    /// <summary>The page's functions that hear the answer or the error.</summary>
    public string? callback, errorCallback;

    internal HttpActionType Type => Enum.TryParse(action, true, out HttpActionType type) ? type : HttpActionType.none;
}

/// <summary>Keeps the actions whose answer comes later.</summary>
public static class HtmlViewActionPool
{
    static int currentCallBackId;
    static readonly Dictionary<int, HtmlViewAction> actionPool = [];

    public static int PushAction(HtmlViewAction action)
    {
        actionPool[++currentCallBackId] = action;
        return currentCallBackId;
    }

    public static HtmlViewAction? PopAction(int id)
    {
        if (actionPool.Remove(id, out var action)) return action;
        Log.Error($"HtmlViewActionPool, PopAction, no callBackId: {id}");
        return null;
    }
}
