namespace Game.Edu.Places;

/// <summary>Dusk under an old acacia. The things are lanterns, and each right one begins to glow.</summary>
sealed class LanternTree : EduPlace
{
    const float Branch = 5.6f;

    readonly List<Sprite> glows = [];

    public override SkyLook Sky => SkyLook.Evening;
    public override Color Sun => new(0.95f, 0.66f, 0.62f);
    public override Color Air => new(0.5f, 0.42f, 0.66f);
    public override CharacterNamesEnum? Guest => CharacterNamesEnum.Zuri;

    public override void DressItem(SceneObject slot, int number)
    {
        // The string holds it from above, the glow lies behind it.
        var up = Branch - slot.LocalPosition.Y;
        new SceneObject("String", slot) { LocalPosition = new(0, up / 2 + 0.8f, 0) }.Add<Sprite>(s => (s.Picture, s.DrawnSize, s.Order, s.Tint) = (Media.Find<Picture>(Pictures.EduCard), new(0.07f, up - 1.6f), SlotMaker.Back, Color.Of("#6B4A52")));
        glows.Add(new SceneObject("Glow", slot).Add<Sprite>(s =>
        {
            s.Picture = Media.Find<Picture>(Pictures.Glow);
            s.DrawnSize = new(5.6f);
            s.Order = SlotMaker.Back + 1;
            s.Tint = Color.Clear;
            s.Glow = 0.6f;
        }));
    }

    public override void NewThings()
    {
        foreach (var glow in glows) glow.Object.FadeTo(0, 0.4f);
    }

    public override void Right(SceneObject item, SceneObject? target) => item.Find("Glow")!.TintTo(Color.Of("#FFE08A"), 0.6f);
}
