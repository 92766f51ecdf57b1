namespace Game.Edu.Places;

/// <summary>After the rain everything drips. The monkeys sit on their branch, and the peels fly.</summary>
sealed class MonkeyTree : EduPlace
{
    ParticleSource peels = null!;

    public override Color Sun => new(0.94f, 1, 0.92f);
    public override Color Air => new(0.58f, 0.68f, 0.68f);
    public override CharacterNamesEnum? Guest => CharacterNamesEnum.Vavo;

    public override void Begin(EduBaseGameController rules, EduLayoutBase board) => new SceneObject("Drops", board.Object) { LocalPosition = new(-1, 5.6f, 0) }.Add<ParticleSource>(p =>
    {
        (p.Picture, p.Rate, p.Life, p.Shape) = (Media.Find<Picture>(Pictures.Glow), 4, (1.6f, 2.2f), EmitShape.Box(13, 0.2f));
        p.Speed = 0;
        p.Pull = new(0, -4, 0);
        p.Size = (0.12f, 0.2f);
        p.Colors = [Color.Of("#D6F2FF")];
        p.Order = SlotMaker.Back;
    });

    public override void DressTarget(SceneObject slot, int number)
    {
        slot.Decorate(Pictures.EduBranch, 0, -2.75f, 8.6f, SlotMaker.Back + 2);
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
