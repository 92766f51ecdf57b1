namespace Game.Edu.Places;

/// <summary>A treetop at dawn with five nests. The right eggs hatch and peep their number.</summary>
sealed class Nests : EduPlace
{
    public override SkyLook Sky => SkyLook.Morning;
    public override Color Sun => new(1.04f, 0.84f, 0.78f);
    public override Color Air => new(0.62f, 0.56f, 0.68f);
    public override CharacterNamesEnum? Guest => CharacterNamesEnum.Zuri;
    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Edu/Places/MonkeyTree"];

    public override void Begin(EduBaseGameController rules, EduLayoutBase board)
    {
        board.Object.Decorate(Pictures.EduBranch, 0, -3.9f, 15.5f, 1);
        board.Object.Decorate(Pictures.EduBranch, 0.4f, -0.35f, 12, 1).FlipX = true;
    }

    public override void DressItem(SceneObject slot, int number)
    {
        slot.Decorate(Pictures.EduNestBack, 0, -0.75f, 3.4f, SlotMaker.Back);
        slot.Decorate(Pictures.EduNestFront, 0, -1.3f, 3.4f, SlotMaker.Things + 2);
    }
}
