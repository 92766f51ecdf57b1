using Places.Games.Vehicles.Shared.Cars;

namespace Places.Games.Vehicles.Shared.Saves;

/// <summary>The garage's own records: <code>var car = new SatelliteDataSaver_file().LoadGarage().targetCar;</code></summary>
public static class GarageRecords
{
    /// <summary>The names of the garage and of the race.</summary>
    public const string Garage = "rescuo", Race = "grumbo";

    /// <summary>The garage as it was left, or a new one.</summary>
    public static RescuoModel LoadGarage(this SatelliteDataSaver_file saver, string projId = Garage)
    {
        var garage = saver.LoadProgress<RescuoModel>(projId) ?? new();
        garage.Mend();
        return garage;
    }

    /// <summary>The number of the car that was chosen last, or of the first one if there is no such car.</summary>
    public static int SelectedCar(this SatelliteDataSaver_file saver) => saver.SelectedContent() is var car && CarDesign.Exists(car) ? car : 0;

    /// <summary>The chosen car comes with its own parts, not with those of the car before it.</summary>
    public static void SaveSelectedCar(this SatelliteDataSaver_file saver, string projId, int carNumber)
    {
        var garage = saver.LoadGarage(projId);
        garage.Choose(carNumber);
        saver.SaveProgress(Garage, garage);
    }
}
