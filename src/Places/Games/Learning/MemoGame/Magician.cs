using Game.Characters.Clothes;
using Game.Characters.Looks;

namespace Places.Games.Learning.MemoGame;

/// <summary>A pointed hat, and a wand with a star that she holds whatever she does.</summary>
public sealed class Magician : Component
{
    public override void OnStart()
    {
        Object.Get<CharacterCustomization>()!.Change(CustomizationGroup.Head, "WizardHat");
        if (Object.Find(Bone.GripRight) is not { } hand) return;
        var wand = new SceneObject("Wand", hand) { LocalAngles = new(60, 0, 0) };
        Show(wand, Forms.Capsule(0.008f, 0.2f, 12), new(0, 0.05f, 0), "#3A2A5E");
        Show(wand, Forms.Capsule(0.0095f, 0.03f, 12), new(0, 0.14f, 0), "#FFF6E0");
        Show(wand, Forms.Extruded([.. Enumerable.Range(0, 10).Select(Point)], 0.018f, 0.006f), new(0, 0.18f, 0), "#FFD23D").Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (10, 0.08f, 1.1f));
    }

    static Vector2 Point(int i)
    {
        var (sin, cos) = MathF.SinCos(i * MathF.PI / 5);
        return new Vector2(-sin, cos) * (i % 2 == 0 ? 0.042f : 0.02f);
    }

    static SceneObject Show(SceneObject under, Mesh mesh, Vector3 at, string color)
    {
        var part = new SceneObject(mesh.Name, under) { LocalPosition = at };
        part.Add<Model>(m => (m.Mesh, m.Material) = (mesh, new() { Color = Color.Of(color), Ink = 3 }));
        return part;
    }
}
