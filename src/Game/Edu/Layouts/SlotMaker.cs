using Game.Effects;

namespace Game.Edu.Layouts;

/// <summary>Makes the slots of a layout. The places of the exercises dress them: a nest, a photo on a line, a wagon.</summary>
sealed class SlotMaker(SceneObject root)
{
    /// <summary>From back to front.</summary>
    public const int Back = 4, Plates = 10, Things = 12, Panel = 30;
    /// <summary>How much of its slot one thing fills, and how much of it several do together.</summary>
    const float Alone = 0.9f, Together = 0.84f;

    /// <summary>The board leans back a little, but what is dragged stays upright, so flat boxes would miss each other.</summary>
    public const float Thick = 1;

    /// <summary>Draggable things notice containers, but not each other.</summary>
    public enum Kind { Item = 1, Container }

    /// <summary>A slot that shows one thing, or as many as its round says.</summary>
    public SceneObject Put(string name, Vector2 at, float side, bool several = false, SceneObject? under = null, int order = Things)
    {
        var slot = new SceneObject(name, under ?? root) { LocalPosition = at.Deep(), Active = false };
        var touch = slot.Add<BoxShape>(b => b.Size = new(side, side, Thick));
        slot.Add<ShowOutlineEffect>();
        var plate = Plate(slot, Pictures.EduCard, side, order - 2);
        slot.Add<EduChangableBackgroudElement>(b => (b.quadBack, b.circleBack) = (plate.Object, Plate(slot, Pictures.EduDisc, side, order - 2).Object));
        if (several)
        {
            var every = new EduInitableGameElement_changableSizePreset.PresetSizeParams(touch.Size, new(side));
            slot.Add<EduInitableGameElement_changableSizePreset>(e =>
                {
                    e.viewPresets = Presets(slot, side);
                    e.presetSizeParamsArray = [.. Enumerable.Repeat(every, CountSpots.Most + 1)];
                    e.col = touch;
                    e.backRenderer = plate;
                    e.Order = order;
                });
        }
        else slot.Add<EduInitableGameElement_single>(e => (e.point, e.size, e.Order) = (Point(slot, default, side), touch.Size, order));
        return slot;
    }

    /// <summary>A card that shows as many things as its round says, and answers by itself.</summary>
    public SceneObject PutCard(string name, float side, SceneObject under)
    {
        var card = new SceneObject(name, under) { Active = false };
        var size = card.Add<BoxShape>(b => b.Size = new(side, side, Thick)).Size;
        card.Add<ShowOutlineEffect>();
        var plate = Plate(card, Pictures.EduCard, side, Plates).Object;
        plate.Add<EduCardHintBackground>();
        card.Add<EduUniversalCard_compact>(c =>
        {
            (c.viewPresets, c.quadBackgroundObj, c.Order) = (Presets(card, side), plate, Things);
            (c.Size, c.cardSize) = (size, [.. Enumerable.Repeat(size, CountSpots.Most)]);
            (c.showAnim, c.hideAnim, c.rightReactionAnim, c.wrongReactionAnim) = (EduCard.AnimType.ScaleToOne, EduCard.AnimType.ScaleToZero, EduCard.AnimType.Bump, EduCard.AnimType.Shake);
        });
        card.Add<InteractableObject>();
        return card;
    }

    static EduUniversalCardPresetInitializer[] Presets(SceneObject slot, float side) => [.. Enumerable.Range(0, CountSpots.Most + 1).Select(count =>
    {
        var preset = new SceneObject($"Preset{count}", slot) { Active = false };
        var (places, room) = CountSpots.Of(count);
        return preset.Add<EduUniversalCardPresetInitializer>(p => p.points = [.. places.Select(place => Point(preset, place * side * Together, room * side * Together))]);
    })];

    /// <summary>Things are 2 units high.</summary>
    static SceneObject Point(SceneObject under, Vector2 at, float room) => new("Point", under) { LocalPosition = at.Deep(), LocalScale = new(room * Alone / 2) };

    static Sprite Plate(SceneObject slot, string picture, float side, int order)
    {
        var plate = new SceneObject(picture, slot) { Active = false };
        return plate.Add<Sprite>(s => (s.Picture, s.DrawnSize, s.Filling, s.Order) = (Media.Find<Picture>(picture), new(side), Filling.Sliced, order));
    }

    /// <summary>It can be tapped, and answers with a motion.</summary>
    public static SceneObject Tappable(SceneObject slot)
    {
        slot.Add<EduAnimatedCard_default>(c => c.rightReactionAnimType = EduCard.AnimType.Bump);
        slot.Get<EduChangableBackgroudElement>()!.quadBack!.Add<EduCardHintBackground>();
        slot.Add<InteractableObject>();
        return slot;
    }

    /// <summary>It can be dragged, and flies home when nobody wants it.</summary>
    public static SceneObject Draggable(SceneObject slot)
    {
        Movable(slot);
        var home = slot.Add<EduSingleAnimation_returnToStartPos>();
        slot.Add<EduAnimatedCard_default>(c => (c.wrongReactionAnimType, c.rightReactionAnimType) = (EduCard.AnimType.ReturnToStartPos, EduCard.AnimType.AnimateAnimalRight));
        slot.Add<EduIgnorable>(i => i.ignoreAnim = home);
        return slot;
    }

    public static SceneObject Movable(SceneObject slot)
    {
        slot.Get<BoxShape>()!.Trigger = true;
        // Without a body it would notice nothing that it is dragged over.
        slot.Add<Body>(b => b.Kind = BodyKind.Kinematic);
        slot.Add<InteractableObject>();
        slot.Add<EduDraggableMover>(m => m.speed = 60);
        slot.Add<EduDragAnimation_eye>();
        var pops = slot.Add<EduSingleAnimation_playFX>(f => (f.source, f.clips) = (slot.Add<Speaker>(), [Media.Find<Sound>(Sounds.Pop_1)!, Media.Find<Sound>(Sounds.Pop_2)!]));
        slot.Add<EduTouchEventAnimation>(t => t.animationsList = [pops, slot.Add<EduSingleAnimation_bump>(b => b.amount = new(0.12f))]);
        slot.Add<CollisionDetector_default>(d => d.colType = (int)Kind.Item);
        return slot;
    }

    /// <summary>Things can be dragged there. The ground below it glows when the round asks for that.</summary>
    public static SceneObject Container(SceneObject slot)
    {
        var touch = slot.Get<BoxShape>()!;
        touch.Trigger = true;
        Glowing(slot, new(0, touch.Size.Y * -0.28f), new(touch.Size.X * 1.7f, touch.Size.Y), 0.7f);
        slot.Add<EduAnimatedCard_default>(c => (c.rightReactionAnimType, c.wrongReactionAnimType) = (EduCard.AnimType.AnimateAnimalRight, EduCard.AnimType.Shake));
        return slot;
    }

    /// <summary>A light behind its things shows where the round wants something.</summary>
    public static EduCollisionIndication_flashing Glowing(SceneObject slot, Vector2 at, Vector2 size, float most)
    {
        var glow = new SceneObject("Glow", slot) { LocalPosition = at.Deep() }.Add<Sprite>(s =>
        {
            (s.Picture, s.DrawnSize, s.Order) = (Media.Find<Picture>(Pictures.Glow), size, Back + 1);
            (s.Tint, s.Glow) = (Color.Clear, 0.2f);
        });
        return slot.Add<EduCollisionIndication_flashing>(f => f.Init(glow, 0, 0.1f, most, Color.Of("#FFFBE6")));
    }
}
