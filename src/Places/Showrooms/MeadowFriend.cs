using Game.Characters.Looks;

namespace Places.Showrooms;

/// <summary>A friend who walks on the spot while the meadow moves past him, and reaches for the finger that touches the meadow.</summary>
public sealed class MeadowFriend : Component, IClipEvents
{
    const float Reach = 0.42f, JumpSpeed = 2.6f, Gravity = 9.81f;
    static readonly string[] Breaks = ["LookAround", "Scratch", "TailChase", "Hop"];

    Animator _moves = null!;
    Face _face = null!;
    Gaze _gaze = null!;
    Vector3 _finger;
    float _idle, _patience = 5, _rise;

    public PassingMeadow? Meadow { get; set; }

    public override void OnWake()
    {
        (_moves, _face, _gaze) = (Object.Get<Animator>()!, Object.Get<Face>()!, Object.Get<Gaze>()!);
        _moves.RootMoved = move => Meadow?.Pass(Object.Turn.Apply(move.Way));
    }

    public override void OnFrame()
    {
        var walks = _moves.State() is "Walk" or "Run";
        if (Bored()) _moves.Fire(World.Looks.Of(Breaks));
        Object.Angles = new(0, Calc.MoveTowardsAngle(Object.Angles.Y, walks ? 112 : 180, 300 * Clock.Delta), 0);

        Finger? touching = null;
        foreach (var finger in Hands.Fingers) if (finger.Down && finger.Position.Y > 320) touching = finger;
        Fly();
        var points = _moves.State().StartsWith("Point", StringComparison.Ordinal);
        if (touching is not { } touch || Camera.Main is not { } eye)
        {
            if (points) _moves.Fire("Stop");
            (_face.Target, _gaze.Point) = (null, null);
            return;
        }
        _finger = eye.ToWorld(touch.Position with { Z = -eye.Object.Position.Z - Reach });
        _gaze.Point = _finger;
        _face.Target = () => _finger;
        var x = Object.Position.X;
        // He reaches with the nearer hand. Near the middle he keeps the hand that is already up.
        var right = _moves.State().EndsWith("Left", StringComparison.Ordinal) ? _finger.X < x - 0.08f : _finger.X < x + 0.08f;
        if (points ? right == _moves.State().EndsWith("Left", StringComparison.Ordinal) : _moves.State() == "Rest") _moves.Fire(right ? "PointStart" : "PointStartLeft");
        foreach (var aim in new[] { "AimLeft", "AimRight" }) Object.Find(aim)!.Position = _finger;
    }

    /// <summary>Whether he has stood still long enough to start something by himself.</summary>
    bool Bored()
    {
        _idle = _moves.State() == "Rest" && Hands.Fingers.Length == 0 ? _idle + Clock.Delta : 0;
        if (_idle < _patience) return false;
        _patience = World.Looks.Float(3.5f, 7);
        return true;
    }

    /// <summary>The clips show how he crouches and lands. How long he flies in between is decided here.</summary>
    public void OnClipEvent(ClipEvent happened)
    {
        if (happened.Name != "Jump" || _moves.State() != "JumpStart") return;
        _moves.Set("IsJumping", true);
        _rise = JumpSpeed;
    }

    void Fly()
    {
        if (!_moves.Flag("IsJumping")) return;
        _rise -= Gravity * Clock.Delta;
        var height = MathF.Max(0, Object.Position.Y + _rise * Clock.Delta);
        Object.Position = Object.Position with { Y = height };
        _moves.Set("IsJumping", height > 0);
    }
}
