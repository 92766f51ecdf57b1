namespace Game.Ui.Result.Elements;

/// <summary>Something to play next, with its picture.</summary>
public sealed record RecommendationData(int contentId, SceneObject instance);

/// <summary>The picture of a recommendation when it consists of several parts.</summary>
public interface IRecommendation
{
    void SetImageColor(Color color);
    /// <summary>From now on games play with it.</summary>
    void Choose();
}

/// <summary>A place for a recommended car. Tapped, it hops, and the next game plays with this car.</summary>
public sealed class RecommendationPanelSlot : Component
{
    SceneObject? instance;
    int contentId;
    Speaker? source;

    public Signal Chosen { get; set; } = new();

    public override void OnWake() => Object.Get<Button>()!.Clicked += _ =>
    {
        if (instance.Alive() is not { } tile) return;
        tile.StopMotion();
        tile.Punch(0.3f, 0.5f);
        source?.PlayOnce(Media.Find<Sound>(Sounds.Right));
        new SatelliteDataSaver_file().SaveSelectedContent(contentId);
        tile.Get<IRecommendation>()?.Choose();
        Chosen.Send();
    };

    public void Init(SceneObject instance, int carNumber, Speaker source)
    {
        (this.instance, contentId, this.source) = (instance, carNumber, source);
        instance.Get<IRecommendation>()?.SetImageColor(Color.White);
    }
}
