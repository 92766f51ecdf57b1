namespace Game.Edu.Places;

/// <summary>Bedtime in the straw. Who has found his place lies down and sleeps. Vavo snores first.</summary>
sealed class StrawBed : EduPlace
{
    readonly List<SceneObject> sleepers = [];

    public override Action<SceneObject>? Scenery => Sceneries.Barn;
    public override SkyLook Sky => SkyLook.Night;
    public override Color Sun => new(0.94f, 0.8f, 0.82f);
    public override Color Air => new(0.56f, 0.5f, 0.74f);
    public override CharacterNamesEnum? Guest => CharacterNamesEnum.Vavo;
    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Edu/Places/VavosGate"];

    public override void Begin(EduBaseGameController rules, EduLayoutBase board) => Seats.Put(rules, board, Pictures.EduPillow);

    public override void DressTarget(SceneObject slot, int number)
    {
        var straw = slot.Find("Fence")!.Get<Sprite>()!;
        (straw.Picture, straw.DrawnSize) = (Media.Find<Picture>(Pictures.EduStraw), new(7.2f, 4.9f));
        var lamp = slot.Decorate(Pictures.EduLamp, 2.9f, 2.6f, 0.9f, SlotMaker.Back + 2).Object;
        var glow = lamp.Decorate(Pictures.Glow, 0, 0, 6, SlotMaker.Back + 1);
        (glow.Tint, glow.Glow) = (Color.Of("#FFD27A") with { A = 0.7f }, 0.6f);
    }

    public override void Right(SceneObject item, SceneObject? target)
    {
        var shown = item.Shown();
        sleepers.Add(shown);
        // He goes to his place first.
        item.Get<InteractableObject>()!.After(1.3f, () =>
        {
            if (!sleepers.Contains(shown)) return;
            shown.GetBelow<Animator>()?.Fire("Sleep");
            Dreams.Put(shown, new(0.7f, 0.9f));
            (item.Get<Speaker>() ?? item.Add<Speaker>()).PlayOnce(Media.Find<Sound>(Sounds.Snore), 0.4f);
        });
    }

    public override void NewThings()
    {
        foreach (var shown in sleepers)
        {
            shown.GetBelow<Animator>()?.Fire("Wake");
            shown.Find("Dreams")?.Destroy();
        }
        sleepers.Clear();
    }
}
