namespace Places.Games.Vehicles.GrumboAppRace.Land;

/// <summary>
/// Shows the land behind the race. The land turns on the spot while the race drives away, so this camera stands still before it; only when the road climbs or
/// falls does it rise or sink a little.
/// </summary>
[Order(70)]
sealed class LandCamera : Component
{
    /// <summary>In the middle of the belt, so that it also can go backwards.</summary>
    const float Place = RaceLand.Size * 1.5f;
    const float Height = 10.8f, Highest = 1.1f;

    Camera camera = null!;
    float usual;
    bool begun;

    public Camera Race { get; set; } = null!;

    public override void OnWake() => camera = Object.Get<Camera>()!;

    public override void OnLateFrame()
    {
        var y = Race.Object.Position.Y;
        // A road that leads down and down would else carry the hills out of the picture.
        usual = begun ? Calc.Lerp(usual, y, Clock.Delta * 0.35f) : y;
        begun = true;
        Object.Position = new(Place, Math.Clamp((y - usual) * 0.22f, -Highest, Highest), -20);
        camera.FlatHeight = Height + (Race.FlatHeight - Height) * 0.35f;
    }
}
