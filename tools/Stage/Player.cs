using Game.Core.Data;
using Game.Core.Settings;
using Game.Flow;
using Game.Flow.Models;
using Places.Games.Vehicles.Shared.Saves;

namespace Stage;

/// <summary>The player of a run, who has never played before, as the options describe him.</summary>
static class Player
{
    /// <summary>Seconds to play, and to sleep after it, where parents have set a limit.</summary>
    const int Allowed = 3600;

    public static void Begin(Options options)
    {
        OverrideSettingsStorage.Instance.RemoveValues();
        Director.ResetCurrentBlock();
        Director.GameIsOver = false;
        // First, because what parents agree to is kept for each game apart.
        if (options.Text("--server") == "full") BuildParams.Instance.ProductId = BuildParams.Instance.MainProductId;
        if (options.Has("--russian")) CommonSettings.Instance.Language.Value = Language.Russian;
        if (options.Text("--hat") is { } hat) UserSettings.Instance.Hat.Value = hat;
        if (options.Has("--bedtime"))
        {
            var user = UserSettings.Instance;
            (user.SessionTimeLimit.Value, user.UnavailableTimeLimit.Value, user.UnavailableTime.Value) = (Allowed, Allowed, 1);
            user.StartSessionTime.Value = (int)App.WallClock().ToUnixTimeSeconds() + (int)options.Number("--bedtime", Allowed) - Allowed;
            // A server would answer that there is no limit, so it hears of this one from the parents.
            if (options.Has("--server")) user.UnsentChanges.Value = $$"""{"sessionTimeLimit":{{Allowed}},"unavailableTimeLimit":{{Allowed}},"unavailableTime":1}""";
        }
        var garage = new SatelliteDataSaver_file();
        if (options.Has("--car"))
        {
            var car = (int)options.Number("--car", 0);
            garage.SaveSelectedCar(GarageRecords.Garage, car);
            garage.SaveSelectedContent(car);
        }
        // Only parents can agree to what the garage asks on its first day. These children have some.
        if (options.Command == "clumsy" || new[] { "--car", "--patient", "--clumsy", "--wrong" }.Any(options.Has)) garage.SaveGDPRAccepted();
        if (options.Has("--level"))
            foreach (var name in options.Names.Where(LocalBlocks.Exists))
                if (LocalBlocks.Load(name) is { } block) Levels.Set(block, (int)options.Number("--level", 1) - 1);
    }
}
