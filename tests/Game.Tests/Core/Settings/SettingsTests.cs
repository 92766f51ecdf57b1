using Game.Unplayed;

namespace Game.Tests.Core.Settings;

public class SettingsTests : GameTest
{
    static string SettingsFile => Path.Combine(App.DataFolder, "settings.json");
    static UserSettings User => UserSettings.Instance;
    static CommonSettings Common => CommonSettings.Instance;

    static Dictionary<string, object?> Stored() => (Dictionary<string, object?>)Json.Parse(File.ReadAllText(SettingsFile))!;

    static void Store(Dictionary<string, object?> values)
    {
        File.WriteAllText(SettingsFile, Json.Write(values));
        Restart();
    }

    [Fact]
    public void Every_group_has_its_asset_and_every_value_a_place()
    {
        Assert.Empty(Lines(() =>
        {
            foreach (var asset in new object[] { Common, DebugSettings.Instance, DownloadSettings.Instance, StatSettings.Instance, User, BuildParams.Instance })
                foreach (var field in asset.GetType().GetFields()) Assert.NotNull(field.GetValue(asset)?.ToString());
        }));
        Assert.True(DebugSettings.Instance.MultiTouch.Value);
        Assert.Equal(Language.English, Common.Language.Value);
        Assert.Equal(ServerType.Custom, BuildParams.Instance.ServerType);
        Assert.False(File.Exists(SettingsFile));
    }

    [Fact]
    public void What_is_mutable_survives_a_restart_and_the_rest_does_not()
    {
        Common.Language.Value = Language.Russian;
        Common.VideoSceneMode.Value = "firstRun";
        Common.MusicEnable.Value = false;
        User.TotalPlayTime.Value = 0.1f;
        User.CallToActionRestricted.Value = true;
        Assert.Equal("firstRun", Common.VideoSceneMode.Value);
        Restart();
        Assert.Equal((Language.Russian, "", false, 0.1f), (Common.Language.Value, Common.VideoSceneMode.Value, Common.MusicEnable.Value, User.TotalPlayTime.Value));
        Assert.True(User.CallToActionRestricted.Value);
        Assert.Equal(["Common_Language", "Common_MusicEnable", "User_TotalPlayTime", "User_\u0421allToActionRestricted"],
            Stored().Keys.Select(key => key[(App.Name.Length + 1)..]));
        Common.Language.RemoveValue();
        Assert.Equal(Language.English, Common.Language.Value);
    }

    [Fact]
    public void Values_of_an_earlier_version_count_until_they_are_written()
    {
        Store(new() { ["Зимбл_User_Name"] = "Аня", ["Зимбл_Common_MusicEnable"] = 2L });
        Assert.Equal("Аня", User.Name.Value);
        Assert.True(Common.MusicEnable.Value);
        User.Name.Value = "Оля";
        Assert.Equal("Оля", User.Name.Value);
        User.Name.RemoveValue();
        Assert.Equal("Аня", User.Name.Value);
    }

    /// <summary>Whatever a power cut leaves of the file.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("{\"half")]
    [InlineData("\0\0\0\0")]
    public void After_a_broken_file_the_state_before_the_last_change_counts(string left)
    {
        (User.SessionTimeLimit.Value, User.Name.Value, User.Gender.Value) = (900, "Оля", "female");
        File.WriteAllText(SettingsFile, left);
        Restart();
        Assert.Contains("can't be read", Assert.Single(Lines(() => Assert.Equal((900, "Оля", ""), (User.SessionTimeLimit.Value, User.Name.Value, User.Gender.Value)))));
        Assert.Equal(left, File.ReadAllText(SettingsFile + ".broken"));
        User.Gender.Value = "female";
        Restart();
        Assert.Equal((900, "female"), (User.SessionTimeLimit.Value, User.Gender.Value));
    }

    [Fact]
    public void Two_windows_do_not_undo_each_other()
    {
        var (one, other) = (new KeyValueFile(SettingsFile), new KeyValueFile(SettingsFile));
        // Right after another change it isn't written yet.
        one.Set("name", "Аня");
        one.SetSoon("played", 5L);
        other.Set("limit", 900L);
        one.Set("name", "Оля");
        Assert.Equal((5L, 900L, "Оля"), (Stored()["played"], Stored()["limit"], Stored()["name"]));
        // Not even when both write at the same moment.
        Parallel.ForEach(new[] { one, other }, window =>
        {
            for (var i = 0; i < 50; i++) window.Set($"{i} {window == one}", 1L);
            window.Flush();
        });
        Assert.Equal(103, Stored().Count);
    }

    [Fact]
    public void Where_nothing_can_be_written_nobody_waits()
    {
        File.WriteAllText(SettingsFile, "{}");
        var nowhere = new KeyValueFile(Path.Combine(SettingsFile, "inside a file"));
        var watch = System.Diagnostics.Stopwatch.StartNew();
        Assert.Contains("can't be written", Assert.Single(Lines(() => { for (var i = 0L; i < 20; i++) nowhere.Set("name", i); })));
        Assert.Equal(19L, nowhere.Values["name"]);
        // A frame that waits for another window waits half a second.
        Assert.InRange(watch.Elapsed.TotalSeconds, 0, 5);
    }

    /// <summary>It changes each second, and disks wear out.</summary>
    [Fact]
    public void Play_time_waits_for_the_next_change_or_the_end()
    {
        User.TotalPlayTime.Value = 1;
        var written = File.ReadAllText(SettingsFile);
        for (var second = 2; second < 10; second++) User.TotalPlayTime.Value = second;
        Assert.Equal((written, 9), (File.ReadAllText(SettingsFile), User.TotalPlayTime.Value));
        User.Name.Value = "Оля";
        Assert.Contains("9", File.ReadAllText(SettingsFile));
        User.TotalPlayTime.Value = 12;
        Restart();
        Assert.Equal(12, User.TotalPlayTime.Value);
    }

    [Fact]
    public void The_token_lies_apart_unreadable_and_moves_there_from_an_earlier_version()
    {
        const string token = "very-secret-token";
        Store(new() { [App.Name + "_User_AuthToken"] = token, ["other"] = 1L });
        // Now the state before this change holds the token, too.
        User.id.Value = 5;
        Assert.Equal(token, User.AuthToken.Value);
        Restart();
        Assert.Equal(token, User.AuthToken.Value);
        foreach (var file in Directory.GetFiles(App.DataFolder)) Assert.DoesNotContain(token, File.ReadAllText(file));
        Assert.Equal(["other", App.Name + "_User_id"], Stored().Keys);
        var place = Path.Combine(App.DataFolder, "token");
        if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(place));

        User.AuthToken.Value = "";
        Restart();
        Assert.True(OverrideSettingsStorage.Instance.HasValue("User_AuthToken"));
        User.AuthToken.RemoveValue();
        Assert.False(File.Exists(place));

        File.WriteAllText(place, "nonsense");
        Restart();
        Assert.Single(Lines(() => Assert.Equal("", User.AuthToken.Value + User.AuthToken.Value)));
    }

    sealed class LostSettings : SettingsAsset<LostSettings>
    {
        [SettingsValue(Mutable = true)] public IntValue Count = new(3);
    }

    [Fact]
    public void A_missing_asset_is_told_once_and_its_class_speaks_for_itself()
    {
        Assert.Contains("LostSettingsData", Assert.Single(Lines(() => Assert.Equal(3, LostSettings.Instance.Count.Value + LostSettings.Instance.Count.Value - 3))));
        LostSettings.Instance.Count.Value = 5;
        Assert.True(OverrideSettingsStorage.Instance.HasValue("LostSettings_Count"));
    }

    [Fact]
    public void An_asset_can_hold_stored_values_itself()
    {
        Vorn.Meta.MetaService.Initialise();
        var storage = new AssetStorage();
        storage.SetFloat("speed", 1.5f);
        storage.SetBool("on", true);
        storage.OnSaving();
        Assert.Equal(["speed Single 1.5", "on Boolean True"], storage.data.Select(d => $"{d.Name} {d.Type} {d.Value}"));
    }
}
