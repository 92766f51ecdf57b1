using Game.Application.Start;
using Game.Flow.Models;
using Game.Flow.Server;
using Game.Flow.Server.Commands;
using Game.Parents;

namespace Game.DevTools.Start;

// How the server sees this user, and when he has to sleep.
public sealed partial class UICustomLoaderWindow
{
    static UserSettings User => UserSettings.Instance;

    public Choice BaseBlocks { get; } = new();
    public Dictionary<string, object?>? blockList { get; private set; }

    /// <summary>A number by which support finds the user, or why there is none. It is only shown here, never logged.</summary>
    public string deviceId { get; private set; } = "";
    /// <summary>What the server answered to the last change.</summary>
    public string UserInfoServer { get; private set; } = "";

    /// <param name="errors">In percent: so many questions to the server fail.</param>
    public void RunServerSession(int errors, bool debugNotification)
    {
        if (Busy) return;
        visible = false;
        Director?.SwitchModel(DirectorModelType.Online);
        ServiceLocator.Resolve<ServerService>()?.ServerStubErrorValue = errors;
        ServiceLocator.Resolve<AppService>()?.StartApp(debugNotification);
    }

    public void GetUserToken() => _ = new ServerCommandUserToken(
        command => deviceId = DefaultConverter.ToString(((ServerCommandUserToken)command).userToken), command => deviceId = command.Error ?? "");

    public void SetDailyLimit(int minutes)
    {
        (User.SessionTimeLimit.Value, User.UserDirty.Value) = (minutes * 60, true);
        Tell("SetDailyLimitMinutesBtnClicked");
        _ = new ServerCommandUser(ShowUser, null, sessionTimeLimit: minutes * 60);
    }

    /// <summary>Until when the friends sleep, in seconds since 1970.</summary>
    public void SetUnavailableTime(long time)
    {
        Tell("UnavailableTimeBtnClicked");
        _ = new ServerCommandUser(ShowUser, null, unavailableTime: time);
    }

    public void SetUnavailableTimeLimit(int minutes)
    {
        (User.UnavailableTimeLimit.Value, User.UserDirty.Value) = (minutes * 60, true);
        Tell("UnavailableTimeLimitBtnClicked");
        _ = new ServerCommandUser(ShowUser, null, unavailableTimeLimit: minutes * 60);
    }

    public void Sleep() => ServiceLocator.Resolve<DayLimitService>()?.UpdateUnavailableTime(-1);

    public void WakeUp()
    {
        Tell("WakeUpBtnClicked");
        _ = new ServerCommandUser(null, null, callBackId: 1, unavailableTime: 0);
    }

    public void GetBaseBlocks() => _ = new ServerCommandBlockList(command =>
    {
        blockList = ((ServerCommandBlockList)command).blockList;
        BaseBlocks.Fill(blockList!.Select(block => $"{block.Value},{block.Key}"));
    }, null);

    public void SetBaseBlock()
    {
        if (BaseBlocks.Text.Split(',') is not [_, var number, ..] || !int.TryParse(number, out var id)) return;
        Tell("UpdateUserBaseBlock");
        _ = new ServerCommandUser(ShowUser, null, baseBlockId: id);
    }

    public void KillUser() => UserManager.CleanUser();

    public void SwitchServer()
    {
        if (GetLocaleDebug() is null) Log.Error("locale is not set");
        else _ = new ServerCommandInit(null, null);
    }

    static void Tell(string from) => _ = new ServerCommandLog(StatEvent.UpdateUser, new() { ["from"] = from });

    void ShowUser(ServerCommandBase command)
    {
        if (((ServerCommandUser)command).user is { } user)
            UserInfoServer = $"UserServer: [id {user.id}] [unavailableTime {user.unavailableTime}] [sessionTimeLimit {user.sessionTimeLimit}] [unavailableTimeLimit {user.unavailableTimeLimit}] [baseBlockId {user.baseBlockId}]";
    }

    /// <summary>How the game itself sees this user.</summary>
    public static string UserInfoLocal
    {
        get
        {
            var limit = ServiceLocator.Resolve<DayLimitService>();
            var now = App.WallClock().ToUnixTimeSeconds();
            return $"""
                Local: [id {User.id.Value}] [dirty {User.UserDirty.Value}] [STATUS {limit?.GetCurrentStatusStr()}] [SessionTimeLimit {User.SessionTimeLimit.Value}] [UnavailableTimeLimit {User.UnavailableTimeLimit.Value}]
                [SessionStarted: {Moment(User.StartSessionTime.Value)}] [wakeUpIn {Math.Max(0, limit?.SecondsToWakeUp ?? 0)}] [Unavailable {Moment(User.UnavailableTime.Value > now ? User.UnavailableTime.Value : 0)}] [playTime {limit?.CurrentSessionPlayTime()}] [SecondsAlive {limit?.SecondsAlive}] [Uid {User.Uid.Value}]
                """;
        }
    }

    static string Moment(int time) => time == 0 ? "0" : TimeUtil.TimeStampToString(time);
}
