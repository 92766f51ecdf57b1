using Game.Audio;
using Game.Flow.Models;
using Game.Flow.Server.Commands;

namespace Game.Flow.Server;

/// <summary>
/// What parents change of the child's record on this device: name, language, limits. It holds at once. When the server is away it isn't lost: it goes along
/// with the next change, or at the next start.
/// </summary>
public static class UserChanges
{
    static UserSettings Stored => UserSettings.Instance;
    static Dictionary<string, object?> Unsent => Json.Parse(Stored.UnsentChanges.Value is { Length: > 0 } text ? text : "{}") as Dictionary<string, object?> ?? [];

    /// <summary>The record as it is on this device.</summary>
    static Dictionary<string, object?> Known => new()
    {
        ["id"] = Stored.id.Value, ["name"] = Stored.Name.Value, ["gender"] = Stored.Gender.Value, ["email"] = Stored.Email.Value, ["locale"] = LocalizationService.OwnLocaleCode,
        ["sessionTimeLimit"] = Stored.SessionTimeLimit.Value, ["unavailableTime"] = Stored.UnavailableTime.Value, ["unavailableTimeLimit"] = Stored.UnavailableTimeLimit.Value,
        ["baseBlockId"] = Stored.BaseBlockId.Value, ["data"] = UserManager.user?.data,
    };

    /// <summary>Whether the server has missed something.</summary>
    public static bool Waiting => Stored.UserDirty.Value || Stored.UnsentChanges.Value.Length > 0;

    /// <summary>Changes the record here, under the server's names for its values, and returns all of it.</summary>
    public static User Make(IReadOnlyDictionary<string, object?> values)
    {
        var record = Known;
        var known = ConfigDeserializer.DeserializeUser(record)!;
        foreach (var (name, value) in values) record[name] = value;
        if (ConfigDeserializer.DeserializeUser(record) is not { } user) return known;

        ServiceLocator.Resolve<ChildNameService>()?.UpdateUserFromServer(user);
        UserManager.Store(user, setDirtyNo: false, answersLimits: true);
        if (!ServerService.HasAddress) return user;
        var unsent = Unsent;
        foreach (var (name, value) in values) unsent[name] = value;
        (Stored.UnsentChanges.Value, Stored.UserDirty.Value) = (Json.Write(unsent), Stored.UserDirty.Value || ServerCommandUser.HasLimits(values));
        return user;
    }

    /// <summary>The server's record, but with what was changed here and the server doesn't know yet. Another user has nothing to do with these changes.</summary>
    internal static User Keep(User user)
    {
        if (Stored.UnsentChanges.Value.Length == 0) return user;
        if (Stored.id.Value != 0 && Stored.id.Value != user.id)
        {
            (Stored.UnsentChanges.Value, Stored.UserDirty.Value) = ("", false);
            return user;
        }
        var (record, known) = ((Dictionary<string, object?>)Json.Parse(Json.Write(user))!, Known);
        foreach (var name in Unsent.Keys.Where(known.ContainsKey)) record[name] = known[name];
        return ConfigDeserializer.DeserializeUser(record) ?? user;
    }

    /// <summary>Tells the server all that it has missed.</summary>
    public static ServerCommandUser Send(Action<ServerCommandBase>? onComplete, Action<ServerCommandBase>? onFail, int callBackId)
    {
        var (sent, values) = (Stored.UnsentChanges.Value, Unsent);
        if (Stored.UserDirty.Value) values["unavailableTime"] = Stored.UnavailableTime.Value;
        // At the first start the server's own limit isn't known here yet. Parents who switch it off do so by a change of their own.
        if (Stored.UserDirty.Value && Stored.SessionTimeLimit.Value > 0) values["sessionTimeLimit"] = Stored.SessionTimeLimit.Value;
        return new(command =>
        {
            // The server doesn't know of a change that was made meanwhile.
            if (Stored.UnsentChanges.Value == sent) Stored.UnsentChanges.Value = "";
            onComplete?.Invoke(command);
        }, onFail, values, callBackId);
    }
}
