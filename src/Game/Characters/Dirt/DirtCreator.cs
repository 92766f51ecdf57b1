using Game.Flow.Models;

namespace Game.Characters.Dirt;

/// <summary>Where a picture lies on the skin, in pixels from the lower left.</summary>
public record struct Point(int x, int y, int w, int h);

/// <summary>
/// Makes the dirt that lies on the friend's skin out of pictures of mud. <see cref="cutConfig"/> tells where each of them lies, <see cref="dirtConfig"/> which
/// ones a stage may choose from, so he never looks the same twice. `Studio dirt` draws them.
/// </summary>
public sealed class DirtCreator : Component
{
    /// <summary>Some pictures of one part of the body, and how many of them to take.</summary>
    sealed record Zone
    {
        public int n { get; init; }
        public string[] files { get; init; } = [];
    }

    sealed record DirtConfig { public Zone[][] dirtStages { get; init; } = []; }

    readonly Dictionary<string, Color[]> textureData = new(StringComparer.Ordinal);
    Dictionary<string, Point> jsonCutConfig = [];
    DirtConfig jsonDirtyConfig = new();
    Texture combined = null!;
    Color[] fillPixels = [];
    bool? ready;

    /// <summary>As large as the whole skin, spread out.</summary>
    public Texture baseTexture { get; set; } = new(512, 512);
    /// <summary>The JSON texts; null takes those of the game.</summary>
    public string? cutConfig { get; set; }
    public string? dirtConfig { get; set; }

    /// <summary>False when the texts can't be read; then he never looks dirty. They are read only when he gets dirty for the first time, to save start-up time.</summary>
    public bool Ready => ready ??= Read();

    bool Read()
    {
        var (cuts, stages) = (Of<Dictionary<string, Point>>(cutConfig, Texts.cutConfig), Of<DirtConfig>(dirtConfig, Texts.dirtConfig));
        if (cuts is null || stages is null) return false;
        (jsonCutConfig, jsonDirtyConfig) = (cuts, stages);
        foreach (var name in cuts.Keys)
            if (Media.Find<Texture>(name) is { } picture) textureData[name] = Array.ConvertAll(picture.Pixels, Color.Unpacked);
        combined = new(baseTexture.Width, baseTexture.Height) { Mips = false };
        fillPixels = new Color[baseTexture.Width * baseTexture.Height];
        return true;
    }

    static T? Of<T>(string? text, string file) where T : class => (text ?? Media.Find<string>(file)) is { } known ? ConfigDeserializer.Deserialize<T>(known) : null;

    /// <summary>A choice of the pictures that come with this stage; 1 is the first.</summary>
    public List<string> GetFilesForStage(int nStage)
    {
        var names = new List<string>();
        if (!Ready || nStage < 1 || nStage > jsonDirtyConfig.dirtStages.Length) return names;
        foreach (var zone in jsonDirtyConfig.dirtStages[nStage - 1]) AddZone(zone.n, zone.files, names);
        return names;
    }

    static void AddZone(int n, string[] files, List<string> names)
    {
        var some = files.ToArray();
        World.Looks.Shuffle(some);
        names.AddRange(some.Take(n));
    }

    /// <summary>Draws these pictures into one texture, later ones on top. Each call returns the same texture.</summary>
    public Texture? Combine(List<string> list)
    {
        if (!Ready) return null;
        Array.Clear(fillPixels);
        foreach (var name in list)
            if (!jsonCutConfig.TryGetValue(name, out var at)) Log.Error($"DRT cant find key: {name}");
            else if (!textureData.TryGetValue(name, out var picture) ||
                ImageHelpers.AlphaBlend(fillPixels, picture, baseTexture.Width, baseTexture.Height, at.x, at.y, at.w, at.h, name) is null) Log.Error($"wrong texture {name}");
        for (var i = 0; i < fillPixels.Length; i++) combined.Pixels[i] = fillPixels[i].Packed;
        combined.Apply();
        return combined;
    }
}
