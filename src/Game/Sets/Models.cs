namespace Game.Sets;

/// <summary>Puts together the sets of scenes: <c>all.Show("Hill", Forms.Ball(), new(4, 0, 9), "#7CC765", ink: 0);</c></summary>
public static class Models
{
    /// <summary>A plain, dull thing of one colour.</summary>
    public static SceneObject Show(this SceneObject under, string name, Mesh mesh, Vector3 place, string color, float ink = 5, float glow = 0)
    {
        var thing = new SceneObject(name, under) { LocalPosition = place };
        thing.Add<Model>(m => (m.Mesh, m.Material) = (mesh, new() { Color = Color.Of(color), Ink = ink, Gloss = 0.05f, Rim = 0.2f, Glow = glow }));
        return thing;
    }
}
