namespace Places.Games.Learning.NumbersGame;

/// <summary>The place in the air where a balloon is held. The wind brings it there, leans it over, and a balloon that bursts beside it pushes it away.</summary>
sealed class WindBlown : Component
{
    const float Flight = 1.1f;

    Vector2 push, speed;
    float way = 1;

    public Gusts Wind { get; set; } = null!;
    public Camera Eye { get; set; } = null!;
    public Vector3 Home { get; set; }
    public NumbersGameBalloon Balloon { get; set; } = null!;

    /// <summary>Its flight begins at the left edge of the picture, as soon as the balloon is there.</summary>
    public void Arrive() => way = 0;

    public void Push(Vector2 by) => speed += by;

    public override void OnFrame()
    {
        if (Balloon.Floats) way = MathF.Min(1, way + Clock.Delta / Flight);
        speed += (push * -60 - speed * 5) * Clock.Delta;
        push += speed * Clock.Delta;
        var wind = Wind.At(Home.X);
        // It comes low over the field and rises at the end.
        var late = 1 - Ease.BackOut.At(way);
        var from = new Vector3(-5.5f - Home.X, -0.6f, 0);
        // Nothing pushes it up: the picture ends just above the highest ones.
        Object.LocalPosition = Home + from * late + new Vector3(wind * 0.13f + push.X, -wind * wind * 0.05f + MathF.Min(0, push.Y), 0);
        // Its sign faces the child.
        Object.Turn = Turns.Look(Object.Position - Eye.Object.Position) * Turns.Of(0, 0, -16 * wind - 60 * push.X - 14 * late);
    }
}
