namespace Game.Ui.Result.Elements;

/// <summary>Something to play next, with its picture.</summary>
public sealed record RecommendationData(int contentId, SceneObject instance);

/// <summary>The picture of a recommendation when it consists of several parts.</summary>
public interface IRecommendation
{
    void SetImageColor(Color color);
}

/// <summary>A place for one recommendation. It hops when it is chosen.</summary>
public sealed class RecommendationPanelSlot : Component
{
    SceneObject? instance;
    int contentId;
    Speaker? source;

    /// <summary>Raised with the id of the tapped content.</summary>
    public Signal<int> Chosen { get; set; } = new();

    public override void OnWake() => Object.Get<Button>()!.Clicked += _ =>
    {
        if (instance.Alive() is not { } tile) return;
        tile.StopMotion();
        tile.Punch(0.3f, 0.5f);
        source?.PlayOnce(Media.Find<Sound>(Sounds.Right));
        Chosen.Send(contentId);
    };

    public void Init(SceneObject instance, int carNumber, Speaker source)
    {
        (this.instance, contentId, this.source) = (instance, carNumber, source);
        instance.Get<IRecommendation>()?.SetImageColor(Color.White);
    }
}
