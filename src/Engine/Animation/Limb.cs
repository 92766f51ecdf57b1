namespace Engine.Animation;

/// <summary>
/// An arm or a leg that reaches for a thing. It consists of two bones and the hand or foot at their end. It works after the clips have moved the body,
/// and a clip can change its strength ("amount").
/// <code>body.Add&lt;Limb&gt;(l => (l.End, l.Goal, l.Bend) = (hand, ball, new(.3f, -1, -.5f)));</code>
/// </summary>
[Order(-200)]
public sealed class Limb : Component, IAmount
{
    /// <summary>The hand or foot; the bone that carries it and the one above that are bent.</summary>
    public SceneObject? End { get; set; }
    public SceneObject? Goal { get; set; }
    /// <summary>The direction in which the elbow or knee points, along the axes of this component's object.</summary>
    public Vector3 Bend { get; set; } = -Vector3.UnitZ;
    /// <summary>How much longer both bones may become when the goal is too far away: 1.2 is a fifth.</summary>
    public float Stretch { get; set; } = 1;
    /// <summary>Where the hand or foot goes when it should go to this point, such as one in the ground.</summary>
    public Func<Vector3, Vector3>? Allowed { get; set; }
    /// <summary>Turns the hand or foot the same way as the goal.</summary>
    public bool TurnsEnd { get; set; }
    /// <summary>At 0 only the clips count, at 1 the hand holds on to the goal.</summary>
    public float Amount { get; set; } = 1;

    SceneObject? end;
    Vector3 lowerPlace, endPlace;
    Overlay upper, lower, hand;

    public override void OnLateFrame()
    {
        if (End.Alive() is not { Parent: { Parent: { } upper } lower } end) return;
        if (!ReferenceEquals(this.end, end)) (this.end, lowerPlace, endPlace) = (end, lower.LocalPosition, end.LocalPosition);
        // Takes back the stretching of the last frame first, because clips seldom set the places of bones.
        (lower.LocalPosition, end.LocalPosition) = (lowerPlace, endPlace);
        this.upper.Begin(upper);
        this.lower.Begin(lower);
        hand.Begin(end);
        if (Goal.Alive() is { ActiveInTree: true } goal && Amount > 0.001f)
            Reach(end, Allowed?.Invoke(goal.Position) ?? goal.Position, Object.Turn.Apply(Bend), Calc.Clamp01(Amount), Stretch, TurnsEnd ? goal.Turn : null);
        this.upper.End(upper);
        this.lower.End(lower);
        hand.End(end);
    }

    /// <summary>Bends the two bones above a hand or foot so that it reaches a point in the world.</summary>
    public static void Reach(SceneObject end, Vector3 point, Vector3 bend, float amount = 1, float stretch = 1, Quaternion? endTurn = null)
    {
        if (end.Parent is not { Parent: { } upper } lower) return;
        var (shoulder, elbow, hand) = (upper.Position, lower.Position, end.Position);
        point = Vector3.Lerp(hand, point, amount);
        var (first, second) = ((elbow - shoulder).Length(), (hand - elbow).Length());
        var way = point - shoulder;
        var distance = way.Length();
        if (first < 1e-5f || second < 1e-5f || distance < 1e-5f) return;
        if (distance > (first + second) && stretch > 1)
        {
            var grown = MathF.Min(distance / (first + second), stretch);
            lower.LocalPosition *= grown;
            end.LocalPosition *= grown;
            (first, second) = (first * grown, second * grown);
        }
        way /= distance;
        distance = Math.Clamp(distance, MathF.Abs(first - second) + 1e-4f, first + second - 1e-4f);
        // The joint can lie anywhere on a circle around the straight line; "bend" chooses the point. A little of the clip's own bend is added,
        // so that a reaching arm keeps its character.
        var side = Calc.Normal(bend) + Calc.Normal(elbow - (shoulder + hand) / 2) * 0.001f;
        side = Calc.Normal(side - way * Vector3.Dot(side, way));
        if (side == Vector3.Zero) side = Calc.Normal(Vector3.Cross(way, MathF.Abs(way.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
        var along = (first * first - second * second + distance * distance) / (2 * distance);
        var joint = shoulder + way * along + side * MathF.Sqrt(MathF.Max(0, first * first - along * along));
        var wanted = endTurn is { } turn ? Quaternion.Slerp(end.Turn, turn, amount) : (Quaternion?)null;
        upper.Turn = Turns.FromTo(lower.Position - shoulder, joint - shoulder) * upper.Turn;
        lower.Turn = Turns.FromTo(end.Position - lower.Position, shoulder + way * distance - lower.Position) * lower.Turn;
        if (wanted is { } held) end.Turn = held;
    }
}
