namespace Game.Edu.Places;

/// <summary>Evening. Vavo has opened his gate, and the animals come home one by one. Each lights a lamp.</summary>
sealed class VavosGate : EduPlace
{
    readonly List<Sprite> lamps = [];
    int home;

    public override Action<SceneObject>? Scenery => Sceneries.Forest;
    public override SkyLook Sky => SkyLook.Evening;
    public override Color Sun => new(1, 0.76f, 0.68f);
    public override Color Air => new(0.56f, 0.48f, 0.68f);
    public override IReadOnlyList<(string Sound, float Volume)> Noises => [(Sounds.ForestLoop, 0.14f), (Sounds.CricketsLoop, 0.08f)];
    public override CharacterNamesEnum? Guest => CharacterNamesEnum.Vavo;

    /// <summary>They wait lower than usual, before the forest and not before the sky.</summary>
    public override void DressItem(SceneObject slot, int number) => slot.LocalPosition = slot.LocalPosition with { Y = 1.2f - number / 2 * 2.2f };

    public override void DressTarget(SceneObject slot, int number)
    {
        // One stands on the middle post and one on each corner post.
        for (var i = 0; i < 3; i++)
        {
            var lamp = slot.Decorate(Pictures.EduLamp, (i - 1) * 3.02f, i == 1 ? 2.45f : 1.57f, 0.75f, SlotMaker.Back + 2);
            var glow = lamp.Object.Decorate(Pictures.Glow, 0, -0.1f, 3.4f, SlotMaker.Back + 1);
            (glow.Tint, glow.Glow) = (Color.Clear, 0.6f);
            lamps.Add(glow);
        }
    }

    public override void Right(SceneObject item, SceneObject? target) => lamps[Math.Min(home++, lamps.Count - 1)].Object.TintTo(Color.Of("#FFDD7A"), 0.5f);

    public override void NewThings()
    {
        home = 0;
        foreach (var lamp in lamps) lamp.Object.TintTo(Color.Clear, 0.5f);
    }
}
