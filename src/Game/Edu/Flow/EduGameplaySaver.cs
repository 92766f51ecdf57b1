using System.Text.Json.Serialization;
using Game.Flow.Server.Commands;

namespace Game.Edu.Flow;

[JsonConverter(typeof(CustomStringEnumConverter))]
public enum EduEventType { InitData, StartGame, ExitGame, StartRound, FinishRound, DragStart, DragTarget, DragEnd, Tap, UpdateRoundProgress, ItemsPanelMoveUp, ItemsPanelMoveDown }

public sealed class EduEventLog
{
    /// <summary>Seconds since the exercise was loaded.</summary>
    public float time;
    public EduEventType type;
    public object? data;
}

/// <summary>Notes what the child does, so that teachers can see it, or testers play it again.</summary>
public interface IEduGameplaySaver
{
    void Init(string gameName);
    void InitData(EduGameModel model);
    void StartGame();
    void ExitGame();
    void StartRound(int index);
    void FinishRound(int index);
    void DragStart(EduGameElement elem);
    void DragTarget(EduGameElement elem);
    void DragEnd(EduGameElement? elem);
    void Tap(EduGameElement elem);
    void UpdateRoundProgress(int progress);
    void ItemsPanelMoveUp();
    void ItemsPanelMoveDown();
    void SaveLogs();
    List<EduEventLog>? LoadLogs();
}

/// <summary>Notes nothing.</summary>
public class EduGameplaySaverStub : IEduGameplaySaver
{
    protected string GameName { get; private set; } = "";

    public virtual void Init(string gameName) => GameName = gameName;
    public virtual void InitData(EduGameModel model) { }
    public virtual void StartGame() { }
    public virtual void ExitGame() { }
    public virtual void StartRound(int index) { }
    public virtual void FinishRound(int index) { }
    public virtual void DragStart(EduGameElement elem) { }
    public virtual void DragTarget(EduGameElement elem) { }
    public virtual void DragEnd(EduGameElement? elem) { }
    public virtual void Tap(EduGameElement elem) { }
    public virtual void UpdateRoundProgress(int progress) { }
    public virtual void ItemsPanelMoveUp() { }
    public virtual void ItemsPanelMoveDown() { }
    public virtual void SaveLogs() { }
    public virtual List<EduEventLog>? LoadLogs() => null;

    /// <summary>The name may come from a server: it must not lead out of the folder.</summary>
    protected string FileName => string.Join('_', GameName.Split('/', '\\')).Replace("..", "_", StringComparison.Ordinal);
}

public class EduGameplaySaver : EduGameplaySaverStub
{
    double startTime;
    int dragIndex;
    bool dragged;

    protected EduGameModel? Model { get; private set; }
    protected List<EduEventLog> Logs { get; } = [];
    /// <summary>As they were at their moment: things change later.</summary>
    protected List<string> LogsStr { get; } = [];

    public override void InitData(EduGameModel model)
    {
        (Model, startTime) = (model, Clock.Now);
        Logs.Clear();
        LogsStr.Clear();
        Add(EduEventType.InitData, new Dictionary<string, object?> { ["model"] = model, ["xPosMultiplier"] = EduGamesScreenWidthUtility.GetXPosMultiplier() });
    }

    void Add(EduEventType type, object? data = null)
    {
        Log.Info(data is EduGameElement { tmpParams: { position: { } at } now } ? $"EDLG AddEvent {type} {now.action} {at.x} {at.y} {at.z}" : $"EDLG AddEvent {type} ");
        var entry = new EduEventLog { time = (float)(Clock.Now - startTime), type = type, data = data };
        Logs.Add(entry);
        LogsStr.Add(Json.Write(entry));
    }

    public override void StartGame() => Add(EduEventType.StartGame);
    public override void ExitGame() => Add(EduEventType.ExitGame);
    public override void FinishRound(int index) => Add(EduEventType.FinishRound, index);
    public override void Tap(EduGameElement elem) => Add(EduEventType.Tap, elem);
    public override void UpdateRoundProgress(int progress) => Add(EduEventType.UpdateRoundProgress, progress);
    public override void ItemsPanelMoveUp() => Add(EduEventType.ItemsPanelMoveUp);
    public override void ItemsPanelMoveDown() => Add(EduEventType.ItemsPanelMoveDown);

    public override void StartRound(int index)
    {
        dragIndex = 0;
        Add(EduEventType.StartRound, index);
    }

    public override void DragStart(EduGameElement elem)
    {
        elem.tmpParams.dragIndex = dragIndex++;
        dragged = true;
        Add(EduEventType.DragStart, elem);
    }

    public override void DragTarget(EduGameElement elem)
    {
        elem.tmpParams.dragIndex = dragIndex;
        Add(EduEventType.DragTarget, elem);
    }

    public override void DragEnd(EduGameElement? elem)
    {
        if (!dragged) dragIndex++;
        dragged = false;
        elem?.tmpParams.dragIndex = dragIndex;
        Add(EduEventType.DragEnd, elem);
    }
}

public sealed class EduGameplaySaverServer : EduGameplaySaver
{
    public override void SaveLogs()
    {
        if (Model is null || Director.CurrentBlock is not { } block) return;
        var body = new Dictionary<string, object?>
        {
            ["block"] = new Dictionary<string, object?>
            {
                ["blockId"] = block.id, ["moduleType"] = $"{block.moduleType}", ["moduleName"] = block.moduleName,
                ["eduGameId"] = new Dictionary<string, object?> { ["template"] = Model.template, ["layoutName"] = Model.GetLayoutName(), ["gameName"] = Model.gameName }
            },
            ["logs"] = Logs
        };
        _ = new ServerCommandCustomStr("gameLog", false, Json.Write(body), null, null);
    }
}

public sealed class EduGameplaySaverFile : EduGameplaySaver
{
    public override void SaveLogs() => FilesUtility.SaveTextFileToPackagedAssets($"[{string.Join(',', LogsStr)}]", FileName, ".txt");
}

public sealed class EduGameplayLoader : EduGameplaySaverStub
{
    public override List<EduEventLog>? LoadLogs()
    {
        var text = FilesUtility.LoadTextFileFromPackagedAssets(FileName, ".txt");
        Log.Info(text ?? "");
        return string.IsNullOrEmpty(text) ? null : Json.Read<List<EduEventLog>>(text);
    }
}
