/*
 * Builds the frog out of simple shapes and moves its jaw and pupils. OnWake makes a fixed body and
 * a hinged lid that carries the eyes. A contact only changes the goal of the jaw, and OnLateFrame
 * lets the spring follow that goal. The ball reports the hit by itself, through TargetGameBall;
 * here the frog just plays its bite and burp.
 */
namespace Places.Games.Puzzles.TargetGame;

/// <summary>A big frog of tin at the end of the meadow. It swallows every ball that reaches it, and burps.</summary>
public sealed class HungryFrog : Component
{
    /// <summary>
    /// Degrees about z at the hinge behind the head. The head reaches from there towards -x, so a
    /// negative angle lifts it: at -34 its front edge rises by about 0.76.
    /// </summary>
    const float Open = -34, Shut = 4;

    SceneObject lid = null!, eyes = null!;
    Spring jaw;
    float goal = Open;

    /// <summary>Its eyes follow this.</summary>
    public Func<SceneObject?> Watches { get; set; } = static () => null;

    public override void OnWake()
    {
        // Without this the spring would start from its default value and the mouth would swing
        // open at the start.
        jaw.Value = Open;
        Object.Add<Speaker>();
        // The outline runs from the bottom up the outside, over the rim and down inside to 0.46,
        // which makes a hollow bowl. The throat disc at 0.53 covers its floor.
        var bowl = Forms.Lathe([.. Bow(0.78f, 0.4f, 0.4f, -90, 0), new(0.77f, 0.58f), new(0.74f, 0.62f), new(0.66f, 0.62f), new(0.62f, 0.5f), new(0.001f, 0.46f)], 48);
        Object.Show("Belly", bowl, default, "#5CC25A");
        Object.Show("Throat", Forms.Cylinder(0.64f, 0.02f, 0, 32), new(0, 0.53f, 0), "#B8324F", ink: 0);
        Object.Show("Tongue", Forms.Ball(0.4f, 24), new(-0.2f, 0.53f, -0.05f), "#FF7D92", ink: 3).LocalScale = new(1, 0.25f, 0.8f);
        foreach (var z in new[] { -0.62f, 0.5f }) Object.Show("Foot", Forms.Ball(0.3f, 20), new(-0.42f, 0.08f, z), "#47AC4C", ink: 4).LocalScale = new(1.2f, 0.4f, 0.7f);
        for (var i = 0; i < 4; i++) Object.Show("Spot", Forms.Ball(0.1f, 14), new(-0.3f + i * 0.21f, 0.22f + i % 2 * 0.15f, -0.745f + MathF.Abs(i - 1.4f) * 0.05f), "#B6E86A", ink: 0).LocalScale = new(1, 1, 0.3f);

        // The lid turns about the back of its head.
        lid = new("Lid", Object) { LocalPosition = new(0.62f, 0.64f, 0) };
        var dome = Forms.Lathe([new(0.001f, 0.02f), new(0.74f, 0.02f), .. Bow(0.78f, 0.47f, 0.08f, 0, 90)], 48);
        // The -0.62 takes back the hinge's offset, so the head sits over the belly and still turns
        // about its back.
        lid.Show("Head", dome, new(-0.62f, 0, 0), "#6FD060");
        lid.Show("Gums", Forms.Cylinder(0.7f, 0.02f, 0, 32), new(-0.62f, 0.005f, 0), "#D9485F", ink: 0);
        // OnLateFrame repeats this place as the pupils' rest; change both together. Sockets and
        // whites belong to the lid, so only the pupils wander.
        eyes = new("Eyes", lid) { LocalPosition = new(-0.8f, 0.42f, -0.1f) };
        foreach (var z in new[] { -0.34f, 0.3f })
        {
            lid.Show("Socket", Forms.Ball(0.23f, 24), new(-0.74f, 0.42f, z), "#6FD060", ink: 4);
            lid.Show("White", Forms.Ball(0.19f, 24), new(-0.81f, 0.46f, z - 0.06f), "#FFFDF2", ink: 2);
            eyes.Show("Pupil", Forms.Ball(0.1f, 18), new(-0.13f, 0.07f, z - 0.03f), "#3B2142", ink: 0);
        }
        Object.Add<Shadow>(s => s.Size = new(0.95f, 0.8f));
    }

    /// <summary>A part of an oval, for a round side.</summary>
    static IEnumerable<Vector2> Bow(float wide, float high, float middle, int from, int to) => Enumerable.Range(0, 9).Select(i =>
    {
        // Nine points, evenly spaced in angle. From -90 to 0 degrees, i = 4 is -45 and gives
        // (0.55, 0.12) for the belly. The floor of 0.001 keeps the ends from reaching or crossing
        // the axis.
        var (sin, cos) = MathF.SinCos(float.Lerp(from, to, i / 8f) * Calc.ToRadians);
        return new Vector2(MathF.Max(0.001f, wide * cos), middle + high * sin);
    });

    public override void OnContactStart(Contact contact)
    {
        var speaker = Object.Get<Speaker>()!;
        goal = Shut;
        speaker.PlayOnce(Media.Find<Sound>(Sounds.Gulp));
        Object.Punch(new Vector3(0.12f, -0.14f, 0.12f), 0.9f);
        After(0.9f, () =>
        {
            goal = Open;
            speaker.PlayOnce(Media.Find<Sound>(Sounds.Burp));
            Object.Punch(new Vector3(-0.06f, 0.12f, -0.06f), 0.7f);
        });
    }

    public override void OnLateFrame()
    {
        // The sine lets the jaw breathe by 3 degrees either way, about every 3.7 seconds, so the
        // open mouth aims between -37 and -31.
        lid.LocalAngles = new(0, 0, jaw.Next(goal + 3 * MathF.Sin((float)Clock.Now * 1.7f), Clock.Delta, swings: 2.4f, calm: 0.4f));
        // With no ball the pupils stay where they were; the jaw has already moved.
        if (Watches().Alive() is not { } ball) return;
        var way = Calc.Normal(ball.Position - eyes.Position);
        eyes.LocalPosition = Calc.MoveTowards(eyes.LocalPosition, new Vector3(-0.8f, 0.42f, -0.1f) + new Vector3(0, way.Y * 0.05f, way.X * 0.03f), Clock.Delta * 0.4f);
    }
}
