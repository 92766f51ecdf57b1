namespace Game.Games.Vehicles.RescuoPuzzleGame;

/// <summary>Knows the places of a car to which parts belong.</summary>
public sealed class CarConteinerController : Component
{
    public List<SceneObject> containers { get; set; } = [];
    public IReadOnlyList<SceneObject> Containers => containers;
}

/// <summary>The outline on an empty place.</summary>
public sealed class Rescuo_contour : Component
{
    public SceneObject contourObj { get; set; } = null!;

    public void SetActive(bool isActive) => contourObj.Active = isActive;
}
