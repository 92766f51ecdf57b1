using Game.Effects;

namespace Game.Showrooms.CandyHills;

/// <summary>A star to collect. It swings, and the child's truck picks it up.</summary>
sealed class RoadStar : Component
{
    public CandyRace? Race { get; set; }

    public override void OnTriggerStart(Collider other)
    {
        if (Race is null || !other.Object.IsBelow(Race.Trucks[0].Object)) return;
        Object.Get<FlatBall>()!.Enabled = false;
        Race.Collect(Object.Position);
        Object.StopMotion();
        Object.MoveBy(new(1.5f, 1.6f, 0), 0.35f).Ease(Ease.CubicOut);
        Object.ScaleTo(Vector3.Zero, 0.35f).Ease(Ease.BackIn).Then(() => Object.Destroy());
    }
}
