using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;
using Game.Application.Start;
using Places;

const int Width = 1280, Height = 720;

// The window loop. It runs as many frames as the time since the last picture needs, up to 4; on a slower machine the world slows down.
if (args.Any(static argument => argument is "-h" || argument.StartsWith("--", StringComparison.Ordinal) && argument is not ("--dev" or "--quit-after")))
{
    // Whoever has misspelt an option sees this, too.
    Console.WriteLine("""
        ./play [SCENE or BLOCK] [--dev] [--quit-after SECONDS]
        Without a name the game begins as for a child; ./stage list tells all names.
        --dev             developers' mode: F1 shows the panels that look inside the game
        --quit-after 20   ends after so many seconds; with 0 after the first picture
        """);
    return 0;
}

// "wuzoland://...": the system opens the game with a link.
App.LaunchLink = Array.Find(args, argument => argument.Contains("://"));
// Who names a scene or an option is a developer, and may have many windows.
OneWindow? own = null;
if (args.All(argument => argument == App.LaunchLink) && OneWindow.IsOpen(App.LaunchLink, out own)) return 0;

// Workers make the friends' bodies and load the first scene while the window opens.
Game.Characters.Looks.FriendLook.Prepare();
Screen.Fill(Width, Height);
Screen.FollowsWindow = true;
Media.InBackground = true;
Game.Core.Settings.KeyRing.Allowed = true;
Game.Audio.LocalizationService.FollowSystem();
SceneList.Fill();
// Without this every start would draw the same lots.
World.Seed((ulong)App.WallClock().Ticks);
Game.Core.Settings.DeveloperMode.Begin(args.Contains("--dev"));
args = [.. args.Where(argument => argument != "--dev")];
var quitAt = Array.IndexOf(args, "--quit-after") is >= 0 and var at && at + 1 < args.Length ? double.Parse(args[at + 1], CultureInfo.InvariantCulture) : double.MaxValue;
var first = SceneList.Open(args is [var name, ..] && !name.StartsWith('-') && name != App.LaunchLink ? name : SceneList.First);

if (Window.Open(App.Name, Width, Height) is { } trouble)
{
    Console.Error.WriteLine(trouble);
    return 1;
}
SoundDevice.Begin();
Machine.HasBrowser = true;

// Who logs out, closes the terminal or presses Ctrl+C in it ends the game in this way: all is kept as if the window had been closed.
using PosixSignalRegistration loggedOut = EndsAt(PosixSignal.SIGTERM), closed = EndsAt(PosixSignal.SIGHUP), stopped = EndsAt(PosixSignal.SIGINT);

var watch = Stopwatch.StartNew();
double done = 0;
// When the first scene can't be opened there is nothing to play; the log has already said why.
while (Window.Listen() && !App.Quitting && first.Error is null && (Scenes.Opened.Count == 0 || watch.Elapsed.TotalSeconds < quitAt))
{
    if (own?.Called() is { } link)
    {
        Window.ComeForward();
        if (link.Length > 0) App.OpenLink(link);
    }
    SoundDevice.LookAgain();
    var due = watch.Elapsed.TotalSeconds;
    if (App.Paused) done = due;
    if (due <= done)
    {
        // The picture would be the same as the last one. Where no display limits the speed, drawing it again would only take time from other programs.
#pragma warning disable RS0030
        Thread.Sleep(1);
#pragma warning restore RS0030
        continue;
    }
    done = Math.Max(done, due - 4 * Clock.StepTime);
    // After a long frame, such as one that builds a scene, the picture comes first, so that the curtain moves.
    for (; done < due && watch.Elapsed.TotalSeconds < due + 0.1; done += Clock.StepTime) World.Step();
    World.Draw();
    Window.Show();
}
World.Clear();
Game.Core.Settings.OverrideSettingsStorage.Close();
SoundDevice.End();
Window.Close();
own?.Dispose();
return first.Error is null ? 0 : 1;

static PosixSignalRegistration EndsAt(PosixSignal signal) => PosixSignalRegistration.Create(signal, static signal =>
{
    signal.Cancel = true;
    App.Quit();
});
