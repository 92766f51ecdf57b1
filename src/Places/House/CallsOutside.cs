using Game.Script.Hints;

namespace Places.House;

/// <summary>Who only watches is called outside after a while, where the games are. A hand taps the front door.</summary>
public sealed class CallsOutside : Component
{
    const float CallsAfter = 25, Taps = 3.3f;
    const int Times = 3;

    SilenceClock silence = null!;
    HintCommand? hand;

    public SceneObject Door { get; set; } = null!;
    public CharacterBehaviorController Friend { get; set; } = null!;

    // In the dark they sleep.
    public override void OnWake() =>
        silence = Object.Add<SilenceClock>(c => c.Counts = static () => ServiceLocator.Resolve<SceneLightService>() is not { IsLightOn: false }).After(CallsAfter, Call);

    public override void OnFrame()
    {
        if (!Hands.Held) return;
        silence.Restart();
        Hide();
    }

    void Call()
    {
        _ = new CharacterCommandSpeak(Friend, Voices.Menu_Outdoors_Tap, showSubtitles: false, priority: -1);
        Tap(Times);
    }

    /// <summary>Once is easily missed in a room where so much goes on.</summary>
    void Tap(int times)
    {
        Hide();
        if (times == 0) return;
        hand = new(0, Door.Position + new Vector3(0, 0.9f, -0.3f), convertCoordinates: true);
        hand.Start();
        var shown = hand;
        After(Taps, () => { if (hand == shown) Tap(times - 1); });
    }

    void Hide()
    {
        hand?.Cancel();
        hand = null;
    }

    public override void OnDisabled() => Hide();
}
