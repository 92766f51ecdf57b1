namespace Places.Games.Vehicles.GrumboAppRace.Road;

/// <summary>Knows the places behind the finish line and gives each truck the next one.</summary>
public sealed class FinishRaceController : Component
{
    int placeCounter = -1;

    /// <summary>The winner's place comes first; it is the farthest, so that the others find room behind him.</summary>
    public List<SceneObject> finishPlaces { get; set; } = [];
    /// <summary>Trucks that are far behind are brought here, out of the picture.</summary>
    public SceneObject? loosersPoint { get; set; }
    public SceneObject? finishTrigger { get; set; }
    public SceneObject? finishCaemraPoint { get; set; }

    public Vector3 LoosersPoint => (loosersPoint ?? Object).Position;
    /// <summary>The place that was given last: 0 is the winner's, -1 means that nobody is there yet.</summary>
    public int PlaceCounter => placeCounter;

    public Vector3 GetNextFinishPlace()
    {
        placeCounter++;
        Log.Info($"Grumbo: place counter = {placeCounter}");
        return finishPlaces[Math.Min(placeCounter, finishPlaces.Count - 1)].Position;
    }

    public Vector3 GetFinishCamerPoint() => (finishCaemraPoint ?? Object).Position;
}
