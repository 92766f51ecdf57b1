namespace Places.Showrooms;

/// <summary>Hangs from the ceiling, swings when it is switched, and colours everything near it.</summary>
public sealed class CabinLamp : Component
{
    Image bulb = null!, glow = null!;
    float light, goal;

    public Color Lit { get; set; }
    public Color Dark { get; set; }

    public string Note { get; set; } = "";

    public override void OnWake()
    {
        // The cord is long, because on a tall screen the ceiling is far away.
        new SceneObject("Cord", Object).Add<Image>(c => (c.Tint, c.TakesTouches, c.Box.Pivot, c.Box.Size) = (Color.Of("#5B3C8C"), false, new(0.5f, 0), new(7, 2000)));
        glow = Part(Pictures.Glow, 620);
        glow.Glow = 1;
        bulb = Part(Pictures.DeskBulb, 94);
    }

    Image Part(string picture, float size) => new SceneObject(picture, Object) { LocalPosition = new(0, -102, 0) }.Add<Image>(i =>
        (i.Picture, i.TakesTouches, i.Box.Size) = (Media.Find<Picture>(picture), false, new(size)));

    public void On(bool on)
    {
        goal = on ? 1 : 0;
        Object.PlayOnce(on ? Note : Sounds.SwitchOff);
        Object.PunchTurn(new(0, 0, on ? 16 : -10), 1.6f);
    }

    public override void OnFrame()
    {
        light = Calc.MoveTowards(light, goal, Clock.Delta * 5);
        bulb.Tint = Color.Lerp(Color.Lerp(Dark, Lit, 0.4f), Color.Lerp(Lit, Color.White, 0.35f), light);
        glow.Tint = Lit.Fade(light * (0.4f + 0.04f * MathF.Sin((float)Clock.Now * 9 + Object.Position.X)));
    }
}
