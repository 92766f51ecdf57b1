namespace Places.Games.Arcade.RunnerGame;

/// <summary>He rolls through a bush and wears it. After some steps it hops off him, and stays behind on the planet.</summary>
public sealed class BushCostume : Component
{
    const int Steps = 3;
    const float Middle = 0.36f, Size = 1.14f;
    /// <summary>He lifts it when he gets up, and it is a bush with feet.</summary>
    const float Lifts = 0.2f, Tall = 0.8f;

    SceneObject hips = null!;
    SceneObject? bush;
    int steps;

    /// <summary>Where it goes on sleeping.</summary>
    public SceneObject Planet { get; set; } = null!;
    /// <summary>Called when he gets up as a bush.</summary>
    public Action? Rustles { get; set; }

    public override void OnWake()
    {
        hips = Object.Find("Hips")!;
        Object.Get<CharacterAnimationController>()!.OnAnimatorEvent += Heard;
    }

    public void PutOn(SceneObject body)
    {
        Drop();
        (bush, steps) = (body, 0);
        body.MoveUnder(hips);
        body.Value(0, 1, 0.16f, way =>
        {
            body.LocalPosition = Vector3.Lerp(body.LocalPosition, new(0, 0.32f - Middle * Size, 0), way);
            body.LocalTurn = Quaternion.Slerp(body.LocalTurn, Quaternion.Identity, way);
            body.LocalScale = Vector3.Lerp(body.LocalScale, new(Size), way);
        });
        Rustle();
    }

    void Heard(string moment)
    {
        if (bush is null) return;
        if (moment == "Rustle") GetUp(bush);
        // Not while he says what it is like to be a bush.
        if (moment == "Step" && ++steps > Steps && !CharactersService.SomebodySpeaks) Drop();
    }

    void GetUp(SceneObject body)
    {
        Rustle();
        body.MoveY(body.LocalPosition.Y + Lifts, 0.35f, local: true).Ease(Ease.BackOut);
        body.ScaleTo(new Vector3(Size, Size * Tall, Size), 0.35f);
        Rustles?.Invoke();
    }

    void Rustle()
    {
        Object.PlayOnce(Sounds.Rustle);
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(PlanetFolk.Leaves, Object.Position + new Vector3(0, 0.5f, 0), autoRemove: true);
    }

    void Drop()
    {
        if (bush.Alive() is not { } body) return;
        bush = null;
        Rustle();
        body.MoveUnder(Planet);
        // It lands behind him, where the ground is a little lower.
        var (from, turn) = (body.LocalPosition, body.LocalTurn);
        var (ground, upright) = (Planet.ToLocal(Object.Position - new Vector3(0, 0.05f, 1.1f)), Quaternion.Inverse(Planet.Turn));
        var up = Planet.ToLocal(Object.Position + Vector3.UnitY) - Planet.ToLocal(Object.Position);
        body.Value(0, 1, 0.45f, way =>
        {
            body.LocalPosition = Vector3.Lerp(from, ground, way) + up * 0.75f * Calc.Arc(way);
            body.LocalTurn = Quaternion.Slerp(turn, upright, way);
        }).Ease(Ease.Linear).Then(() => body.Punch(new Vector3(0.25f, -0.35f, 0.25f), 0.6f));
        body.Destroy(4);
    }
}
