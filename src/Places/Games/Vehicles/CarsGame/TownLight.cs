namespace Places.Games.Vehicles.CarsGame;

/// <summary>Sun, air and the colours of the lawn at an hour of the postman's day.</summary>
sealed record TownLight(float Hour, Color Sun, float Strength, float High, float Side, Color Room, Color Near, Color Far)
{
    static readonly TownLight[] Day =
    [
        Of(6, "#FFC9A8", 1.02f, 24, 62, "#C9A5DC", "#74B98A", "#E8C4B4"),
        Of(9, "#FFF0CF", 1.04f, 40, 40, "#D6BDE6", "#7CC765", "#B5E07A"),
        Of(13, "#FFFFF2", 1.05f, 62, 10, "#D6C4EE", "#7FCB57", "#B0E468"),
        Of(17, "#FFDDA0", 1.05f, 34, -42, "#D3A9CF", "#93C052", "#DFD06A"),
        Of(20, "#FF9E85", 0.98f, 20, -60, "#9F7FC4", "#6A9470", "#D98F8B"),
        Of(22, "#8E8FE0", 0.72f, 44, -25, "#6A62B4", "#3F6C86", "#5566A0"),
        Of(24, "#7F8CE6", 0.6f, 55, 20, "#4C4C9C", "#2F5678", "#394A88")
    ];

    static TownLight Of(float hour, string sun, float strength, float high, float side, string room, string near, string far) =>
        new(hour, Color.Of(sun), strength, high, side, Color.Of(room), Color.Of(near), Color.Of(far));

    /// <summary>In the dark windows and headlights shine.</summary>
    public bool Dark => Hour >= 19;

    public static TownLight At(float hour)
    {
        var next = Math.Clamp(Array.FindIndex(Day, time => time.Hour >= hour), 1, Day.Length - 1);
        var (a, b) = (Day[next - 1], Day[next]);
        var share = Calc.InverseLerp(a.Hour, b.Hour, hour);
        return new(hour, Color.Lerp(a.Sun, b.Sun, share), Calc.Lerp(a.Strength, b.Strength, share), Calc.Lerp(a.High, b.High, share), Calc.Lerp(a.Side, b.Side, share),
            Color.Lerp(a.Room, b.Room, share), Color.Lerp(a.Near, b.Near, share), Color.Lerp(a.Far, b.Far, share));
    }

    public void Put(SceneObject all)
    {
        new SceneObject("Sun", all).Add<Light>(l => (l.Color, l.Strength, l.Object.Angles) = (Sun, Strength, new(High, Side, 0)));
        new SceneObject("Room", all).Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, Room));
        var lawn = Forms.Ground(44, 34, 60);
        // Lighter towards the horizon, with soft patches like the shadows of clouds.
        lawn.Colors = [.. lawn.Positions.Select(p => Color.Lerp(Near, Far, Calc.Clamp01(0.3f + 0.045f * p.Z + 0.16f * MathF.Sin(p.X * 0.9f + 2 * MathF.Sin(p.Z * 0.6f)) * MathF.Cos(p.Z * 0.8f))))];
        new SceneObject("Lawn", all) { LocalPosition = new(0, -0.03f, 4) }.Add<Model>(m => (m.Mesh, m.Material) = (lawn, new() { Name = "Lawn", Ink = 0, Gloss = 0, Rim = 0 }));
    }
}
