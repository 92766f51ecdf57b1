namespace Places.Games.Vehicles.RescuoPuzzleGame;

/// <summary>Knows the places of a car to which parts belong.</summary>
public sealed class CarConteinerController : Component
{
    public List<SceneObject> containers { get; set; } = [];
    public IReadOnlyList<SceneObject> Containers => containers;
}
