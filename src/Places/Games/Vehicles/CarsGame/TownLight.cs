/*
 * Gives a town its sun, room light, sky and lawn for any hour between the rows of Day. At blends
 * the two rows around the hour into a new TownLight, and Put makes the objects from it. Houses,
 * lamps and fields also ask the same record, for Dark and for the lawn's near colour.
 */
namespace Places.Games.Vehicles.CarsGame;

/// <summary>Sun, air and the colours of the lawn at an hour of the postman's day.</summary>
sealed record TownLight(float Hour, Color Sun, float Strength, float High, float Side, Color Room, Color Near, Color Far)
{
    /// <summary>
    /// The rows must stay sorted by hour, because At takes the first one that is not earlier.
    /// </summary>
    static readonly TownLight[] Day =
    [
        Of(6, "#FFE3D2", 1.08f, 46, 52, "#DDB8EA", "#86D486", "#F7CDB8"),
        Of(9, "#FFF0CF", 1.05f, 46, 40, "#D6BDE6", "#7FCC66", "#BCE57E"),
        Of(13, "#FFFFF2", 1.06f, 64, 10, "#D6C4EE", "#82D05A", "#B6E86C"),
        Of(17, "#FFE6B4", 1.08f, 46, -42, "#DCB6D8", "#9CD062", "#EEDC78"),
        Of(19, "#FFD2B8", 1.06f, 42, -52, "#CFA0DC", "#86C887", "#FFB99C"),
        Of(21, "#D9BEEC", 1, 44, -40, "#A791E0", "#6CAFA4", "#C7A0D0"),
        Of(24, "#BCC2FF", 0.98f, 52, 20, "#8C88E0", "#4C8CA8", "#6C80CC")
    ];

    static TownLight Of(float hour, string sun, float strength, float high, float side, string room, string near, string far) =>
        new(hour, Color.Of(sun), strength, high, side, Color.Of(room), Color.Of(near), Color.Of(far));

    /// <summary>In the dark windows and headlights shine.</summary>
    public bool Dark => Hour >= 19;

    public static TownLight At(float hour)
    {
        // At least 1, so that there is a row before it, even at 6. At 15 the rows are 13 and 17
        // and the share is 0.5, so High is 55 and Side is -16.
        var next = Math.Clamp(Array.FindIndex(Day, time => time.Hour >= hour), 1, Day.Length - 1);
        var (a, b) = (Day[next - 1], Day[next]);
        var share = Calc.InverseLerp(a.Hour, b.Hour, hour);
        // Keeps the hour that was asked for, as Dark and the sky go by it.
        return new(hour, Color.Lerp(a.Sun, b.Sun, share), Calc.Lerp(a.Strength, b.Strength, share), Calc.Lerp(a.High, b.High, share), Calc.Lerp(a.Side, b.Side, share),
            Color.Lerp(a.Room, b.Room, share), Color.Lerp(a.Near, b.Near, share), Color.Lerp(a.Far, b.Far, share));
    }

    public void Put(SceneObject all)
    {
        new SceneObject("Sun", all).Add<Light>(l => (l.Color, l.Strength, l.Object.Angles) = (Sun, Strength, new(High, Side, 0)));
        new SceneObject("Room", all).Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, Room));
        // The sky changes in steps and is not blended: 9 is already day, and 21 is night.
        new SceneObject("Sky", all).Add<Sky>(s => s.Look = Hour switch { < 9 => SkyLook.Morning, < 17 => SkyLook.Day, < 21 => SkyLook.Evening, _ => SkyLook.Night });
        // p.Z counts from the lawn's middle, which lies 4 behind the town's. Without the patches
        // the share is 0.05 at the town's middle and 1 at p.Z = 15; the patches add up to 0.14
        // either way, hence the clamp.
        var lawn = Forms.Ground(44, 34, 60);
        // Lighter towards the horizon, with soft patches like the shadows of clouds.
        lawn.Colors = [.. lawn.Positions.Select(p => Color.Lerp(Near, Far, Calc.Clamp01(0.25f + 0.05f * p.Z + 0.14f * MathF.Sin(p.X * 0.9f + 2 * MathF.Sin(p.Z * 0.6f)) * MathF.Cos(p.Z * 0.8f))))];
        // A little below zero, and 0.004 under the furrows of TownFields, so that these are not
        // hidden.
        new SceneObject("Lawn", all) { LocalPosition = new(0, -0.03f, 4) }.Add<Model>(m => (m.Mesh, m.Material) = (lawn, new() { Name = "Lawn", Ink = 0, Gloss = 0, Rim = 0 }));
    }
}
