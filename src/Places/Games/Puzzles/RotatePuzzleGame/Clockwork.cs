namespace Places.Games.Puzzles.RotatePuzzleGame;

/// <summary>Wheels and a pendulum that move together: a little at each click, and without end when the clock goes.</summary>
public sealed class Clockwork : Component
{
    const float Going = 40, Pushed = 130, Brake = 110, Beat = 3.2f, Swing = 0.28f;

    readonly List<(SceneObject Wheel, float Gear)> wheels = [];
    float speed, beat;
    bool goes;

    public SceneObject? Pendulum { get; set; }
    /// <summary>It stands before twelve until the clock goes.</summary>
    public SceneObject? MinuteHand { get; set; }

    /// <param name="gear">How fast it turns, and with a minus backwards.</param>
    public void Add(SceneObject wheel, float gear) => wheels.Add((wheel, gear));

    public void Click() => speed = Pushed;

    public void Run()
    {
        goes = true;
        MinuteHand?.TurnTo(default, 1.2f, local: true).Ease(Ease.BackOut);
    }

    public override void OnFrame()
    {
        speed = MathF.Max(goes ? Going : 0, speed - Brake * Clock.Delta);
        if (speed <= 0) return;
        foreach (var (wheel, gear) in wheels) wheel.LocalAngles += new Vector3(0, 0, speed * gear * Clock.Delta);
        beat += Clock.Delta * Beat;
        Pendulum?.LocalAngles = new(0, 0, MathF.Sin(beat) * speed * Swing);
    }
}
