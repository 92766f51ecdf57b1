namespace Game.Play.Kit;

/// <summary>What several reactions have in common.</summary>
static class EduEffect
{
    /// <summary>Plays a new copy of an effect, which is removed when it has ended.</summary>
    /// <param name="at">Without it the effect appears where its builder puts it.</param>
    public static void Show(Template? effect, Vector3? at, SceneObject? under = null)
    {
        if (effect?.Create() is not { } shown) return;
        if (under.Alive() is { } parent) shown.MoveUnder(parent);
        if (at is { } place) (shown.Position, shown.Turn) = (place, Quaternion.Identity);
        shown.Active = true;
        if (shown.GetBelow<ParticleSource>() is not { } source) return;
        source.RemovesItself = true;
        source.Play();
    }

    public static Vector3 TwoTurns(bool x, bool y, bool z) => new Vector3(x ? 1 : 0, y ? 1 : 0, z ? 1 : 0) * 720;

    /// <summary>Lets all animals and faces of a thing answer: they are glad, or it was the wrong one.</summary>
    public static void ClickAnimals(this SceneObject thing, bool right = true)
    {
        foreach (var animal in thing.AllBelow<Animator>()) animal.Fire(right ? "Click" : "ClickWrong");
        foreach (var eyes in thing.AllBelow<EduEyesAnimation>())
            if (right) eyes.LaughReaction();
            else eyes.SurpriseReaction();
    }
}
