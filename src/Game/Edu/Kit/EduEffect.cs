namespace Game.Edu.Kit;

static class EduEffect
{
    /// <summary>Plays a new copy of an effect. The effect removes itself.</summary>
    public static void Show(Template? effect, Vector3 at, SceneObject? under = null)
    {
        if (effect?.Create() is not { } shown) return;
        if (under.Alive() is { } parent) shown.MoveUnder(parent);
        (shown.Position, shown.Turn, shown.Active) = (at, Quaternion.Identity, true);
        shown.GetBelow<ParticleSource>()?.Play();
    }
}
