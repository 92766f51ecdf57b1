using Game.Audio;

namespace Game.Play;

/// <summary>
/// For places where no game says when a friend may interrupt it: he tells that it will soon be bedtime as soon as nobody speaks.
/// <code>TellsBedtime.Put(this, zimble);</code>
/// </summary>
public sealed class TellsBedtime : Component
{
    /// <summary>
    /// Seconds without a word. He waits longer when a place opens, because somebody greets the child first, and after he was cut off, or what he has to say in the
    /// game would cut him off again and again.
    /// </summary>
    const float Pause = 0.4f, LongPause = 2.5f;

    GlobalEventsService? events;
    float silence, pause = LongPause;

    public CharacterNamesEnum Who { get; set; }
    public Func<bool> SomebodySpeaks { get; set; } = null!;
    /// <summary>Calls back when all of the line was heard. Otherwise he says it again.</summary>
    public Action<Sound, Action> Say { get; set; } = null!;

    /// <param name="isBusy">Whether something else is told or done just now. Without it he only waits until nobody speaks.</param>
    public static void Put(Scene scene, SceneObject friend, Func<bool>? isBusy = null) => scene.Put("Bedtime warnings").Add<TellsBedtime>(t =>
    {
        t.Who = friend.Get<CharacterPivot>()!.CharacterName;
        t.SomebodySpeaks = () => isBusy?.Invoke() == true || CharactersService.SomebodySpeaks;
        t.Say = (line, done) => _ = new ActionSpeak(friend.Get<CharacterAnimationController>(), line, done);
    });

    public override void OnStart() => events = ServiceLocator.Resolve<GlobalEventsService>();

    public override void OnFrame()
    {
        // Behind the stars after a game nobody sees him, and another friend speaks there.
        silence = SomebodySpeaks() || Director.GameIsOver || ServiceLocator.Resolve<Director>() is { Leaving: true } ? 0 : silence + Clock.Delta;
        if (silence < pause || events is null) return;
        if (events.HasGlobalEvent(GlobalEventType.SleepWarning)) Tell(events, GlobalEventType.SleepWarning);
        else if (events.HasGlobalEvent(GlobalEventType.SleepWarningSoon)) Tell(events, GlobalEventType.SleepWarningSoon);
    }

    void Tell(GlobalEventsService events, GlobalEventType warning)
    {
        // Both wait for the same pause.
        if (Bedtime.IsGoodNight) return;
        (silence, pause) = (0, LongPause);
        if (SoundBank.Instance.GetSoundById(Who, $"{warning}") is { } line) Say(line, Heard);
        else Heard();

        void Heard()
        {
            pause = Pause;
            events.RemoveEvent(warning);
        }
    }
}
