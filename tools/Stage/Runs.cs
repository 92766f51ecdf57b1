using System.Globalization;
using Game.Flow.Models;
using Game.Ui;
using Places;

namespace Stage;

/// <summary>Runs one scene in a world of its own, from loading to the last frame.</summary>
static class Runs
{
    static bool window;
    static SoundTape? tape;

    public static void OpenWindow(Options options, string usual = "1280x720")
    {
        if (window) return;
        var size = (options.Text("--size") ?? usual).Split('x');
        if (size.Length != 2 || !int.TryParse(size[0], out var width) || !int.TryParse(size[1], out var height)) throw new StageTrouble("--size wants 1280x720 or the like");
        if (Window.Open("Stage", width, height, hidden: true) is { } trouble) throw new StageTrouble(trouble);
        // Other sizes show the scene on other screens, without bars beside the picture.
        Screen.Shape(width < height ? ScreenTurn.Portrait : ScreenTurn.Landscape, (float)Math.Max(width, height) / Math.Min(width, height));
        window = true;
    }

    /// <summary>Empties the world and opens this scene in it, or the whole app with this block. The time of a run begins when the scene can be seen.</summary>
    public static void Begin(string name, ulong seed)
    {
        var isBlock = LocalBlocks.Exists(name);
        if (!isBlock && !Scenes.Names.Contains(name, StringComparer.OrdinalIgnoreCase)) throw new StageTrouble($"There is no scene or block named {name}; ./stage list tells which there are");
        World.Clear(seed);
        var loading = SceneList.Open(name);
        for (var frame = 0; !loading.Done; frame++)
        {
            Step();
            // Workers load the files at their own speed. Time in the world stands still until they are done.
            if (frame > 100) Thread.Yield();
            if (frame > 10_000_000) throw new StageTrouble($"{name} never finished loading");
        }
        for (var frame = 0; isBlock && !BlockIsSeen; frame++)
        {
            Step();
            if (frame > Patience) throw new StageTrouble($"The block {name} never showed its scene");
        }
    }

    /// <summary>How long the app may take to show its first block, in frames.</summary>
    const int Patience = 60 * 60;

    static bool BlockIsSeen => Scenes.Opened.Count > 1 && !LoadingScreenService.IsVisible;

    public static int Run(Options options)
    {
        // Without a length of its own a run lasts until the last picture.
        var seconds = options.Number("--seconds", options.All("--png").Select(Moment).Append(5).Max() ?? 5);
        var pictures = options.All("--png").Select(text => (File: Moment(text) is null ? text : text[..text.LastIndexOf('@')], Frame: (int)Math.Round((Moment(text) ?? seconds) * 60))).ToList();
        if (pictures.Find(picture => picture.Frame < 0 || picture.Frame > seconds * 60) is { File: not null } late)
            throw new StageTrouble($"{late.File}: the run has only {seconds} s; --seconds {Math.Ceiling(late.Frame / 60.0)} makes it longer");
        if (pictures.Count > 0) OpenWindow(options);
        using var connection = Connection.Open(options);
        using var tape = Runs.tape = options.Text("--sound") is { } file ? new(file) : null;
        Begin(options.Names[0], options.Seed);
        HandsFile.Play(options);
        tape?.Writes = true;
        var ear = options.Has("--heard") ? new Ear(prints: true) : null;
        for (var frame = 0; frame <= Math.Round(seconds * 60); frame++)
        {
            foreach (var (to, at) in pictures)
            {
                if (at != frame) continue;
                World.Draw();
                Output.Write(to, Picture(options));
            }
            Step();
            ear?.Listen();
            connection?.KeepPace(frame / 60.0);
        }
        ear?.End();
        return End(options.Names[0]);
    }

    static void Step()
    {
        tape?.Listen();
        World.Step();
    }

    /// <summary>"ball.png@3.5" shows that second, "ball.png" the end of the run.</summary>
    static double? Moment(string text) =>
        text.LastIndexOf('@') is >= 0 and var mark && double.TryParse(text[(mark + 1)..], CultureInfo.InvariantCulture, out var second) ? second : null;

    /// <summary>The screen as it is; with --touch also what hears fingers.</summary>
    public static byte[] Picture(Options options) => options.Has("--touch") ? Touchables.Mark(Png.OfScreen()) : Png.OfScreen();

    /// <summary>Empties the world. Returns 1 when there was an error.</summary>
    public static int End(string name)
    {
        var errors = Log.Errors;
        World.Clear();
        if (errors + Log.Errors == 0) return 0;
        Console.Error.WriteLine($"{name}: {errors + Log.Errors} error(s)");
        return 1;
    }
}
