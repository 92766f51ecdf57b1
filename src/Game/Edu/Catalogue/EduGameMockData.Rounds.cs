namespace Game.Edu.Catalogue;

/// <summary>Rounds and the things in them.</summary>
public static partial class EduGameMockData
{
    static EduDragToCountRoundData DragRound(CatalogueLine line)
    {
        var round = new EduDragToCountRoundData();
        ReadRound(line, round, ("containers", things => round.containers = things), ("items", things => round.items = things));
        return round;
    }

    static EduTapCorrectRoundData TapRound(CatalogueLine line)
    {
        var round = new EduTapCorrectRoundData();
        ReadRound(line, round, ("targets", things => round.targets = things), ("items", things => round.items = things));
        return round;
    }

    static void ReadRound(CatalogueLine line, RoundData round, params (string Name, Action<List<EduGameElement>> Put)[] lists) => line.ReadBelow(part =>
    {
        if (part.Name == "play") foreach (var words in part.Entries) part.Try(() => ReadRule(round, words));
        else if (lists.FirstOrDefault(list => list.Name == part.Name).Put is { } put)
        {
            var things = new List<EduGameElement>();
            part.ReadBelow(thing => things.Add(Thing(thing)));
            put(things);
        }
        else if (part.Name != "question") throw new FormatException($"such a round has no \"{part.Name}\"");
    });

    static void ReadRule(RoundData round, string words)
    {
        var value = words[(words.IndexOf(' ') + 1)..];
        switch (words.Split(' ')[0])
        {
            case "answers": round.correctAnswerCount = int.Parse(value); break;
            case "right": round.reactionOnRightAction = Enum.Parse<EduSpeachReactionType>(value); break;
            case "complete": round.reactionOnRoundComplete = Enum.Parse<EduSpeachReactionType>(value); break;
            case "hint": round.bubbleHintId = value; break;
            case "keep" when value == "content": round.clearContent = false; break;
            case "round" when value == "window": round.showRoundCompleteWindow = true; break;
            case "say" when value == "count": round.sayCount = true; break;
            default: throw new FormatException($"unknown rule \"{words}\"");
        }
    }

    /// <summary>"Animals/Rhino x3, card, key Rhino, takes 1"</summary>
    static EduGameElement Thing(CatalogueLine line)
    {
        if (line.Entries is not { Count: > 0 } entries) throw new FormatException("no thing");
        var balance = new EduGameElementBalance();
        var view = new EduGameElementView();
        var thing = new EduGameElement { view = view, balance = balance };
        var what = entries[0] == "no picture" ? [""] : entries[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
        view.contentId = what[0];
        foreach (var word in what.Skip(1))
            line.Try(() =>
            {
                if (word[0] == 'x' && int.TryParse(word[1..], out var count)) view.count = count;
                else view.color = colours.GetValueOrDefault(word) ?? throw new FormatException($"unknown colour \"{word}\"");
            });
        foreach (var words in entries.Skip(1))
            line.Try(() =>
            {
                if (words == "card") view.backgroundType = EduElementBackgroundType.Quad;
                else if (words == "indication") view.enableIndication = true;
                else if (words == "force show") view.forceShow = true;
                else if (words == "correct") balance.isCorrectAnswer = true;
                else if (words == "no balance") thing.balance = null;
                else if (words.StartsWith("key ", StringComparison.Ordinal)) balance.pairKey = words[4..];
                else if (words.StartsWith("takes ", StringComparison.Ordinal)) (balance.capacity, thing.elemType) = (int.Parse(words[6..]), EduGameElementType.Container);
                else throw new FormatException($"a thing can't be \"{words}\"");
            });
        return thing;
    }
}
