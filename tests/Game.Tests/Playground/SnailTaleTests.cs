using Game.Audio;
using Places.Playground;

namespace Game.Tests.Playground;

/// <summary>A child interrupts the short play in each of its parts. It goes on with the interrupted part: nothing is left out, and nothing else is repeated.</summary>
public sealed class SnailTaleTests : GameTest
{
    static readonly string[] Parts =
    [
        "Speak SnailTale.seen", "Speak SnailTale.house", "Move", "RotateTo", "Speak SnailTale.there", "Speak SnailTale.hush", "Speak SnailTale.answer", "Move", "RotateTo"
    ];

    readonly List<string> done = [], said = [];
    readonly Dictionary<Speaker, Sound?> speaking = [];
    SnailTale tale = null!;

    void Open(Language language)
    {
        OpenScene("Playground");
        ServiceLocator.Resolve<LocalizationService>()!.CurrentLanguage = language;
        Steps(30);
        tale = Scenes.Find<SnailTale>()!;
        foreach (var friend in ServiceLocator.Resolve<CharactersService>()!.GetAllCharacters())
        {
            speaking[friend.Object.Get<CharacterPivot>()!.AudioSource!] = null;
            friend.Object.Get<ActiveObjectBehaviorController>()!.OnActionComplete += e =>
            {
                if (e.Type is ActiveObjectCommandEnum.Speak) done.Add($"Speak {said[^1]}");
                else if (e.Type is ActiveObjectCommandEnum.Move or ActiveObjectCommandEnum.RotateTo) done.Add($"{e.Type}");
            };
        }
        tale.Toggle();
    }

    void Step()
    {
        Steps(1);
        foreach (var voice in speaking.Keys.ToArray())
        {
            var now = voice.Playing ? voice.Sound : null;
            if (now != speaking[voice] && now?.Name.StartsWith("SnailTale", StringComparison.Ordinal) == true) said.Add(now.Name[..now.Name.IndexOf('_')]);
            speaking[voice] = now;
        }
    }

    static void Touch(string hand, CharacterBehaviorController friend)
    {
        var belly = Spot.Of(() => Camera.Main!.ToScreen(friend.Object.Position + new Vector3(0, 0.35f, 0)));
        var bush = Camera.Main!.ToScreen(SnailTale.Bush + new Vector3(0, 0.9f, 0));
        var hands = Hands.Script;
        switch (hand)
        {
            case "tap": hands.Tap(belly); break;
            case "lift": hands.Drag(belly, Spot.Of(700, 900)); break;
            case "drop onto the bush": hands.Drag(belly, bush); break;
            case "tickle":
                hands.Press(belly).Wait(0.05f);
                for (var i = 0; i < 3; i++) hands.Move(Spot.Of(() => belly.Pixel - new Vector3(0, 60, 0)), 0.1f).Move(belly, 0.1f);
                hands.Release();
                break;
            default:
                for (var i = 0; i < 5; i++) hands.Tap(belly).Wait(0.2f);
                break;
        }
    }

    [Theory]
    [InlineData(Language.English, "tap"), InlineData(Language.Russian, "tap")]
    [InlineData(Language.English, "lift"), InlineData(Language.Russian, "lift")]
    [InlineData(Language.English, "drop onto the bush"), InlineData(Language.Russian, "drop onto the bush")]
    [InlineData(Language.English, "tickle"), InlineData(Language.Russian, "tickle")]
    [InlineData(Language.English, "five pokes"), InlineData(Language.Russian, "five pokes")]
    public void Interrupted_anywhere_it_goes_on_there(Language language, string hand)
    {
        Open(language);
        var left = Enumerable.Range(0, Parts.Length).ToHashSet();
        var report = new List<string>();
        for (var part = 0; left.Count > 0; part = (part + 1) % Parts.Length)
        {
            done.Clear();
            said.Clear();
            for (var i = 0; i < 14; i++) Step();
            var who = tale.Actor;
            bool Protests() => who.Object.Get<ActiveObjectInputHandlersController>()!.GetState() == InputHandlersControllerStateEnum.Bubble;
            var touched = left.Contains(part) && !Protests();
            if (touched) Touch(hand, who);
            for (var i = 0; i < 4; i++) Step();
            // Every fifth tap only shows the bubble.
            if (hand == "tap" && Protests()) touched = false;
            var frames = 0;
            for (; frames < 60 * 20 && tale.Place == part; frames++) Step();
            if (touched) left.Remove(part);
            // An interrupted line is said again.
            var lines = Parts[part].StartsWith("Speak", StringComparison.Ordinal) ? touched ? 2 : 1 : 0;
            if (string.Join(", ", done) != Parts[part] || said.Count != lines || tale.Place != (part + 1) % Parts.Length)
                report.Add($"{part} {(touched ? hand : "untouched")}: {string.Join(", ", done)}; said {string.Join(", ", said)}; {frames / 60f:0.0} s, then {tale.Place}");
            if (frames == 60 * 20) break;
        }
        Assert.True(report.Count == 0, string.Join("\n", report));
    }
}
