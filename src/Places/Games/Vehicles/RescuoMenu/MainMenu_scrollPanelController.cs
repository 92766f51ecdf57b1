namespace Places.Games.Vehicles.RescuoMenu;

/// <summary>A row of slots of which two are visible. The others wait beside the picture, and the row goes round.</summary>
public sealed class MainMenu_scrollPanelController : Component
{
    const float moveTime = 0.5f;

    List<Vector3> itemPoses = [];
    bool locked;

    /// <summary>From left to right, at least three. The first two are visible.</summary>
    public List<SceneObject> items { get; set; } = [];
    public SceneObject leftBankPos { get; set; } = null!;
    public SceneObject slot1Pos { get; set; } = null!;
    public SceneObject slot2Pos { get; set; } = null!;
    public SceneObject rightBankPos { get; set; } = null!;

    /// <summary>The slot that is just moving out of the picture.</summary>
    public SceneObject? Leaving { get; private set; }

    /// <summary>The two slots that are visible after a move.</summary>
    public event Action<SceneObject, SceneObject>? UpdateVisibleSlots;

    public override void OnStart()
    {
        if (items.Count == 0) return;
        itemPoses = [leftBankPos.LocalPosition, slot1Pos.LocalPosition, slot2Pos.LocalPosition, rightBankPos.LocalPosition];
        for (var i = 0; i < items.Count; i++) items[i].LocalPosition = itemPoses[Math.Min(i + 1, 3)];
    }

    /// <summary>Before the row is seen: turns it until this one is the first.</summary>
    public void BeginWith(SceneObject first)
    {
        var before = items.IndexOf(first);
        items = [.. items[before..], .. items[..before]];
    }

    /// <summary>False while it still moves.</summary>
    public bool MoveToRight()
    {
        if (locked) return false;
        StartRoutine(Right());
        return true;
    }

    public bool MoveToLeft()
    {
        if (locked) return false;
        StartRoutine(Left());
        return true;
    }

    public void ShowVisibleSlots() => UpdateVisibleSlots?.Invoke(items[0], items[1]);

    IEnumerator<Wait> Right()
    {
        locked = true;
        var last = items[^1];
        items.RemoveAt(items.Count - 1);
        items.Insert(0, last);
        last.LocalPosition = itemPoses[0];
        Move(1);
        yield return Wait.Seconds(moveTime);
        ShowVisibleSlots();
        (locked, Leaving) = (false, null);
    }

    IEnumerator<Wait> Left()
    {
        locked = true;
        Move(0);
        yield return Wait.Seconds(moveTime + 0.1f);
        var first = items[0];
        items.RemoveAt(0);
        items.Add(first);
        first.LocalPosition = itemPoses[3];
        ShowVisibleSlots();
        (locked, Leaving) = (false, null);
    }

    /// <summary>Moves the first three slots to three places in a row, from this one on.</summary>
    void Move(int place)
    {
        Leaving = items[place == 0 ? 0 : 2];
        for (var i = 0; i < 3; i++) items[i].MoveX(itemPoses[place + i].X, moveTime, local: true).Ease(Ease.SineBoth);
    }
}
