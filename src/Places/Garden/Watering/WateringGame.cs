using Game.Script.Hints;

namespace Places.Garden.Watering;

/// <summary>
/// The child holds a watering can over a plant, which grows a step for every few seconds of water. It lies on a trigger, the zone in which the water reaches the plant.
/// A can that lies about calls for help: a hand shows the way, and a friend asks.
/// </summary>
public abstract class WateringGame : Component
{
    const string Call = "Common.CallToAction.Zimble.nu_davaj_zhe";
    /// <summary>Seconds until the hand shows the way.</summary>
    const float HandAfter = 5;

    Action? onComplete;
    DragHintMultiplePointsCommand? hint;
    bool dropOnFinish, isColliding, isActive, paused, lastStep, grown;
    float timeFromLastContact, inactiveTime;

    public LeikaController Leika { get; set; } = null!;
    /// <summary>The can is dragged as far away as this.</summary>
    public SceneObject? LeikaAnchor { get; set; }
    /// <summary>He asks the child to help.</summary>
    public CharacterAnimationController? character { get; set; }
    /// <summary>With this he tells again what to do with the can, unless he has just said it.</summary>
    public string? Wish { get; set; }
    /// <summary>Seconds of water for a step.</summary>
    public float timeFromLastContactMax { get; set; } = 3;
    /// <summary>Seconds after which a can that nobody holds calls for help.</summary>
    public float inactiveTimeMax { get; set; } = 5;

    protected int finalStage { get; set; }
    /// <summary>Where the hand leads the can.</summary>
    protected abstract SceneObject? Plant { get; }
    /// <summary>The gesture with which he asks.</summary>
    protected virtual GestureTypeEnum Asks => GestureTypeEnum.None;

    /// <summary>One step.</summary>
    /// <returns>Whether it was the last one. Then <see cref="Grown"/> must be called when it is over.</returns>
    protected abstract bool GrowStep();

    /// <summary>Fingers reach through the zone to what stands behind it.</summary>
    public override void OnStart() => Object.Get<Collider>()?.Pickable = false;

    /// <summary>Starts the game, or goes on where it was when it was interrupted. With a higher last stage the plant grows on from where it ended.</summary>
    public void Init(int finalStage, Action? onComplete, bool dropOnFinish)
    {
        Object.Get<Collider>()?.Enabled = true;
        if (grown && finalStage > this.finalStage) grown = lastStep = false;
        (this.finalStage, this.onComplete, this.dropOnFinish) = (finalStage, onComplete, dropOnFinish);
        if (grown)
        {
            onComplete?.Invoke();
            return;
        }
        Listen(false);
        Listen(true);
        (isActive, paused) = (true, false);
        Leika.SetActive(true);
    }

    /// <summary>The friends are busy elsewhere. What has grown stays.</summary>
    public void Rest()
    {
        (isActive, onComplete) = (false, null);
        HideHint();
        Leika.Alive()?.SetActive(false);
    }

    void Listen(bool on)
    {
        if (Leika.Alive()?.Object.Get<InteractableObject>() is not { } can) return;
        if (on) can.OnInteractableInput += Hear;
        else can.OnInteractableInput -= Hear;
    }

    void Hear(InputType type, InteractableObject sender)
    {
        if (type == InputType.StartDrag)
        {
            _ = new ActionDragSimple(Runner, angleToCamera: 0, anchor: LeikaAnchor);
            HideHint();
        }
        if (type == InputType.StopDrag) Drop();
    }

    ActiveObjectAnimationController Runner => Leika.Object.Get<ActiveObjectAnimationController>()!;

    void Drop() => _ = new ActionFallSimple(Runner, waitForReaction: true);

    public override void OnTriggerStart(Collider other) => Touches(other, true);
    public override void OnTriggerEnd(Collider other) => Touches(other, false);

    void Touches(Collider other, bool begins)
    {
        if (other.Object == Leika.Alive()?.Object) isColliding = Leika.IsColliding = begins;
    }

    public override void OnFrame()
    {
        if (!isActive || paused) return;
        if (!Leika.IsDragging)
        {
            if ((inactiveTime += Clock.Delta) < inactiveTimeMax) return;
            inactiveTime = 0;
            CallToAction();
        }
        else if (isColliding && !lastStep && (timeFromLastContact += Clock.Delta) > timeFromLastContactMax)
        {
            timeFromLastContact = 0;
            lastStep = GrowStep();
        }
    }

    void CallToAction()
    {
        // Water runs only while the can is held there, so the hand stays over the plant for two seconds.
        if (hint is null && Plant.Alive() is { Position: var plant }) ParagraphsService.Run(hint = new(HandAfter, [Leika.Object.Position, plant, plant, plant]));
        if (CharactersService.SomebodySpeaks || character.Alive() is not { } friend) return;
        var line = Wish is { } wish && !friend.HasJustSaid(wish) ? wish : Call;
        if (friend.HasJustSaid(line) || ServiceLocator.Resolve<Game.Audio.AudioService>()?.GetVoiceAudioClip(line) is not { } clip) return;
        if (Asks != GestureTypeEnum.None) _ = new ActionGesture(friend, Asks);
        _ = new ActionSpeak(friend, clip, highPriority: true);
    }

    void HideHint()
    {
        ParagraphsService.End(hint);
        hint = null;
    }

    protected void Grown()
    {
        if (grown) return;
        grown = paused = true;
        HideHint();
        if (dropOnFinish)
        {
            Listen(false);
            Drop();
            isActive = false;
            Leika.SetActive(false);
        }
        onComplete?.Invoke();
    }

    public override void OnDestroyed()
    {
        Listen(false);
        HideHint();
    }
}
