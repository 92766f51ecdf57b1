/*
 * Draws a coaster and runs a train along it. Put creates it, OnWake adds both pictures, and
 * OnFrame moves the train by a speed that the slope of Track changes, so Track has to follow the
 * line in the picture.
 */
namespace Game.Games.Vehicles.GrumboAppRace.Land;

/// <summary>A roller coaster: the little train creeps up and shoots down, then comes again.</summary>
sealed class Coaster : Component
{
    /// <summary>The line of the track in the picture.</summary>
    static readonly Curve Track = Curve.Smooth((0, 0.9f), (1.2f, 1.3f), (2.6f, 4.1f), (4.2f, 4.4f), (5.6f, 1.6f), (7, 1.4f), (8.4f, 3.3f), (9.8f, 3.2f), (11, 1.3f), (12.4f, 1.2f), (14, 0.9f));
    const float End = 14;

    SceneObject train = null!;
    float x, speed = 1;

    public int Order { get; set; }

    public static void Put(SceneObject under, Vector3 foot, int order) =>
        new SceneObject("Coaster", under) { LocalPosition = foot, LocalScale = new(0.9f) }.Add<Coaster>(c => c.Order = order);

    public override void OnWake()
    {
        Object.AddSprite(Pictures.Coaster, 0, 0, Order);
        train = Object.AddSprite(Pictures.CoasterTrain, 0, 0, Order + 1).Object;
        train.LocalScale = new(0.55f);
        foreach (var part in Object.Children) part.Layer = Object.Layer;
    }

    public override void OnFrame()
    {
        var slope = (Track.At(x + 0.3f) - Track.At(x - 0.3f)) / 0.6f;
        // Uphill takes speed away and downhill adds it: a slope of 2 costs 12 per second. The
        // lower limit keeps the train from stopping or rolling back on a climb.
        speed = Math.Clamp(speed - slope * 6 * Clock.Delta, 1.3f, 7);
        // Past 14 it begins again at the left and keeps its speed.
        x = (x + speed * Clock.Delta) % End;
        train.LocalPosition = new(x, Track.At(x), 0);
        train.LocalAngles = new(0, 0, MathF.Atan(slope) * Calc.ToDegrees);
    }
}
