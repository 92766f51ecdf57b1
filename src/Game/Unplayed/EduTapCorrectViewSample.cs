namespace Game.Unplayed;

/// <summary>The smallest view of a tap exercise: a button for each thing.</summary>
public sealed class EduTapCorrectViewSample
{
    Action<EduGameElement>? onClick;

    public List<EduTapCorrectItemController> objs { get; set; } = [];

    public void Init(Action<EduGameElement> onClick) => this.onClick = onClick;

    public void InitRound(List<EduGameElement> itemIds)
    {
        for (var i = 0; i < objs.Count; i++)
        {
            if (i >= itemIds.Count)
            {
                Log.Error("EDUTapCorrect: item index out of layout bound");
                return;
            }
            objs[i].Initialize(onClick, itemIds[i]);
        }
    }
}

public sealed class EduTapCorrectItemController : Component
{
    Action<EduGameElement>? onClick;
    EduGameElement? item;

    public Button btn { get; set; } = null!;

    public override void OnStart() => btn.Clicked += _ => { if (item is not null) onClick?.Invoke(item); };
    public void Initialize(Action<EduGameElement>? onClick, EduGameElement itemId) => (this.onClick, item) = (onClick, itemId);
}
