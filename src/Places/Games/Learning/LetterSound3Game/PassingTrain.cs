namespace Places.Games.Learning.LetterSound3Game;

/// <summary>A train with passengers that passes the windows now and then.</summary>
sealed class PassingTrain : Component
{
    const float Pause = 9, Ride = 11, Far = 24;

    Speaker wheels = null!;
    float seconds = Pause - 3;

    public override void OnWake() => wheels = Object.Add<Speaker>();

    public override void OnFrame()
    {
        var before = seconds;
        seconds = (seconds + Clock.Delta) % (Pause + Ride);
        var way = Calc.Clamp01((seconds - Pause) / Ride);
        Object.LocalPosition = Object.LocalPosition with { X = Calc.Lerp(-Far, Far, way) };
        // It is heard while it passes, softly: there is a window between.
        if (way is > 0.2f and < 0.8f && MathF.Floor(before * 1.6f) != MathF.Floor(seconds * 1.6f)) wheels.PlayOnce(Media.Find<Sound>(Sounds.Chuff_1), 0.12f);
    }
}
