namespace Places.Games.Vehicles.RescuoWashGame;

/// <summary>How each car comes to the wash. A car's number is its place in the list.</summary>
public sealed class CarWashGame_carsData
{
    public IReadOnlyList<WashModuleCarData> carsData { get; init; } = [];
}

/// <param name="carPref">Has a <see cref="WashGame_carData"/>, and an animator that drives it away at "hide".</param>
/// <param name="moveInClip">Heard as it arrives.</param>
/// <param name="moveOutClip">Heard as it leaves.</param>
public sealed record WashModuleCarData(Template carPref, Sound? moveInClip, Sound? moveOutClip);
