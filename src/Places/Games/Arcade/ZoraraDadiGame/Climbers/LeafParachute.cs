using Game.Animation.Reaching;

namespace Places.Games.Arcade.ZoraraDadiGame.Climbers;

/// <summary>Who has fallen comes down from above the picture, under a leaf, to the place where he begins again, and bows. The leaf flies on.</summary>
public sealed class LeafParachute : Component
{
    const float High = 5.5f, Seconds = 1.7f, Bow = 1.1f, Swing = 11;

    SceneObject model = null!, leaf = null!;
    CharacterPivot pivot = null!;
    float time;

    /// <summary>He isn't ready to go on yet.</summary>
    public bool Flies { get; private set; } = true;

    public override void OnWake()
    {
        (model, pivot) = (Object.Find("Model")!, Object.Get<CharacterPivot>()!);
        leaf = new SceneObject("Parachute", model) { LocalPosition = new(0, 0.78f, 0) };
        leaf.AddSprite(Pictures.BeanParachute, 0, 0).Object.LocalScale = new(0.6f);
        leaf.LocalAngles = new(0, 180, 0);
        foreach (var arm in Arms) arm.DesiredPower = 1;
        Place();
    }

    LimbIKSolver[] Arms => [pivot.RightIK!, pivot.LeftIK!];

    public override void OnFrame()
    {
        var flew = time < Seconds;
        time += Clock.Delta;
        Place();
        if (flew && time >= Seconds) Land();
        if (time < Seconds + Bow) return;
        Flies = false;
        Object.Remove(this);
    }

    void Place()
    {
        var left = 1 - Calc.Clamp01(time / Seconds);
        var sway = MathF.Sin(time * 4.5f) * left;
        (model.LocalPosition, model.LocalAngles) = (new Vector3(sway * 0.25f, High * left * (0.35f + 0.65f * left), 0) / Object.WorldScale.Y, new(0, 0, -sway * Swing));
        if (time >= Seconds) return;
        foreach (var (arm, side) in new[] { (pivot.RightIK!, 1), (pivot.LeftIK!, -1) }) arm.Target.Position = leaf.ToWorld(new(-side * 0.05f, -0.08f, 0));
    }

    void Land()
    {
        foreach (var arm in Arms) arm.DesiredPower = 0;
        leaf.MoveUnder(null);
        leaf.MoveBy(new(3, 6, 0), 2);
        leaf.Destroy(1.8f);
        _ = new ActionGesture(Object.Get<CharacterAnimationController>()!, GestureTypeEnum.Curtsy);
    }

    public override void OnDestroyed()
    {
        if (model.Alive() is { } body) (body.LocalPosition, body.LocalAngles) = (default, default);
    }
}
