namespace Places.Games.Vehicles.Shared.Cars;

/// <summary>
/// Brings the <see cref="RescuoView"/> beside it to life: it breathes on its springs, hops and turns its wheels, as <see cref="CarFigure"/> does in the world.
/// </summary>
public sealed class LivelyView : Component
{
    // In the units of the car's pictures.
    const float WheelRadius = 75, SpringLength = 85, BreathDepth = 4, BreathSeconds = 2.4f;

    readonly List<(Box Box, Vector2 Home)> _cabin = [];
    SceneObject _springs = null!, _back = null!, _front = null!;
    Spring _bounce;
    float _breath;

    /// <summary>Units per second, to the right.</summary>
    public float Speed { get; set; }

    /// <summary>Everything that the springs carry.</summary>
    static bool IsAbove(CarPart part) => part is CarPart.Body or CarPart.Face or CarPart.Tool;

    public override void OnWake()
    {
        var parts = Object.Get<RescuoView>()!.detailImgs;
        _cabin.AddRange(CarDesign.Parts.Where(IsAbove).Select(part => (parts[(int)part].Box, parts[(int)part].Box.Anchored)));
        (_springs, _back, _front) = (parts[(int)CarPart.Suspension].Object, parts[(int)CarPart.BackWheel].Object, parts[(int)CarPart.FrontWheel].Object);
        // Cars that stand side by side don't breathe in step.
        _breath = World.Looks.Float(0, BreathSeconds);
    }

    public void Hop(float strength = 1) => _bounce.Speed += 240 * strength;

    public override void OnFrame()
    {
        _breath += Clock.Delta;
        var lift = BreathDepth * MathF.Sin(_breath / BreathSeconds * MathF.Tau) + _bounce.Next(0, Clock.Delta, swings: 2.6f, calm: 0.2f);
        foreach (var (box, home) in _cabin) box.Anchored = home + new Vector2(0, lift);
        _springs.LocalScale = new(1, 1 + lift / SpringLength, 1);
        if (Speed == 0) return;
        var turn = new Vector3(0, 0, _back.LocalAngles.Z - Speed * Clock.Delta / WheelRadius * Calc.ToDegrees);
        (_back.LocalAngles, _front.LocalAngles) = (turn, turn);
    }
}
