namespace Game.DevTools;

/// <summary>States whose scenes come with the app itself; all others ask for their content first.</summary>
public static class ScenesListApp
{
    public static readonly IReadOnlyList<string> sceneInBuildList = ["GrumboAppRace", "RescuoPuzzleGame", "RescuoWashGame", "RescuoMenu"];
}
