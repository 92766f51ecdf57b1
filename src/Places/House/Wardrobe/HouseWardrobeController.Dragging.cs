using Game.Input.Dragging;

namespace Places.House.Wardrobe;

// What the child's fingers do with the hats.
public sealed partial class HouseWardrobeController
{
    /// <summary>The command for a friend who is touched elsewhere.</summary>
    public const string Tickled = "Tickled";
    /// <summary>The command for a friend whose hat was touched again.</summary>
    public const string Patted = "Patted";

    /// <summary>So many seconds after it has been put on he has said what he thinks of a hat.</summary>
    const float Sentence = 3.5f;

    BoxShape heroPlaceCollider = null!;
    /// <summary>A hat is being pulled off the head.</summary>
    bool waitingForStopDragOnHero;
    /// <summary>The hat with which he has begun to play last, and when.</summary>
    (string? Hat, double At) played;

    /// <summary>The first one has the box around the head in which a hat must be dropped. It is on only while one is carried.</summary>
    public List<DragTarget> dragTargets { get; } = [];
    public InteractableObject head { get; set; } = null!;
    public InteractableObject body { get; set; } = null!;
    public InteractableObject legs { get; set; } = null!;

    Vector3 HatPlace => characterCustomization.GetByName("HatPlace")!.Position;

    bool IsOnHead(DraggableObject item) => heroPlaceCollider.Bounds.Touches(item.Object.Get<BoxShape>()!.Bounds);

    void OnStartDrag(IDraggableObject taken)
    {
        ChildActed();
        PlaySoundOneShot(grabItemSound);
        heroPlaceCollider.Enabled = true;
    }

    void OnStopDrag(IDraggableObject dropped)
    {
        var item = (DraggableObject)dropped;
        canBeInterrupted = true;
        if (IsOnHead(item)) PutOn(item);
        else
        {
            item.GoBack(true, null);
            PlaySoundOneShot(dropItemSound);
        }
        heroPlaceCollider.Enabled = false;
    }

    void PutOn(DraggableObject item)
    {
        ItemAt(currentHatIndex)?.Object.Active = true;
        played = default;
        Wear(item);
        if (houseWardrobeType != HouseWardrobeType.ScenarioWearCap || item.index != scenarioIndexCap) PlaySoundOneShot(correctItem);
        else
        {
            Reach(HouseWardrobeStatus.ScenarioWearCapComplete);
            item.Activate(false);
        }
    }

    /// <summary>It shows on the head and not on the shelf, and he plays with it.</summary>
    void Wear(DraggableObject item)
    {
        item.GoBack(false, null);
        item.Object.Active = false;
        SetHat(item);
        triedOn++;
        // It drops onto his head and hops once.
        if (characterCustomization.GetByName("HatPlace")!.Children.LastOrDefault().Alive() is { } worn) worn.Value(0.16f, 0, 0.5f, high => worn.LocalPosition = new(0, high, 0)).Ease(Ease.BounceOut);
        if (houseWardrobeType != HouseWardrobeType.Game) return;
        if (played.Hat != item.objName) played = (item.objName, Clock.Now);
        // Who only taps the hat on his head makes him giggle, and doesn't hear the same sentence each time.
        SendCommand(Clock.Now - played.At > Sentence ? Patted : item.objName);
    }

    void OnBodyInput(InputType type, InteractableObject zone)
    {
        if (type == InputType.MouseDown) ChildActed();
        if (waitingForStopDragOnHero && type is InputType.StopDrag or InputType.MouseUp) LetGoOfWornHat();
        else if (type == InputType.MouseDown && zone == head && !Stuck && currentHat is not null && ItemAt(currentHatIndex) is { Draggable: true } item) PullOff(item);
        // Not at the click: one also ends the pull that has just bared his head.
        else if (type == InputType.MouseDown && (zone != head || currentHat is null) && houseWardrobeType == HouseWardrobeType.Game) SendCommand(Tickled);
    }

    void PullOff(DraggableObject item)
    {
        waitingForStopDragOnHero = true;
        var place = HatPlace;
        characterCustomization.CleanupPreset(CustomizationGroup.Head);
        // Not only when it is let go: a late answer of the server would put it on him again meanwhile.
        Remember("");
        item.Object.Active = true;
        // It is on his head until the finger moves it.
        item.Object.Position = place;
        item.StartDragOutside();
        heroPlaceCollider.Enabled = true;
        PlaySoundOneShot(grabItemSound);
    }

    void LetGoOfWornHat()
    {
        waitingForStopDragOnHero = false;
        if (ItemAt(currentHatIndex) is not { } item) return;
        item.StopDragOutside();
        var stays = IsOnHead(item);
        heroPlaceCollider.Enabled = false;
        if (stays)
        {
            Wear(item);
            return;
        }
        item.GoBack(true, null);
        (currentHat, currentHatIndex) = (null, -1);
        if (houseWardrobeType != HouseWardrobeType.ScenarioRemoveHelmet || item.index != scenarioIndexHelmet) return;
        Reach(HouseWardrobeStatus.ScenarioRemoveHelmetComplete);
        item.Activate(false);
    }
}
