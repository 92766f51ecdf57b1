using Game.Parents;
using Game.Play;
using Places.Games.Vehicles.Shared.Cars;
using Places.Games.Vehicles.Shared.Saves;

namespace Places.Games.Vehicles.RescuoMenu;

/// <summary>
/// Dresses the cars of the garage as the child has built them, lets them ask for attention, and sends the chosen one on its way. On the very first start the
/// parents are asked for their consent before anything else.
/// </summary>
public sealed partial class RescuoMenu : SceneController
{
    /// <summary>From the choice to the end of the block: the car leaves the picture meanwhile.</summary>
    const float exitDelay = 2, goodbyeDelay = 0.6f;
    /// <summary>When the choice has led nowhere after so many seconds, the cars can be chosen again.</summary>
    const float patience = 5;

    Rescuo_carDetailsFactory carDetailBank = null!;
    RescuoGameResultFactory carBuilder = null!;
    readonly RescuoModel model = new();
    readonly List<RescuoView> carInstances = [];
    bool carSelected;
    Routine? exitRoutine;

    /// <summary>What is offered in a slot.</summary>
    /// <param name="carnNumber">The car's number.</param>
    /// <param name="detailsCount">How many parts of it are shown as they were chosen.</param>
    /// <param name="startSourceClip">Heard when it is chosen.</param>
    public sealed record SlotInfo(int carnNumber, int detailsCount, Sound? startSourceClip);

    /// <summary>The slots from left to right; each has a button and a <see cref="MainMenu_slotController"/>.</summary>
    public List<SceneObject> slots { get; set; } = [];
    public List<SlotInfo> slotInfos { get; set; } = [];
    /// <summary>Sizes of platform and car, from the narrowest screen to the widest.</summary>
    public Curve platformScale { get; set; } = Curve.Soft(1, 1);
    public Curve carScale { get; set; } = Curve.Soft(1, 1);

    public MainMenu_scrollPanelController scrollPanel { get; set; } = null!;
    public GDPR_satellite gdprControl { get; set; } = null!;
    public Button toLeftBtn { get; set; } = null!;
    public Button toRightBtn { get; set; } = null!;
    public RescuoMenu_zimbleInteraptionController zimbleController { get; set; } = null!;

    public RollerDoor door { get; set; } = null!;

    public Speaker source { get; set; } = null!;
    public Speaker musicSource { get; set; } = null!;
    public Speaker ambientSource { get; set; } = null!;
    public Sound? scrollClip { get; set; }
    public Sound? moveSlotClip { get; set; }
    public Sound? selectAvailableClip { get; set; }

    public override void OnWake()
    {
        base.OnWake();
        (carBuilder, carDetailBank) = (Object.Get<RescuoGameResultFactory>()!, Object.Get<Rescuo_carDetailsFactory>()!);
        ValidateSavedData();
        scrollPanel.UpdateVisibleSlots += StartSlotAnim;
        if (new SatelliteDataSaver_file().GDPRAccepted())
        {
            scrollPanel.ShowVisibleSlots();
            return;
        }
        gdprControl.Init();
        gdprControl.Show(() =>
        {
            scrollPanel.ShowVisibleSlots();
            new SatelliteDataSaver_file().SaveGDPRAccepted();
            Begin();
        });
    }

    void Begin()
    {
        door.Open();
        // A very quick child may have opened the door and chosen already.
        if (!carSelected) zimbleController.Enable();
    }

    void ValidateSavedData()
    {
        var saver = new SatelliteDataSaver_file();
        if (saver.LoadProgress<RescuoModel>(GarageRecords.Garage) is not { } stored)
        {
            saver.SaveProgress(GarageRecords.Garage, model);
            return;
        }
        hasBeenHere = true;
        stored.Mend();
        model.carsData = stored.carsData;
        // The row begins with the child's own car, and beside it stands the next one.
        scrollPanel.BeginWith(slots[Math.Max(0, slotInfos.FindIndex(slot => slot.carnNumber == stored.targetCar.carNumber))]);
    }

    public override void OnStart()
    {
        // The row would carry the chosen car out of the picture before the child has seen it drive.
        toLeftBtn.Clicked += _ => { if (!carSelected && scrollPanel.MoveToRight()) PlayScroll(); };
        toRightBtn.Clicked += _ => { if (!carSelected && scrollPanel.MoveToLeft()) PlayScroll(); };
        for (var i = 0; i < slots.Count; i++) Fill(slots[i], slotInfos[i]);
        scrollPanel.UpdateVisibleSlots += static (left, right) =>
        {
            left.Get<MainMenu_slotController>()!.Settle();
            right.Get<MainMenu_slotController>()!.Settle();
        };
    }

    void PlayScroll()
    {
        source.PlayOnce(scrollClip);
        source.PlayOnce(moveSlotClip);
    }

    void Fill(SceneObject slot, SlotInfo info)
    {
        var number = info.carnNumber;
        var variants = model.carsData.Find(car => car.carNumber == number)!.detailsIndexes;
        var car = carBuilder.GetResult(number, [.. Enumerable.Range(0, info.detailsCount).Select(detail => carDetailBank.GetDetailSprite(number, detail, variants[detail]))]);
        car.MoveUnder(slot, keepWorld: false);
        (car.LocalPosition, car.LocalScale) = (default, Vector3.One);
        var width = Calc.InverseLerp(ScreenWidthUtility.multiplierMin, ScreenWidthUtility.multiplierMax, ScreenWidthUtility.GetXPosMultiplier());
        slot.Get<MainMenu_slotController>()!.Init(car.Get<RescuoView>()!, platformScale.At(width));
        car.Children[0].LocalScale = new(carScale.At(width));
        carInstances.Add(car.Get<RescuoView>()!);
        slot.Get<Button>()!.Clicked += _ => Choose(slot, info);
    }

    /// <summary>The scene is on the screen.</summary>
    public override void RunScene()
    {
        base.RunScene();
        source.Enabled = true;
        musicSource.Play();
        ambientSource.Play();
        // The loading curtain is still opening. The child should see the door move.
        if (new SatelliteDataSaver_file().GDPRAccepted()) After(0.2f, Begin);
    }

    public override void StopScene()
    {
        exitRoutine?.Stop();
        StopSlotAnim();
        zimbleController.Disable();
    }

    void Choose(SceneObject slot, SlotInfo info)
    {
        if (carSelected || scrollPanel.Leaving == slot) return;
        Statistics.SendEvent(StatEvent.MenuItemClicked, new() { ["level_id"] = info.carnNumber, ["padIndex"] = info.carnNumber });
        carSelected = true;
        source.PlayOnce(selectAvailableClip);
        source.PlayOnce(info.startSourceClip);
        StopSlotAnim();
        zimbleController.Disable();
        slot.Get<MainMenu_slotController>()!.Settle();
        Bedtime.OrBegin(() =>
        {
            slot.Get<MainMenu_slotController>()!.ClickHandler();
            SelectCar(info.carnNumber);
            exitRoutine = StartRoutine(Leave(slot));
        });
    }

    /// <summary>The next game plays with this car.</summary>
    public void SelectCar(int carNumber)
    {
        model.targetCar.carNumber = carNumber;
        var saver = new SatelliteDataSaver_file();
        saver.SaveSelectedCar(GarageRecords.Garage, carNumber);
        saver.SaveSelectedContent(carNumber);
    }

    IEnumerator<Wait> Leave(SceneObject slot)
    {
        // Its neighbour honks good-bye. The horns are tuned to each other.
        yield return Wait.Seconds(goodbyeDelay);
        var neighbour = scrollPanel.items[scrollPanel.items[0] == slot ? 1 : 0];
        neighbour.Get<MainMenu_slotController>()!.Settle();
        source.PlayOnce(slotInfos[slots.IndexOf(neighbour)].startSourceClip, 0.5f);

        yield return Wait.Seconds(exitDelay - goodbyeDelay);
        ServiceLocator.Resolve<Director>()?.ExitCurrentBlock(new ExitData());

        yield return Wait.Seconds(patience);
        slot.Get<MainMenu_slotController>()!.ComeBack();
        carSelected = false;
        scrollPanel.ShowVisibleSlots();
        zimbleController.Enable();
    }
}
