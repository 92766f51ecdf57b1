namespace Game.Edu.Places;

/// <summary>Warm rain in the jungle. The monkeys sit on their branch under a big leaf, and the peels fly.</summary>
sealed class MonkeyTree : EduPlace
{
    ParticleSource peels = null!;

    public override SkyLook Sky => new(Color.Of("#4F7F94"), Color.Of("#86B3B4"), Color.Of("#CFE3D0")) { SunSize = 0, Cloud = Color.Of("#A9BFC6") };
    public override Color Sun => new(0.74f, 0.86f, 0.84f);
    public override Color Air => new(0.54f, 0.66f, 0.72f);
    public override IReadOnlyList<(string Sound, float Volume)> Noises => [(Sounds.RainLoop, 0.16f), (Sounds.JungleLoop, 0.2f)];
    public override CharacterNamesEnum? Guest => CharacterNamesEnum.Vavo;

    public override void Begin(EduBaseGameController rules, EduLayoutBase board) => board.Object.Rains();

    public override void DressTarget(SceneObject slot, int number)
    {
        slot.Decorate(Pictures.EduBranch, 0, -2.75f, 8.6f, SlotMaker.Back + 2);
        slot.Decorate(Pictures.EduLeafRoof, 0, 0.55f, 9.4f, SlotMaker.Back + 1).Object.Sways(1, 2.6f);
        slot.Get<EduInitableGameElement_changableSizePreset>()!.viewPresets.InRow(width: 8, height: 5.4f, ground: -2.7f);
        peels = new SceneObject("Peels", slot) { LocalPosition = new(0, 0.6f, 0) }.Add<ParticleSource>(p =>
        {
            (p.PlaysItself, p.Picture, p.Shape) = (false, Media.Find<Picture>(Pictures.EduPeel), EmitShape.Fan(110, 1.4f));
            p.Speed = (4, 7);
            p.Pull = new(0, -9, 0);
            p.Life = (1.6f, 2.2f);
            p.Size = (0.7f, 0.9f);
            p.Spin = (-360, 360);
            p.Angle = (0, 360);
            p.Order = SlotMaker.Panel - 1;
        });
    }

    public override void Right(SceneObject item, SceneObject? target)
    {
        var bananas = target!.AllBelow<EduCounted>().Count;
        peels.After(1, () => peels.Emit(bananas));
    }
}
