namespace Game.Sets;

/// <summary>A frog who only wanted to look at the moon. It answers each finger with another note.</summary>
public sealed class PartyFrog : Component, IPress
{
    static readonly string[] Notes = [Sounds.Frog_1, Sounds.Frog_3, Sounds.Frog_5, Sounds.Frog_2, Sounds.Frog_4, Sounds.Frog_6];

    /// <summary>The object lies in its middle, where the hint hand points.</summary>
    public const float Middle = 0.17f;

    SceneObject frog = null!, throat = null!, mouth = null!, bow = null!;
    int note;

    public override void OnWake()
    {
        const string skin = "#6FCB5E", belly = "#DDF5A8";
        frog = new("Frog", Object) { LocalPosition = new(0, -Middle, 0) };
        frog.Show("Body", Forms.Ball(0.13f, 28), new(0, 0.11f, 0), skin, ink: 4).LocalScale = new(1.15f, 0.9f, 1);
        frog.Show("Belly", Forms.Ball(0.1f, 22), new(0, 0.085f, -0.05f), belly, ink: 0).LocalScale = new(1.05f, 0.8f, 0.9f);
        frog.Show("Head", Forms.Ball(0.11f, 28), new(0, 0.21f, -0.03f), skin, ink: 4).LocalScale = new(1.25f, 0.8f, 1);
        foreach (var side in new[] { -1, 1 })
        {
            frog.Show("Leg", Forms.Ball(0.06f, 18), new(side * 0.13f, 0.05f, 0.01f), skin, ink: 4).LocalScale = new(0.9f, 0.8f, 1.3f);
            frog.Show("Foot", Forms.Ball(0.04f, 14), new(side * 0.11f, 0.012f, -0.1f), skin, ink: 3).LocalScale = new(1.3f, 0.45f, 1.3f);
            frog.Show("Lid", Forms.Ball(0.052f, 20), new(side * 0.07f, 0.285f, -0.04f), skin, ink: 4);
            frog.Show("Eye", Forms.Ball(0.042f, 18), new(side * 0.07f, 0.288f, -0.06f), "#FFFFFF", ink: 0, glow: 0.3f);
            frog.Show("Pupil", Forms.Ball(0.024f, 14), new(side * 0.066f, 0.288f, -0.087f), "#2B2440", ink: 0);
        }
        throat = frog.Show("Throat", Forms.Ball(0.055f, 18), new(0, 0.135f, -0.095f), belly, ink: 0);
        // It follows the round head.
        var smile = Enumerable.Range(-6, 13).Select(i => new Vector3(i * 0.0165f, i * i * 0.0008f - 0.012f, -0.111f * MathF.Sqrt(1 - i * i * 0.0145f)));
        mouth = frog.Show("Mouth", Forms.Tube([.. smile], _ => 0.0065f, 8), new(0, 0.212f, -0.03f), "#2F6B3A", ink: 0);
        bow = new SceneObject("Bow", frog) { LocalPosition = new(0, 0.125f, -0.155f), Active = false };
        foreach (var side in new[] { -1, 1 }) bow.Show("Loop", Forms.Ball(0.032f, 14), new(side * 0.035f, 0, 0), "#FF6F8A", ink: 2).LocalScale = new(1.2f, 0.8f, 0.5f);
        bow.Show("Knot", Forms.Ball(0.016f, 12), default, "#FFD257", ink: 2);
        frog.Add<Breathing>();
        Object.Add<Shadow>(s => s.Size = new(0.34f, 0.24f));
        Object.Add<BoxShape>(b => b.Size = new(0.4f, 0.4f, 0.3f));
        Look(glad: true);
    }

    public void OnPress(Touch touch) => Sing();
    public void OnRelease(Touch touch) { }

    public void Sing()
    {
        Object.PlayOnce(Notes[note++ % Notes.Length]);
        throat.LocalScale = new(1);
        throat.Punch(0.9f, 0.5f);
        frog.Punch(new Vector3(0.12f, -0.18f, 0.12f), 0.6f);
    }

    /// <summary>For it? With a bow then.</summary>
    public void DressUp()
    {
        Look(glad: true);
        bow.Active = true;
        bow.Punch(0.6f, 0.8f);
        Hop();
    }

    /// <param name="sings">False when a tune plays, which it would disturb.</param>
    public void Hop(bool sings = true)
    {
        if (sings) Sing();
        frog.StopMotion();
        frog.Value(0, 1, 0.45f, way => frog.LocalPosition = new(0, 0.25f * Calc.Arc(way) - Middle, 0));
    }

    /// <summary>Its mouth hangs.</summary>
    public void Look(bool glad) => mouth.LocalAngles = new(0, 0, glad ? 0 : 180);
}
