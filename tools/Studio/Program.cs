/*
 * Runs the one generator that the first argument names; further arguments narrow down what it
 * makes. It finds the media folder, checks whether something needed is missing, and only then
 * enters the switch, whose branches write their results under media or print them. The exit code
 * is 0 when the work is done, and 1 when something is missing, a clip failed or the command is
 * unknown.
 */
using Studio;
using Studio.Pictures;
using Studio.Sound;
using Studio.Voices;

const string Usage = """
    Makes everything that is heard, and some of what is seen:
      dotnet run --project tools/Studio voices [part of a folder's name]   speaks the tables of lines under media/
      dotnet run --project tools/Studio words [part of a folder's name]    shows how they will be pronounced; Voices/english.words and russian.words mend it
      dotnet run --project tools/Studio lengths [part of a folder's name]  compares the clips with the speakers' lengths.tsv
      dotnet run --project tools/Studio sounds [part of a name]            plays the recipes of Sound/Effects.cs and Sound/Cries.cs
      dotnet run --project tools/Studio music [part of a name]             plays Tunes/*.tune into media/Music, and tunes under media/ into the file beside them
      dotnet run --project tools/Studio windows                            cuts the pictures of coloured glass into panes, see Pictures/Windows.cs
      dotnet run --project tools/Studio dirt                               draws mud and drops for Zimble's skin, see Pictures/Mud.cs
    It needs some of Debian's packages, and only where something new is made: the clips are committed.
    """;

var media = Path.GetFullPath("media");
// Started from elsewhere, it climbs five folders from the build's output, such as
// tools/Studio/bin/Debug and the framework's own, up to the one that holds tools and media.
if (!Directory.Exists(media)) media = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../../../media"));
// Null means that nothing is missing. The commands windows and dirt are not checked, nor is an
// unknown one, which gets the usage text below.
var missing = args switch
{
    ["voices" or "words", ..] => Speakers.MissingFile(),
    ["lengths", ..] => Speakers.MissingFile("lengths.tsv"),
    ["sounds" or "music", ..] when !Tools.Has("sox") => "Please install: sox libsox-fmt-all",
    _ => null,
};
if (missing is not null)
{
    Console.Error.WriteLine(missing);
    return 1;
}
// Without further arguments everything is wanted. Several parts are alternatives, and one that
// occurs anywhere in the name is enough, in capitals or not.
bool Wanted(string name) => args.Length < 2 || args.Skip(1).Any(part => name.Contains(part, StringComparison.OrdinalIgnoreCase));

switch (args.FirstOrDefault())
{
    case "voices" or "words" or "lengths":
        var speakers = Speakers.Readers();
        // Here Wanted sees the table's whole path, so a part can name any folder above it.
        var folders = Directory.GetFiles(media, "Lines.tsv", SearchOption.AllDirectories).Where(Wanted).Order(StringComparer.Ordinal).Select(table => new Folder(table, speakers)).ToList();
        if (args[0] == "voices") return await Folder.Speak(folders) == 0 ? 0 : 1;
        // Where the Russian speaker puts a stress is only heard.
        if (args[0] == "words" && Speakers.Missing("ru") is { } silent && speakers.Remove("ru")) Console.Error.WriteLine($"Only English words are shown. {silent}");
        foreach (var folder in folders)
            if (args[0] == "words") folder.ShowWords();
            else folder.ShowLengths(Speakers.Lengths());
        return 0;
    case "sounds":
        // The values are functions, so only the wanted effects are computed. A key that starts
        // with "Music." also goes to another folder and gets another loudness.
        await Parallel.ForEachAsync(Effects.All.Where(e => Wanted(e.Key)), async (effect, _) =>
        {
            var music = effect.Key.StartsWith("Music.");
            await effect.Value().Even(music ? Loudness.Music : Loudness.Effect, orSofter: true).Write(Path.Combine(media, music ? "Music" : "Sounds", effect.Key + ".ogg"), oneChannel: true);
        });
        // The second piece of the key names the folder: "Cry.Zuri.Landed.2" goes to Voices/Zuri.
        await Parallel.ForEachAsync(Cries.All.Where(c => Wanted(c.Key)), async (cry, _) =>
            await cry.Value().Even(Loudness.Cry).Write(Path.Combine(media, "Voices", cry.Key.Split('.')[1], cry.Key + ".ogg"), oneChannel: true, rate: 24000));
        return 0;
    case "music":
        var shared = Directory.GetFiles(Path.Combine(Path.GetDirectoryName(media)!, "tools/Studio/Tunes"), "*.tune").Select(tune => (Tune: tune, Folder: Path.Combine(media, "Music")));
        // A tune found under media is written into its own folder, one from Tunes into
        // media/Music.
        var own = Directory.GetFiles(media, "*.tune", SearchOption.AllDirectories).Select(tune => (Tune: tune, Folder: Path.GetDirectoryName(tune)!));
        // Unlike the tables of lines, tunes are chosen by the file's name alone.
        await Parallel.ForEachAsync(shared.Concat(own).Where(t => Wanted(Path.GetFileName(t.Tune))), async (t, _) =>
        {
            if (GameTune.Is(t.Tune)) await new GameTune(File.ReadLines(t.Tune)).Write(t.Folder, Path.GetFileNameWithoutExtension(t.Tune));
            else await Tune.Play(t.Tune).Even(Loudness.Music).Write(Path.Combine(t.Folder, Path.GetFileNameWithoutExtension(t.Tune) + ".ogg"), oneChannel: false);
        });
        return 0;
    case "windows":
        var game = Path.Combine(media, "Games/Drawing/TrianglesDrawGame");
        // The order of the lines matters: Level writes a colour as its index in hexadecimal and
        // throws for index 0, so the first line can't colour a stage.
        var palette = File.ReadLines(Path.Combine(game, "GlassColours.txt")).ToList();
        foreach (var window in Directory.GetFiles(game, "Window*.svg")) File.WriteAllText(Path.ChangeExtension(window, ".txt"), Windows.Level(File.ReadAllText(window), palette));
        return 0;
    case "dirt":
        // Cutter names its files after the layers, and writes the places of all of them into one
        // cutConfig.json.
        new Cutter(media) { textures = Mud.Layers() }.Cut();
        File.WriteAllBytes(Path.Combine(media, "Characters/WetSkin.png"), Mud.Drops());
        return 0;
    // Also reached without any argument, as FirstOrDefault then gives null.
    default:
        Console.Error.WriteLine(Usage);
        return 1;
}
