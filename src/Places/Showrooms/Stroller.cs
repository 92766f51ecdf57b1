using Game.Characters.Clips;
using Game.Characters.Looks;

namespace Places.Showrooms;

/// <summary>Shows what his <see cref="Walker"/> does: he walks, runs when it is far, jumps, and is glad when he has arrived.</summary>
public sealed class Stroller : Component
{
    const float WalkSpeed = 0.95f, RunSpeed = 2.3f;
    /// <summary>How fast the feet move in the clips, in metres per second, for a body of normal size.</summary>
    const float WalkClip = 0.4f / 0.62f, RunClip = 0.9f / 0.42f;

    static readonly string[] Joys = ["Wave", "Clap", "Hop"];

    public static AnimatorPlan Plan { get; } = new AnimatorPlan("Stroller")
        .Triggers("Wave", "Clap", "Hop").Flags("Walks", "Runs", "Flies")
        .State("Stand", Idles.Stand).To("Fly", "Flies", blend: 0.08f).To("Run", "Runs", blend: 0.15f).To("Walk", "Walks", blend: 0.2f)
        .State("Walk", Ways.Walk).To("Fly", "Flies", blend: 0.08f).To("Run", "Runs", blend: 0.2f).To("Stand", "!Walks", blend: 0.2f)
        .State("Run", Ways.Run).To("Fly", "Flies", blend: 0.08f).To("Walk", "!Runs", blend: 0.2f)
        .State("Fly", Ways.JumpFly).To("Stand", "!Flies", blend: 0.08f)
        .State("Wave", Greetings.Wave).Enter("Wave").To("Stand").To("Run", "Runs").To("Walk", "Walks")
        .State("Clap", Greetings.Clap).Enter("Clap").To("Stand").To("Run", "Runs").To("Walk", "Walks")
        .State("Hop", Ways.Hop).Enter("Hop").To("Stand").To("Run", "Runs").To("Walk", "Walks")
        .Layer("Breath", adds: true)
        .State("Breathe", Idles.Breathe);

    Animator _moves = null!;
    Walker _walker = null!;
    Face _face = null!;
    Vector3? _called;

    public override void OnWake()
    {
        (_moves, _face) = (Object.Get<Animator>()!, Object.Get<Face>()!);
        _walker = Object.Add<Walker>(w => (w.Leads, w.Radius, w.TurnSpeed) = (false, 0.2f + 0.11f * _moves.Stature, 540));
        // The walker decides where he goes, and the clips only move his feet.
        _moves.RootMoved = _ => Object.Position = _walker.NextPosition;
        Object.Add<CapsuleShape>(c => (c.Center, c.Radius, c.Height) = (new(0, 0.42f, 0), 0.27f, 0.9f));
    }

    /// <summary>Lets him come to this place. When it is far away, he runs.</summary>
    public void Come(Vector3 place, Vector3 caller)
    {
        (_walker.Destination, _called) = (place, caller);
        _walker.Speed = _walker.Remaining > 2.2f ? RunSpeed : WalkSpeed;
        _face.Target = () => caller + new Vector3(0, 0.4f, 0);
    }

    public override void OnFrame()
    {
        var speed = _walker.Velocity.Length();
        _moves.Set("Flies", _walker.Jumping);
        _moves.Set("Walks", speed > 0.05f);
        _moves.Set("Runs", speed > 1.4f);
        _moves.Speed = _moves.State() switch
        {
            "Walk" => Math.Clamp(speed / (WalkClip * _moves.Stature), 0.6f, 2.2f),
            "Run" => Math.Clamp(speed / (RunClip * _moves.Stature), 0.8f, 1.6f),
            _ => 1
        };
        if (_walker.Remaining < 1.2f && _walker.Speed > WalkSpeed && !_walker.Jumping) _walker.Speed = Calc.MoveTowards(_walker.Speed, WalkSpeed, 3 * Clock.Delta);
        if (_called is null || !_walker.Arrived)
        {
            if (_called is null && speed == 0) Object.Angles = new(0, Calc.MoveTowardsAngle(Object.Angles.Y, 180, 240 * Clock.Delta), 0);
            return;
        }
        _called = null;
        _face.Target = null;
        this.After(World.Looks.Float(0.05f, 0.4f), () => _moves.Fire(World.Looks.Of(Joys)));
    }
}
