namespace Game.Edu.Places;

/// <summary>Noon at the river. The crocodile has tied its bib and eats what it gets, but spits out clock and ball.</summary>
sealed class RiverLunch : EduPlace
{
    public override SkyLook Sky => SkyLook.Day with { SunPlace = new(-6, 12), SunSize = 3 };
    public override Color Sun => new(1.06f, 1.03f, 0.9f);
    public override IReadOnlyList<(string Sound, float Volume)> Noises => [(Sounds.StreamLoop, 0.2f), (Sounds.BeesLoop, 0.08f)];
    public override CharacterNamesEnum? Guest => CharacterNamesEnum.Red;
    public override IReadOnlyList<string> MediaFolders => ["Pictures/Nature"];

    public override void DressTarget(SceneObject slot, int number)
    {
        slot.Decorate(Pictures.Grass, -2.6f, -3.1f, 2.2f, SlotMaker.Things + 1);
        slot.Decorate(Pictures.Grass, 2.4f, -3.2f, 1.8f, SlotMaker.Things + 1).FlipX = true;
        slot.Decorate(Pictures.Stone, -3.4f, -2.6f, 1.3f, SlotMaker.Back);
    }
}
