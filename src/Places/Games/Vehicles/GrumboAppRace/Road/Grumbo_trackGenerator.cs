using Places.Games.Vehicles.Shared.Saves;

namespace Places.Games.Vehicles.GrumboAppRace.Road;

/// <summary>Lays out the track of a race and shows the land behind it.</summary>
public sealed class Grumbo_trackGenerator : Component
{
    public Grumbo_roadGenerator? roadGenerator { get; set; }
    /// <summary>Both are switched off in the scene.</summary>
    public SceneObject? candyBack { get; set; }
    public SceneObject? lunaparkBack { get; set; }

    public void Generate(Grumbo_trackSkin skin)
    {
        if (skin == Grumbo_trackSkin.Lunapark && lunaparkBack is not null) lunaparkBack.Active = true;
        if (skin == Grumbo_trackSkin.Candy && candyBack is not null) candyBack.Active = true;
        roadGenerator?.Generate(skin);
    }

    public FinishRaceController? GetFinishRaceController() => roadGenerator?.GetFinishRaceController();
}
