namespace Game.Edu.Places;

/// <summary>Dusk under an old acacia. In its lanterns sleep bright things, and each right one begins to glow.</summary>
sealed class LanternTree : EduPlace
{
    const float Branch = 4.75f, Ring = 1.85f;

    readonly List<Sprite> glows = [];

    public override SkyLook Sky => SkyLook.Evening;
    public override Color Sun => new(0.95f, 0.66f, 0.62f);
    public override Color Air => new(0.5f, 0.42f, 0.66f);
    public override IReadOnlyList<(string Sound, float Volume)> Noises => [(Sounds.CricketsLoop, 0.2f), (Sounds.SavannahLoop, 0.1f)];
    public override CharacterNamesEnum? Guest => CharacterNamesEnum.Zuri;

    public override void Begin(EduBaseGameController rules, EduLayoutBase board) => board.Object.Decorate(Pictures.EduLanternTree, 1, 1.6f, 16, SlotMaker.Back);

    public override void DressItem(SceneObject slot, int number)
    {
        var glow = slot.Decorate(Pictures.Glow, 0, 0, 6.4f, SlotMaker.Back + 1);
        (glow.Tint, glow.Glow) = (Color.Clear, 0.6f);
        glows.Add(glow);
        slot.Decorate(Pictures.EduLantern, 0, -0.02f, 2.75f, SlotMaker.Back + 2);
        slot.Shown().LocalScale *= 0.78f;
        // Each hangs from the same branch.
        var rope = Branch - Ring - slot.LocalPosition.Y;
        new SceneObject("Rope", slot) { LocalPosition = new(0, Ring + rope / 2, 0) }.Add<Sprite>(s => (s.Picture, s.DrawnSize, s.Order, s.Tint) = (Media.Find<Picture>(Pictures.EduCard), new(0.08f, rope), SlotMaker.Back - 1, Color.Of("#6B4A52")));
    }

    public override void NewThings()
    {
        foreach (var glow in glows) glow.Object.FadeTo(0, 0.4f);
    }

    public override void Right(SceneObject item, SceneObject? target) => item.Find(Pictures.Glow)!.TintTo(Color.Of("#FFE08A"), 0.6f);
}
