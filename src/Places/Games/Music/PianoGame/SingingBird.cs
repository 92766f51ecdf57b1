/*
 * Builds a bird from simple shapes and poses it anew each frame. OnWake nests the objects: the
 * outer one carries feet and body and turns only for the tumble, while the body holds face, beak
 * and wings. Sing sets a timer, kicks a spring and plays a particle; OnLateFrame makes the pose
 * from these and from Waits and Watches. Paint must be set before OnWake, which reads it once.
 */
namespace Places.Games.Music.PianoGame;

/// <summary>Sits on the wire above its key and sings its note. When it is its turn it looks at the child, and the others look at it.</summary>
public sealed class SingingBird : Component, IPress
{
    const float Song = 0.45f;

    static readonly Mesh Eye = Forms.Ball(0.13f, 20), Pupil = Forms.Ball(0.066f, 16), Beak = Forms.Cone(0.1f, 0.24f, 0.015f, 0.03f, 16), Wing = Forms.Ball(0.24f, 20);

    readonly List<SceneObject> eyes = [], pupils = [], wings = [];
    SceneObject around = null!, body = null!, upper = null!, lower = null!;
    ParticleSource notes = null!;
    /// <summary>
    /// Each swings towards a target: turn to the side it looks to, from -1 to 1, and puff back to
    /// 0, the body's normal shape.
    /// </summary>
    Spring turn, puff;
    /// <summary>
    /// Seconds left of the note, the side of the random glance, and the seconds until the next
    /// glance and blink. Those two start at 0, so the first frame draws them.
    /// </summary>
    float song, look, untilLook, untilBlink;

    public string Paint { get; set; } = "#FFFFFF";
    /// <summary>A finger on the bird is as good as one on its key.</summary>
    public Action Touched { get; set; } = static () => { };
    /// <summary>The smallest one sings so high that it turns round the wire.</summary>
    public bool Tumbles { get; set; }
    /// <summary>It is its turn.</summary>
    public bool Waits { get; set; }
    /// <summary>On which side somebody waits whom it looks at. At 0 it looks about.</summary>
    public float Watches { get; set; }

    public override void OnWake()
    {
        var color = Color.Of(Paint);
        var dark = Color.Lerp(color, Color.Of("#4A2A66"), 0.42f);
        around = new("Around", Object);
        foreach (var side in new[] { -1, 1 }) around.Show("Foot", Forms.Ball(0.07f, 14), new(side * 0.15f, 0.02f, -0.05f), "#F08A2C", ink: 2).LocalScale = new(0.9f, 0.8f, 1.2f);
        body = new("Body", around);
        body.Add<Model>(m => (m.Mesh, m.Material) = (Form(color, dark), new() { Ink = 4, Gloss = 0.15f }));
        foreach (var side in new[] { -1, 1 })
        {
            // An empty pivot with the feathers hung below it, so that turning it swings the wing
            // from its top. The wing at negative X is added first, and OnLateFrame relies on that
            // order.
            var wing = new SceneObject("Wing", body) { LocalPosition = new(side * 0.4f, 0.6f, 0) };
            var feather = new SceneObject("Feathers", wing) { LocalPosition = new(side * 0.02f, -0.17f, 0.02f), LocalScale = new(0.45f, 1, 0.8f) };
            feather.Add<Model>(m => (m.Mesh, m.Material) = (Wing, new() { Color = dark, Ink = 3, Gloss = 0.1f }));
            wings.Add(wing);
            var eye = body.Show("Eye", Eye, new(side * 0.16f, 0.74f, -0.31f), "#FFFFFF", ink: 2, glow: 0.25f);
            eyes.Add(eye);
            pupils.Add(eye.Show("Pupil", Pupil, new(0, 0, -0.085f), "#2B2440", ink: 0));
            body.Show("Cheek", Forms.Ball(0.07f, 14), new(side * 0.29f, 0.57f, -0.31f), "#FF9C8F", ink: 0).LocalScale = new(1, 0.7f, 0.4f);
        }
        upper = Half(0.6f);
        lower = Half(0.57f);
        // It neither loops nor starts itself, so a note rises only when Sing plays it.
        notes = new SceneObject("Notes", Object) { LocalPosition = new(0, 1, -0.2f) }.Add<ParticleSource>(p =>
        {
            (p.Loop, p.PlaysItself, p.Picture, p.Colors) = (false, false, Media.Find<Picture>(Pictures.Note), [color, Color.Lerp(color, Color.White, 0.5f)]);
            p.Bursts = [(0, 1)];
            p.Shape = EmitShape.Fan(50);
            p.Life = (0.9f, 1.3f);
            p.Speed = (0.9f, 1.3f);
            p.Pull = new(0, 0.3f, 0);
            (p.Size, p.Sway, p.SizeOverLife) = ((0.34f, 0.46f), 0.15f, Curve.Smooth((0, 0.3f), (0.2f, 1), (0.8f, 1), (1, 0)));
        });
        Object.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 0.5f, 0), new(1.1f, 1.2f, 0.5f), true));
    }

    /// <summary>An egg with a light belly, a short tail and a tuft.</summary>
    static Mesh Form(Color color, Color dark)
    {
        var clay = new Clay([("Bird", Vector3.Zero)]) { Cell = 0.045f };
        var feathers = clay.Flesh(color, 0.12f);
        feathers.Ball("Bird", new(0, 0.42f, 0), new(0.42f, 0.42f, 0.4f));
        feathers.Ball("Bird", new(0, 0.7f, -0.02f), new(0.36f, 0.33f, 0.34f));
        clay.Flesh(Color.Lerp(color, Color.Of("#FFF8E4"), 0.78f), 0.05f).Ball("Bird", new(0, 0.36f, -0.15f), new(0.31f, 0.32f, 0.29f));
        var tail = clay.Flesh(dark, 0.06f);
        tail.Limb("Bird", new(0, 0.3f, 0.3f), new(0, 0.02f, 0.62f), 0.13f, 0.1f);
        foreach (var (x, y) in new[] { (-0.09f, 1.12f), (0.02f, 1.18f), (0.12f, 1.1f) }) tail.Limb("Bird", new(0, 0.98f, 0), new(x, y, 0.03f), 0.05f, 0.035f);
        return clay.Bake("bird");
    }

    /// <summary>
    /// One half of the beak: a hinge at the face that OnLateFrame turns about X, with the cone laid
    /// over on it.
    /// </summary>
    SceneObject Half(float high)
    {
        var half = new SceneObject("Beak", body) { LocalPosition = new(0, high, -0.32f) };
        half.Show("Horn", Beak, new(0, 0, -0.09f), "#FFB02E", ink: 2.5f).LocalAngles = new(-90, 0, 0);
        // After the turn the cone's own Z runs up and down, so this halves its height.
        half.Children[0].LocalScale = new(1, 1, 0.5f);
        return half;
    }

    /// <summary>Its note sounds, and it does what birds do then.</summary>
    public void Sing()
    {
        song = Song;
        // A push, not a fixed value, so quick notes add up and the spring brings the shape back.
        puff.Speed += 5;
        notes.Play();
        // The angle is 0 only outside a tumble, so a note during one doesn't start a second. The
        // end sets it from 360 back to 0 for the next.
        if (!Tumbles || around.LocalAngles.X != 0) return;
        around.Value(0, 360, 0.7f, angle => around.LocalAngles = new(angle, 0, 0)).Ease(Ease.SineBoth).Then(() => around.LocalAngles = default);
    }

    /// <summary>Thanks for the applause.</summary>
    public void Bow() => After(World.Looks.Float(0, 0.25f), () => body.PunchTurn(new Vector3(-26, 0, 0), 0.8f));

    public void OnPress(Touch touch) => Touched();
    public void OnRelease(Touch touch) { }

    public override void OnLateFrame()
    {
        var delta = Clock.Delta;
        song = MathF.Max(0, song - delta);
        if ((untilLook -= delta) < 0) (untilLook, look) = (World.Looks.Float(1.2f, 4), World.Looks.Float(-1, 1));
        if ((untilBlink -= delta) < 0) untilBlink = World.Looks.Float(1.5f, 5);

        // Its own note or turn comes first and faces it to the child, then comes the side to
        // watch, then the random glance. Only the sign of Watches counts: 3 and 0.5 both give 1.
        var side = song > 0 || Waits ? 0 : Watches != 0 ? MathF.Sign(Watches) : look;
        var now = turn.Next(side, delta, 1.6f, 0.5f);
        var up = puff.Next(0, delta, 3, 0.2f);
        // Two hops a second, 0.1 high. The time wraps at 1000 seconds to stay exact as a float,
        // which is a whole number of periods for the hop and for the sway below, so nothing jerks.
        var hop = Waits ? MathF.Abs(MathF.Sin((float)(Clock.Now % 1000) * MathF.Tau)) * 0.1f : 0;
        body.LocalAngles = new(song > 0 ? 10 : 0, -38 * now, Waits ? 5 * MathF.Sin((float)(Clock.Now % 1000) * MathF.PI) : 0);
        (body.LocalPosition, body.LocalScale) = (new(0, hop, 0), new(1 - up * 0.35f, 1 + up * 0.5f, 1 - up * 0.35f));
        foreach (var pupil in pupils) pupil.LocalPosition = new(0.05f * now, Waits ? -0.02f : 0, -0.085f);
        // The eyes are shut for the last tenth of a second before untilBlink runs out.
        foreach (var eye in eyes) eye.LocalScale = new(1, untilBlink < 0.1f ? 0.12f : Waits ? 1.15f : 1, 1);

        // Opens and shuts once per note: closed at song 0.45 and 0, widest at 0.225. The wings use
        // the same curve, from 8 degrees at rest to 54.
        var open = song > 0 ? MathF.Sin(song / Song * MathF.PI) : 0;
        (upper.LocalAngles, lower.LocalAngles) = (new(24 * open, 0, 0), new(-28 * open, 0, 0));
        for (var i = 0; i < wings.Count; i++) wings[i].LocalAngles = new(0, 0, (i == 0 ? -1 : 1) * (8 + 46 * open));
    }
}
