namespace Game.Edu.Kit;

/// <summary>What several reactions have in common.</summary>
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

    public static Vector3 TwoTurns(bool x, bool y, bool z) => new Vector3(x ? 1 : 0, y ? 1 : 0, z ? 1 : 0) * 720;

    /// <summary>Lets all animals of a thing do what they do when they are touched.</summary>
    public static void ClickAnimals(this SceneObject thing, bool right = true)
    {
        foreach (var animal in thing.AllBelow<Animator>()) animal.Fire(right ? "Click" : "ClickWrong");
    }
}
