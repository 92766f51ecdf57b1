using Game.Flow.Server.Commands;

namespace Game.Characters.Dirt;

/// <summary>
/// How dirty the main friend is, from 0 (clean) to 4. The server sends it with each block. He keeps his spots until he is washed, and a higher stage adds
/// new ones.
/// </summary>
public sealed class DirtService : ComponentService
{
    const int maxDirtStage = 4;

    DirtCreator dirtCreator = null!;
    Action? OnServerDirtUpdated { get; set; }
    bool cleanSending;
    int currentDirtStage;

    static IntValue Stage => UserSettings.Instance.DirtStage;
    static StringValue Config => UserSettings.Instance.DirtConfig;

    /// <summary>What the skin shows; none while he is clean.</summary>
    public Texture? generatedDirtTexture { get; private set; }

    public override void OnWake()
    {
        base.OnWake();
        dirtCreator = Object.Get<DirtCreator>() ?? Object.Add<DirtCreator>();
        if (Object.Get<DirtWarningManager>() is null) Object.Add<DirtWarningManager>();
    }

    public void StartApp()
    {
        Log.Info("DRT StartApp");
        // A new start gets no answer to what was asked before it.
        cleanSending = false;
        ApplyDirt(Stage.Value);
    }

    /// <summary>Takes over the stage that the server sends.</summary>
    public void OnLevelBlockUpdated(LevelBlock block)
    {
        if (block.commonModel?.characters?.GetValueOrDefault(CharacterNamesEnum.Zimble) is { } known) SetDirtStage(StageFromFloatToInt(known.dirt), sendToServer: false);
    }

    static int StageFromFloatToInt(float dirt) => (int)MathF.Max(0, MathF.Floor(dirt));

    /// <summary>The stage that was last set. The stage that he shows is in the settings.</summary>
    public int GetCurrentDirtStage() => currentDirtStage;

    public void SetDirtStage(int stage, bool sendToServer)
    {
        currentDirtStage = stage;
        if (stage != Stage.Value) ApplyDirt(stage);
        if (sendToServer) _ = new ServerCommandCustom("characters/zimble/dirt", false, new() { ["dirt"] = stage }, null, null);
    }

    /// <summary>He is clean at once. <paramref name="onReady"/> is called when the server has answered, even with an error.</summary>
    public void Clean(Action? onReady)
    {
        if (cleanSending) return;
        (OnServerDirtUpdated, cleanSending) = (onReady, true);
        Log.Info("DRTS DirtService, send to server");
        _ = new ServerCommandCustom("characters/zimble/clean", false, new() { ["dirt"] = 0 }, _ => Sent("OnComplete"), _ => Sent("FAIL"));
        ApplyDirt(0);
    }

    void Sent(string how)
    {
        Log.Info($"DRTS DirtService, send to server {how}");
        cleanSending = false;
        OnServerDirtUpdated?.Invoke();
    }

    void ApplyDirt(int dirt)
    {
        Log.Info($"DRT ApplyDirt {dirt}");
        if (dirt == 0) (Stage.Value, Config.Value, generatedDirtTexture) = (0, "", null);
        // Without the pictures nothing changes, and the saved spots stay for the next start.
        else if (dirtCreator.Ready) generatedDirtTexture = dirtCreator.Combine(UpdateConfigAndGetFiles(dirt));
    }

    /// <summary>The names of the spots: those he has, and new ones for each higher stage. For a lower stage all spots are chosen anew.</summary>
    List<string> UpdateConfigAndGetFiles(int dirt)
    {
        Log.Info($"DRT DirtConfig {dirt}");
        if (dirt == Stage.Value && generatedDirtTexture is null)
        {
            Log.Info($"DRT DirtConfig same dirt stage {Config.Value}");
            return GetFilesFromConfig();
        }
        var files = new List<string>();
        var from = Stage.Value + 1;
        if (from <= dirt)
        {
            if (Stage.Value >= 1) files = GetFilesFromConfig();
        }
        else
        {
            Log.Info($"DRT DirtConfig сurrentStage > dirt {from} to {dirt}");
            from = 1;
        }
        if (dirt > maxDirtStage)
        {
            Log.Info("DRT DirtConfig overhead, set max value");
            dirt = maxDirtStage;
        }
        Log.Info($"DRT DirtConfig generate from {from} to {dirt}");
        Log.Info($"DRT DirtConfig already in list: {StringFromFiles(files)}");
        for (var stage = from; stage <= dirt; stage++)
        {
            var more = dirtCreator.GetFilesForStage(stage);
            Log.Info($"DRT DirtConfig files for {stage} = {StringFromFiles(more)}");
            files.AddRange(more);
        }
        Log.Info($"DRT DirtConfig final config {StringFromFiles(files)}");
        Stage.Value = dirt;
        SaveConfigForFiles(files);
        return files;
    }

    static List<string> GetFilesFromConfig() => string.IsNullOrWhiteSpace(Config.Value) ? [] : [.. Config.Value.Split(' ')];

    static string StringFromFiles(List<string> files) => string.Join(' ', files);

    static void SaveConfigForFiles(List<string> files)
    {
        Config.Value = StringFromFiles(files);
        Log.Info($"dirt config created: {Config.Value}");
    }
}
