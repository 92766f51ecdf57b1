using Game.Audio;
using Game.Script.Hints;

namespace Places.House.Bathroom;

/// <summary>When a tool lies unused, or is only tapped, he says what it is for, and a hand shows it.</summary>
public sealed class ToolHelp : Component
{
    SilenceClock clock = null!;
    DragHelp tapperHelp = null!;
    DragHintMultiplePointsCommand? hand;
    CleaningTool? tool;
    string? said;
    /// <summary>How often he has helped with this tool.</summary>
    int times;

    public CharacterBehaviorController Friend { get; set; } = null!;
    /// <summary>Each with its line and the places over which it has to go. One is in use at a time.</summary>
    public IReadOnlyList<(CleaningTool Tool, string Line, IReadOnlyList<SceneObject> Way)> Tools { get; set; } = [];

    public override void OnWake()
    {
        clock = Object.Add<SilenceClock>(c => c.Counts = () => tool is { IsDragging: false }).After(6, Speak).After(2.5f, ShowHand).After(9, Remind);
        tapperHelp = Object.Add<DragHelp>(h => (h.Show, h.Hide) = (() =>
        {
            if (tool is null) return false;
            Remind();
            return true;
        }, Hide));
    }

    /// <summary>Whoever has dragged something else sees the hand again.</summary>
    void Remind()
    {
        Speak();
        ShowHand();
    }

    public override void OnFrame()
    {
        CleaningTool? now = null;
        for (var i = 0; i < Tools.Count && now is null; i++) if (Tools[i].Tool.isActive) now = Tools[i].Tool;
        if (now != tool)
        {
            tapperHelp.Done();
            times = 0;
        }
        else if (now?.IsDragging != true || tapperHelp.Shown) return;
        tool = now;
        clock.Restart();
        Hide();
    }

    void Speak()
    {
        var (line, body) = (Tools.First(row => row.Tool == tool).Line, Friend.Object.Get<CharacterAnimationController>()!);
        if (body.HasJustSaid(line) || body.HasJustSaid(said ??= line)) return;
        // Who needs help often doesn't hear the same each time. In between he is told to do as the hand does.
        if (times++ % 3 > 0)
        {
            line = SoundBank.Instance.GetSoundNameById(Friend.CharacterName, "LikeThis", but: said)!;
            ShowHand();
        }
        _ = new CharacterCommandSpeak(Friend, said = line, showSubtitles: false);
    }

    void ShowHand()
    {
        if (hand is not null) return;
        hand = new(0, [tool!.Object.Position, .. Tools.First(row => row.Tool == tool).Way.Select(place => place.Position)]);
        hand.Start();
    }

    void Hide()
    {
        hand?.Cancel();
        hand = null;
    }

    public override void OnDisabled() => Hide();
}
