using Game;

App.DataFolder = Path.Combine(Path.GetTempPath(), "wuzo-stage");
SceneList.Fill();
if (args is ["run", var name, .. var options])
{
    var seconds = 5f;
    var pictures = new List<(string File, float At)>();
    for (var i = 0; i < options.Length - 1; i += 2)
    {
        if (options[i] == "--seconds") seconds = float.Parse(options[i + 1]);
        if (options[i] == "--seed") World.Seed(ulong.Parse(options[i + 1]));
        if (options[i] == "--png") { var parts = options[i + 1].Split('@'); pictures.Add((parts[0], parts.Length > 1 ? float.Parse(parts[1]) : seconds)); }
    }
    if (pictures.Count > 0 && Window.Open("Stage", 1280, 720, hidden: true) is { } trouble) { Console.Error.WriteLine(trouble); return 1; }
    Scenes.Open(name);
    for (var frame = 0; frame < seconds * 60; frame++)
    {
        World.Step();
        foreach (var (file, at) in pictures)
            if ((int)(at * 60) - 1 == frame) { World.Draw(); File.WriteAllBytes(file, Png.OfScreen()); }
    }
    return Log.Errors == 0 ? 0 : 1;
}
foreach (var scene in Scenes.Names) Console.WriteLine(scene);
return 0;
