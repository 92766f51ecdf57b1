/*
 * Picks the cartoon by the number of the saved car, wakes it with its graph, and sends the
 * statistics of the visit. Init must run first: until then the other events report nothing. The
 * end is reported when the controller is destroyed, however the film was left.
 */
using Places.Games.Vehicles.Shared.Saves;

namespace Places.Games.Vehicles.RescuoCartoonGame;

/// <summary>Plays the cartoon of the chosen car. The cartoon's graph ends the block.</summary>
public sealed class RescuoCartoonGameController : GameBaseController
{
    const string Module = "cartoon";

    readonly GameOutputParametersBase record = new();
    bool began;

    /// <summary>In the order of the cars' numbers.</summary>
    public List<RescuoCartoonSetup> Cartoons { get; } = [];
    public int carNumber { get; private set; }

    public override GameOutputParametersBase GetOutputParameters() => record;

    public override void Init()
    {
        // This number also goes into the statistics, even when the first cartoon stands in. With
        // four cartoons, car 2 plays the third, while car 5 plays the first and is still reported
        // as 5.
        carNumber = new SatelliteDataSaver_file().LoadGarage().targetCar.carNumber;
        // A car without a cartoon plays the first one.
        var chosen = Cartoons[carNumber < Cartoons.Count ? carNumber : 0];
        chosen.Cartoon.Active = chosen.fsmOwner.Object.Active = true;
        fsmOwner = chosen.fsmOwner;
        base.Init();
        began = true;
        Report(StatEvent.StartModule);
        if (ServiceLocator.Resolve<BackButtonService>() is { } back) back.OnBackBtnClicked += ReportBack;
    }

    public override void OnDestroyed()
    {
        base.OnDestroyed();
        // Without Init there was no start to match and no handler to take off.
        if (!began) return;
        if (ServiceLocator.Resolve<BackButtonService>() is { } back) back.OnBackBtnClicked -= ReportBack;
        Report(StatEvent.EndModule);
    }

    /// <summary>
    /// The status is passed on as it comes, so true means that the child is back for focus but gone
    /// for pause. Only the event type tells the two apart.
    /// </summary>
    public override void OnAppFocus(bool focused) => ReportLeaving(focused, "applicationFocus");
    public override void OnAppPause(bool paused) => ReportLeaving(paused, "applicationPause");

    void ReportLeaving(bool status, string eventType)
    {
        if (began) Statistics.SendEvent(StatEvent.UserLeave, new() { ["level_id"] = carNumber, ["moduleName"] = Module, ["status"] = status, ["eventType"] = eventType });
    }

    void ReportBack() => Report(StatEvent.BackButton);
    void Report(StatEvent what) => Statistics.SendEvent(what, new() { ["level_id"] = carNumber, ["moduleName"] = Module });
}
