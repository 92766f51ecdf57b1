using System.Runtime.CompilerServices;
using Game.Parents;
using Places;
using Vorn.Logging;

namespace Game.Tests;

/// <summary>An empty world without services, and a player who has never played. His files are deleted after the test.</summary>
public abstract class GameTest : WorldTest
{
    readonly string folderBefore = App.DataFolder;
    readonly Func<DateTimeOffset> wallBefore = App.WallClock;

    protected GameTest()
    {
        // It is ten in the morning: at night places are dark, and friends say good evening.
        var since = TimeSpan.FromHours(10) - DateTimeOffset.Now.TimeOfDay;
        App.WallClock = () => DateTimeOffset.Now + since;
        App.DataFolder = Directory.CreateTempSubdirectory("wuzo-test-").FullName;
        FilesUtility.PackagedFolder = Path.Combine(App.DataFolder, "media");
        Logger.SetLogger(new EngineLogger());
        ServiceLocator.Clear();
        Restart();
    }

    /// <summary>Opens a scene of the game and waits until it is there.</summary>
    protected static void OpenScene(string scene)
    {
        SceneList.Fill();
        var loading = Scenes.Open(scene);
        while (!loading.Done) World.Step();
    }

    /// <summary>Plays until it has happened. A test that waits in vain fails.</summary>
    protected static void Until(Func<bool> met, float seconds = 80, [CallerArgumentExpression(nameof(met))] string otherwise = "") =>
        Assert.True(Happens(met, seconds), $"In vain for {seconds} s: {otherwise}; open are {string.Join(' ', Scenes.Opened.Select(scene => scene.Name))}");

    /// <summary>Plays until it has happened, but no longer than so many seconds, and tells whether it has.</summary>
    protected static bool Happens(Func<bool> met, float within)
    {
        for (var i = 0; i < within * 60 && !met(); i++) World.Step();
        return met();
    }

    /// <summary>The parents allow a quarter of an hour, and so many seconds of it are left.</summary>
    protected static void LeaveTimeToPlay(int seconds)
    {
        ServiceLocator.Resolve<DayLimitService>()!.StartApp();
        var user = UserSettings.Instance;
        (user.SessionTimeLimit.Value, user.UnavailableTimeLimit.Value, user.UnavailableTime.Value) = (900, 600, 1);
        user.StartSessionTime.Value = (int)App.WallClock().ToUnixTimeSeconds() - 900 + seconds;
    }

    /// <summary>Resets settings and the current block, as if the program had been started again.</summary>
    protected static void Restart()
    {
        Director.ResetCurrentBlock();
        OverrideSettingsStorage.Close();
        SettingsAssets.Loaded.Clear();
    }

    public override void Dispose()
    {
        GC.SuppressFinalize(this);
        try { base.Dispose(); }
        finally
        {
            Restart();
            try { Directory.Delete(App.DataFolder, true); }
            catch (IOException)
            {
                // Somebody still writes into it. That is no reason to fail, and it lies among the temporary files.
            }
            (App.DataFolder, App.WallClock) = (folderBefore, wallBefore);
        }
    }
}
