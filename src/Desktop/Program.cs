using System.Diagnostics;
using Game;

// The window loop: it runs as many frames as real time asks for, up to 4 for a picture, and slows down only beyond that.

if (Window.Open(App.Name, 1280, 720) is { } trouble)
{
    Console.Error.WriteLine(trouble);
    return 1;
}
SoundDevice.Begin();
SceneList.Fill();
Scenes.Open(args.Length > 0 ? args[0] : "ShowroomSprites");
var watch = Stopwatch.StartNew();
double done = 0;
while (Window.Listen() && !App.Quitting)
{
    var due = watch.Elapsed.TotalSeconds;
    if (due - done > 4 * Clock.StepTime) done = due - 4 * Clock.StepTime;
    for (; done < due; done += Clock.StepTime) World.Step();
    World.Draw();
    Window.Show();
}
SoundDevice.End();
World.Clear();
Window.Close();
return 0;
