namespace Game.Flow.Server;

/// <summary>What the server knows of the child. Lengths are seconds.</summary>
public sealed class User
{
    public int id;
    public int createdTime;
    public string? email;
    /// <summary>Belongs into no log.</summary>
    public string? password;
    public string? gender;
    public string? birthday;
    public string? locale;
    public string? name;
    public int sessionTimeLimit;
    public int groupId;
    public int baseBlockId;
    public int unavailableTime;
    public int unavailableTimeLimit;
    /// <summary>-1 for a user without such a count.</summary>
    public int energy = -1;
    public int timingInitBlock;
    public int timingNextBlock;
    public int timingInterrupt;
    public Dictionary<string, object?>? data;
}
