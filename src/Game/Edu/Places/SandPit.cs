namespace Game.Edu.Places;

/// <summary>Digits of sand stand on their heaps, in a pit that lies on the beach. Three equal ones hop into Red's bucket.</summary>
sealed class SandPit : EduPlace
{
    readonly List<HopAway> hops = [];
    SceneObject bucket = null!;

    public override Action<SceneObject>? Scenery => Sceneries.Beach;
    public override SkyLook Sky => SkyLook.Day with { SunPlace = new(-8, 13), SunSize = 3 };
    public override bool RightThingsLeave => true;
    public override IReadOnlyList<(string Sound, float Volume)> Noises => [(Sounds.SurfLoop, 0.18f)];
    public override CharacterNamesEnum? Guest => CharacterNamesEnum.Red;

    public override void Begin(EduBaseGameController rules, EduLayoutBase board)
    {
        board.Object.Decorate(Pictures.EduSandPit, 0, -3.5f, 15.4f, 1);
        bucket = board.Object.Decorate(Pictures.EduBucket, 2.65f, -3.85f, 1.7f, SlotMaker.Things + 6).Object;
        foreach (var hop in hops) hop.Goal = bucket;
    }

    public override void DressItem(SceneObject slot, int number)
    {
        // The slots stand in two rows. Both lie in the sand, below the sea.
        slot.LocalPosition = slot.LocalPosition with { Y = slot.LocalPosition.Y > 0 ? -0.75f : -2.9f };
        slot.Decorate(Pictures.EduSandHeap, 0, -1.25f, 3, SlotMaker.Back);
        var hop = slot.Add<HopAway>(h => (h.Size, h.Landing) = (0.3f, Sounds.Thud_1));
        hops.Add(hop);
        slot.Get<EduAnimatedCard_default>()!.rightReactionAnim = hop;
    }

    public override void NewThings()
    {
        foreach (var hop in hops) hop.Back();
    }
}
