namespace Game.Edu.Places;

/// <summary>The wind pulls at a row of kites. The right ones climb, and nearly take Red along.</summary>
sealed class WindyHill : EduPlace
{
    const float Climb = 1.1f;

    readonly List<SceneObject> kites = [];

    public override Action<SceneObject>? Scenery => Sceneries.Meadow;
    public override Color Sun => new(1.06f, 1.02f, 0.9f);
    public override IReadOnlyList<(string Sound, float Volume)> Noises => [(Sounds.WindLoop, 0.12f)];
    public override CharacterNamesEnum? Guest => CharacterNamesEnum.Red;

    public override void Put(SceneObject land) => land.Find("Grass")!.Add<WindGusts>();

    public override void DressItem(SceneObject slot, int number)
    {
        var kite = slot.Shown();
        kite.Sways(7, 1.1f);
        var tail = kite.Decorate(Pictures.EduKiteTail, 0, -0.9f, 0.55f, SlotMaker.Things - 1);
        tail.Object.Sways(12, 0.8f);
        // Small hands catch a kite by its tail.
        var side = slot.Get<BoxShape>()!.Size.X;
        slot.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, -0.85f * side, 0), new(0.5f * side, 0.7f * side, SlotMaker.Thick)));
        kites.Add(kite);
    }

    public override void Right(SceneObject item, SceneObject? target) => item.Shown().MoveBy(new(0, Climb, 0), 0.9f).Ease(Ease.BackOut);

    public override void NewThings()
    {
        foreach (var kite in kites) kite.MoveTo(default, 0.01f, local: true);
    }
}

/// <summary>Now and then a gust is heard.</summary>
sealed class WindGusts : Component
{
    public override void OnStart()
    {
        Blow();
    }

    void Blow()
    {
        Object.PlayOnce(World.Looks.Likely(0.5f) ? Sounds.Whoosh_1 : Sounds.Whoosh_2, 0.35f);
        After(World.Looks.Float(4, 9), Blow);
    }
}
