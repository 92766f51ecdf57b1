namespace Stage;

/// <summary>Records a scene as a film that the game can play: an animated WebP without sound.</summary>
static class Recording
{
    public static int Make(string name, string file, Options options)
    {
        Runs.OpenWindow(options);
        Runs.Begin(name, options.Seed);
        HandsFile.Play(options);
        var (from, seconds, rate) = (options.Number("--from", 0), options.Number("--seconds", 4), options.Number("--rate", 15));
        var pictures = new List<uint[]>();
        var (width, height) = (0, 0);
        for (var frame = 0; frame < (from + seconds) * 60; frame++)
        {
            World.Step();
            if (frame < from * 60 || (frame - from * 60) % (60 / rate) >= 1) continue;
            World.Draw();
            (width, height, var pixels) = Painting.ReadScreen();
            pictures.Add(pixels);
        }
        Output.Write(file, Film.Encode(width, height, pictures, (float)rate, (float)options.Number("--quality", 70)));
        return Runs.End(name);
    }
}
