using System.Text.Json.Serialization;

namespace Game.Edu.Data;

/// <summary>What the host does after a right answer.</summary>
[JsonConverter(typeof(CustomStringEnumConverter))]
public enum EduSpeachReactionType { None, Fsm, SayItemNumber, SayItemNumberAndFsm, SayCountNumber, SayCountNumberAndFsm }

/// <summary>Tells what must be loaded for a round.</summary>
public interface IEduResources
{
    List<string> GetUsedResources();
}

public abstract class RoundData
{
    /// <summary>Right answers that end the round.</summary>
    public int correctAnswerCount = 1;
    public EduIndicationColor indicationColor;
    /// <summary>False: the things of the last round stay.</summary>
    public bool clearContent = true;
    public bool showRoundCompleteWindow;
    /// <summary>A picture in a speech bubble.</summary>
    public string? bubbleHintId;
    public bool sayCount;
    public EduSpeachReactionType reactionOnRightAction = EduSpeachReactionType.Fsm;
    public EduSpeachReactionType reactionOnRoundComplete;

    protected List<string> Resources(params List<EduGameElement>?[] lists)
    {
        var used = lists.SelectMany(list => list ?? []).Select(element => element.view?.contentId ?? "").ToList();
        if (!string.IsNullOrEmpty(bubbleHintId)) used.Add(bubbleHintId);
        return used;
    }

    /// <summary>A server may leave out anything: what remains are things, each with a look.</summary>
    protected static List<EduGameElement> Whole(List<EduGameElement>? things)
    {
        var whole = things?.FindAll(static thing => thing is not null) ?? [];
        foreach (var thing in whole) thing.view ??= new();
        return whole;
    }
}

/// <summary>Tap what the question asks for. Targets only illustrate it.</summary>
public sealed class EduTapCorrectRoundData : RoundData, IEduResources
{
    public List<EduGameElement>? targets { get; set => field = Whole(value); }
    public List<EduGameElement> items { get; set => field = Whole(value); } = [];

    public List<string> GetUsedResources() => Resources(items, targets);
}

/// <summary>Drag things to where they belong.</summary>
public sealed class EduDragToCountRoundData : RoundData, IEduResources
{
    public List<EduGameElement>? containers { get; set => field = Whole(value); }
    public List<EduGameElement>? items { get; set => field = Whole(value); }
    public bool needConfirm;

    public List<string> GetUsedResources() => Resources(items, containers);
}

/// <summary>Drag things to each other.</summary>
public sealed class EduDragToMatchRoundData : RoundData, IEduResources
{
    public List<EduGameElement> items { get; set => field = Whole(value); } = [];
    public int trueAnswerCount = 1;

    public List<string> GetUsedResources() => Resources(items);
}

/// <summary>Draw a line through all that belongs together. How many that are follows from the things, so the number of right answers isn't read.</summary>
public sealed class EduLineCorrectRoundData : RoundData, IEduResources
{
    public List<EduGameElement> items { get; set => field = Whole(value); } = [];
    public int trueAnswerCount;
    /// <summary>Wrong answers that this round allows.</summary>
    public int maxFails = 3;

    public List<string> GetUsedResources() => Resources(items);
}
