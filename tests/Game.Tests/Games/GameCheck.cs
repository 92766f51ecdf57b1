using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Game.Audio;
using Game.Effects;
using Game.Play;
using Game.Script.Tasks;
using Game.Script;

namespace Game.Tests.Games;

/// <summary>Finds missing parts of a running game and reports them in plain words. It doesn't know the game's rules.</summary>
static class GameCheck
{
    const int LongestRow = 20;
    /// <summary>Between two touches, in frames.</summary>
    const int LongestPause = 60;

    public static IEnumerable<string> Record(GameBaseController game)
    {
        string? trouble = null;
        if (game.GetExitParameters() is not { } record) return ["keeps no record: GetOutputParameters returns null"];
        try { Json.Parse(Json.Write(record)); }
        catch (Exception e) { trouble = $"has a record, {record.GetType().Name}, that is no JSON: {e.Message}"; }
        return trouble is null ? [] : [trouble];
    }

    /// <param name="data">What the block says about the game.</param>
    public static IEnumerable<string> Settings(GameBaseController game, IReadOnlyDictionary<string, object?>? data)
    {
        var read = new ReadKeys(data ?? new Dictionary<string, object?>());
        game.InitData(read);
        return read.Keys.Except(read.Asked).Select(key => $"never reads \"{key}\", which its block sets");
    }

    /// <summary>All names by which a block can set something.</summary>
    public static IEnumerable<string> Keys(GameBaseController game)
    {
        var read = new ReadKeys(new Dictionary<string, object?>());
        game.InitData(read);
        return read.Asked;
    }

    /// <summary>
    /// Sends each command of the table and waits for the answer, which must come although a child touches the friends three times and lets the row begin anew. Lines are
    /// cut short, but must exist in both languages.
    /// </summary>
    public static IEnumerable<string> Rows(GameBaseController game)
    {
        if (game is not { Table: { } table, fsmOwner.Root: { } rows }) return ["has no table of commands"];
        // A line that several rows say is reported once.
        var trouble = rows.Below<GraphState>().SelectMany(row => row.Below<CharacterTaskSpeak>().SelectMany(Line).Select(fault => (Row: row.Name, Fault: fault)))
            .DistinctBy(found => found.Fault).Select(found => $"{found.Row}: {found.Fault}").ToList();
        DebugSettings.Instance.FastSpeak.Value = true;
        // The check receives the answers instead of the game, because the game would go on with them.
        game.Object.Active = false;
        var ear = new SceneObject("Ear").Add<Ear>();
        game.fsmOwner.Board.Set(CommandGraph.CallbackObject, ear.Object);
        var chance = new Chance();
        foreach (var command in table.Commands)
        {
            var (touches, next) = (0, chance.Int(1, LongestPause));
            game.fsmOwner.Board.Set(CommandGraph.ExternalCommand, command);
            game.fsmOwner.Restart();
            for (var i = 0; i < LongestRow * 60 && ear.Heard != command; i++)
            {
                World.Step();
                if (i != next || touches++ == 3) continue;
                // Only their scripts hear of it, or one would have to wait until they have laughed.
                foreach (var friend in Touchable) friend.FireHandlerEvent(InputHandlersControllerEventEnum.Tap);
                next += chance.Int(1, LongestPause);
            }
            if (ear.Heard != command) trouble.Add($"{command}: there is no answer after {LongestRow} s");
        }
        return trouble;
    }

    /// <summary>The friends whom a child can poke. Who plays himself isn't among them.</summary>
    public static List<ActiveObjectInputHandlersController> Touchable => [.. Scenes.All<ActiveObjectInputHandlersController>().Where(static friend => friend.GetState() != InputHandlersControllerStateEnum.None)];

    /// <summary>The things that a finger can touch and that lie wholly inside the picture.</summary>
    public static IEnumerable<string> WithinReach() =>
        from thing in Scenes.All<InteractableObject>()
        where thing.Object.Get<Collider>() is { Enabled: true } shape && Shows(shape.Bounds)
        select $"{thing.Object.Path} ({thing.Object.Place})";

    static bool Shows(Bounds thing) =>
        CameraTransformService.Showing(thing.Center) is { } eye && Screen.Shows(eye.ToScreen(thing.Min with { Z = thing.Center.Z })) && Screen.Shows(eye.ToScreen(thing.Max with { Z = thing.Center.Z }));

    public static IEnumerable<string> Line(CharacterTaskSpeak says)
    {
        if (string.IsNullOrEmpty(says.ReplyId)) yield break;
        foreach (var language in new[] { "en", "ru" })
            if (!Media.TryFind<Sound>($"{says.ReplyId}_.{language}", out _)) yield return $"the line \"{says.ReplyId}\" has no clip in \"{language}\"";
        if (says.characterTransform.Name is { } who && SpokenLine.Find(says.ReplyId) is { } line && line.Speaker != who) yield return $"{who} says \"{line.Id}\" with the voice of {line.Speaker}";
    }

    sealed class Ear : Component, IGraphCallback
    {
        public string Heard { get; private set; } = "";
        public void OnCommandFinish(string callBackName, string? param = null) => Heard = callBackName;
    }

    /// <summary>Remembers which keys were read.</summary>
    sealed class ReadKeys(IReadOnlyDictionary<string, object?> data) : IReadOnlyDictionary<string, object?>
    {
        public HashSet<string> Asked { get; } = [];

        public bool ContainsKey(string key) => data.ContainsKey(Ask(key));
        public bool TryGetValue(string key, [MaybeNullWhen(false)] out object? value) => data.TryGetValue(Ask(key), out value);
        public object? this[string key] => data[Ask(key)];
        public IEnumerable<string> Keys => data.Keys;
        public IEnumerable<object?> Values => data.Values;
        public int Count => data.Count;
        public IEnumerator<KeyValuePair<string, object?>> GetEnumerator() => data.GetEnumerator();
        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

        string Ask(string key)
        {
            Asked.Add(key);
            return key;
        }
    }
}
