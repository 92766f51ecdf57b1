using Game.Audio;

namespace Places.Games.Vehicles.RescuoMenu;

/// <summary>While the child chooses a car, a friend peeks in every few seconds and says a line. A tap on empty space or a toy sends him away for a while.</summary>
public sealed class RescuoMenu_zimbleInteraptionController : Component
{
    const float pause = 6;
    /// <summary>So many seconds after his last line no tap sends him away until he speaks again, or a busy child would never hear him.</summary>
    const float longest = 25;

    int clipCounter = -1;
    double lastHeard;
    bool isFirst = true, isEnabled, zimbleOnScreen;
    Routine? cycleRoutine, showRoutine;
    CharacterCommandSpeak? speech;
    InputService? inputService;

    /// <summary>What he says on his first visits.</summary>
    public Queue<string> Greeting { get; set; } = [];
    /// <summary>What he says then, in this order and again from the first line on.</summary>
    public List<string> clipIds { get; set; } = [];
    /// <summary>Whether a line fits what is seen just now. Otherwise the next one is heard.</summary>
    public Predicate<string> Fits { get; set; } = static _ => true;
    public CharacterBehaviorController character { get; set; } = null!;
    public CharacterAnimationController characterAnim { get; set; } = null!;

    public override void OnStart()
    {
        inputService = ServiceLocator.Resolve<InputService>();
        inputService?.OnEmptyMouseDown += OnTap;
    }

    public override void OnDestroyed() => inputService?.OnEmptyMouseDown -= OnTap;

    public void Enable()
    {
        if (isEnabled) return;
        Log.Info("RescuoMenu: enable interraption");
        isEnabled = true;
        cycleRoutine = StartRoutine(ZimbleInteraptionRoutine());
    }

    /// <summary>Also ends a visit that is under way, with its line.</summary>
    public void Disable()
    {
        isEnabled = false;
        Log.Info("RescuoMenu: disable interraption");
        cycleRoutine?.Stop();
        showRoutine?.Stop();
        speech?.Cancel();
        speech = null;
        if (!zimbleOnScreen) return;
        _ = new ActionHideOutOfScreen(characterAnim);
        zimbleOnScreen = false;
    }

    void OnTap()
    {
        if (Clock.Now - lastHeard < longest) RestartZimbleInteraptions();
    }

    public void RestartZimbleInteraptions()
    {
        Log.Info("RescuoMenu: invoke restart interraption");
        if (!isEnabled) return;
        Log.Info("RescuoMenu: make restart interraption");
        Disable();
        Enable();
    }

    IEnumerator<Wait> ZimbleInteraptionRoutine()
    {
        if (isFirst) Show();
        isFirst = false;
        while (true)
        {
            yield return Wait.Seconds(pause);
            // He may still be there, because the child has tickled him.
            if (!zimbleOnScreen) Show();
        }
    }

    void Show() => showRoutine = StartRoutine(ShowZimbleRoutine());

    IEnumerator<Wait> ShowZimbleRoutine()
    {
        zimbleOnScreen = true;
        var done = false;
        _ = new CharacterCommandLookOutOfScreen(character, () => done = true, shortVersion: true);
        yield return Wait.Until(() => done);

        speech = Speak();
        lastHeard = Clock.Now;
        // A child who tickles him cuts the line off. He giggles to the end before he goes.
        yield return Wait.Until(() => speech is not { Running: true } && character.State == CharacterStateEnum.Available);

        done = false;
        _ = new ActionHideOutOfScreen(characterAnim, () => done = true);
        yield return Wait.Until(() => done);
        (speech, zimbleOnScreen) = (null, false);
    }

    CharacterCommandSpeak Speak()
    {
        // Soon it will be bedtime. He tells it until he has been heard to the end.
        if (ServiceLocator.Resolve<GlobalEventsService>() is { } events)
            foreach (var warning in new[] { GlobalEventType.SleepWarning, GlobalEventType.SleepWarningSoon })
                if (events.HasGlobalEvent(warning) && SoundBank.Instance.GetSoundNameById(character.CharacterName, $"{warning}") is { } sleepy)
                    return new(character, sleepy, showSubtitles: false, () => events.RemoveEvent(warning));
        if (!Greeting.TryDequeue(out var line))
            do line = clipIds[clipCounter = (clipCounter + 1) % clipIds.Count];
            while (!Fits(line));
        return new(character, line, showSubtitles: false);
    }
}
