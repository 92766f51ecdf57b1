using Vorn.Logging;

namespace Game.Tests;

/// <summary>An empty world, no services, and a player who has never played: his files lie in a folder that goes with the test.</summary>
public abstract class GameTest : WorldTest
{
    readonly string _folderBefore = App.DataFolder;

    /// <summary>Servers refuse and packages break in many of these. A class whose world must stay clean says false.</summary>
    protected override bool SeeksTrouble => true;

    protected GameTest()
    {
        App.DataFolder = Directory.CreateTempSubdirectory("wuzo-test-").FullName;
        Logger.SetLogger(new EngineLogger());
        ServiceLocator.Clear();
        Restart();
    }

    /// <summary>Settings as after a new start of the program, and no block that an earlier run has left.</summary>
    protected static void Restart()
    {
        Director.ResetCurrentBlock();
        OverrideSettingsStorage.Forget();
        SettingsAssets.Loaded.Clear();
    }

    public override void Dispose()
    {
        GC.SuppressFinalize(this);
        try { base.Dispose(); }
        finally
        {
            Directory.Delete(App.DataFolder, true);
            App.DataFolder = _folderBefore;
            Restart();
        }
    }
}
