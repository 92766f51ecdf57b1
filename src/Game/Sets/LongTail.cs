using Game.Characters.Looks;

namespace Game.Sets;

/// <summary>Leads the tail of a friend in a curve to wherever its tip shall be, and stretches it like rubber if it has to.</summary>
[Order(50)] // after the clips, and after the hand that may hold the tip
public sealed class LongTail : Component
{
    /// <summary>From the last joint to the tip, in metres.</summary>
    const float End = 0.1f;
    /// <summary>How far the curve leaves the body straight, and how far it is straight before its end.</summary>
    const float Leaves = 0.24f, Arrives = 0.3f;

    static readonly string[] Names = [Bone.Tail1, Bone.Tail2, Bone.Tail3, Bone.Tail4];
    /// <summary>Where the joints lie on the curve.</summary>
    static readonly float[] Shares = [0, 0.37f, 0.7f, 1];

    readonly SceneObject[] joints = new SceneObject[Names.Length];
    readonly Vector3[] places = new Vector3[Names.Length];
    readonly Quaternion[] turns = new Quaternion[Names.Length];
    Vector3 from, leaving, arriving, to;
    float power;
    bool bent;

    /// <summary>Where the tip is to be. Null leaves the tail to the clips.</summary>
    public Vector3? Goal { get; set; }
    /// <summary>The way in which the tip points.</summary>
    public Vector3 Points { get; set; } = Vector3.UnitY;

    /// <summary>Leads it past a place, such as the rim of a hole.</summary>
    public Vector3? Past { get; set; }

    public override void OnWake()
    {
        for (var i = 0; i < Names.Length; i++) places[i] = (joints[i] = Object.Find(Names[i])!).LocalPosition;
    }

    /// <summary>The clips don't know that the tail is longer now, and turn it on from where they left it.</summary>
    public override void OnFrame()
    {
        if (!bent) return;
        for (var i = 0; i < joints.Length; i++) (joints[i].LocalPosition, joints[i].LocalTurn) = (places[i], turns[i]);
        bent = false;
    }

    public override void OnLateFrame()
    {
        power = Calc.MoveTowards(power, Goal is null ? 0 : 1, Clock.Delta * 4);
        if (Goal is { } goal) to = goal - Points * End;
        if (power == 0) return;
        for (var i = 0; i < joints.Length; i++) turns[i] = joints[i].LocalTurn;
        bent = true;
        from = joints[0].Position;
        (leaving, arriving) = (Past ?? from + Calc.Normal(joints[1].Position - from) * Leaves, to - Points * Arrives);
        for (var i = 0; i < joints.Length; i++)
        {
            var joint = joints[i];
            joint.Position = Vector3.Lerp(joint.Position, On(Shares[i]), power);
            var last = i == joints.Length - 1;
            var (now, then) = last ? (joint.ToWorld(joint.LocalPosition) - joint.Position, Points) : (joints[i + 1].Position - joint.Position, On(Shares[i + 1]) - On(Shares[i]));
            joint.Turn = Quaternion.Slerp(Quaternion.Identity, Turns.FromTo(now, then), power) * joint.Turn;
        }
    }

    Vector3 On(float share)
    {
        var rest = 1 - share;
        return from * (rest * rest * rest) + leaving * (3 * rest * rest * share) + arriving * (3 * rest * share * share) + to * (share * share * share);
    }
}
