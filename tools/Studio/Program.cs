using Studio;

// Speaks every row of the tables of lines under media/ and writes the clips beside them:
//   dotnet run --project tools/Studio [-- part of a folder's name]
// It needs Debian's festival, festvox-us-slt-hts, festvox-ru, praat and sox, and only where lines are written: the clips are committed.
// A clip that somebody recorded himself is never touched; to have the machine speak it again, delete it.

var media = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../../../media"));
if (!Directory.Exists(media)) media = Path.GetFullPath("media");
foreach (var tool in new[] { "text2wave", "praat", "sox" })
    if (!Tools.Has(tool))
    {
        Console.Error.WriteLine("Please install: festival festvox-us-slt-hts festvox-ru praat sox libsox-fmt-all");
        return 1;
    }

var failed = 0;
foreach (var table in Directory.GetFiles(media, "Lines.tsv", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
    if (args.Length == 0 || table.Contains(args[0], StringComparison.OrdinalIgnoreCase))
        failed += await Folder.Speak(table);
return failed == 0 ? 0 : 1;
