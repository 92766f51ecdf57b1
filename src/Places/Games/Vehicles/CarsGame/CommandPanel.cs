/*
 * Builds the card row from code and works out where everything in it lies. The constructor makes
 * the groups and the horn, arranges them once, and then adds CarsGameUI, handing it Slot, Card and
 * Arrange to call later. CarsGameUI asks for cards when it fills the palette or replaces a dragged
 * card, and calls Arrange whenever its slots are rebuilt. Both Arrange and Home rely on left, the
 * left edge of the row measured from its middle.
 */
using Game.Input.Dragging;
using Game.Input.Pads;
using Game.Ui;
using Places.Games.Vehicles.Shared.Town;

namespace Places.Games.Vehicles.CarsGame;

/// <summary>Builds the cards at the lower edge: four to choose from, an envelope with a place for each, and the horn.</summary>
sealed class CommandPanel
{
    const float Step = 150, Gap = 26, Horn = 190, Middle = 104;

    /// <summary>
    /// The order here is the order in the palette from left to right, because Home turns the index
    /// into a position.
    /// </summary>
    static readonly (CarsGameDirection Direction, string Picture, string Stamped)[] Cards =
    [
        (CarsGameDirection.Left, Pictures.TownCardLeft, Pictures.TownCardLeftStamped), (CarsGameDirection.Up, Pictures.TownCardUp, Pictures.TownCardUpStamped),
        (CarsGameDirection.Down, Pictures.TownCardDown, Pictures.TownCardDownStamped), (CarsGameDirection.Right, Pictures.TownCardRight, Pictures.TownCardRightStamped)
    ];

    readonly SceneObject bar, slots, pads, horn;
    readonly Image envelope;
    float left;

    public CarsGameUI UI { get; }

    public CommandPanel(SceneObject canvas)
    {
        bar = new("Cards", canvas);
        // Anchored to the middle of the canvas's lower edge, so all x positions below count from
        // the centre of the row.
        bar.Add<Box>(b => (b.AnchorMin, b.AnchorMax, b.Anchored) = (new(0.5f, 0), new(0.5f, 0), new(0, Middle)));
        envelope = bar.AddImage(Pictures.TownEnvelope);
        envelope.Filling = Filling.Sliced;
        (slots, horn, pads) = (Group("Slots"), PutHorn(), Group("Pads"));
        // Sets left before the first cards are made, since Card places them through Home. The real
        // number of slots follows with CommandSlotsCount.
        Arrange(1);
        UI = bar.Add<CarsGameUI>(u =>
        {
            (u.Envelope, u.commandSlotInstance, u.Card, u.Arrange) = (slots, new("Slot", Slot), Card, Arrange);
            (u.playButton, u.playButtonGO) = (horn.Get<PadController>()!, horn);
        });
    }

    SceneObject Group(string name)
    {
        var group = new SceneObject(name, bar);
        group.Add<Box>();
        return group;
    }

    /// <summary>All of it in the middle.</summary>
    void Arrange(int count)
    {
        var (palette, paper) = (Cards.Length * Step, count * Step + 44);
        // For four slots: 600 for the palette, 644 for the envelope, 190 for the horn and two gaps
        // of 26 make 1486, so left is -743.
        var whole = palette + paper + Horn + 2 * Gap;
        left = -whole / 2;
        // Cards lying in a slot are passed over, or they would jump back to the palette.
        for (var i = 0; i < pads.Children.Count; i++) if (pads.Children[i].Get<DraggablePad>() is { WasAddedToSlot: false } pad) pad.Object.LocalPosition = Home(pad.Object.Get<CarsGameCommandPad>()!.Direction);
        // The centre of the envelope, 205 in the example with four slots.
        var middle = left + palette + Gap + paper / 2;
        envelope.Object.LocalPosition = new(middle, 0, 0);
        envelope.Box.Size = new(paper, 184);
        // The slots just destroyed by CreateCommandPadsList must not count, or the new ones would
        // be spread off centre.
        var alive = slots.Children.Where(slot => slot.Alive() is not null).ToList();
        // Spreads the slots evenly around the envelope's centre: a single one lies on it, two lie
        // 75 to either side, and four lie at -20, 130, 280 and 430 in the example.
        for (var i = 0; i < alive.Count; i++) alive[i].LocalPosition = new(middle + (i - (alive.Count - 1) / 2f) * Step, 3, 0);
        // The row is symmetrical, so its right edge is -left; half a horn back from there gives
        // 648 in the example.
        horn.LocalPosition = new(-left - Horn / 2, 0, 0);
    }

    /// <summary>
    /// The half step leads to the middle of the card's place: with left at -743 the first card lies
    /// at -668 and the next at -518.
    /// </summary>
    Vector3 Home(CarsGameDirection direction) => new(left + (Array.FindIndex(Cards, card => card.Direction == direction) + 0.5f) * Step, 3, 0);

    /// <summary>
    /// WinkingImage and DraggablePadTarget have to sit on the slot itself, because CarsGameUI looks
    /// for them there. The clear image that takes the touches is 290 high and shifted by 40, so it
    /// reaches from 105 below the slot's middle to 185 above.
    /// </summary>
    static SceneObject Slot()
    {
        var slot = new SceneObject("Slot");
        slot.Add<Box>(b => b.Size = new(Step));
        slot.AddImage(Pictures.TownCardPlace).Box.Size = new(136);
        var next = slot.AddImage(Pictures.TownCardNext);
        // What is let go above the envelope counts, too.
        var reach = slot.AddImage(Pictures.TownCardPlace, 0, 40);
        (reach.Box.Size, reach.Tint, reach.TakesTouches) = (new(Step, 290), Color.Clear, true);
        slot.Add<WinkingImage>(w => (w.image, w.Enabled) = (next, false));
        // Unseen until HintFirstFreeSlot turns the winking on.
        next.Tint = Color.Clear;
        slot.Add<DraggablePadTarget>();
        return slot;
    }

    DraggablePad Card(CarsGameDirection direction)
    {
        var (_, picture, stamped) = Array.Find(Cards, card => card.Direction == direction);
        var card = new Template(picture, () =>
        {
            var pad = new SceneObject(picture);
            pad.Add<Box>(b => b.Size = new(Step));
            var face = pad.AddImage(picture);
            (face.Box.Size, face.TakesTouches) = (new(140, 146), true);
            pad.Add<BumpEffect>();
            pad.Add<GUIProxyEffect>();
            // CarsGameUI reads the route from the Direction set here, so it must agree with the
            // picture.
            pad.Add<CarsGameCommandPad>(c =>
            {
                (c.image, c.inactiveSprite, c.activeSprite, c.Direction) = (face, Media.Find<Picture>(picture), Media.Find<Picture>(stamped), direction);
                (c.tapEffect, c.dropEffect, c.removeEffect, c.no) = (Bursts.Tap, Bursts.Tap, Bursts.Puff, pad.AddImage(Pictures.TownBarrier, 0, -40).Object);
            });
            pad.Add<DraggablePad>();
            return pad;
        }).Create(pads);
        // A replacement card is made without a new Arrange, so it has to find its own place.
        card.LocalPosition = Home(direction);
        return card.Get<DraggablePad>()!;
    }

    SceneObject PutHorn()
    {
        var pad = Group("Horn");
        // The same width that Arrange reserves for the horn.
        pad.Get<Box>()!.Size = new(Horn);
        var skin = pad.AddImage(Pictures.TownHorn);
        skin.TakesTouches = true;
        pad.Add<BumpEffect>();
        pad.Add<GUIProxyEffect>();
        pad.Add<Springy>(s => s.Give = 0.07f);
        pad.Add<PadController>(p =>
        {
            (p.skin, p.content, p.defaultSkin, p.hideOnStart) = (skin, new SceneObject("Content", skin.Object).Add<Image>(i => i.Enabled = false), skin.Picture, false);
            (p.EffectTap, p.EffectHide) = (Bursts.Tap, Bursts.Puff);
        });
        return pad;
    }
}
