namespace Game.Edu.Places;

/// <summary>Towers of stones in the jungle. As soon as one stands, a meerkat climbs up and looks out.</summary>
sealed class MeerkatTowers : EduPlace
{
    /// <summary>How high he stands with one, two and three stones: behind the uppermost, which hides his feet.</summary>
    static readonly float[] Lookout = [-0.9f, 0.2f, 1.15f];

    readonly List<SceneObject> lookouts = [];

    public override Action<SceneObject>? Scenery => Sceneries.Savannah;
    public override Color Sun => new(1.02f, 1, 0.84f);
    public override Color Air => new(0.56f, 0.64f, 0.58f);
    public override IReadOnlyList<(string Sound, float Volume)> Noises => [(Sounds.SavannahLoop, 0.12f), (Sounds.WindLoop, 0.08f)];
    public override CharacterNamesEnum? Guest => CharacterNamesEnum.Red;

    public override void Right(SceneObject item, SceneObject? target)
    {
        var stones = item.AllBelow<EduCounted>().Count;
        var meerkat = target!.Decorate(Pictures.EduMeerkat, 0, -1.2f, 1.15f, SlotMaker.Back + 1).Object;
        lookouts.Add(meerkat);
        meerkat.LocalScale = default;
        meerkat.ScaleTo(1, 0.3f).Delay(0.8f);
        meerkat.MoveY(Lookout[Math.Clamp(stones, 1, 3) - 1], 0.9f, local: true).Delay(0.8f).Ease(Ease.BackOut).Then(() => meerkat.Sways(7, 1.4f));
        meerkat.PlayOnce(Sounds.Squeak_2);
    }

    public override void NewThings()
    {
        foreach (var meerkat in lookouts) meerkat.Destroy();
        lookouts.Clear();
    }
}
