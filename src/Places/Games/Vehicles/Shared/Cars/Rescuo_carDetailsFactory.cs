namespace Places.Games.Vehicles.Shared.Cars;

/// <summary>Finds the pictures of the cars' parts by their numbers, as they are saved.</summary>
public sealed class Rescuo_carDetailsFactory : Component
{
    public Picture GetDetailSprite(int carNumber, int detailIndex, int detailSkin) => CarDesign.All[carNumber].Picture((CarPart)detailIndex, detailSkin);

    public int DetailCount(int carNumber) => CarDesign.Parts.Count;
    public int SkinsCount(int carNumber, int detailIndex) => CarDesign.Variants;

    /// <summary>A whole car whose parts are all of one variant.</summary>
    public Picture[] GetRandomSkin(int carNumber)
    {
        var skin = World.Luck.Int(0, SkinsCount(carNumber, 0));
        return [.. Enumerable.Range(0, DetailCount(carNumber)).Select(detail => GetDetailSprite(carNumber, detail, skin))];
    }
}
