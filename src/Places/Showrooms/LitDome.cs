namespace Places.Showrooms;

/// <summary>The coloured cap of a switch. While the switch is on, it is bright and high; while it is off, dark and pressed in.</summary>
public sealed class LitDome : Component
{
    Image dome = null!, glow = null!;
    float light;

    public Color Lit { get; set; }
    public Color Dark { get; set; }

    public override void OnWake()
    {
        dome = Part(Pictures.DeskDome, 96);
        glow = Part(Pictures.Glow, 240);
        glow.Glow = 1;
    }

    Image Part(string picture, float size) => new SceneObject(picture, Object) { LocalPosition = new(0, 2, 0) }.Add<Image>(i =>
        (i.Picture, i.TakesTouches, i.Box.Size) = (Media.Find<Picture>(picture), false, new(size)));

    public override void OnFrame()
    {
        light = Calc.MoveTowards(light, Object.Get<Toggle>()!.Value ? 1 : 0, Clock.Delta * 8);
        dome.Tint = Color.Lerp(Dark, Lit, light);
        glow.Tint = Color.Lerp(Lit, Color.White, 0.3f).Fade(light * 0.55f);
        dome.Object.LocalScale = new(0.88f + 0.12f * light);
    }
}
