using Game.Audio;
using Game.Effects;

namespace Game.Characters.Handlers;

/// <summary>
/// A friend who is touched or dragged too much protests: he shows a bubble, says a line, and for some seconds he can't be poked. This handler must be in the
/// groups of both states, or it would stop itself when it changes the state.
/// </summary>
public sealed class DefaultCharacterBubbleControllerHandler : CharacterInputHandler
{
    /// <summary>He protests after so many presses, or after so many seconds of drags and tickling.</summary>
    const int maxBreaks = 5;
    const float maxDragtime = 15;
    /// <summary>Seconds that the bubble stays.</summary>
    const float timeFrame = 10;

    BubbleEffect? bubbleEffect;
    int breakTimes;
    bool isDragging, isBlocked, isShowingBubble, isWaitingToSpeak;
    float draggingTime, bubbleShowingTime;

    /// <summary>Only a friend who is carried asks to be put down.</summary>
    const string Carried = "BubbleCarried";

    public static IReadOnlyList<string> SoundBankIds { get; } = ["Bubble"];

    public override InputHandlersTypeEnum Type => InputHandlersTypeEnum.DefaultBubbleController;

    public override void Start(ActiveObjectInputHandlersController controller)
    {
        base.Start(controller);
        bubbleEffect = Object.GetBelow<BubbleEffect>(sleeping: true);
        Reset();
    }

    public override void Stop(bool destroy)
    {
        if (!destroy) Reset();
    }

    public void Reset()
    {
        Statistics.HideBubble();
        breakTimes = 0;
        bubbleEffect.Alive()?.Hide(skipAnimation: false);
    }

    public override void OnInteractableInput(InputType type, InteractableObject target)
    {
        if (type is InputType.StartDrag or InputType.StopDrag) isDragging = type == InputType.StartDrag;
        if (type != InputType.MouseDown) return;
        breakTimes++;
        if (isShowingBubble)
        {
            Statistics.TapOnBubble();
            bubbleEffect.Alive()?.Bump(stayVisible: false);
        }
        else if (breakTimes >= maxBreaks || draggingTime >= maxDragtime)
        {
            Statistics.ShowBubble();
            ShowBubble();
        }
    }

    public override void Update()
    {
        if (isDragging || runner.HasActiveAction<ActionTickling>())
        {
            draggingTime += Clock.Delta;
            if (!isBlocked && draggingTime > maxDragtime)
            {
                breakTimes++;
                isBlocked = true;
                ShowBubble();
            }
        }
        else isBlocked = false;
        if (isShowingBubble && isWaitingToSpeak) SayReplic();
        bubbleShowingTime = isShowingBubble ? bubbleShowingTime + Clock.Delta : 0;
        if (bubbleShowingTime < timeFrame) return;
        HideBubble();
        breakTimes = 0;
    }

    public void ShowBubble()
    {
        (draggingTime, isShowingBubble) = (0, true);
        bubbleEffect.Alive()?.Bump(stayVisible: true);
        SayReplic();
        controller.SetState(InputHandlersControllerStateEnum.Bubble);
    }

    public void HideBubble()
    {
        isShowingBubble = isWaitingToSpeak = false;
        bubbleEffect.Alive()?.Hide(skipAnimation: false);
        controller.SetState(InputHandlersControllerStateEnum.UserBreaking);
        Statistics.HideBubble();
    }

    /// <summary>Nobody complains in his sleep, nor in the middle of what he is telling. While he still giggles, or somebody else speaks, he waits.</summary>
    public void SayReplic()
    {
        var speaks = runner.HasActiveAction<ActionSpeak>();
        var mayComplain = !runner.HasActiveAction<ActionSleep>() && !(speaks && character.State == CharacterStateEnum.Available);
        isWaitingToSpeak = mayComplain && (speaks || CharactersService.SomebodySpeaks);
        if (!mayComplain || isWaitingToSpeak) return;
        var carried = runner.GetActionInChannel(BodyChanelEnum.Base) is CarryingAction { IsActive: true } ? Line(Carried) : null;
        if ((carried ?? Line(SoundBankIds[0])) is { } clip) _ = new ActionSpeak(runner, clip, highPriority: true);
    }

    Sound? Line(string group) => SoundBank.Instance.GetSoundById(character.CharacterName, group);
}
