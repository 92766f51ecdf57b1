namespace Places.Games.Vehicles.Shared.Cars;

/// <summary>
/// Brings the <see cref="RescuoView"/> beside it to life: it breathes on its springs, hops and turns its wheels, as <see cref="CarFigure"/> does in the world.
/// </summary>
public sealed class LivelyView : Component
{
    // In the units of the car's pictures.
    const float WheelRadius = 75, SpringLength = 85, BreathDepth = 4, BreathSeconds = 2.4f;

    readonly List<(Box Box, Vector2 Home)> cabin = [];
    SceneObject springs = null!, back = null!, front = null!;
    Spring bounce;
    float breath;

    /// <summary>Units per second, to the right.</summary>
    public float Speed { get; set; }

    /// <summary>Everything that the springs carry.</summary>
    static bool IsAbove(CarPart part) => part is CarPart.Body or CarPart.Face or CarPart.Tool;

    public override void OnWake()
    {
        var parts = Object.Get<RescuoView>()!.detailImgs;
        cabin.AddRange(CarDesign.Parts.Where(IsAbove).Select(part => (parts[(int)part].Box, parts[(int)part].Box.Anchored)));
        (springs, back, front) = (parts[(int)CarPart.Suspension].Object, parts[(int)CarPart.BackWheel].Object, parts[(int)CarPart.FrontWheel].Object);
        // Cars that stand side by side don't breathe in step.
        breath = World.Looks.Float(0, BreathSeconds);
    }

    public void Hop(float strength = 1) => bounce.Speed += 240 * strength;

    public override void OnFrame()
    {
        breath += Clock.Delta;
        var lift = BreathDepth * MathF.Sin(breath / BreathSeconds * MathF.Tau) + bounce.Next(0, Clock.Delta, swings: 2.6f, calm: 0.2f);
        foreach (var (box, home) in cabin) box.Anchored = home + new Vector2(0, lift);
        springs.LocalScale = new(1, 1 + lift / SpringLength, 1);
        if (Speed == 0) return;
        var turn = new Vector3(0, 0, back.LocalAngles.Z - Speed * Clock.Delta / WheelRadius * Calc.ToDegrees);
        (back.LocalAngles, front.LocalAngles) = (turn, turn);
    }
}
