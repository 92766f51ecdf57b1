namespace Game.Unplayed;

/// <summary>The controller of a scene that stands around a page.</summary>
public sealed class HtmlSceneController : SceneController
{
    public List<SceneObject?> activateObjects { get; set; } = [];
    public Blackboard btbb { get; set; } = null!;

    public override void LoadState()
    {
        base.LoadState();
        foreach (var thing in activateObjects) thing.Alive()?.Active = true;
    }

    /// <summary>Tells the scene's graph to come to the front.</summary>
    public void GoCenterScene() => btbb.Set("goCenterScene", true);
}
