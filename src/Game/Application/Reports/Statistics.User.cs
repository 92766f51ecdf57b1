/*
 * Keeps the user's lasting properties at the analytics service. Register sets the starting values,
 * SetUser describes the user that is given, and UpdateTimers adds the time passed since its last
 * call to the counters that Register put at zero.
 */
using Game.Audio.Listening;
using Game.Flow.Server;

namespace Game.Application.Reports;

/// <summary>What the analytics service remembers of a user beside his events.</summary>
public partial class Statistics
{
    /// <summary>
    /// UpdateTimers pairs these names with its arguments by position, so both lists must keep the
    /// same order and length.
    /// </summary>
    static readonly string[] Times = ["TimeActive", "TimeVideo", "TimeScenario", "TimeScenarioReplay", "TimeGame", "TimeGameReplay", "TimeApp"];

    public static void Register()
    {
        Analytics.SetPropertyOnce("sign_up_date", App.WallClock().ToString("s", System.Globalization.CultureInfo.InvariantCulture));
        // A float zero matters: AnalyticsMemory adds only to a value that is already a float and
        // would replace an int. Calling Register again starts the counters anew.
        foreach (var time in Times) Analytics.SetProperty(time, 0f);
        Analytics.SetProperty("TimeKVideoToActive", 0f);
        Analytics.SetProperty("uid", UserManager.Uid());
    }

    public static void SetUser(User user)
    {
        Analytics.SetUserId(DefaultConverter.ToString(user.id));
        Analytics.SetProperty("groupId", user.groupId);
        Analytics.SetProperty("baseBlockId", user.baseBlockId);
        // Tells only whether there is an address, not the address itself.
        Analytics.SetProperty("hasEmail", UserSettings.Instance.Email.Value.Length > 0);
        Analytics.SetProperty("transitionEdition", TransitionEdition);
        Analytics.SetProperty("speechRecognizer", (ServiceLocator.Resolve<SpeechRecognizerService>()?.State ?? SpeechRecognizerState.None).ToString());
    }

    public static void SetUserProperty(string key, string value) => Analytics.SetProperty(key, value);

    public static void UpdateTimers(float activeDeltaTime, float videoDeltaTime, float scenarioDeltaTime, float replayScenarioDeltaTime, float gameDeltaTime, float replayGameDeltaTime, float appDeltaTime)
    {
        foreach (var (time, delta) in Times.Zip([activeDeltaTime, videoDeltaTime, scenarioDeltaTime, replayScenarioDeltaTime, gameDeltaTime, replayGameDeltaTime, appDeltaTime]))
            Analytics.AddToProperty(time, delta);
        var (video, play) = (UserSettings.Instance.TotalVideoTime.Value, UserSettings.Instance.TotalPlayTime.Value);
        Analytics.SetProperty("TimeVideoTotal", video);
        Analytics.SetProperty("TimeActiveTotal", play);
        // Video time per time of play: 30 and 120 give 0.25. Without any play it is 0, which
        // avoids dividing by zero.
        Analytics.SetProperty("TimeKVideoToActive", play > 0 ? video / play : 0);
    }
}
