using Game.Characters.Faces;

namespace Game.Characters.Handlers;

/// <summary>Strokes tickle him until the finger is lifted.</summary>
public sealed class DefaultCharacterSwipeHandler : CharacterInputHandler
{
    /// <summary>Tickling doesn't interrupt lines of this priority or higher.</summary>
    const int ImportantLine = 50;

    bool isSwiping, isReadyForSwipe, stopped;

    public override InputHandlersTypeEnum Type => InputHandlersTypeEnum.DefaultSwipe;

    public override void Start(ActiveObjectInputHandlersController controller)
    {
        base.Start(controller);
        sharedObject.SubscriveToSwipe(this, true);
    }

    public override void Stop(bool destroy)
    {
        sharedObject.SubscriveToSwipe(this, false);
        stopped = true;
        if (!destroy && isReadyForSwipe) OpenEyes(true);
    }

    bool IsDragging() => sharedObject.IsDragging || runner.HasActiveAction<ActionJump>();

    public override void OnInteractableInput(InputType type, InteractableObject target)
    {
        // A press that makes him protest stops this handler, and may reach it only then. Nobody would tell it when the finger is lifted.
        if (stopped) return;
        if (type == InputType.MouseUp) LetGo();
        if (IsDragging() || !MayBegin) return;
        if (type == InputType.MouseDown)
        {
            isReadyForSwipe = true;
            OpenEyes(false);
        }
        else if (type == InputType.Swipe && isReadyForSwipe) Tickle();
    }

    void LetGo()
    {
        // If the finger has rested for a while, he has stopped laughing already, and there is nothing to end.
        if (isSwiping) interruption.Reaction = new ActionTickling(runner, TicklingType.Ending, OnSwipeComplete);
        else OpenEyes(true);
        isSwiping = isReadyForSwipe = false;
    }

    /// <summary>While a finger rests on him, his eyes look straight ahead.</summary>
    void OpenEyes(bool open) => Object.Get<CharacterPivot>()?.Eyes.Alive()?.Enabled = open;

    void Tickle()
    {
        interruption.CancelRestoring();
        Object.Get<CharacterPivot>()?.SoundsEnabled = true;
        isSwiping = true;
        var laughs = runner.HasActiveAction<ActionTickling>();
        _ = new ActionEmotion(runner, EmotionTypeEnum.None, weight: 1);
        interruption.Reaction = new ActionTickling(runner, TicklingType.Random, OnSwipeComplete, () => isSwiping = false);
        // His laughter replaces the line that he is speaking.
        if (!laughs && runner.GetActiveAction<ActionSpeak>() is { Priority: < ImportantLine }) Silence(ImportantLine);
        MakeUnavailable();
        Fire(InputHandlersControllerEventEnum.Swipe);
    }

    void OnSwipeComplete()
    {
        isSwiping = false;
        if (!IsDragging()) interruption.RestoreSavedState();
    }
}

/// <summary>Only reports strokes; the friend doesn't react.</summary>
public sealed class HiddenCharacterSwipeHandler : InputHandlerBase
{
    bool isReadyForSwipe;

    public override InputHandlersTypeEnum Type => InputHandlersTypeEnum.HiddenSwipe;

    public override void Start(ActiveObjectInputHandlersController controller)
    {
        base.Start(controller);
        sharedObject.SubscriveToSwipe(this, true);
    }

    public override void Stop(bool destroy) => sharedObject.SubscriveToSwipe(this, false);

    public override void OnInteractableInput(InputType type, InteractableObject target)
    {
        if (type is InputType.MouseDown or InputType.MouseUp) isReadyForSwipe = type == InputType.MouseDown;
        else if (type == InputType.Swipe && isReadyForSwipe) controller.FireHandlerEvent(InputHandlersControllerEventEnum.Swipe);
    }
}
