using Places.Games.Vehicles.Shared.Town;

namespace Places.Games.Vehicles.LogicColorsCarGame;

// The finished road: start, finish, and the way of the cars.
public sealed partial class LogicColorsCarGameLevel
{
    /// <summary>From the middle of the road to the middle of a lane.</summary>
    const float Lane = 0.3f;

    Vector3 startPos;
    SceneObject? gate;

    public Template GateTemplate { get; set; } = null!;

    public void PrepareRace() => ResetConuses();
    public Vector3 GetStartPosition() => startPos;

    /// <summary>Puts the cars at one end of the road and the gate at the other.</summary>
    public void FindStartPosition(SceneObject carsStart, IReadOnlyList<CarsGameCar> cars)
    {
        var ends = Ends.ToList();
        startPos = ends[0].Object.Position;
        carsStart.Position = startPos;
        carsStart.Turn = Turns.Look(ends[0].Neightbors[0].Object.Position - startPos);
        carsStart.Active = true;
        foreach (var car in cars) car.Object.MoveUnder(Object);
        PlaceFinish(ends[1]);
    }

    /// <summary>The gate looks away from the road, whichever half of a towel is the last one.</summary>
    void PlaceFinish(LogicColorsCarGameLevelSingleSquare square)
    {
        gate = GateTemplate.Create(square.Object);
        (gate.LocalPosition, gate.LocalAngles) = (Vector3.Zero, new(0, square == square.Parent!.Elements[1] ? 90 : -90, 0));
    }

    public LogicColorsGameFinish? Gate => gate?.Get<LogicColorsGameFinish>();

    public void Finish(bool success)
    {
        if (success) Gate?.PlayEffect();
    }

    /// <summary>The steps of a car from the square at this place to the end of the road, on its own lane.</summary>
    public List<CarAction> CreatePath(Vector3 startPoint, CarsGameCar car)
    {
        var current = squares.MinBy(square => Vector3.Distance(square.Object.Position, startPoint))!;
        List<CarAction> steps = [new() { direction = GetDir(car.Object.Position, current.Object.Position), target = current.Object.Position }];
        LogicColorsCarGameLevelSingleSquare? previous = null;
        while (current.Neightbors.Find(square => square != previous) is { } next)
        {
            steps.Add(new() { direction = GetDir(current.Object.Position, next.Object.Position), target = next.Object.Position });
            (previous, current) = (current, next);
        }
        steps[^1].finish = true;
        ModifyPath(steps, car.leftSided);
        return steps;
    }

    /// <summary>A towel that was turned lies a hair beside the grid.</summary>
    static bool Same(float a, float b) => MathF.Abs(a - b) < 0.01f;

    static CarsGameDirection GetDir(Vector3 from, Vector3 to) =>
        Same(from.X, to.X) ? from.Z < to.Z ? CarsGameDirection.Up : CarsGameDirection.Down : from.X < to.X ? CarsGameDirection.Right : CarsGameDirection.Left;

    /// <summary>Each step leads to the square of the next one, beside its middle. In a corner the car is on both lanes, the one that it leaves and the one that it enters.</summary>
    static void ModifyPath(List<CarAction> steps, bool leftSided)
    {
        var places = steps.ConvertAll(static step => step.target);
        for (var i = 0; i + 1 < steps.Count; i++)
        {
            var aside = KeepLane(Vector3.Zero, places[i], places[i + 1]);
            if (i + 2 == steps.Count) steps[i + 1].target = places[i + 1] + aside;
            else aside = KeepLane(aside, places[i + 1], places[i + 2]);
            steps[i].target = places[i + 1] + aside;
        }

        Vector3 KeepLane(Vector3 aside, Vector3 from, Vector3 to)
        {
            var lane = leftSided ? Lane : -Lane;
            if (Same(from.X, to.X)) aside.X = to.Z > from.Z ? -lane : lane;
            if (Same(from.Z, to.Z)) aside.Z = to.X > from.X ? lane : -lane;
            return aside;
        }
    }
}
