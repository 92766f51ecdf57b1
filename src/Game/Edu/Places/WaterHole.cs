namespace Game.Edu.Places;

/// <summary>Noon at the water hole. The herds are thirsty and come running.</summary>
sealed class WaterHole : EduPlace
{
    public override SkyLook Sky => SkyLook.Day with { SunPlace = new(9, 11), SunSize = 3.4f };
    public override Color Sun => new(1.1f, 1.04f, 0.88f);
    public override IReadOnlyList<(string Sound, float Volume)> Noises => [(Sounds.SavannahLoop, 0.2f)];
    public override CharacterNamesEnum? Guest => CharacterNamesEnum.Zuri;
    public override IReadOnlyList<string> MediaFolders => ["Edu/Places/PuddleBoats"];

    // Flat on the ground before the herds, so that nobody stands in the water.
    public override void Begin(EduBaseGameController rules, EduLayoutBase board) => board.Object.Decorate(Pictures.EduPuddle, 0.2f, -4.3f, 10.5f, 1).DrawnSize = new(10.5f, 1.9f);
}
