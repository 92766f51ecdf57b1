using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>A user. Clients get to see the record.</summary>
public sealed class Account(int id, string uid)
{
    public int Id { get; } = id;
    public string Uid { get; } = uid;
    public string? Token { get; set; }
    public string ProductId { get; set; } = "";
    public JsonObject Record { get; } = new()
    {
        ["id"] = id, ["createdTime"] = DateTimeOffset.UtcNow.ToUnixTimeSeconds(), ["locale"] = "en", ["sessionTimeLimit"] = 0, ["groupId"] = 1, ["baseBlockId"] = 0,
        ["unavailableTime"] = 0, ["unavailableTimeLimit"] = 0, ["data"] = new JsonObject(),
    };
    /// <summary>Seconds of each kind of play that the client has reported.</summary>
    public Dictionary<string, double> PlayTimes { get; } = [];
}

/// <summary>All users. They are forgotten when the program ends.</summary>
public sealed class Users
{
    readonly List<Account> all = [];
    int lastId = 100;

    public IReadOnlyList<Account> All { get { lock (all) return [.. all]; } }

    public Account? ByToken(string? token) => token is null ? null : Find(a => a.Token == token);
    public Account? ByUid(string? uid) => uid is null ? null : Find(a => a.Uid == uid);

    public Account Register(string uid)
    {
        lock (all)
        {
            all.Add(new(++lastId, uid));
            return all[^1];
        }
    }

    /// <summary>Lets all users sign in again.</summary>
    public void LoseSessions()
    {
        foreach (var account in All) account.Token = null;
    }

    public void Forget() { lock (all) all.Clear(); }
    public void Forget(Account account) { lock (all) all.Remove(account); }

    Account? Find(Predicate<Account> which) { lock (all) return all.Find(which); }
}
