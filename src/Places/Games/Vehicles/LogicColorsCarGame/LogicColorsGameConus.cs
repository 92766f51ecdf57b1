namespace Places.Games.Vehicles.LogicColorsCarGame;

/// <summary>A cone that drops to its place.</summary>
public sealed class LogicColorsGameConus : Component
{
    Vector3 savedPos;
    bool moving;

    /// <summary>Units per second.</summary>
    public float speed { get; set; } = 20;

    public void MoveFrom(Vector3 position) => (savedPos, Object.Position, moving) = (Object.Position, position, true);

    public override void OnFrame()
    {
        if (!moving) return;
        var step = speed * Clock.Delta;
        moving = Vector3.Distance(Object.Position, savedPos) >= step;
        Object.Position = Calc.MoveTowards(Object.Position, savedPos, step);
        // It sticks in the sand and still swings.
        if (!moving) Object.PunchTurn(new Vector3(World.Looks.Float(-25, 25), 0, World.Looks.Float(-25, 25)), 0.7f);
    }
}
