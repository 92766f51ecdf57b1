using Game.Audio;
using Game.Flow.Server.Commands;
using Game.Parents;

namespace Game.Flow.Server;

/// <summary>The server's record of who plays, and the same in the stored settings.</summary>
public static class UserManager
{
    /// <summary>Null until the server has answered for the first time.</summary>
    public static User? user { get; set; }

    public static event Action<User>? OnUserUpdated;

    static UserSettings Stored => UserSettings.Instance;

    public static string Uid()
    {
        if (Stored.Uid.Value.Length == 0) Stored.Uid.Value = Guid.NewGuid().ToString();
        return Stored.Uid.Value;
    }

    public static bool HasUserAuth() => Stored.AuthToken.Value.Length > 0;
    public static bool HasServerUrl() => Stored.ServerUrl.Value.Length > 0;

    public static void RegisterNewLocalUser()
    {
        Statistics.Register();
        ServiceLocator.Resolve<DayLimitService>()?.NewSession(0);
    }

    /// <summary>Another user, or the first one, has logged in.</summary>
    public static void UpdateUser(LoginType loginType, User user, string token)
    {
        if (loginType == LoginType.SameUser) return;
        if (loginType == LoginType.SwitchUser) CleanUser();
        RegisterNewLocalUser();
        if (loginType == LoginType.SwitchUser)
        {
            UpdateUserFromServer(user, true);
            Stored.OnboardingComplete.Value = true;
            Stored.AuthToken.Value = token;
        }
        UserManager.user = user;
        OnUserUpdated?.Invoke(user);
    }

    /// <summary>
    /// Stores a record of the server. What was changed here and the server doesn't know yet goes before the record's values. So do limits, unless the record answers a
    /// command that carried them.
    /// </summary>
    public static void UpdateUserFromServer(User user, bool setDirtyNo, bool answersLimits = false) => Store(UserChanges.Keep(user), setDirtyNo, answersLimits);

    internal static void Store(User user, bool setDirtyNo, bool answersLimits)
    {
        Log.Info("DLS  ServerService::SerializeUser (dirty=no)");
        if (answersLimits || !Stored.UserDirty.Value)
        {
            if (Stored.SessionTimeLimit.Value == 0 && user.sessionTimeLimit > 0) ServiceLocator.Resolve<DayLimitService>()?.NewSession(0);
            (Stored.SessionTimeLimit.Value, Stored.UnavailableTime.Value, Stored.UnavailableTimeLimit.Value) = (user.sessionTimeLimit, user.unavailableTime, user.unavailableTimeLimit);
            if (setDirtyNo) Stored.UserDirty.Value = false;
        }
        Stored.Locale.Value = user.locale ?? "";
        ServiceLocator.Resolve<LocalizationService>()?.LocaleCodeUpdated(user.locale);
        if (user.data?.GetValueOrDefault("forceVideoId") is string video) Stored.ForceVideoId.Value = video;
        if (user.data?.GetValueOrDefault("transitionEdition") is string edition) Stored.TransitionEdition.Value = edition;
        if (user.data?.GetValueOrDefault("callToActionRestricted") is bool restricted) Stored.CallToActionRestricted.Value = restricted;
        if (!string.IsNullOrEmpty(user.email)) Stored.Email.Value = user.email;
        (Stored.BaseBlockId.Value, Stored.Name.Value, Stored.Gender.Value, Stored.id.Value) = (user.baseBlockId, user.name ?? "", user.gender ?? "", user.id);
        Statistics.SetUser(user);
        UserManager.user = user;
        OnUserUpdated?.Invoke(user);
    }

    /// <summary>Forgets who has played here; the next start makes a new user.</summary>
    public static void CleanUser()
    {
        foreach (var text in new[] { Stored.Uid, Stored.AuthToken, Stored.ServerUrl, Stored.CurrentVideoId, Stored.ForceVideoId, Stored.DirtConfig, Stored.Hat, Stored.Name, Stored.Gender, Stored.Email, Stored.Locale, Stored.UnsentChanges })
            text.Value = "";
        foreach (var number in new[] { Stored.id, Stored.BaseBlockId, Stored.SessionTimeLimit, Stored.UnavailableTimeLimit, Stored.UnavailableTime, Stored.StartSessionTime, Stored.DirtStage })
            number.Value = 0;
        foreach (var time in new[] { Stored.TotalPlayTime, Stored.TotalVideoTime, Stored.DayPlayTime }) time.Value = 0;
        foreach (var flag in new[] { Stored.IsParent, Stored.UserDirty, Stored.OnboardingComplete }) flag.Value = false;
        Stored.CallToActionRestricted.Value = true;
        DownloadSettings.Instance.IndexVideoPlayer.RemoveValue();
        StatSettings.Instance.InstallAppTimeStamp.Value = 0;
        // The small game's blocks don't depend on the user, so the child plays on.
        if (!SatelliteProductId.IsSmallApp) Director.CleanUser();
        if (user is not null) OnUserUpdated?.Invoke(user);
    }
}
