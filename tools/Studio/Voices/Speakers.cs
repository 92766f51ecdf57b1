namespace Studio.Voices;

/// <summary>
/// A speaker for each language. Their files are too big for the repository: the environment variable WUZO_SPEAKERS names their folder, and
/// media/Voices/README.md tells where they come from.
/// </summary>
static class Speakers
{
    const string Setting = "WUZO_SPEAKERS";
    static readonly string Folder = Environment.GetEnvironmentVariable(Setting) ?? "";

    static readonly string[] English =
        ["english/model.onnx", "english/letters.json", "english/us_gold.json", "english/us_silver.json", .. Manner.English.Select(name => $"english/voices/{name}.bin")];
    static readonly string[] Russian = ["russian/RHVoice.conf", "russian/languages", "russian/voices"];

    /// <summary>
    /// Who can read lines, and so see which have changed. The Russian speaker needs nothing for it and wakes only when he has something to say; the English one
    /// needs his lists of words.
    /// </summary>
    public static Dictionary<string, ISpeaker> Readers()
    {
        var readers = new Dictionary<string, ISpeaker> { ["ru"] = new RussianSpeaker(Path.Combine(Folder, "russian")) };
        if (Missing("en") is { } missing) Console.Error.WriteLine($"English lines stay as they are. {missing}");
        else readers["en"] = new EnglishSpeaker(Path.Combine(Folder, "english"));
        return readers;
    }

    /// <summary>How long each clip was when the speakers were chosen, and its English sounds.</summary>
    public static Dictionary<string, string[]> Lengths() => File.ReadLines(Path.Combine(Folder, "lengths.tsv")).Select(l => l.Split('\t')).ToDictionary(c => c[0]);

    /// <summary>What has to be done before anybody can speak this language; null when all is there.</summary>
    public static string? Missing(string language)
    {
        if (MissingFile(language == "en" ? English : Russian) is { } file) return file;
        if (!Tools.Has("sox") || language == "en" && !Tools.Has("espeak-ng")) return "Please install espeak-ng, sox and libsox-fmt-all.";
        if (language == "ru" && !RussianSpeaker.IsInstalled) return $"Please install RHVoice from your system's packages or from its makers: {RussianSpeaker.Library} is missing.";
        return null;
    }

    public static string? MissingFile(params string[] files)
    {
        var missing = Folder.Length == 0 ? $"Please set {Setting} to the folder with the speakers' files."
            : Array.Find(files, f => !Path.Exists(Path.Combine(Folder, f))) is { } file ? $"{Path.Combine(Folder, file)} is missing."
            : null;
        return missing is null ? null : $"{missing} media/Voices/README.md tells more, under \"The speakers\".";
    }
}

interface ISpeaker
{
    /// <summary>A line as the speaker gets it: English in sounds, Russian in letters.</summary>
    string Read(Clip clip);

    /// <summary>How he will pronounce it, for somebody who knows better and mends the list of words.</summary>
    string Show(string reading);

    Spoken Say(Manner manner, string reading);
}
