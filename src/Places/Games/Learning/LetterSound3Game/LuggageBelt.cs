namespace Places.Games.Learning.LetterSound3Game;

/// <summary>The belt on which the things stand. It starts softly, and what it takes along leaves the picture on the right.</summary>
public sealed class LuggageBelt : Component
{
    const float Length = 1640, Gap = 82, Full = 1150, Start = 900;

    readonly List<SceneObject> ribs = [], wheels = [];
    readonly List<(SceneObject Thing, Vector3 Home)> riders = [];
    Speaker motor = null!;
    float speed, way;

    public override void OnWake()
    {
        motor = Object.Add<Speaker>(s => (s.Sound, s.Loop, s.Volume) = (Media.Find<Sound>(Sounds.TrolleyRoll), true, 0.5f));
        for (var x = 0f; x < Length; x += Gap) ribs.Add(Object.AddImage(Pictures.LuggageRib).Object);
        for (var x = 54f; x < Length; x += 170) wheels.Add(Object.AddImage(Pictures.LuggageWheel, x, -58).Object);
        Turn();
    }

    /// <summary>The things stand on it and ride off with it.</summary>
    public void Take(params ReadOnlySpan<SceneObject> things)
    {
        if (riders.Count == 0) motor.Play();
        foreach (var thing in things) riders.Add((thing, thing.LocalPosition));
    }

    /// <summary>What has left is hidden, and back at its place for the next round.</summary>
    public void Stop()
    {
        foreach (var (thing, home) in riders) (thing.Active, thing.LocalPosition) = (false, home);
        riders.Clear();
        motor.Stop();
    }

    public override void OnFrame()
    {
        speed = riders.Count > 0 ? MathF.Min(Full, speed + Start * Clock.Delta) : MathF.Max(0, speed - 3 * Start * Clock.Delta);
        if (speed <= 0) return;
        way += speed * Clock.Delta;
        foreach (var (thing, _) in riders) thing.LocalPosition += new Vector3(speed * Clock.Delta, 0, 0);
        Turn();
    }

    void Turn()
    {
        for (var i = 0; i < ribs.Count; i++) ribs[i].LocalPosition = new(30 + (i * Gap + way) % Length, 25, 0);
        foreach (var wheel in wheels) wheel.LocalAngles = new(0, 0, -way * 1.6f);
    }
}
