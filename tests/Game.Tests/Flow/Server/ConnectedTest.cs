using Game.Ui;
using LocalServer;
using Places;

namespace Game.Tests.Flow.Server;

/// <summary>The game as families get it, and a real server at the other end of a real connection. The world stands still while a question is on its way.</summary>
public abstract class ConnectedTest : GameTest
{
    protected override bool SeeksTrouble => true;

    protected GameServer Server { get; } = new(App.MediaFolder);
    readonly List<string> log = [];

    protected ConnectedTest()
    {
        SceneList.Fill();
        TinyRoad.Lay();
        Log.Written += Hear;
    }

    void Hear(LogLevel level, string text) { lock (log) log.Add(text); }
    protected int TimesLogged(string text) { lock (log) return log.Count(line => line.Contains(text)); }

    public override void Dispose()
    {
        Log.Written -= Hear;
        // The settings are written by a worker.
        OverrideSettingsStorage.Close();
        // Whatever happened: no token came into the log or lies open in a file.
        var written = string.Join('\n', log.Concat(Directory.GetFiles(App.DataFolder, "*", SearchOption.AllDirectories).Select(File.ReadAllText)));
        foreach (var user in Server.Users.All) if (user.Token is { } token) Assert.DoesNotContain(token, written);
        Server.Dispose();
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static string Places => string.Join(' ', Scenes.Opened.Select(scene => scene.Name));
    protected static bool Covered => Window is { Visible: true };
    protected static UILoadingWindow? Window => ServiceLocator.Resolve<UIService>()?.GetWindow<UILoadingWindow>();
    protected static Director Director => ServiceLocator.Resolve<Director>()!;

    /// <summary>A start of the program, by the same player as before.</summary>
    protected void Start(bool full, bool connected = true)
    {
        World.Clear();
        Restart();
        if (full) BuildParams.Instance.ProductId = BuildParams.Instance.MainProductId;
        CommonSettings.Instance.ServerUrlCustom.Value = connected ? Server.Address : "";
        // Nobody outside this machine is asked.
        BuildParams.Instance.PublicAddress = Server.Address;
        Scenes.Open("Root");
    }

    /// <summary>Other rooms may belong to the place.</summary>
    protected static void UntilAt(string place) => Until(() => $"{Places} ".StartsWith($"Root {place} ") && !Covered && !ServiceLocator.Resolve<StateService>()!.IsTransition, otherwise: $"{place} is never reached");

    /// <summary>As the server heard it, without what goes along at its own time.</summary>
    protected string[] Asked => [.. Server.Heard.Select(q => q.Path.Replace("api/v1/", "")).Where(path => path is not ("log" or "parallelDownload/next" or "user"))];
}
