namespace Game.Audio;

/// <summary>All that one friend can say when nobody names an exact line.</summary>
public sealed class CharacterSoundBank
{
    public CharacterNamesEnum Name;
    public List<SoundUnit> Sounds = [];
    public List<ReplicUnit> Replics = [];
    public List<UserNamesLocalizationSettings> UserNameLocalizations = [];
    /// <summary>"0" to "20", "30" to "90", and "20+" to "90+" for tens that a digit follows.</summary>
    public List<ReplicUnit> NumberReplics = [];
    public List<ReplicListUnit> ListsReplics = [];
}

/// <summary>Sounds of which any will do.</summary>
public sealed class SoundUnit
{
    public string Name = "";
    /// <summary>Names of clips.</summary>
    public List<string> clips = [];
}

/// <summary>Several ways to say the same thing, as ids of lines.</summary>
public sealed class ReplicUnit
{
    public string Name = "";
    public List<string> replies = [];
}

/// <summary>Several ways to say something in which the child's name stands.</summary>
public sealed class ReplicListUnit
{
    public string Name = "";
    public List<ReplicsListUnitElement> RepliesLists = [];
}

/// <summary>Said one after the other.</summary>
public sealed class ReplicsListUnitElement
{
    public List<ReplicsListUnitSingleElement> SingleElements = [];
}

public sealed class ReplicsListUnitSingleElement
{
    /// <summary>The child's name instead of a line.</summary>
    public bool IsName;
    public string replie = "";
}

public sealed class UserNamesLocalizationSettings
{
    public Language Language;
    public List<UserNameReplicsUnit> UserNameReplics = [];
}

/// <summary>A name with the lines that say it in each case.</summary>
public sealed class UserNameReplicsUnit
{
    /// <summary>As it is typed; capital letters don't matter.</summary>
    public string Name = "";
    public string Im = "", Rod = "", Dat = "", Vin = "", Tvor = "", Pred = "";
    public string RussianName = "";
    public Sex Sex;
}
