using System.Text.Json.Serialization;

namespace Game.Edu.Data;

[JsonConverter(typeof(CustomStringEnumConverter))]
public enum EduGameElementType { Empty, Tappable, Draggable, Container }

[JsonConverter(typeof(CustomStringEnumConverter))]
public enum EduElementBackgroundType { Empty, Quad, Circle }

[JsonConverter(typeof(CustomStringEnumConverter))]
public enum EduGameElementAction { None, RightReaction, WrongReaction, NeedConfirm, Passed, IgnoreReaction }

/// <summary>The mark of things that belong together.</summary>
[JsonConverter(typeof(CustomStringEnumConverter))]
public enum EduIndicationColor { Empty, White, Red, Yellow, Purple, Turquoise }

/// <summary>One thing of a round. Two things that look alike are equal, so maps from things to objects must compare them by reference.</summary>
public sealed class EduGameElement : IEquatable<EduGameElement>
{
    static int lastId;

    public EduGameElementType elemType;
    public EduGameElementView? view;
    /// <summary>Without it the thing is a wrong answer.</summary>
    public EduGameElementBalance? balance;
    public EduGameElementTmpParams tmpParams = new();
    public int id = lastId++;

    public bool Equals(EduGameElement? other) => other is not null && view?.count == other.view?.count && view?.contentId == other.view?.contentId;
    public override bool Equals(object? obj) => Equals(obj as EduGameElement);
    public override int GetHashCode() => HashCode.Combine(view?.count, view?.contentId);
}

public sealed class EduGameElementView
{
    /// <summary>How many are shown.</summary>
    public int count = 1;
    /// <summary>"#RRGGBB"; without it the thing keeps its own colours.</summary>
    public string? color;
    /// <summary>What is shown, such as "Primitives/Cone".</summary>
    public string? contentId;
    public float scale = 1;
    public EduElementBackgroundType backgroundType;
    /// <summary>It draws attention to itself.</summary>
    public bool enableIndication;
    /// <summary>It is shown also when the things of the last round stay.</summary>
    public bool forceShow;
}

public sealed class EduGameElementBalance
{
    public bool isCorrectAnswer;
    /// <summary>Things with the same key belong together.</summary>
    public string pairKey = "";
    /// <summary>How many things a container takes.</summary>
    public int capacity;
}

/// <summary>What has happened to the thing in this round.</summary>
public sealed class EduGameElementTmpParams
{
    /// <summary>What a container has taken.</summary>
    public List<string> ElemsInside = [];
    public int index;
    public Pos? position;
    public EduGameElementAction action;
    public int correctAnswers, wrongAnswers, dragIndex;
    public EduIndicationColor color;
    public bool isComplete;
}
