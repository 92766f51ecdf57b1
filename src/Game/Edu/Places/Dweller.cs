using Game.Sets;

namespace Game.Edu.Places;

/// <summary>
/// Somebody lives in the landscape. Where a finger knocks, he looks out, calls and hides again. There is only one of him, however many trees or windows he has, so a child
/// can chase him from one to the next.
/// </summary>
sealed class Dweller : Component
{
    const float Comes = 0.35f, Stays = 1.7f, Goes = 0.2f;

    int visit;

    public float Size { get; set; } = 1;
    public string Call { get; set; } = "";

    public static Dweller Put(SceneObject land, Mesh body, float size, string call)
    {
        var one = new SceneObject(body.Name, land) { LocalScale = default };
        one.Add<Model>(m => (m.Mesh, m.Material) = (body, new() { Name = body.Name, Ink = 4, Gloss = 0.1f }));
        one.Add<Speaker>(s => s.Volume = 0.6f);
        return one.Add<Dweller>(d => (d.Size, d.Call) = (size, call));
    }

    /// <summary>He looks out there when this thing is touched.</summary>
    /// <param name="at">The place, seen from the thing.</param>
    public void Owns(SceneObject home, Vector3 at, string knock) => home.Answers(knock, () => LookOut(home.ToWorld(at)));

    void LookOut(Vector3 place)
    {
        var mine = ++visit;
        Object.StopMotion();
        (Object.Position, Object.LocalScale) = (place, default);
        Object.ScaleTo(Size, Comes).Ease(Ease.BackOut).Then(() => Object.Sways(5, 0.5f));
        Object.PlayOnce(Call);
        After(Stays, () =>
        {
            if (mine != visit) return;
            Object.StopMotion();
            Object.ScaleTo(0, Goes);
        });
    }
}
