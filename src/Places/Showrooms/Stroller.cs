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

    Animator moves = null!;
    Walker walker = null!;
    Face face = null!;
    Vector3? called;

    public override void OnWake()
    {
        (moves, face) = (Object.Get<Animator>()!, Object.Get<Face>()!);
        walker = Object.Add<Walker>(w => (w.Leads, w.Radius, w.TurnSpeed) = (false, 0.2f + 0.11f * moves.Stature, 540));
        // The walker decides where he goes, and the clips only move his feet.
        moves.RootMoved = _ => Object.Position = walker.NextPosition;
        Object.Add<CapsuleShape>(c => (c.Center, c.Radius, c.Height) = (new(0, 0.42f, 0), 0.27f, 0.9f));
    }

    /// <summary>Lets him come to this place. When it is far away, he runs.</summary>
    public void Come(Vector3 place, Vector3 caller)
    {
        (walker.Destination, called) = (place, caller);
        walker.Speed = walker.Remaining > 2.2f ? RunSpeed : WalkSpeed;
        face.Target = () => caller + new Vector3(0, 0.4f, 0);
    }

    public override void OnFrame()
    {
        var speed = walker.Velocity.Length();
        moves.Set("Flies", walker.Jumping);
        moves.Set("Walks", speed > 0.05f);
        moves.Set("Runs", speed > 1.4f);
        moves.Speed = moves.State() switch
        {
            "Walk" => Math.Clamp(speed / (WalkClip * moves.Stature), 0.6f, 2.2f),
            "Run" => Math.Clamp(speed / (RunClip * moves.Stature), 0.8f, 1.6f),
            _ => 1
        };
        if (walker.Remaining < 1.2f && walker.Speed > WalkSpeed && !walker.Jumping) walker.Speed = Calc.MoveTowards(walker.Speed, WalkSpeed, 3 * Clock.Delta);
        if (called is null || !walker.Arrived)
        {
            if (called is null && speed == 0) Object.Angles = new(0, Calc.MoveTowardsAngle(Object.Angles.Y, 180, 240 * Clock.Delta), 0);
            return;
        }
        called = null;
        face.Target = null;
        this.After(World.Looks.Float(0.05f, 0.4f), () => moves.Fire(World.Looks.Of(Joys)));
    }
}
