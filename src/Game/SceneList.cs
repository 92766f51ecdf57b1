using Game.Showrooms;

namespace Game;

/// <summary>All scenes, a line each.</summary>
public static class SceneList
{
    public static void Fill()
    {
        Scenes.List("ShowroomSprites", () => new ShowroomSprites());
    }
}
