using Game.Flow.Models;
using Places;
using Stage;
using Stage.Pages;

// Runs the game without a window. Every run can be repeated: the same seed and the same hands give the same pictures.

// Each run starts with a new player. Only pictures and bodies that take long to make are kept from run to run, for each user of the machine by himself.
DiskCache.Folder = Path.Combine(Path.GetTempPath(), $"wuzo-stage-of-{Environment.UserName}", "cache");
App.DataFolder = Directory.CreateTempSubdirectory("wuzo-stage-").FullName;
SceneList.Fill();
try
{
    var options = new Options(args);
    Game.Core.Settings.DeveloperMode.Begin(options.Has("--dev"));
    // A game tells a lot about itself. What went wrong must not get lost in it.
    if (!options.Has("--log") && !options.Has("--dev")) Log.Written += static (level, text) => { if (level != LogLevel.Info) Log.Print(level, text); };
    var begin = DateTimeOffset.Now.Date.AddHours(options.Number("--hour", 10));
    App.WallClock = () => begin.AddSeconds(Clock.RealNow);
    // Also where nothing is drawn the picture has this shape.
    if (options.Has("--size")) Runs.OpenWindow(options);
    // Small hands play again and again, each time as a new player.
    if (options.Command != "clumsy") Player.Begin(options);
    return options.Command switch
    {
        "list" => List(),
        "run" when options.Names.Count == 1 => Runs.Run(options),
        "film" when options.Names.Count == 2 => Recording.Make(options.Names[0], options.Names[1], options),
        "strip" when options.Names.Count == 2 => Strip.Draw(options.Names[0], options.Names[1], options),
        "photo" when options.Names.Count == 2 => MenuPhoto.Take(options.Names[0], options.Names[1], options),
        "page" when options.Names.Count == 2 => ColoringPage.Make(options.Names[0], options.Names[1], options),
        "gallery" when options.Names.Count > 0 => Gallery.Draw(options.Names[0], options.Names.Count > 1 ? options.Names.GetRange(1, options.Names.Count - 1) : Gallery.All, options),
        "monkey" => Monkey.Play(options.Names.Count > 0 ? options.Names : Scenes.Names, options),
        "clumsy" when options.Names.Count == 1 => ClumsyRuns.Play(options.Names[0], options),
        "bench" => Bench.Measure(options.Names, options),
        "clips" => Clips(),
        "dots" when options.Names.Count > 0 => DotSheets.Draw(options.Names[0], options.Names.GetRange(1, options.Names.Count - 1), options),
        "poses" when options.Names.Count > 1 => Poses.Draw(options.Names[0], options.Names.GetRange(1, options.Names.Count - 1), options),
        "" or "help" or "--help" or "-h" => Help(),
        _ => throw new StageTrouble($"\"{options.Command}\" is no command, or a name is missing after it; ./stage alone tells what there is")
    };
}
catch (StageTrouble trouble)
{
    Console.Error.WriteLine(trouble.Message);
    return 2;
}
finally
{
    try { Directory.Delete(App.DataFolder, true); }
    catch (IOException)
    {
        // Somebody still writes into it. That is no reason to fail, and it lies among the temporary files.
    }
}

static int List()
{
    foreach (var name in Scenes.Names.Union(Media.Names<string>(LocalBlocks.Folder))) Console.WriteLine(name);
    return 0;
}

static int Clips()
{
    foreach (var name in Game.Characters.Friends.FriendPlan.StandIns) Console.WriteLine(name);
    return 0;
}

static int Help()
{
    Console.WriteLine(Guide.Text);
    return 1;
}
