using Places.Games.Vehicles.Shared.Cars;

namespace Places.Games.Vehicles.Shared.Saves;

/// <summary>How a car was built: for each <see cref="CarPart"/> the number of the chosen variant.</summary>
public sealed class RescuoCarConfig
{
    public int carNumber;
    public List<int> detailsIndexes = [.. new int[CarDesign.Parts.Count]];
}

/// <summary>The child's garage.</summary>
public sealed class RescuoModel
{
    /// <summary>The car that the next game plays with.</summary>
    public RescuoCarConfig targetCar = new();
    /// <summary>All cars, in the order in which the menu shows them.</summary>
    public List<RescuoCarConfig> carsData = [.. MenuOrder.Select(number => new RescuoCarConfig { carNumber = number })];

    static int[] MenuOrder => [0, 1, 3, 2];

    /// <summary>The next game plays with this car, as it was built.</summary>
    public void Choose(int carNumber)
    {
        var car = carsData.Find(c => c.carNumber == carNumber) ?? carsData[0];
        targetCar = new() { carNumber = car.carNumber, detailsIndexes = [.. car.detailsIndexes] };
    }

    /// <summary>Afterwards every car is there once, with a variant for each part that can be shown. Files may be old or edited by hand.</summary>
    public void Mend()
    {
        carsData = [.. (carsData ?? []).Where(c => c is not null && CarDesign.Exists(c.carNumber)).Concat(new RescuoModel().carsData).DistinctBy(c => c.carNumber)];
        if (targetCar is null || !CarDesign.Exists(targetCar.carNumber)) Choose(0);
        foreach (var car in carsData.Append(targetCar!))
            car.detailsIndexes = [.. CarDesign.Parts.Select((_, part) => car.detailsIndexes?.ElementAtOrDefault(part) is int variant and >= 0 and < CarDesign.Variants ? variant : 0)];
    }
}
