using Studio;
using Studio.Sound;

// Makes everything that is heard:
//   dotnet run --project tools/Studio voices [part of a folder's name]   speaks the tables of lines under media/
//   dotnet run --project tools/Studio sounds [part of a name]            plays the recipes of Sound/Effects.cs into media/Sounds
//   dotnet run --project tools/Studio music [part of a name]             plays Tunes/*.tune into media/Music
// It needs some of Debian's packages, and only where something new is made: the clips are committed.

var media = Path.GetFullPath("media");
if (!Directory.Exists(media)) media = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../../../media"));
foreach (var tool in args is ["voices", ..] ? new[] { "festival", "praat", "sox" } : ["sox"])
    if (!Tools.Has(tool))
    {
        Console.Error.WriteLine("Please install: festival festvox-us-slt-hts festvox-ru praat sox libsox-fmt-all");
        return 1;
    }
bool Wanted(string name) => args.Length < 2 || name.Contains(args[1], StringComparison.OrdinalIgnoreCase);

switch (args.FirstOrDefault())
{
    case "voices":
        var failed = 0;
        foreach (var table in Directory.GetFiles(media, "Lines.tsv", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            if (Wanted(table)) failed += await Folder.Speak(table);
        return failed == 0 ? 0 : 1;
    case "sounds":
        await Parallel.ForEachAsync(Effects.All.Where(e => Wanted(e.Key)), async (effect, _) =>
            await effect.Value().Write(Path.Combine(media, effect.Key.StartsWith("Music.") ? "Music" : "Sounds", effect.Key + ".ogg"), oneChannel: true));
        return 0;
    case "music":
        var tunes = Directory.GetFiles(Path.Combine(Path.GetDirectoryName(media)!, "tools/Studio/Tunes"), "*.tune");
        await Parallel.ForEachAsync(tunes.Where(Wanted), async (tune, _) =>
            await Tune.Play(tune).Write(Path.Combine(media, "Music", Path.GetFileNameWithoutExtension(tune) + ".ogg"), oneChannel: false));
        return 0;
    default:
        Console.Error.WriteLine("voices, sounds or music?");
        return 1;
}
