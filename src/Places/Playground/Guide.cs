using Game.Characters.Commands.Reactions;
using Game.Play;
using Game.Script.Hints;
using Game.Ui;

namespace Places.Playground;

/// <summary>
/// A friend greets the child. Who does nothing for a while sees a hand that taps a button of each page, and in the end the arrow that leads home: whoever only does what the hand shows
/// would stay for ever. The next round, also that of another day, shows the next buttons.
/// </summary>
sealed class Guide : ComponentService, IStateStart
{
    const float Greets = 0.7f, Quiet = 8, Shown = 7;
    /// <summary>Each fourth time a friend calls first, and the hand waits until he has spoken.</summary>
    const int Calls = 4;
    const float Call = 3.5f;
    /// <summary>So soon after a toy has come.</summary>
    const float Soon = 1.6f;
    const string RoundsKey = "Playground.Rounds";

    SilenceClock silence = null!;
    ICommand? hand;
    int turn, round;

    public Conversation Words { get; set; } = null!;
    public Tray Tray { get; set; } = null!;
    /// <summary>True while the friends need their hands: whoever waves to the child would drop the ball.</summary>
    public Func<bool> Busy { get; set; } = static () => false;
    /// <summary>The buttons that turn the pages of the tray.</summary>
    public IReadOnlyList<SceneObject> Pages { get; set; } = [];

    public override void OnWake()
    {
        base.OnWake();
        silence = Object.Add<SilenceClock>(c => c.Counts = static () => !Hands.Held && !CharactersService.SomebodySpeaks).After(Quiet, Invite);
    }

    public void StartState() => After(Greets, () => Words.Say(CharacterCommandGreet.TakeGreeting(Object.Scene), GestureTypeEnum.WavingHand));
    public void StopState() { }

    public override void OnFrame()
    {
        if (Busy()) silence.Restart();
        if (!Hands.Held) return;
        // Who never keeps still is invited, too, only later.
        silence.Tried();
        // The way home takes two taps.
        if (hand is not HintCommandWayHome) HideHand();
    }

    /// <summary>A button of the page that lies there, the next page, a button of that one, and so on.</summary>
    void Invite()
    {
        var step = turn++ % (Pages.Count * 2);
        if (step == 0)
        {
            round = OverrideSettingsStorage.Instance.GetInt(RoundsKey);
            OverrideSettingsStorage.Instance.SetInt(RoundsKey, round + 1);
        }
        var delay = step % Calls == 0 ? Call : 0;
        if (delay > 0) Words.Say("CallToTapGood", GestureTypeEnum.CallForAction);
        Show(step == Pages.Count * 2 - 1 ? new HintCommandWayHome(delay)
            : new HintCommand(delay, step % 2 == 0 ? Tray.Shown[round % Tray.Shown.Count] : Pages[(step + 1) / 2], convertCoordinates: false), delay);
    }

    /// <summary>A toy has come. A hand taps it, or drags it to where it belongs, unless the child has begun already.</summary>
    public static void Teach(HintPlace toy, HintPlace? way = null) =>
        ServiceLocator.Resolve<Guide>()?.Show(way is { } goal ? new DragHintCommand(Soon, toy, goal) : new HintCommand(Soon, toy, convertCoordinates: true), Soon);

    void Show(ICommand shown, float delay)
    {
        HideHand();
        hand = shown;
        ParagraphsService.Run(shown);
        After(delay + Shown, () => { if (hand == shown) HideHand(); });
    }

    void HideHand()
    {
        ParagraphsService.End(hand);
        hand = null;
    }

    public override void OnDisabled() => HideHand();
}
