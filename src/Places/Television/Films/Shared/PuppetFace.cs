using Game.Video;

namespace Places.Television.Films.Shared;

/// <summary>
/// Two eyes that look about and blink, and a mouth: with it anything can act, be it a frog or a lighthouse. Its object's place is between the eyes.
/// The film turns the dials.
/// </summary>
public sealed class PuppetFace : Component
{
    const int Curves = 9;
    const float Blinked = 0.16f;

    readonly SceneObject[] eyes = new SceneObject[2], pupils = new SceneObject[2], lids = new SceneObject[2], cheeks = new SceneObject[2];
    SceneObject? mouth;
    Line? lips;
    Vector2 gaze;
    float blink = 1;

    /// <summary>How far the eyes are from each other, and how big they are.</summary>
    public float Apart { get; set; } = 0.6f;
    public float Eyes { get; set; } = 0.5f;
    /// <summary>Where the mouth is below the eyes, and how wide; 0 for a face without one.</summary>
    public float Below { get; set; } = 0.5f;
    public float Wide { get; set; } = 0.5f;
    public int Layer { get; set; }
    public Color Skin { get; set; }
    /// <summary>The colour of all lines.</summary>
    public Color Ink { get; set; } = Color.Of("#43305E");

    /// <summary>0 is wide awake, 1 is asleep.</summary>
    public Dial Lids { get; set; } = null!;
    /// <summary>Degrees: above 0 it is angry, below 0 it is sorry.</summary>
    public Dial Frown { get; set; } = null!;
    /// <summary>Lower lids: with 1 it beams.</summary>
    public Dial Joy { get; set; } = null!;
    /// <summary>1 is their usual size; small ones are startled.</summary>
    public Dial Pupils { get; set; } = null!;
    /// <summary>How far the mouth is open, 0 to 1.</summary>
    public Dial Mouth { get; set; } = null!;
    /// <summary>1 smiles, -1 pouts.</summary>
    public Dial Smile { get; set; } = null!;

    /// <summary>What it looks at; without anything it looks ahead.</summary>
    public SceneObject? Sight { get; set; }

    public override void OnWake()
    {
        for (var side = 0; side < 2; side++)
        {
            var eye = eyes[side] = new("Eye", Object) { LocalPosition = new((side - 0.5f) * Apart, 0, 0), LocalScale = new(Eyes) };
            eye.Add<SpriteMask>(m => m.Picture = Media.Find<Picture>(Pictures.PuppetEye));
            Part(eye, Pictures.PuppetEye, 0, Color.White);
            pupils[side] = Part(eye, Pictures.PuppetPupil, 1, Color.White, MaskUse.Inside);
            cheeks[side] = Part(eye, Pictures.PuppetLid, 2, Skin, MaskUse.Inside);
            lids[side] = Part(eye, Pictures.PuppetLid, 3, Skin, MaskUse.Inside);
            Part(eye, Pictures.PuppetRing, 4, Ink);
        }
        if (Wide == 0) return;
        mouth = Part(Object, Pictures.PuppetMouth, 5, Color.White);
        lips = new SceneObject("Lips", Object).Add<Line>(l =>
        {
            l.Own = true;
            l.Order = Layer + 5;
            l.Width = 0.055f;
            l.Tint = Ink;
            l.Points = [.. new Vector3[Curves]];
        });
    }

    SceneObject Part(SceneObject under, string picture, int layer, Color tint, MaskUse mask = MaskUse.None)
    {
        var part = new SceneObject(picture, under);
        part.Add<Sprite>(s => (s.Picture, s.Order, s.Tint, s.MaskUse) = (Media.Find<Picture>(picture), Layer + layer, tint, mask));
        return part;
    }

    public void Blink() => blink = 0;

    public override void OnLateFrame()
    {
        blink += Clock.Delta;
        if (blink > Blinked && World.Looks.Float() < Clock.Delta / 3.4f) Blink();
        var shut = MathF.Max(Lids.Now, MathF.Max(0, 1 - MathF.Abs(blink / Blinked * 2 - 1)));
        var way = Sight.Alive() is { } seen ? (seen.Position - Object.Position).Flat() : default;
        var far = way.Length();
        // Who is turned round looks to his other side.
        if (Object.ToWorld(Vector3.UnitX).X < Object.Position.X) way.X = -way.X;
        var goal = far < 0.01f ? default : new Vector2(way.X, way.Y) / far * MathF.Min(1, far);
        gaze = Vector2.Lerp(gaze, goal, 1 - MathF.Exp(-16 * Clock.Delta));
        for (var side = 0; side < 2; side++)
        {
            // Who has only one eye neither squints nor frowns.
            var sign = Apart == 0 ? 0 : side == 0 ? -1 : 1;
            pupils[side].LocalPosition = new(gaze.X * 0.21f - sign * 0.04f, gaze.Y * 0.2f, 0);
            pupils[side].LocalScale = new(Pupils.Now);
            // The lids meet a little below the middle of the eye.
            lids[side].LocalPosition = new(0, 0.56f - shut * 0.76f, 0);
            lids[side].LocalAngles = new(0, 0, -sign * Frown.Now * (1 - shut * 0.7f));
            cheeks[side].LocalPosition = new(0, -0.58f + MathF.Max(Joy.Now * 0.52f, (shut - 0.5f) * 1.6f), 0);
            cheeks[side].LocalAngles = new(0, 0, 180 + sign * 6);
        }
        Speak();
    }

    void Speak()
    {
        if (mouth is null || lips is null) return;
        var open = Mouth.Now;
        mouth.Active = open > 0.08f;
        lips.Enabled = !mouth.Active;
        mouth.LocalPosition = new(0, -Below, 0);
        // The picture is 1.2 units wide and 0.96 high.
        mouth.LocalScale = new Vector3(0.75f + 0.2f * open, open, 1) * (Wide / 1.2f);
        for (var i = 0; i < Curves; i++)
        {
            var x = i / (Curves - 1f) * 2 - 1;
            lips.Points[i] = new(x * Wide / 2, -Below - Smile.Now * Wide * 0.2f * (1 - x * x) + Smile.Now * Wide * 0.08f, 0);
        }
    }
}
