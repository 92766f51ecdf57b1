using Game.Flow.Models;

namespace Game.Flow.Server.Commands;

/// <summary>A number by which support finds the user.</summary>
public sealed class ServerCommandUserToken : ServerCommandBase
{
    public int userToken { get; private set; }

    public ServerCommandUserToken(Action<ServerCommandBase>? onComplete, Action<ServerCommandBase>? onFail, int timeout = 7, int calls = 3, float callDelay = 3)
        : base(onComplete, onFail, timeout, calls, callDelay) => SendRequestCommand("user/token");

    public override bool ParseResponse()
    {
        userToken = JSonParseUtility.TryGetInt(DataDict, "token", 0);
        return DataDict!.ContainsKey("token");
    }
}

public sealed class ServerCommandDeleteUser : ServerCommandBase
{
    public ServerCommandDeleteUser(Action<ServerCommandBase>? onComplete, Action<ServerCommandBase>? onFail, int timeout = 7, int calls = 3, float callDelay = 3, int callBackId = 0, bool noAuth = false)
        : base(onComplete, onFail, timeout, calls, callDelay, callBackId, noAuth)
    {
        Log.Info("ServerCommandDeleteUser: user delete command request");
        SendRequestCommand("user/delete");
    }

    public override bool ParseResponse()
    {
        Log.Info("ServerCommandDeleteUser: user delete command complete");
        return true;
    }
}

public sealed class ServerCommandUpdateDevice : ServerCommandBase
{
    public ServerCommandUpdateDevice(Action<ServerCommandBase>? onComplete, Action<ServerCommandBase>? onFail, int timeout = 7, int calls = 3, float callDelay = 3)
        : base(onComplete, onFail, timeout, calls, callDelay) =>
        SendRequestCommand("updateDevice", Json.Write(new Dictionary<string, object?> { ["device"] = ServerCommandSession.Devices() }));

    public override bool ParseResponse() => true;
}

/// <summary>What the friends wear and how dirty they are.</summary>
public sealed class ServerCommandCharacters : ServerCommandBase
{
    sealed class Answer { public Dictionary<CharacterNamesEnum, CharacterData>? characters { get; set; } }

    public Dictionary<CharacterNamesEnum, CharacterData>? characters { get; private set; }

    public ServerCommandCharacters(Dictionary<CharacterNamesEnum, CharacterData> characters, Action<ServerCommandBase>? onComplete, Action<ServerCommandBase>? onFail,
        int timeout = 7, int calls = 3, float callDelay = 3) : base(onComplete, onFail, timeout, calls, callDelay) =>
        SendRequestCommand("characters", Json.Write(new Dictionary<string, object?> { ["characters"] = characters }));

    public override bool ParseResponse()
    {
        characters = ConfigDeserializer.DeserializeParsed<Answer>(DataDict)?.characters;
        if (characters is null) Log.Info("ServerCommandCharacters, characters is null");
        return true;
    }
}
