namespace Game.Edu.Places;

/// <summary>Towers of stones in the jungle. As soon as one stands, a meerkat climbs up and looks out.</summary>
sealed class MeerkatTowers : EduPlace
{
    readonly List<SceneObject> lookouts = [];

    public override Color Sun => new(1.02f, 1, 0.84f);
    public override Color Air => new(0.56f, 0.64f, 0.58f);
    public override CharacterNamesEnum? Guest => CharacterNamesEnum.Red;

    public override void Right(SceneObject item, SceneObject? target)
    {
        // Towers of one and two stones are lower.
        var stones = item.AllBelow<EduCounted>().Count;
        var meerkat = target!.Decorate(Pictures.EduMeerkat, 0, -1.2f, 1.15f, SlotMaker.Back + 1).Object;
        lookouts.Add(meerkat);
        meerkat.MoveBy(new(0, 0.6f + 0.95f * Math.Clamp(stones, 1, 3), 0), 0.9f).Delay(0.8f).Ease(Ease.BackOut).Then(() => meerkat.Sways(7, 1.4f));
        (meerkat.Get<Speaker>() ?? meerkat.Add<Speaker>()).PlayOnce(Media.Find<Sound>(Sounds.Squeak_2));
    }

    public override void NewThings()
    {
        foreach (var meerkat in lookouts) meerkat.Destroy();
        lookouts.Clear();
    }
}
