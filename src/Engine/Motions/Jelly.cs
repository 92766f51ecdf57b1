namespace Engine.Motions;

/// <summary>
/// Makes a thing soft, whether a tween, a body or a hand moves it: it stretches in flight, gets flat when it lands, leans back when it
/// starts to move, and wobbles until it is calm. Its object's place should be at its foot.
/// </summary>
public sealed class Jelly : Component
{
    readonly Jolt jolt = new();
    Spring height, lean;
    Vector3 place, speed;
    float tall;
    bool known;

    /// <summary>1 is as soft as pudding, 0.3 like a rubber duck.</summary>
    public float Softness { get; set; } = 0.6f;
    /// <summary>How often it wobbles in a second; big things wobble more slowly.</summary>
    public float Swings { get; set; } = 2.8f;
    /// <summary>Its height in the world; its speed is judged in relation to it. Without a value it is the height of what the object shows.</summary>
    public float Tall { get; set; }

    public override void OnLateFrame()
    {
        if (Clock.Delta <= 0) return;
        var place = Object.Position;
        if (!known) tall = Tall > 0 ? Tall : Object.AllBelow<Visual>().Select(v => v.Bounds.Size.Y).DefaultIfEmpty(1).Max();
        var speed = (place - this.place) / Clock.Delta / MathF.Max(0.01f, tall);
        // A thing that is this fast was put somewhere else; it didn't fly there.
        if (!known || speed.Length() > 60) (speed, this.speed) = (default, default);
        var push = speed - this.speed;
        (this.place, this.speed, known) = (place, speed, true);

        this.height.Speed -= push.Y * Softness * 0.55f;
        this.lean.Speed += push.X * Softness * 30;
        var height = Math.Clamp(this.height.Next(MathF.Min(MathF.Abs(speed.Y) * 0.02f, 0.25f) * Softness, Clock.Delta, Swings, 0.16f), -0.45f, 0.35f);
        var lean = Math.Clamp(this.lean.Next(0, Clock.Delta, Swings * 0.8f, 0.2f), -30, 30);
        if (MathF.Abs(height) + MathF.Abs(lean) < 1e-4f && MathF.Abs(this.height.Speed) + MathF.Abs(this.lean.Speed) < 1e-3f)
        {
            jolt.Leave();
            return;
        }
        // What gets lower gets wider.
        var broad = 1 / MathF.Sqrt(1 + height);
        jolt.Stretch = new(broad, 1 + height, broad);
        jolt.Angles = new(0, 0, lean);
        jolt.Show(Object);
    }

    /// <summary>Makes it wobble without moving it.</summary>
    public void Wobble(float strength = 1) => height.Speed -= strength * 4 * Softness;

    public override void OnDisabled()
    {
        (known, height, lean) = (false, default, default);
        jolt.Leave();
    }
}
