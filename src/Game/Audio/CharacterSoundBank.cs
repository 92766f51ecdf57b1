namespace Game.Audio;

/// <summary>Everything that one friend can say without being given an exact line.</summary>
public sealed class CharacterSoundBank
{
    public CharacterNamesEnum Name;
    public List<SoundUnit> Sounds = [];
    public List<ReplicUnit> Replics = [];
    public List<UserNamesLocalizationSettings> UserNameLocalizations = [];
    /// <summary>"0" to "20", "30" to "90", and "20+" to "90+" for tens that are followed by another number.</summary>
    public List<ReplicUnit> NumberReplics = [];
    public List<ReplicListUnit> ListsReplics = [];
}

/// <summary>Several sounds of one kind; any of them will do.</summary>
public sealed class SoundUnit
{
    public string Name = "";
    /// <summary>Names of clips.</summary>
    public List<string> clips = [];
}

/// <summary>Several ways to say the same thing, given by the ids of their lines.</summary>
public sealed class ReplicUnit
{
    public string Name = "";
    public List<string> replies = [];
}

/// <summary>Several ways to say something that includes the child's name.</summary>
public sealed class ReplicListUnit
{
    public string Name = "";
    public List<ReplicsListUnitElement> RepliesLists = [];
}

/// <summary>The parts of one such reply, in order.</summary>
public sealed class ReplicsListUnitElement
{
    public List<ReplicsListUnitSingleElement> SingleElements = [];
}

public sealed class ReplicsListUnitSingleElement
{
    /// <summary>True for the child's name, false for a line.</summary>
    public bool IsName;
    public string replie = "";
}

public sealed class UserNamesLocalizationSettings
{
    public Language Language;
    public List<UserNameReplicsUnit> UserNameReplics = [];
}

/// <summary>A name, with the lines that say it in each grammatical case.</summary>
public sealed class UserNameReplicsUnit
{
    /// <summary>The name as it is typed, in upper or lower case.</summary>
    public string Name = "";
    public string Im = "", Rod = "", Dat = "", Vin = "", Tvor = "", Pred = "";
    public string RussianName = "";
    public Sex Sex;
}
