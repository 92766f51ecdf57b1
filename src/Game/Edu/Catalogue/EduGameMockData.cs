namespace Game.Edu.Catalogue;

/// <summary>
/// The exercises that come with the game, a file for each series. media/Edu/Catalogue/README.md tells how the files are written. Each call reads the file anew.
/// </summary>
public static partial class EduGameMockData
{
    public static List<EduGameModel> InitDataSameDifferent() => Series(Texts.sameDifferent);
    public static List<EduGameModel> InitDataCount1_3() => Series(Texts.amount1to3);
    public static List<EduGameModel> InitDataCount1_5() => Series(Texts.amount1to5);
    public static List<EduGameModel> InitDataCiphers1_5() => Series(Texts.numbers1to5);
    public static List<EduGameModel> InitDataCount6_10() => Series(Texts.amount6to10);
    public static List<EduGameModel> InitDataCiphers6_10() => Series(Texts.numbers6to10);
    /// <summary>Exercises that are no longer played. There are none.</summary>
    public static List<EduGameModel> InitDataLegacy() => [];

    /// <summary>Rows of lines and colours that all series name.</summary>
    static Dictionary<string, List<string>> lines = [];
    static Dictionary<string, string> colours = [];

    static List<EduGameModel> Series(string file)
    {
        ReadShared();
        var series = new List<EduGameModel>();
        CatalogueLine.ReadFile(file).ReadBelow(exercise => series.Add(Exercise(exercise)));
        return series;
    }

    static void ReadShared()
    {
        (lines, colours) = ([], []);
        CatalogueLine.ReadFile(Texts.allSeries).ReadBelow(part => part.ReadBelow(line =>
        {
            if (part.Name == "lines") lines.Add(line.Name, line.Entries);
            else colours.Add(line.Name, line.Value.Trim('"'));
        }));
    }

    static EduGameModel Exercise(CatalogueLine exercise)
    {
        var voices = new EduVoiceData { settingIntro = [], gameIntro = [], outro = [], outro1 = [], outro2 = [], roundVoices = [] };
        var model = new EduGameModel { gameName = exercise.Name, soundPacks = ["Sounds"], voiceData = voices, rounds = [] };
        exercise.ReadBelow(line =>
        {
            switch (line.Name)
            {
                case "alias": model.alias = line.Value; break;
                case "isFirst": model.isFirst = bool.Parse(line.Value); break;
                case "template": model.template = $"{Enum.Parse<TemplateType>(line.Value)}"; break;
                case "layout": foreach (var entry in line.Entries) line.Try(() => AddToLayout(model, entry)); break;
                case "backId": model.backId = line.Value; break;
                case "resourcePacks": model.resourcePacks = line.Entries; break;
                case "maxFails": model.maxFails = int.Parse(line.Value); break;
                case "hintTimeout": model.hintTimeout = float.Parse(line.Value); break;
                case "settingIntro": voices.settingIntro = Lines(line); break;
                case "gameIntro": voices.gameIntro = Lines(line); break;
                case "outro": voices.outro = Lines(line); break;
                case "outro1": voices.outro1 = Lines(line); break;
                case "outro2": voices.outro2 = Lines(line); break;
                case "questions for more rounds": voices.roundVoices.AddRange(line.Below.Select(Lines)); break;
                case var name when name.StartsWith("round ", StringComparison.Ordinal):
                    model.rounds.Add(model.template == nameof(TemplateType.Drag) ? DragRound(line) : TapRound(line));
                    voices.roundVoices.Add(line.Below.Find(part => part.Name == "question") is { } question ? Lines(question) : []);
                    break;
                default: throw new FormatException($"an exercise has no \"{line.Name}\"");
            }
        });
        return model;
    }

    static List<string> Lines(CatalogueLine line) => [.. line.Entries.SelectMany(entry => lines.GetValueOrDefault(entry) ?? [entry])];

    static void AddToLayout(EduGameModel model, string entry)
    {
        var (key, value) = entry.Split(':', StringSplitOptions.TrimEntries) is [var left, var right] ? (left, right) : throw new FormatException($"\"{entry}\" is no \"name: value\"");
        model.layout.Add($"{Enum.Parse<LayoutParam>(key)}", int.TryParse(value, out var number) ? number : bool.TryParse(value, out var yes) ? yes : value);
    }
}
