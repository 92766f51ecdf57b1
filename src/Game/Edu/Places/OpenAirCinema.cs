namespace Game.Edu.Places;

/// <summary>Two films run side by side under the stars. The animals of the right one dance, and its lights go on.</summary>
sealed class OpenAirCinema : EduPlace
{
    readonly List<SceneObject> bulbs = [];

    public override Action<SceneObject>? Scenery => Sceneries.Balcony;
    public override SkyLook Sky => SkyLook.Night with { SunSize = 0 };
    public override Color Sun => new(0.82f, 0.8f, 1.02f);
    public override Color Air => new(0.56f, 0.54f, 0.82f);
    public override IReadOnlyList<(string Sound, float Volume)> Noises => [(Sounds.CricketsLoop, 0.12f), (Sounds.TownLoop, 0.08f)];
    public override CharacterNamesEnum? Guest => CharacterNamesEnum.Red;

    public override void DressItem(SceneObject slot, int number)
    {
        slot.Decorate(Pictures.EduScreen, 0, -0.12f, 2, SlotMaker.Back + 2);
        var bulb = slot.Decorate(Pictures.Glow, 0, 0, 3.4f, SlotMaker.Back + 1);
        (bulb.Tint, bulb.Glow) = (Color.Of("#BFD0FF") with { A = 0.35f }, 0.7f);
        bulbs.Add(bulb.Object);
    }

    public override void Right(SceneObject item, SceneObject? target) => item.Find(Pictures.Glow)!.TintTo(Color.Of("#FFE08A"), 0.3f);

    public override void NewThings()
    {
        foreach (var bulb in bulbs) bulb.TintTo(Color.Of("#BFD0FF") with { A = 0.35f }, 0.3f);
    }
}
