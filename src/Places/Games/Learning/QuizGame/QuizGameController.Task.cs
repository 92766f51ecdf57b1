using Game.Audio;
using Game.Play.Kit;
using Places.Games.Learning.Shared;

namespace Places.Games.Learning.QuizGame;

// What the teacher says.
public sealed partial class QuizGameController
{
    /// <summary>Lines on the blackboard of the graph: the task in up to three parts, a word that the child has found, and what Red believes.</summary>
    public const string Message1 = "taskMessage1", Message2 = "taskMessage2", Message3 = "taskMessage3", Word = "word", Guess = "guess";

    static readonly string[]
        LetterTasks = [Voices.Game_Quiz_Zimble_nazhmi_na_bukvu, Voices.Game_Quiz_Zimble_pokazhi_bukvu, Voices.Game_Quiz_Zimble_najdi_bukvu, Voices.Game_Quiz_Zimble_vyberi_bukvu],
        NumberTasks = [Voices.Game_Quiz_Zimble_nazhmi_na_cifru, Voices.Game_Quiz_Zimble_pokazhi_cifru, Voices.Game_Quiz_Zimble_najdi_cifru, Voices.Game_Quiz_Zimble_vyberi_cifru];

    /// <summary>The ways to ask for a letter, and those to ask for a digit.</summary>
    public static IReadOnlyList<string> ReplicsIds { get; } = [.. LetterTasks, .. NumberTasks];
    public static IReadOnlyList<string> ReplicsIdsEn { get; } = [.. Signs.English.Select(sign => sign.Name)];
    /// <summary>Nobody asks for Ё.</summary>
    public static IReadOnlyList<string> ReplicsIdsRu { get; } = [.. Signs.Russian.Where(sign => sign.Text != "Ё").Select(sign => sign.Name)];

    /// <summary>After so many helps the child may want to do something else.</summary>
    const int Enough = 6;

    float helpTimer;
    int helps;

    /// <summary>Seconds until a silent child hears the task again.</summary>
    public float helpTimerMax { get; set; } = 7;
    /// <summary>What Red calls out when nobody else answers.</summary>
    public IReadOnlyList<string> Guesses { get; set; } = [];

    /// <summary>All lines that may be said in a language: "ru", "en" or "all".</summary>
    public static List<string> GetReplicsIds(string languageCode) => languageCode switch
    {
        "ru" => [.. ReplicsIds, .. ReplicsIdsRu],
        "en" => [.. ReplicsIds, .. ReplicsIdsEn],
        "all" => [.. ReplicsIds, .. ReplicsIdsRu, .. ReplicsIdsEn],
        _ => []
    };

    /// <summary>Logs the lines that name these letters or digits, ready for a list in code.</summary>
    public static void ParseSounds(IEnumerable<QuizGameUnit> units)
    {
        Log.Info("QuizGameController sounds");
        Log.Info(string.Concat(units.Select(unit => unit.replicId).Distinct().Select(line => $"\"{line}\",\n")));
    }

    void SayTask(string? guess = null)
    {
        var unit = levelsList[currentRound];
        if (!gameIsActive) helps = 0;
        SetValue(Guess, guess);
        SetValue(Message2, unit.replicId);
        // B, D and P sound alike, "B. Ball." doesn't. Where a picture is sought, the word could be the answer.
        SetValue(Message3, repeatTask || unit.firstReplicId.Length == 0 ? null : unit.firstReplicId);
        if (!repeatTask) SetValue(Message1, World.Luck.Of(unit.isLetter ? LetterTasks : NumberTasks));
        SendCommand(repeatTask ? CharacterGameCommand.SayTask2 : CharacterGameCommand.SayTask);
    }

    /// <summary>Red guesses first. If that doesn't help, a hand shows the card, and only now and then the letter is said again. Who has answered before is also shown the way out.</summary>
    void Help()
    {
        helpTimer = helpTimerMax;
        if (++helps % Enough == 0 && endButtonPicture is { Object.Active: true } button)
        {
            ShowHand(button.Object);
            SendCommand(CharacterGameCommand.SayHelp);
            return;
        }
        if (helps > 1)
        {
            ShowHand(RightCard.Object);
            if (Host!.Object.Get<CharacterAnimationController>()!.HasJustSaid(levelsList[currentRound].replicId)) return;
        }
        SayTask(helps == 1 && Guesses.Count > 0 ? World.Looks.Of(Guesses) : null);
    }

    static string? LineOf(MemoGameCard card) =>
        Things.All.FirstOrDefault(thing => thing.Picture == card.Sprite.Picture?.Name)?.Line(!English);
}
