namespace Studio.Voices;

/// <summary>
/// A speaker for each language. Their files are too big for the repository: the environment variable WUZO_SPEAKERS names their folder, and
/// media/Voices/README.md tells where they come from.
/// </summary>
static class Speakers
{
    const string Setting = "WUZO_SPEAKERS";
    static readonly string Folder = Environment.GetEnvironmentVariable(Setting) ?? "";

    static readonly string[] Files =
    [
        "english/model.onnx", "english/letters.json", "english/us_gold.json", "english/us_silver.json", .. Manner.English.Select(name => $"english/voices/{name}.bin"),
        "russian/libRHVoice_core.so.10", "russian/libRHVoice.so.5", "russian/RHVoice.conf", "russian/languages", "russian/voices", "lengths.tsv",
    ];

    public static Dictionary<string, ISpeaker> Wake() => new() { ["en"] = new EnglishSpeaker(Path.Combine(Folder, "english")), ["ru"] = new RussianSpeaker(Path.Combine(Folder, "russian")) };

    /// <summary>How long each clip was when the speakers were chosen, and its English sounds.</summary>
    public static Dictionary<string, string[]> Lengths() => File.ReadLines(Path.Combine(Folder, "lengths.tsv")).Select(l => l.Split('\t')).ToDictionary(c => c[0]);

    /// <summary>What has to be done before anybody can speak; null when all is there.</summary>
    public static string? Missing()
    {
        var missing = Folder.Length == 0 ? $"Please set {Setting} to the folder with the speakers' files."
            : Files.FirstOrDefault(f => !Path.Exists(Path.Combine(Folder, f))) is { } file ? $"{Path.Combine(Folder, file)} is missing."
            : !Tools.Has("espeak-ng") || !Tools.Has("sox") ? "Please install espeak-ng, sox and libsox-fmt-all."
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
