namespace Places.Showrooms;

/// <summary>Every font in Latin and Cyrillic letters, with outlines, lines, colours and symbols.</summary>
public sealed class ShowroomTexts : Scene
{
    public override IReadOnlyList<string> MediaFolders => ["Fonts"];

    public override bool Playable => false;

    public override void Build()
    {
        Put("Camera").Add<Camera>(c => { c.Flat = true; c.Object.Position = new(0, 0, -10); c.Color = Color.Of("#5FB7E8"); });
        var dark = Color.Of("#3B2A5C");
        Say(new(-4.3f, 3.9f, 0), "Wuzo Land", new() { Font = Media.Find<Font>(Fonts.Title), Size = 1.3f, Outline = 0.09f }, Color.Of("#FFD54A"), dark);
        Say(new(4.3f, 3.9f, 0), "Страна Вузо", new() { Font = Media.Find<Font>(Fonts.Title), Size = 1, Outline = 0.08f }, Color.Of("#FF8A5C"), dark);
        Say(new(-4.3f, 1.9f, 0), "AVATAR To, Wo! Ты. Где? Ёж", new() { Size = 0.6f }, Color.White, dark);
        Say(new(4.3f, 1.9f, 0), "√ ● ★ ♥ ✓ → 3 + 4 = 7", new() { Size = 0.6f }, Color.White, dark);
        Say(new(-4.3f, -0.4f, 0), "Zimble has lost his yellow ball. Can you help him to find it before the rain comes?", new() { Size = 0.5f, Outline = 0.05f }, Color.White, dark, 7);
        Say(new(4.3f, -0.4f, 0), "<color=#FFE25E>Красный</color> мяч упал в <color=#9CF5A0>траву</color>, а ёжик его нашёл.", new() { Size = 0.5f, Outline = 0.05f, Rich = true, Align = TextAlign.Left }, Color.White, dark, 7);
        Say(new(-4.3f, -3.2f, 0), "Aa Gg Жж Фф", new() { Font = Media.Find<Font>(Fonts.Letters), Size = 1.3f }, dark, dark);
        Say(new(4.3f, -3, 0), "small text is crisp too: мелкий текст тоже", new() { Size = 0.24f }, dark, dark);
        Say(new(4.3f, -3.8f, 0), "and a tiny one, 16 pixels high on a screen of 1080 lines", new() { Size = 0.15f }, dark, dark);
    }

    void Say(Vector3 place, string text, TextStyle style, Color tint, Color outline, float width = 0)
    {
        var o = Put(text);
        o.Position = place;
        o.Add<TextSprite>(t => { t.Text = text; t.Style = style; t.Tint = tint; t.OutlineColor = outline; t.Width = width; });
    }
}
