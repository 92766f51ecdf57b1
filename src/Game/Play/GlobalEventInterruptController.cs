using Game.Audio;
using Game.Characters.Commands.Reactions;

namespace Game.Play;

/// <summary>Beside a game's controller: when the game allows it, a friend says the oldest warning of the <see cref="GlobalEventsService"/>.</summary>
public sealed class GlobalEventInterruptController : Component
{
    const float SleepRetry = 3, DirtRetry = 1;

    GlobalEventsService? events;
    CharacterComplexCommandBase? currentCommand;
    float timeToNextCheck;
    bool isInterrupting;

    /// <summary>Some games are no place to speak of dirt.</summary>
    public bool listenDirtWarnings { get; set; }
    /// <summary>The one on the same object, if none is named.</summary>
    public GameBaseController? GameController { get; set; }
    /// <summary>The friend who speaks.</summary>
    public CharacterBehaviorController Character { get; set; } = null!;
    public float timeToNextCheckMax { get; set; } = 1;

    public override void OnStart()
    {
        GameController ??= Object.Get<GameBaseController>();
        events = ServiceLocator.Resolve<GlobalEventsService>();
        if (GameController is { } game) game.OnInterruptBreak += CancelInterrupt;
    }

    public override void OnDestroyed()
    {
        if (GameController.Alive() is { } game) game.OnInterruptBreak -= CancelInterrupt;
    }

    public override void OnFrame()
    {
        if (events is null || (timeToNextCheck -= Clock.Delta) > 0) return;
        timeToNextCheck = timeToNextCheckMax;
        if (!isInterrupting && !CharactersService.InMidSentence && GameController is { canBeInterrupted: true } game && events.GetEventToExecute() is { } warning) Interrupt(game, warning);
    }

    // Not part of OnFrame, because its callbacks would then take memory in every frame.
    void Interrupt(GameBaseController game, GlobalEvent warning)
    {
        if (!HasWordsFor(warning.type))
        {
            events!.Postpone(warning);
            return;
        }
        if (Saying(warning.type, game) is not { } say) return;
        isInterrupting = game.isBeingInterrupted = true;
        var command = say(() => Complete(warning, game), () => Cancel(warning, game));
        // A line without a clip has already ended inside this call.
        currentCommand = isInterrupting ? command : null;
    }

    /// <summary>Only the friend who gets dirty complains about it. Other hosts leave it to him.</summary>
    bool HasWordsFor(GlobalEventType type) =>
        type is not (GlobalEventType.DirtWarning or GlobalEventType.DirtHardWarning) || SoundBank.Instance.GetReplicsListUnitById(Character.CharacterName, $"{type}") is not null;

    /// <summary>None when the warning doesn't suit this game. It then waits for the next scene, and so do the warnings after it.</summary>
    Func<Action, Action, CharacterComplexCommandBase>? Saying(GlobalEventType type, GameBaseController game) => type switch
    {
        GlobalEventType.SleepWarning => (done, cut) => new CharacterComplexCommandSleepWarning(Character, done, cut),
        GlobalEventType.SleepWarningSoon => (done, cut) => new CharacterComplexCommandSleepWarningSoon(Character, done, cut),
        GlobalEventType.SleepWarningInstant when game.SleepExitEnabled => (done, cut) => new CharacterComplexCommandSleepWarningInstant(Character, done, cut),
        GlobalEventType.DirtWarning when listenDirtWarnings => (done, cut) => new CharacterComplexCommandDirtWarning(Character, done, cut),
        GlobalEventType.DirtHardWarning when listenDirtWarnings => (done, cut) => new CharacterComplexCommandDirtHardWarning(Character, done, cut),
        _ => null,
    };

    void Complete(GlobalEvent warning, GameBaseController game)
    {
        End(game);
        events!.EventExecuted(warning);
        if (warning.type == GlobalEventType.SleepWarningInstant) game.GenerateParametersAndExit();
    }

    void Cancel(GlobalEvent warning, GameBaseController game)
    {
        End(game);
        timeToNextCheck = warning.type is GlobalEventType.DirtWarning or GlobalEventType.DirtHardWarning ? DirtRetry : SleepRetry;
    }

    void End(GameBaseController game)
    {
        isInterrupting = game.isBeingInterrupted = false;
        currentCommand = null;
    }

    void CancelInterrupt() => currentCommand?.Cancel();
}
