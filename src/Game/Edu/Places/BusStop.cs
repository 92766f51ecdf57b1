using Game.Sets;

namespace Game.Edu.Places;

/// <summary>
/// A family waits for its bus in the rain. In the right one Vavo looks out of the window: he honks once for each who climbs onto the roof, and off they go.
/// </summary>
sealed class BusStop : EduPlace
{
    const float Doors = 0.35f, Between = 0.4f, Departure = 1.2f, Roof = 0.84f, Kerb = -0.35f;
    static readonly string[] Paints = ["#FF7F6E", "#FFC93F", "#6FC6F2"];

    readonly List<SceneObject> drivers = [];
    SceneObject family = null!;
    EduLayoutBase board = null!;

    public override SkyLook Sky => new(Color.Of("#6C8DB8"), Color.Of("#A9C2DA"), Color.Of("#DCE8EE")) { SunSize = 0, Cloud = Color.Of("#BECBDC") };
    public override Action<SceneObject>? Scenery => Sceneries.Town;
    public override Color Sun => new(0.86f, 0.9f, 0.98f);
    public override Color Air => new(0.66f, 0.7f, 0.8f);
    public override IReadOnlyList<(string Sound, float Volume)> Noises => [(Sounds.RainLoop, 0.2f), (Sounds.TownLoop, 0.12f)];
    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Pictures/Faces"];
    public override float Moment(SceneObject item) => Doors + family.AllBelow<EduCounted>().Count * Between + Between + Departure;

    public override void Put(SceneObject land)
    {
        // The road leads past before the host.
        land.Show("Road", Forms.Box(new(40, 0.04f, 2.4f), 0.01f), new(0, -0.02f, Kerb - 1.2f), "#7F829C", ink: 0);
        land.Show("Kerb", Forms.Box(new(40, 0.08f, 0.12f), 0.02f), new(0, 0, Kerb), "#E4DDEA", ink: 2);
    }

    public override void Begin(EduBaseGameController rules, EduLayoutBase board)
    {
        this.board = board;
        board.Items.Align(2.6f, PlayArea.Width / PlayArea.Scale, most: 1.8f);
        board.Object.Decorate(Pictures.EduShelter, 0.3f, 1.2f, 10.6f, 3);
        board.Object.Rains();
    }

    public override void DressTarget(SceneObject slot, int number)
    {
        family = slot;
        slot.HidePlate();
        slot.Get<EduInitableGameElement_changableSizePreset>()!.viewPresets.InRow(width: 8.6f, height: 2.9f, ground: -1.55f);
    }

    public override void DressItem(SceneObject slot, int number)
    {
        slot.HidePlate();
        slot.Widen(2.5f, 1.75f);
        Rolls.Put(slot);
        slot.Decorate(Pictures.EduBusBody, 0, 0.1f, 2.5f, SlotMaker.Back + 1).Tint = Color.Of(Paints[number % Paints.Length]);
        slot.Decorate(Pictures.EduBusParts, 0, 0, 2.5f, SlotMaker.Back + 2);
        (slot.Shown().LocalPosition, slot.Shown().LocalScale) = (new(-0.35f, 0.05f, 0), new(0.52f));
    }

    public override void Right(SceneObject item, SceneObject? target) => board.StartRoutine(Ride(item));

    IEnumerator<Wait> Ride(SceneObject bus)
    {
        var driver = Driver.Vavo.Sit(bus, new(0.72f, 0.02f), SlotMaker.Back + 3, 0.44f);
        driver.Punch(0.3f, 0.6f);
        drivers.Add(driver);
        yield return Wait.Seconds(Doors);
        var riders = family.AllBelow<EduCounted>();
        var size = MathF.Min(0.5f, 1.2f / riders.Count);
        for (var i = 0; i < riders.Count; i++)
        {
            riders[i].Voice = Sounds.Horn_1;
            riders[i].Show(i + 1);
            riders[i].Object.HopInto(bus, new((i - (riders.Count - 1) / 2f) * size * 1.9f, Roof + size, 0), size, 0.8f);
            yield return Wait.Seconds(Between);
        }
        yield return Wait.Seconds(Between);
        bus.PlayOnce(Sounds.CarLeaves);
        bus.MoveBy(new(12, 0, 0), Departure).Ease(Ease.QuadIn);
    }

    public override void NewThings()
    {
        foreach (var driver in drivers) driver.Destroy();
        drivers.Clear();
    }
}
