using Game.Effects;
using Game.Graph.Sets;

namespace Game.Edu.Places;

/// <summary>The four landscapes of the exercises.</summary>
public static class Landscapes
{
    public static void ListAll()
    {
        List("Backgrounds/Africa1", Savannah);
        List("Backgrounds/Africa2", Savannah);
        List("Backgrounds/Africa3", Savannah);
        List("Backgrounds/Africa6", Savannah);
    }

    static void List(string id, Action<SceneObject> build) => Template.List(EduResourceLoader.GetResourceKey(id), () =>
    {
        var land = new SceneObject(id);
        build(land);
        return land;
    });

    static void Savannah(SceneObject land)
    {
        Garden.Ground(land, "Far", new(0, -1.2f, 66), 150, 60, (x, z) => 3.4f * Forms.Hill(x + 24, z, 21) + 4.2f * Forms.Hill(x - 20, z, 18), "#D9B48C", "#EFD3A2");
        Garden.Ground(land, "Behind", new(0, -0.4f, 32), 110, 34, (x, z) => 1.9f * Forms.Hill(x + 13, z, 12) + 1.2f * Forms.Hill(x - 14, z, 13), "#D8B55E", "#F2DB8B");
        Garden.Ground(land, "Plain", new(0, -0.03f, 8), 60, 24, static (_, _) => 0, "#D6B755", "#F0D97F");
        Clouds.Put(new("Clouds", land));
    }
}
