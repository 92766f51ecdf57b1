using Game.Characters.Looks;

namespace Places.Showrooms;

/// <summary>A friend who walks on the spot while the meadow moves past him, and reaches for the finger that touches the meadow.</summary>
public sealed class MeadowFriend : Component, IClipEvents
{
    const float Reach = 0.42f, JumpSpeed = 2.6f, Gravity = 9.81f;
    static readonly string[] Breaks = ["LookAround", "Scratch", "TailChase", "Hop"];

    Animator moves = null!;
    Face face = null!;
    Gaze gaze = null!;
    Vector3 finger;
    float idle, patience = 5, rise;

    public PassingMeadow? Meadow { get; set; }

    public override void OnWake()
    {
        (moves, face, gaze) = (Object.Get<Animator>()!, Object.Get<Face>()!, Object.Get<Gaze>()!);
        moves.RootMoved = move => Meadow?.Pass(Object.Turn.Apply(move.Way));
    }

    public override void OnFrame()
    {
        var walks = moves.State() is "Walk" or "Run";
        if (Bored()) moves.Fire(World.Looks.Of(Breaks));
        Object.Angles = new(0, Calc.MoveTowardsAngle(Object.Angles.Y, walks ? 112 : 180, 300 * Clock.Delta), 0);

        Finger? touching = null;
        foreach (var finger in Hands.Fingers) if (finger.Down && finger.Position.Y > 320) touching = finger;
        Fly();
        var points = moves.State().StartsWith("Point", StringComparison.Ordinal);
        if (touching is not { } touch || Camera.Main is not { } eye)
        {
            if (points) moves.Fire("Stop");
            (face.Target, gaze.Point) = (null, null);
            return;
        }
        this.finger = eye.ToWorld(touch.Position with { Z = -eye.Object.Position.Z - Reach });
        gaze.Point = this.finger;
        face.Target = () => this.finger;
        var x = Object.Position.X;
        // He reaches with the nearer hand. Near the middle he keeps the hand that is already up.
        var right = moves.State().EndsWith("Left", StringComparison.Ordinal) ? this.finger.X < x - 0.08f : this.finger.X < x + 0.08f;
        if (points ? right == moves.State().EndsWith("Left", StringComparison.Ordinal) : moves.State() == "Rest") moves.Fire(right ? "PointStart" : "PointStartLeft");
        foreach (var aim in new[] { "AimLeft", "AimRight" }) Object.Find(aim)!.Position = this.finger;
    }

    /// <summary>Whether he has stood still long enough to start something by himself.</summary>
    bool Bored()
    {
        idle = moves.State() == "Rest" && Hands.Fingers.Length == 0 ? idle + Clock.Delta : 0;
        if (idle < patience) return false;
        patience = World.Looks.Float(3.5f, 7);
        return true;
    }

    /// <summary>The clips show how he crouches and lands. How long he flies in between is decided here.</summary>
    public void OnClipEvent(ClipEvent happened)
    {
        if (happened.Name != "Jump" || moves.State() != "JumpStart") return;
        moves.Set("IsJumping", true);
        rise = JumpSpeed;
    }

    void Fly()
    {
        if (!moves.Flag("IsJumping")) return;
        rise -= Gravity * Clock.Delta;
        var height = MathF.Max(0, Object.Position.Y + rise * Clock.Delta);
        Object.Position = Object.Position with { Y = height };
        moves.Set("IsJumping", height > 0);
    }
}
