namespace Game.Edu.Places;

/// <summary>A meadow of closed flowers. Each right one opens and gets its bee, and Zuri's wreath grows by a blossom.</summary>
sealed class FlowerWreath : EduPlace
{
    static readonly Color[] Blossoms = Array.ConvertAll("#FF7A8A #FFB84D #FFE14D #7FD67A #6FC6F2 #B98CFF".Split(' '), Color.Of);

    readonly List<SceneObject> bees = [];
    SceneObject wreath = null!;
    int blossoms;

    public override Action<SceneObject>? Scenery => Sceneries.Blossoms;
    public override SkyLook Sky => SkyLook.Day with { SunPlace = new(12, 12) };
    public override Color Sun => new(1.06f, 1.02f, 0.9f);
    public override IReadOnlyList<(string Sound, float Volume)> Noises => [(Sounds.BeesLoop, 0.2f)];
    public override CharacterNamesEnum? Guest => CharacterNamesEnum.Zuri;

    public override void Begin(EduBaseGameController rules, EduLayoutBase board)
    {
        var meadow = board.Object.Decorate(Pictures.EduMeadow, 0, -1.6f, 15, 1);
        meadow.DrawnSize = new(15, 6.9f);
        wreath = board.Object.Decorate(Pictures.EduWreath, 4.6f, 3.9f, 1.9f, SlotMaker.Things).Object;
    }

    public override void Right(SceneObject item, SceneObject? target)
    {
        var bee = item.Decorate(Pictures.EduBee, 5, 5, 0.85f, SlotMaker.Things + 4).Object;
        bees.Add(bee);
        bee.MoveTo(new(0.35f, 1.05f, 0), 1.1f, local: true).Ease(Ease.SineBoth).Then(() => bee.MoveBy(new(-0.5f, -0.18f, 0), 0.7f).Ease(Ease.SineBoth).Loop(back: true));
        // Ten blossoms close the wreath.
        var (sin, cos) = MathF.SinCos(blossoms * MathF.Tau / 10);
        var blossom = wreath.Decorate(Pictures.EduBlossom, sin * 0.7f, cos * 0.7f, 0.62f, SlotMaker.Things + 1);
        (blossom.Tint, blossom.Object.LocalScale) = (Blossoms[blossoms++ % Blossoms.Length], default);
        blossom.Object.ScaleTo(1, 0.6f).Delay(0.5f).Ease(Ease.BackOut);
    }

    public override void NewThings()
    {
        foreach (var bee in bees) bee.Destroy();
        bees.Clear();
    }
}
