/*
 * Keeps the row of cards the child lays and turns it into a route for the controller. A card goes
 * through PointerDown, BeginDrag, Dropped if it meets a slot, and EndDrag, and addedCommandPads
 * records where it lies. Each change refreshes the hints through GenerateHintRoute. Play locks the
 * cards and starts the drive, whose steps come back as Executed and Finished to mark the cards,
 * and Reset clears the envelope for the next try. Card, Arrange and the horn must be set before
 * OnWake, and the slots exist only once CreateCommandPadsList has run.
 */
using Game.Input.Dragging;
using Game.Input.Pads;
using Game.Ui;
using Places.Games.Vehicles.Shared.Town;

namespace Places.Games.Vehicles.CarsGame;

/// <summary>The cards: the child drags them from the palette onto the envelope, in the order in which the car shall follow them, and blows the horn.</summary>
public sealed partial class CarsGameUI : Component
{
    const float HintSeconds = 5;

    /// <summary>
    /// Runs parallel to addedCommandPads: the same index means the same slot, so both are rebuilt
    /// together.
    /// </summary>
    readonly List<DraggablePadTarget> commandSlots = [];
    /// <summary>
    /// Null marks an empty slot. Route skips these, so Left, null, Up is driven as Left, Up.
    /// </summary>
    readonly List<DraggablePad?> addedCommandPads = [];
    /// <summary>
    /// Cards under a finger that have really moved. EndDrag tells a drag from a tap by this.
    /// </summary>
    readonly HashSet<DraggablePad> dragged = [];
    /// <summary>
    /// The card whose command is being driven, chosen in Executed and judged in Finished.
    /// </summary>
    CarsGameCommandPad? previousPad;
    Delayed? hintEnd;

    public PadController playButton { get; set; } = null!;
    public SceneObject playButtonGO { get; set; } = null!;
    public CarsGameController gameController { get; set; } = null!;
    public Template commandSlotInstance { get; set; } = null!;
    /// <summary>Makes a new card for the palette.</summary>
    public Func<CarsGameDirection, DraggablePad> Card { get; set; } = null!;
    /// <summary>The cards in the palette. There is always one of each.</summary>
    public List<DraggablePad> dragObjects { get; } = [];
    /// <summary>Brings everything into its place for so many slots.</summary>
    public Action<int> Arrange { get; set; } = static _ => { };
    /// <summary>Where the slots lie.</summary>
    public SceneObject Envelope { get; set; } = null!;

    /// <summary>
    /// Setting it rebuilds the slots, even with the same number. The initial 7 goes straight into
    /// the field and builds nothing.
    /// </summary>
    public int CommandSlotsCount
    {
        get;
        set
        {
            field = value;
            CreateCommandPadsList();
        }
    } = 7;

    /// <summary>The cards on the envelope, from left to right.</summary>
    public IReadOnlyList<CarsGameDirection> Route => [.. addedCommandPads.OfType<DraggablePad>().Select(DirectionOf)];

    static CarsGameDirection DirectionOf(DraggablePad pad) => pad.Object.Get<CarsGameCommandPad>()!.Direction;

    public override void OnWake()
    {
        foreach (var direction in new[] { CarsGameDirection.Left, CarsGameDirection.Up, CarsGameDirection.Down, CarsGameDirection.Right }) AddToPalette(direction);
        playButton.OnPadClicked += _ => Play();
    }

    /// <summary>
    /// Forgets the laid cards without destroying them, so Reset destroys them before it calls this.
    /// </summary>
    public void CreateCommandPadsList()
    {
        foreach (var slot in commandSlots) slot.Object.Destroy();
        commandSlots.Clear();
        addedCommandPads.Clear();
        for (var i = 0; i < CommandSlotsCount; i++)
        {
            var slot = commandSlotInstance.Create(Envelope).Get<DraggablePadTarget>()!;
            slot.Dropped += drop => Dropped(drop.Target, drop.Pad);
            commandSlots.Add(slot);
            addedCommandPads.Add(null);
        }
        // Comes last, because the new slots must exist to be put in their places.
        Arrange(CommandSlotsCount);
    }

    public IReadOnlyList<SceneObject> Slots => [.. commandSlots.Select(slot => slot.Object)];

    public void Show()
    {
        Object.Active = true;
        GenerateHintRoute();
    }

    public void Hide() => Object.Active = false;

    /// <summary>All cards are back in the palette, for another try.</summary>
    public void Reset()
    {
        (playButtonGO.Active, playButton.Listens) = (true, true);
        foreach (var pad in addedCommandPads) pad?.Object.Destroy();
        CreateCommandPadsList();
        foreach (var pad in dragObjects) pad.Object.Active = true;
        previousPad = null;
        GenerateHintRoute();
    }

    // ---- fingers ----

    void AddToPalette(CarsGameDirection direction)
    {
        var pad = Card(direction);
        pad.PointerDown += PointerDown;
        pad.BeginDrag += BeginDrag;
        pad.EndDrag += EndDrag;
        dragObjects.Add(pad);
    }

    /// <summary>
    /// Touching a card is enough to end the introduction; CloseIntro does nothing when none is
    /// running.
    /// </summary>
    void PointerDown(DraggablePad pad)
    {
        pad.Object.Get<CarsGameCommandPad>()!.StartDrag();
        gameController.CloseIntro();
        gameController.UIAction();
    }

    void BeginDrag(DraggablePad pad)
    {
        dragged.Add(pad);
        pad.Object.Place = pad.Object.Parent!.Children.Count - 1;
        // A card lifted from the envelope leaves its slot empty at once, so it no longer counts in
        // Route while it is held.
        if (addedCommandPads.IndexOf(pad) is >= 0 and var slot) addedCommandPads[slot] = null;
        // Stays off for the laid cards until EndDrag turns it on again.
        foreach (var laid in addedCommandPads) laid?.EnableCanvasGroup(false);
        // Only a card from the palette is replaced by a new one. One lifted from the envelope
        // isn't in dragObjects, so it adds none.
        if (dragObjects.Remove(pad)) AddToPalette(DirectionOf(pad));
        gameController.UIAction();
    }

    void Dropped(DraggablePadTarget slot, DraggablePad? pad)
    {
        if (pad?.Object.Get<CarsGameCommandPad>() is not { } card || commandSlots.IndexOf(slot) is not (>= 0 and var at)) return;
        // A card dropped on an occupied slot takes the place of the old one.
        addedCommandPads[at]?.Object.Destroy();
        addedCommandPads[at] = pad;
        card.Activate();
        GenerateHintRoute();
        gameController.RefreshGeneratedRoute(Route);
    }

    /// <summary>
    /// Must come after Dropped: a dragged card that isn't in addedCommandPads by now has missed the
    /// slots and is destroyed. A card that was only tapped stays where it is.
    /// </summary>
    void EndDrag(DraggablePad pad)
    {
        var card = pad.Object.Get<CarsGameCommandPad>()!;
        var wasDragged = dragged.Remove(pad);
        if (!addedCommandPads.Contains(pad) && wasDragged)
        {
            card.Remove();
            pad.Object.Destroy();
        }
        else card.StopDrag();
        pad.WasAddedToSlot = addedCommandPads.Contains(pad);
        foreach (var laid in addedCommandPads) laid?.EnableCanvasGroup(true);
        // Hides the hand, so it has to come before a tapped card is pointed out below.
        gameController.UIAction();
        GenerateHintRoute();
        // Who taps a card sees what it wants.
        if (!wasDragged && !pad.WasAddedToSlot && FreeSlot() is >= 0 and var free) PointFrom(pad, free);
    }

    /// <summary>The first empty slot after the last card; -1 when there is none.</summary>
    int FreeSlot() => addedCommandPads.FindLastIndex(pad => pad is not null) + 1 is var free && free < addedCommandPads.Count ? free : -1;

    void GenerateHintRoute()
    {
        if (gameController.HintMode != CarsGameHintMode.ShowHint) return;
        // When the laid cards already reach the goal, ShowHintRoute returns true and no slot
        // winks.
        HintFirstFreeSlot(gameController.ShowHintRoute(Route));
    }

    void HintFirstFreeSlot(bool canFinish)
    {
        // With Left, empty, Up, empty the last card is at 2, so slot 3 winks and the gap doesn't.
        // No cards give 0, and a card in the last slot gives -1, which matches no slot.
        var free = canFinish ? -1 : FreeSlot();
        for (var i = 0; i < commandSlots.Count; i++) commandSlots[i].Object.Get<WinkingImage>()!.Enabled = i == free;
    }

    // ---- the drive ----

    void Play()
    {
        gameController.CloseIntro();
        // Cards still held by a finger are missing here, since BeginDrag took them out of their
        // slots.
        var route = Route;
        // Without a card the car would only drive off to come back.
        if (route.Count == 0)
        {
            gameController.ShowNextStep();
            return;
        }
        // Another finger may still hold a card.
        foreach (var pad in dragged) pad.Object.Destroy();
        dragged.Clear();
        foreach (var pad in addedCommandPads) pad?.Enabled = false;
        foreach (var pad in dragObjects) pad.Object.Active = false;
        // Subscribed before StartRace, so that no step of the drive is missed, and taken off first
        // because Play runs again in every further try.
        gameController.CommandExecute -= Executed;
        gameController.CommandExecute += Executed;
        gameController.CommandFinished -= Finished;
        gameController.CommandFinished += Finished;
        gameController.StartRace(route);
        playButton.PlayHideEffect();
        (playButton.Listens, playButtonGO.Active) = (false, false);
        gameController.UIAction();
        // Stops the winking for the drive, whether or not the route is good.
        HintFirstFreeSlot(canFinish: true);
    }

    void Executed((CarsGameDirection Direction, bool Ok) step)
    {
        // Takes the leftmost card of this direction that hasn't worked yet. For Left, Up, Left the
        // third command finds the third card, provided the first is marked as worked.
        previousPad = addedCommandPads.OfType<DraggablePad>().Select(pad => pad.Object.Get<CarsGameCommandPad>()!).FirstOrDefault(card => card.Direction == step.Direction && !card.worked);
        if (step.Ok) previousPad?.Progress();
        else previousPad?.Error();
    }

    void Finished((CarsGameDirection Direction, bool Ok) step)
    {
        // Nothing is marked when the card has been destroyed meanwhile, or when no card was
        // chosen, as after a failed opening command.
        if (previousPad.Alive() is not { } card || card.Direction != step.Direction) return;
        if (step.Ok) card.Success();
        else card.Error();
    }

    // ---- the hand ----

    /// <summary>The hand drags a card of this direction to a slot.</summary>
    public void ShowDragHint(CarsGameDirection direction, int slot = 0)
    {
        // Does nothing for a slot beyond the envelope.
        if (dragObjects.Find(pad => DirectionOf(pad) == direction) is { } card && slot < commandSlots.Count) PointFrom(card, slot);
    }

    void PointFrom(DraggablePad card, int slot)
    {
        gameController.Point(card.Object, commandSlots[slot].Object);
        HideHintLater();
    }

    public void ShowTapHint()
    {
        gameController.Point(playButtonGO);
        HideHintLater();
    }

    void HideHintLater()
    {
        // The newest hint gets its full time: one shown at 0 and another at 3 seconds leave the
        // hand until 8, not 5.
        hintEnd?.Cancel();
        hintEnd = After(HintSeconds, HideHint);
    }

    public void HideHint()
    {
        hintEnd?.Cancel();
        gameController.Point(null);
    }

    /// <summary>There is only one hand.</summary>
    public void HideTapHint() => HideHint();

    /// <summary>What leads on along the right way: a card and its slot, or the horn.</summary>
    public (SceneObject From, SceneObject? To) NextStep(IReadOnlyList<CarsGameDirection> expected)
    {
        // Goes by slots, not by Route, so a gap counts as a missing card. Expecting Left, Up,
        // Right with Left, empty, Right laid, it returns the Up card and slot 1.
        for (var i = 0; i < commandSlots.Count && i < expected.Count; i++)
            if (addedCommandPads[i] is not { } laid || DirectionOf(laid) != expected[i])
                return (dragObjects.First(pad => DirectionOf(pad) == expected[i]).Object, commandSlots[i].Object);
        // Reached when the expected cards all lie in place; further cards behind them aren't
        // looked at.
        return (playButtonGO, null);
    }
}
