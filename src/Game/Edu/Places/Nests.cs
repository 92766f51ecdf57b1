namespace Game.Edu.Places;

/// <summary>A treetop at dawn with five nests. The right eggs hatch and peep their number.</summary>
sealed class Nests : EduPlace
{
    public override Action<SceneObject>? Scenery => Sceneries.Treetops;
    public override SkyLook Sky => SkyLook.Morning;
    public override Color Sun => new(1.04f, 0.84f, 0.78f);
    public override Color Air => new(0.62f, 0.56f, 0.68f);
    public override IReadOnlyList<(string Sound, float Volume)> Noises => [(Sounds.GarageMorningBirds, 0.14f), (Sounds.WindLoop, 0.08f)];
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
        foreach (var clutch in slot.Get<EduInitableGameElement_changableSizePreset>()!.viewPresets) Heap(clutch.points);
    }

    /// <summary>Up to three eggs lie side by side in front. The others look out between them from behind.</summary>
    static void Heap(SceneObject[] eggs)
    {
        var size = eggs.Length switch { 1 => 2.6f, 2 => 1.7f, _ => 1.35f };
        var behind = eggs.Length < 3 ? 0 : Math.Max(1, eggs.Length - 3);
        for (var i = 0; i < eggs.Length; i++)
        {
            var (place, inRow) = i < behind ? (i, behind) : (i - behind, eggs.Length - behind);
            eggs[i].LocalPosition = new((place - (inRow - 1) / 2f) * size * 0.74f, size * (i < behind ? 0.98f : 0.45f) - 1.15f, 0);
            eggs[i].LocalScale = new(size * 0.45f);
        }
    }
}
