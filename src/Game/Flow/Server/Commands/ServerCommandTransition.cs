/*
 * Tells the server how a block was left and takes in the next one. The constructor sends both
 * blocks' ids, the exit data and the raw block. ParseResponse needs a readable block and user
 * before it changes anything. Then it applies a tester's dirt, swaps in the game's own exercise,
 * informs DirtService, sets the Director's download list and updates the user.
 */
using Game.DevTools.Start;
using Game.Edu.Catalogue;
using Game.Flow.Models;
using Game.Ui;

namespace Game.Flow.Server.Commands;

/// <summary>Asks for the next block and tells how the last one ended. Without anything to tell, the server begins anew.</summary>
public sealed class ServerCommandTransition : ServerCommandBase
{
    const string AllScenes = "<ALL>";

    public LevelBlock? block { get; set; }
    public User? user { get; private set; }

    public ServerCommandTransition(BlockIds? fromBlock, BlockIds? toBlock, Action<ServerCommandBase>? onComplete, Action<ServerCommandBase>? onFail, ExitData? exitData,
        int timeout = 7, int calls = 3, float callDelay = 3) : base(onComplete, onFail, timeout, calls, callDelay)
    {
        var body = new Dictionary<string, object?>
        {
            ["toBlockId"] = toBlock?.id, ["toModuleName"] = toBlock?.moduleName,
            ["fromBlockId"] = fromBlock?.id, ["fromModuleName"] = fromBlock?.moduleName,
            ["toModuleType"] = TypeOf(toBlock), ["fromModuleType"] = TypeOf(fromBlock),
        };
        if (exitData is not null)
        {
            // Both ways give text, so "data" is a JSON string inside the JSON body. Without data
            // of its own the whole exit data is written; otherwise Result joins the module's
            // record with the common part and how the block was left.
            body["data"] = exitData.data is null ? Json.Write(exitData) : Result.Write(exitData, whole: true);
            if (exitData.payload is not null) body["payload"] = exitData.payload;
        }
        // Read while sending, before ParseResponse puts the answer's block in its place.
        body["block"] = Director.RawBlock;
        SendRequestCommand("transition", Json.Write(body));
    }

    /// <summary>
    /// No block and a block of type None look the same to the server: both give null.
    /// </summary>
    static string? TypeOf(BlockIds? block) => block is null or { moduleType: ModuleType.None } ? null : block.moduleType.ToString();

    public override bool ParseResponse()
    {
        if (DataDict!.GetValueOrDefault("block") is not Dictionary<string, object?> raw || ConfigDeserializer.DeserializeBlock(raw) is not { } next
            || ConfigDeserializer.DeserializeUser(DataDict!.GetValueOrDefault("user")) is not { } record) return false;
        (Director.RawBlock, block, user) = (raw, next, record);
        DebugDirt(next);
        InjectEduMockData();
        // From here on use the block property, not next: the call above may have put another
        // object there.
        ServiceLocator.Resolve<DirtService>()?.OnLevelBlockUpdated(block);
        ProcessScenes();
        UserManager.UpdateUserFromServer(user, true);
        return true;
    }

    /// <summary>A tester says how dirty our friend is.</summary>
    static void DebugDirt(LevelBlock block)
    {
        // Without the window or a chosen stage the server's block stays as it is.
        if (ServiceLocator.Resolve<UIService>()?.GetWindow<UICustomLoaderWindow>()?.DirtStage is not { } dirt) return;
        block.commonModel ??= new();
        (block.commonModel.characters ??= [])[CharacterNamesEnum.Zimble] = new() { dirt = dirt };
    }

    /// <summary>The server only names an exercise; what is in it lies in the game.</summary>
    void InjectEduMockData()
    {
        if (block!.eduGameModel is not { } asked) return;
        if (EduGameMockDataBuilder.GetBlockByGameName(asked.gameName) is not { } known)
        {
            // The server's block is kept then, and the command still succeeds.
            Log.Error($"cant find mock for name: {asked.gameName}");
            return;
        }
        // Writing and reading gives a deep copy, so the changes below don't reach the builder's
        // block.
        var copy = Json.Read<LevelBlock>(Json.Write(known))!;
        // The content is the game's own, but what ties the block to the server's flow, such as its
        // id and its place as first or last, comes from the server's block.
        if (copy.eduGameModel is { } exercise) (exercise.isFirst, exercise.isLast) = (asked.isFirst, asked.isLast);
        (copy.resultPayload, copy.id, copy.onMenuButton, copy.parentParams) = (block.resultPayload, block.id, block.onMenuButton, block.parentParams);
        block = copy;
    }

    /// <summary>States whose content should come along with the next one.</summary>
    void ProcessScenes()
    {
        if (ServiceLocator.Resolve<Director>() is not { } director) return;
        // Cleared first, so that the wishes of an earlier transition don't live on when this
        // answer has none.
        director.downloadScenes = null;
        if (DataDict!.GetValueOrDefault("downloadScenes") is not List<object?> { Count: > 0 } wanted) return;
        // Goes through the table, so a name that it doesn't know drops out, as do states that are
        // in the build. With A in the build and B not, "<ALL>" gives only B, and a wish for A
        // alone gives nothing.
        var names = StateSettingsData.All.Select(state => state.Name)
            .Where(name => name != "Empty" && SceneFieldUtility.IsStateDownloadable(name) && (wanted.Contains(AllScenes) || wanted.Contains(name))).ToHashSet();
        Log.Info($"{names.Count} downloadScenes added");
        // The Director's list is either null or has names in it, not empty.
        if (names.Count > 0) director.downloadScenes = names;
    }
}
