namespace Game.Unplayed;

public sealed class EduTapAllCorrectGameModel
{
    public List<EduTapAllCorrectRoundData> roundData = [];
}

/// <summary>Among these things the child finds those that look like the targets.</summary>
public sealed class EduTapAllCorrectRoundData : IEduResources
{
    public List<EduGameElement> Targets = [];
    public List<EduGameElement> Items = [];
    public string? itemsResourcePack;
    public int correctAnswersCount;

    public List<string> GetUsedResources() => [.. Items.Select(item => item.view?.contentId ?? "")];
}

public interface IEduTapAllCorrectGameView
{
    void InitRound(List<EduGameElement> itemIds, List<EduGameElement> targetIds);
    void StartDrag(EduGameElement element);
    void Connect(EduGameElement element);
    void WrongReaction(EduGameElement from, EduGameElement to, Action? onComplete);
}

/// <summary>Joins all things that look like the targets, in any order: no thing has neighbours. The next round begins when all are in one group.</summary>
public sealed class EduTapAllCorrectGameController(EduTapAllCorrectGameModel model, IEduTapAllCorrectGameView layout)
{
    readonly List<List<EduGameElement>> groups = [];
    List<EduGameElement> targets = [];
    List<EduGameElement>? currentGroup;
    EduGameElement? currentObject;

    public int currentDataIndex { get; private set; }
    public int currentFails { get; private set; }

    public void StartGame()
    {
        currentDataIndex = 0;
        StartRound();
    }

    void StartRound()
    {
        var round = model.roundData[currentDataIndex];
        (currentGroup, currentObject) = (null, null);
        groups.Clear();
        // Each target stands for one thing, also when several look alike.
        var left = round.Items.ToList();
        targets = [];
        foreach (var at in round.Targets.Select(target => left.FindIndex(target.Equals)).Where(at => at >= 0))
        {
            targets.Add(left[at]);
            left.RemoveAt(at);
        }
        layout.InitRound(round.Items, targets);
    }

    static bool Has(List<EduGameElement> list, EduGameElement element) => list.Exists(one => ReferenceEquals(one, element));

    public void OnStartDragHandler(EduGameElement selectedObject)
    {
        if (!targets.Contains(selectedObject))
        {
            currentFails++;
            return;
        }
        currentGroup = groups.Find(group => Has(group, selectedObject)) ?? [selectedObject];
        currentObject = selectedObject;
        layout.StartDrag(selectedObject);
    }

    public void OnDrawLineHandler(EduGameElement to)
    {
        if (currentGroup is not { } group || Has(group, to)) return;
        if (!targets.Contains(to))
        {
            currentFails++;
            layout.WrongReaction(currentObject!, to, null);
            return;
        }
        var other = groups.Find(one => Has(one, to));
        if (other is not null) groups.Remove(other);
        group.AddRange(other ?? [to]);
        if (!groups.Contains(group)) groups.Add(group);
        layout.Connect(to);
        if (group.Count >= targets.Count && currentDataIndex + 1 < model.roundData.Count)
        {
            currentDataIndex++;
            StartRound();
        }
    }

    public void OnDrawStop() => currentGroup = null;
}
