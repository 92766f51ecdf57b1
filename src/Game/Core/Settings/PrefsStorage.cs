namespace Game.Core.Settings;

/// <summary>
/// Keeps values in the player's own file, under the product's name. What an earlier version stored under its old prefix still counts until the
/// value is written anew. The sign-in token is a secret and lies apart from the rest.
/// </summary>
sealed class PrefsStorage : IStorage
{
    const string oldTag = "Зимбл_";
    static readonly string TokenName = SettingValueUtility.GetName("User", nameof(UserSettings.AuthToken));
    /// <summary>The settings that change every second while somebody plays or a film runs.</summary>
    static readonly string[] Clocks = [SettingValueUtility.GetName("User", nameof(UserSettings.TotalPlayTime)), SettingValueUtility.GetName("User", nameof(UserSettings.CurrentVideoTime))];

    readonly string tag = App.Name + "_";
    readonly KeyValueFile file = new(Path.Combine(App.DataFolder, "settings.json"));
    readonly SecretText token = new(Path.Combine(App.DataFolder, "token"));
    // Full keys by name. Values are read in the middle of play, where joining texts would allocate each time.
    readonly Dictionary<string, (string New, string Old)> keys = [];

    public bool HasValue(string? name)
    {
        if (name is null)
        {
            Log.Error("Value name is null");
            return false;
        }
        if (name == TokenName) return Token() is not null;
        var (key, old) = KeysOf(name);
        return file.Has(key) || file.Has(old);
    }

    public void RemoveValue(string? name)
    {
        if (name is null) return;
        if (name == TokenName)
        {
            token.Remove();
            DropOpenToken();
        }
        else file.Remove(GetKey(name));
    }

    public void RemoveValues() => file.Clear();

    /// <summary>Writes what changes all the time and still waits for the disk.</summary>
    public void Flush() => file.Flush();

    public bool GetBool(string name) => GetInt(name) != 0;
    public int GetInt(string name) => JSonParseUtility.TryGetInt(file.Values, GetKey(name), 0);
    public float GetFloat(string name) => JSonParseUtility.TryGetFloat(file.Values, GetKey(name), 0);
    public string GetString(string name) => (name == TokenName ? Token() : JSonParseUtility.TryGetString(file.Values, GetKey(name), "")) ?? "";

    public void SetBool(string name, bool value) => SetInt(name, value ? 1 : 0);
    public void SetInt(string name, int value) => file.Set(GetNewKey(name), (long)value);
    public void SetFloat(string name, float value)
    {
        if (Array.IndexOf(Clocks, name) < 0) file.Set(GetNewKey(name), (double)value);
        else file.SetSoon(GetNewKey(name), (double)value);
    }

    public void SetString(string name, string? value)
    {
        if (name == TokenName)
        {
            token.Write(value ?? "");
            DropOpenToken();
        }
        else file.Set(GetNewKey(name), value ?? "");
    }

    (string New, string Old) KeysOf(string name) => keys.TryGetValue(name, out var known) ? known : keys[name] = (tag + name, oldTag + name);

    string GetNewKey(string name) => KeysOf(name).New;

    string GetKey(string name)
    {
        var (key, old) = KeysOf(name);
        return file.Has(key) ? key : old;
    }

    /// <summary>An earlier version kept the token among the settings: from there it moves to where secrets are kept.</summary>
    string? Token()
    {
        var key = GetKey(TokenName);
        if (!file.Has(key)) return token.Read();
        var open = JSonParseUtility.TryGetString(file.Values, key, "")!;
        if (token.Write(open)) DropOpenToken();
        return open;
    }

    void DropOpenToken()
    {
        var (key, old) = KeysOf(TokenName);
        file.Remove(key, old);
    }
}
