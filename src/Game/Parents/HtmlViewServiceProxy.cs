using Game.Flow.Server;
using Game.Flow.Server.Commands;

namespace Game.Parents;

/// <summary>What the pages and their questions need to know of the game.</summary>
public static class HtmlViewServiceProxy
{
    public static bool IsRegistered() => UserManager.HasUserAuth();
    public static string AbsoluteCommandURL(string commandUrl) => ServerService.Bootstrap + commandUrl;
    public static CoroutineService? CoroutineHolder() => ServiceLocator.Resolve<CoroutineService>();
    /// <summary>Seconds for which the friends have been awake.</summary>
    public static int GetActivityTime() => ServiceLocator.Resolve<DayLimitService>()?.CurrentSessionPlayTime() ?? 0;
}
