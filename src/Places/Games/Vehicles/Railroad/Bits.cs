namespace Places.Games.Vehicles.Railroad;

/// <summary>Puts many small forms together to one thing, which is then drawn at once.</summary>
static class Bits
{
    static readonly Material Tin = new() { Name = "Tin", Ink = 3, Gloss = 0.45f, Rim = 0.3f }, Dull = new() { Name = "Wood", Ink = 2.5f, Gloss = 0.05f, Rim = 0.15f };

    public static MeshBuilder Bit(this MeshBuilder bits, Mesh form, Vector3 at, string color, Vector3 angles = default, Vector3? scale = null)
    {
        bits.Color = Color.Of(color);
        bits.Add(form, Matrix4x4.CreateScale(scale ?? Vector3.One) * Matrix4x4.CreateFromQuaternion(Turns.Of(angles)) * Matrix4x4.CreateTranslation(at));
        return bits;
    }

    /// <param name="tin">Polished, like the train. Otherwise it is wood, paper or cloth.</param>
    public static SceneObject Show(this MeshBuilder bits, string name, SceneObject under, bool tin = false) => bits.Done(name).Show(name, under, tin);

    public static SceneObject Show(this Mesh mesh, string name, SceneObject under, bool tin = false)
    {
        var thing = new SceneObject(name, under);
        thing.Add<Model>(m => (m.Mesh, m.Material) = (mesh, tin ? Tin : Dull));
        return thing;
    }
}
