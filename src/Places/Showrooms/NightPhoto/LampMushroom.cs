/*
 * Builds a mushroom from simple forms and lets each click fade its light in or out. Switch only
 * gives the glow a new target colour. The glow moves towards it over the next frames, and OnFrame
 * copies its alpha to the lamp, so that both fade together.
 */
using Game.Effects.Glows;

namespace Places.Showrooms.NightPhoto;

/// <summary>A mushroom that can be switched on: it begins to shine and sings a note.</summary>
public sealed class LampMushroom : Component, IClick
{
    static readonly Mesh Stem = Forms.Cone(0.085f, 0.3f, 0.06f, 0.03f), Cap = Forms.Ball(0.2f, 28), Dot = Forms.Ball(0.03f, 12);

    GlowObjectCmd glow = null!;
    Light lamp = null!;

    /// <summary>
    /// OnWake reads Shine and Note, so both have to be set by then. Switch reads Shine again.
    /// </summary>
    public string Shine { get; set; } = "#FFFFFF";
    public string Note { get; set; } = "";
    public bool Lit { get; private set; }

    public override void OnWake()
    {
        Object.Show("Stem", Stem, new(0, 0.15f, 0), "#E9DDF7", ink: 3);
        var cap = Object.Show("Cap", Cap, new(0, 0.3f, 0), Shine, ink: 4);
        cap.LocalScale = new(1, 0.68f, 1);
        // The dots belong to the mushroom and not to the cap, whose flattening would squash them
        // too.
        foreach (var place in new Vector3[] { new(-0.09f, 0.37f, -0.13f), new(0.05f, 0.4f, -0.11f), new(0.13f, 0.33f, -0.12f) }) Object.Show("Dot", Dot, place, "#FFF8E8", ink: 0);
        Object.Add<Shadow>(s => s.Size = new(0.24f, 0.16f));
        Object.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, 0.24f, 0), new(0.5f, 0.56f, 0.4f)));
        Object.Add<Springy>(s => (s.Give, s.Sound) = (0.2f, Media.Find<Sound>(Note)));
        lamp = new SceneObject("Light", Object) { LocalPosition = new(0, 0.5f, -0.3f) }.Add<Light>(l => (l.Kind, l.Color, l.Reach, l.Strength) = (LightKind.Lamp, Color.Of(Shine), 1.6f, 0));
        glow = cap.Add<GlowObjectCmd>(g => g.LerpFactor = 6);
    }

    public void OnClicked(Touch touch) => Switch(!Lit);

    public void Switch(bool on)
    {
        Lit = on;
        // It rests when it has reached a colour, so it is switched on again for the next one.
        (glow.GlowColor, glow.Enabled) = (on ? Color.Of(Shine) : Color.Clear, true);
    }

    /// <summary>
    /// With an opaque Shine the strength ends at 0.6, with Color.Clear at 0.
    /// </summary>
    public override void OnFrame() => lamp.Strength = glow.CurrentColor.A * 0.6f;
}
