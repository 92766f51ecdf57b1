namespace Places.Stories.NumberBoxes;

/// <summary>Lets boxes come by their place in the row, the first one by 0. At most three are there at once: the fourth sends the first away.</summary>
public sealed class NumbersBoxesGameController : Component, INodeActivated
{
    const int Most = 3;

    public List<NumbersBoxController> boxes { get; } = [];

    public void Init(float num)
    {
        var i = (int)num;
        if (i >= 0 && i < boxes.Count) boxes[i].Init(0);
        if (i - Most is >= 0 and var old && old < boxes.Count) boxes[old].Init(1);
    }
}
