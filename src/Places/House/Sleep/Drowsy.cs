namespace Places.House.Sleep;

/// <summary>
/// A thing on the wall that stays up a little longer than the friends. Whoever touches it wishes it good night: it yawns, its lids fall, and it sleeps too.
/// After that it only murmurs. Nothing here invites to play on.
/// </summary>
sealed class Drowsy : Component, IPress
{
    const float Open = 26, Heavy = -16, Shut = -44, Yawns = 1.5f, Falls = 1.3f;

    readonly List<SceneObject> lids = [];
    SceneObject mouth = null!;
    float wide = Open, blinks = 1.5f;

    public string Yawn { get; set; } = "";
    public string Murmur { get; set; } = "";
    /// <summary>Told while it falls asleep, from 0 to 1.</summary>
    public Action<float> Sinks { get; set; } = static _ => { };
    public bool Asleep { get; private set; }

    /// <summary>Puts an eye with lids on a thing that looks at the child. They slope outwards, which is kind; level ones look cross.</summary>
    public void PutEye(SceneObject face, Vector3 at, float radius, string skin, string lash)
    {
        var eye = new SceneObject("Eye", face) { LocalPosition = at, LocalScale = new(radius), LocalAngles = new(0, 0, -14 * MathF.Sign(at.X)) };
        eye.Show("Ball", Forms.Ball(1, 28), default, "#FFFDF2", ink: 0, glow: 0.55f);
        eye.Show("Pupil", Forms.Ball(0.62f, 24), new(0, -0.1f, -0.46f), "#3A2350", ink: 0);
        eye.Show("Gleam", Forms.Ball(0.14f, 12), new(0.2f, 0.1f, -0.98f), "#FFFFFF", ink: 0, glow: 1);
        var half = Forms.Lathe([.. Enumerable.Range(0, 11).Select(static i => new Vector2(MathF.Cos(i * MathF.PI / 20), MathF.Sin(i * MathF.PI / 20)) * 1.2f)], 32);
        eye.Show("Lower", half, default, skin, ink: 0).LocalAngles = new(180 + Shut, 0, 0);
        var lid = eye.Show("Upper", half, default, skin, ink: 0);
        lid.Show("Lash", Forms.Tube([.. Enumerable.Range(0, 17).Select(static i => new Vector3(-MathF.Cos(i * MathF.PI / 16), 0, -MathF.Sin(i * MathF.PI / 16)) * 1.22f)], static t => 0.12f * (0.4f + 0.6f * Calc.Arc(t)), 8), default, lash, ink: 0);
        lids.Add(lid);
        Turn(Open);
    }

    /// <summary>Puts the mouth there with which it yawns.</summary>
    public void PutMouth(SceneObject face, Vector3 at, float radius)
    {
        mouth = face.Show("Mouth", Forms.Ball(radius, 20), at, "#7A3045", ink: 0);
        mouth.LocalScale = default;
    }

    public override void OnFrame()
    {
        if (Asleep || (blinks -= Clock.Delta) > 0) return;
        // It can hardly keep them open.
        blinks = World.Looks.Float(2.4f, 4);
        Object.Value(Open, Heavy, 0.5f, Turn).Ease(Ease.SineBoth).Then(() => { if (!Asleep) Object.Value(Heavy, Open, 0.7f, Turn).Ease(Ease.SineBoth); });
    }

    public void OnPress(Touch touch)
    {
        if (Asleep)
        {
            Object.PlayOnce(Murmur, 0.35f);
            return;
        }
        Asleep = true;
        Object.StopMotion();
        Object.PlayOnce(Yawn, 0.6f);
        var from = wide;
        mouth.ScaleTo(new Vector3(1, 1.3f, 0.3f), Yawns * 0.4f).Ease(Ease.SineBoth).Then(() => mouth.ScaleTo(0, Yawns * 0.6f).Ease(Ease.SineBoth));
        Object.Value(0, 1, Yawns, way => Turn(Calc.Lerp(from, Heavy, way))).Ease(Ease.SineBoth).Then(() =>
            Object.Value(0, 1, Falls, way =>
            {
                Turn(Calc.Lerp(Heavy, Shut, way));
                Sinks(way);
            }).Ease(Ease.SineBoth));
    }

    public void OnRelease(Touch touch) { }

    void Turn(float angle)
    {
        wide = angle;
        foreach (var lid in lids) lid.LocalAngles = new(angle, 0, 0);
    }
}
