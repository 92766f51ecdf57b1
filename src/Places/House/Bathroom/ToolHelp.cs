using Game.Script.Hints;

namespace Places.House.Bathroom;

/// <summary>When a tool lies unused, he says what it is for, and a hand shows it.</summary>
public sealed class ToolHelp : Component
{
    /// <summary>Whoever holds a tool so long doesn't only tap it.</summary>
    const float Grip = 0.4f;

    SilenceClock clock = null!;
    DragHintMultiplePointsCommand? hand;
    CleaningTool? shown;
    float held;

    public CharacterBehaviorController Friend { get; set; } = null!;
    /// <summary>Each with its line and the places over which it has to go.</summary>
    public IReadOnlyList<(CleaningTool Tool, string Line, IReadOnlyList<SceneObject> Way)> Tools { get; set; } = [];

    public override void OnWake() =>
        clock = Object.Add<SilenceClock>(c => c.Counts = () => Waiting() >= 0).After(6, Speak).After(2.5f, ShowHand).After(9, Speak);

    int Waiting()
    {
        for (var i = 0; i < Tools.Count; i++) if (Tools[i].Tool is { isActive: true, IsDragging: false }) return i;
        return -1;
    }

    public override void OnFrame()
    {
        held = Tools.Any(static row => row.Tool.IsDragging) ? held + Clock.Delta : 0;
        // A child who taps on and on needs the hand most of all.
        if (held is > 0 and < Grip) return;
        var waiting = Waiting();
        if (waiting >= 0 && (shown is null || shown == Tools[waiting].Tool)) return;
        clock.Restart();
        Hide();
    }

    void Speak()
    {
        if (Waiting() is >= 0 and var tool) _ = new CharacterCommandSpeak(Friend, Tools[tool].Line, showSubtitles: false);
    }

    void ShowHand()
    {
        if (hand is not null || Waiting() is not (>= 0 and var at)) return;
        var (tool, _, way) = Tools[at];
        shown = tool;
        hand = new(0, [tool.Object.Position, .. way.Select(place => place.Position)]);
        hand.Start();
    }

    void Hide()
    {
        hand?.Cancel();
        (hand, shown) = (null, null);
    }

    public override void OnDisabled() => Hide();
}
